import { trailTo } from './categoryTree.ts';
import { bags } from './departments/bags.ts';
import { bracelets } from './departments/bracelets.ts';
import { clothes } from './departments/clothes.ts';
import { earrings } from './departments/earrings.ts';
import { gemstones } from './departments/gemstones.ts';
import { home } from './departments/home.ts';
import { necklaces } from './departments/necklaces.ts';
import { pendants } from './departments/pendants.ts';
import { rings } from './departments/rings.ts';
import { watches } from './departments/watches.ts';
import { toProduct } from './listing.ts';
import type { Look } from './looks.ts';
import type { Product } from './product.ts';

/** By the first digits of their skus. Add new rows at the end, and every sku stays what it is. */
const departments = {
  7100: rings,
  7150: pendants,
  7200: watches,
  7250: earrings,
  7300: bags,
  7350: bracelets,
  7400: clothes,
  7450: gemstones,
  7500: home,
  7550: necklaces,
};

const entries = Object.entries(departments).flatMap(([prefix, listings]) =>
  listings.map((listing, row) => {
    const sku = prefix + String(row + 1).padStart(3, '0');
    const product = toProduct(listing, sku, trailTo(listing.category));
    return { listing, product, depth: row / listings.length };
  }),
);

/** In order of relevance: the departments take turns, so that mixed lists look mixed. */
export const products: Product[] = [...entries]
  .sort((a, b) => a.depth - b.depth)
  .map(({ product }) => product);

/** The product whose row begins with this design name. */
export function productNamed(design: string): Product {
  const entry = entries.find(({ listing }) => listing.design === design);
  if (!entry) throw new Error(`The catalogue has no design named "${design}".`);
  return entry.product;
}

/** Every view of every product in every finish. */
export const productLooks: Look[] = entries.flatMap(({ listing }) => [
  ...listing.looks,
  ...(listing.finishes?.values.flatMap(([, { looks }]) => looks) ?? []),
]);
