/*
 * Sets up the television channel with a list of items already shown and one on air. The item on
 * air is kept out of the programme items that fill the list.
 */
import { notable } from '../catalogue/notable.ts';
import { productNamed } from '../catalogue/products.ts';
import { MINUTE } from '../core/clock.ts';
import type { ShopState } from '../model/state.ts';
import { programme, putOnAir } from '../model/television.ts';

/** One item of each shape, all in stock. The shop opens with `oneLevel` on air. */
export const TV_ITEMS = {
  oneSku: productNamed('Contessa'),
  oneLevel: productNamed('Commuter'),
  twoLevel: productNamed('Sienna'),
};

const PAST_ITEMS = 30;
const TIME_PER_ITEM = 15 * MINUTE;

export function seedTelevision(shop: ShopState) {
  const { oneSku, oneLevel, twoLevel } = TV_ITEMS;
  const withAllColours = programme.filter(
    (product) =>
      product !== oneLevel && product.options.length === 1 && product.options[0]?.id !== 'size',
  );
  // A Set keeps the first place of each product, so the chosen ones lead and do not return with
  // the programme.
  const shown = new Set([
    oneSku,
    ...withAllColours.slice(0, 1),
    twoLevel,
    notable.outOfStock,
    notable.byGemstone,
    notable.clearance,
    ...programme.filter((product) => product !== oneLevel),
  ]);
  // Index 0 ended at the opening and index 29, the last possible, 435 minutes earlier.
  shop.tv.aired = [...shown]
    .slice(0, PAST_ITEMS)
    .map((product, index) => ({ product, endedAt: shop.openedAt - index * TIME_PER_ITEM }));
  putOnAir(shop, oneLevel);
}
