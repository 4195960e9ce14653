import type { Product, StockUnit } from '../catalogue/product.ts';
import { products } from '../catalogue/products.ts';
import { sumOf } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import type { ShopState } from './state.ts';

/** What a sku names: a product as a whole, or one of its variants. */
export interface Article {
  product: Product;
  unit: StockUnit;
}

const articles = new Map<string, Article>(
  products.flatMap((product) =>
    [product, ...product.variants].map((unit) => [unit.sku, { product, unit }] as const),
  ),
);

export const findArticle = (sku: string) => articles.get(sku);

export const articleFor = (sku = '', status?: number) =>
  findArticle(sku) ?? refuse('We could not find this product.', status);

export const wholeProduct = (product: Product): Article => ({ product, unit: product });

/** For a line of a cart or an order, which has no other field to tell one size from another. */
export function lineName({ product, unit }: Article) {
  const size = product.variants.find((variant) => variant === unit)?.choices.size;
  return size ? `${unit.name}, Size ${size}` : unit.name;
}

/** The units that lie in the warehouse under an article. */
export const unitsOf = ({ product, unit }: Article): StockUnit[] =>
  unit === product && product.variants.length > 0 ? product.variants : [unit];

export const stockOf = (shop: ShopState, article: Article) =>
  sumOf(unitsOf(article), (unit) => shop.stock.get(unit.sku) ?? unit.stock);

/** A product's own sku stands for its first variant in stock, the one its page opens with. */
export function sellable(shop: ShopState, article: Article): Article {
  const candidates = unitsOf(article).map((unit) => ({ product: article.product, unit }));
  return candidates.find((candidate) => stockOf(shop, candidate) > 0) ?? candidates[0] ?? article;
}

/** What to tell a shopper who wants more than there is. */
export function shortageOf(shop: ShopState, article: Article, quantity: number) {
  const stock = stockOf(shop, article);
  if (quantity <= stock) return undefined;
  return stock === 0
    ? 'Sorry, this item is sold out.'
    : `Sorry, we have only ${stock} of this item.`;
}
