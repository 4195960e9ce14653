import { productSets } from '../catalogue/notable.ts';
import type { ProductSet } from '../catalogue/product.ts';
import { cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { sellable, type Article } from './inventory.ts';
import { formBundle } from './lineup.ts';
import type { Bundle, Line } from './pricing.ts';
import type { ShopState } from './state.ts';
import { hasAired, isOnAir, MISSED_BUY_ALL_PERCENT } from './television.ts';

/** An article on the terms of this moment: those of the show while it is on air. */
export function lineFor(shop: ShopState, article: Article, quantity = 1): Line {
  const chosen = sellable(shop, article);
  const show = isOnAir(shop, article.product) ? shop.tv.onAir : undefined;
  return {
    article: chosen,
    quantity,
    price: show?.price ?? cents(chosen.unit.price),
    instalments: (show ?? article.product).instalments,
    inInstalments: false,
    origin: show ? 'tv' : 'catalogue',
  };
}

function bundled(lines: Line[], percentOff: number): Line[] {
  const bundle: Bundle = { skus: lines.map(({ article }) => article.unit.sku), percentOff };
  return lines.map((line) => ({ ...line, bundle }));
}

export const isWholeSet = (set: ProductSet, articles: Article[]) =>
  set.members.every((member) => articles.some(({ product }) => product === member));

/** Part of a set can be bought too, at the usual price. */
export function asSet(lines: Line[], setId: string): Line[] {
  const set = productSets.find(({ id }) => id === setId) ?? refuse('We could not find this set.');
  const articles = lines.map((line) => line.article);
  if (articles.some(({ product }) => !set.members.includes(product))) {
    refuse('This product is not part of the set.');
  }
  return isWholeSet(set, articles) ? bundled(lines, set.percentOff) : lines;
}

/** On air a "Buy All" costs what its members cost; afterwards it comes with a discount. */
export function asBuyAll(shop: ShopState, lines: Line[]): Line[] {
  const articles = lines.map((line) => line.article);
  const product = articles[0]?.product;
  if (!product || !formBundle(articles)) refuse('These items are not sold together.');
  if (isOnAir(shop, product)) return lines;
  if (!hasAired(shop, product)) refuse('This offer has ended.');
  return bundled(lines, MISSED_BUY_ALL_PERCENT);
}
