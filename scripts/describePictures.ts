// Prints what the product pictures in `shop/media/products/` show, as the JSON that the drawing
// tool takes: `npx node scripts/describePictures.ts > products.json`, drawn with `--widths 400`.

import { lookName } from '../shop/catalogue/looks.ts';
import { productLooks } from '../shop/catalogue/products.ts';

const looksByName = new Map(productLooks.map((look) => [lookName(look), look]));
const entries = [...looksByName].map(([sku, look]) => ({ sku, ...look }));

console.log(JSON.stringify(entries, null, 2));
