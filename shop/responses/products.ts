/*
 * Turns catalogue products and articles into the records that list, home and wish-list responses
 * carry. The price, instalment, wish-list and clearance pieces are built separately so that
 * listItem can combine them all while the home and wish-list builders take fewer. Arithmetic such
 * as the saved percentage works on the raw numbers, because amountOf may turn an amount into text
 * that can no longer be calculated with.
 */
import type {
  ProductListItem,
  ProductPrice,
  StavioInfo,
  WishlistInfo,
} from '@/foundation/records/catalogue';
import type { Amount } from '@/foundation/records/common';
import type { HomeProduct } from '@/foundation/records/home';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import type { Product } from '../catalogue/product.ts';
import { cents, dollars, type Cents } from '../core/money.ts';
import type { Shopper } from '../model/customers.ts';
import { bottomlineOf } from '../model/feedback.ts';
import { stockOf, wholeProduct, type Article } from '../model/inventory.ts';
import { instalmentOf } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { allPictures, mainPicture } from '../model/urls.ts';
import { wishFor, wishlistId, type Wish } from '../model/wishlists.ts';

/**
 * The mere presence of an earlier price decides this; it is not compared with the current one.
 */
export const isClearance = (product: Product) => product.wasPrice !== undefined;

/**
 * For a product with text amounts 1234.5 becomes "$1,234.50". Zero stays a number even then, so a
 * product without an earlier price reports a preSaleValue of 0, not "$0.00".
 */
function amountOf({ hasTextAmounts }: Product, amount: number): Amount {
  if (!hasTextAmounts || amount === 0) return amount;
  return `$${amount.toLocaleString('en-US', { minimumFractionDigits: 2 })}`;
}

/**
 * With an earlier price of 80 and a unit price of 60 this gives (1 - 0.75) * 100 = 25. A missing
 * or zero earlier price gives 0, which also avoids dividing by zero.
 */
export const savedPercent = ({ product: { wasPrice }, unit }: Article) =>
  wasPrice ? Math.round((1 - unit.price / wasPrice) * 100) : 0;

export function priceOf(article: Article): ProductPrice {
  const { product, unit } = article;
  return {
    current: amountOf(product, unit.price),
    original: amountOf(product, unit.retailValue),
    sale: {
      preSaleValue: amountOf(product, product.wasPrice ?? 0),
      savedPercentage: savedPercent(article),
    },
  };
}

/**
 * The offer is built before the count is tested, so instalmentOf is called for a count of 0 as
 * well and has to cope with it.
 */
export function stavioOf({ instalments: count }: Pick<Product, 'instalments'>, price: Cents) {
  const offer: StavioInfo = { count, price: dollars(instalmentOf(price, count)), status: true };
  return count > 0 ? offer : undefined;
}

/**
 * Without a wish both ids are empty strings, not absent, so the record keeps the same shape either
 * way.
 */
export function wishlistInfo(shopper: Shopper, product: Product): WishlistInfo {
  const wish = wishFor(shopper, product);
  return {
    isInWishlist: Boolean(wish),
    wishlistId: wish ? wishlistId(shopper) : '',
    wishlistItemId: wish?.id ?? '',
  };
}

export function listItem(shop: ShopState, shopper: Shopper, product: Product): ProductListItem {
  const { average_score, total_review } = bottomlineOf(shop, product);
  return {
    isProduct: true,
    sku: product.sku,
    name: product.name,
    genericName: product.genericName,
    images: { swatch: allPictures(shop, product) },
    rating: average_score,
    reviewCountPlp: total_review,
    price: priceOf(wholeProduct(product)),
    isClearance: isClearance(product),
    badge: product.badge ?? '',
    stavio: stavioOf(product, cents(product.price)),
    wishlistInfo: wishlistInfo(shopper, product),
  };
}

export const homeProduct = (shop: ShopState, shopper: Shopper, product: Product): HomeProduct => ({
  sku: product.sku,
  name: product.name,
  images: { swatch: allPictures(shop, product) },
  price: { current: amountOf(product, product.price) },
  wishlistInfo: wishlistInfo(shopper, product),
});

/**
 * Identity, pictures and price come from the wished unit, but clearance is judged on its product.
 * Of the sale only the earlier price is passed on.
 */
export function wishlistEntry(shop: ShopState, { id, article }: Wish): WishlistEntry {
  const { product, unit } = article;
  const { current, sale } = priceOf(article);
  return {
    product: {
      sku: unit.sku,
      name: unit.name,
      images: mainPicture(shop, unit),
      image: mainPicture(shop, unit),
      price: { current, sale: { preSaleValue: sale.preSaleValue } },
      isClearance: isClearance(product),
      stock: { stockLevel: stockOf(shop, article) },
      wishlistItemId: id,
    },
  };
}
