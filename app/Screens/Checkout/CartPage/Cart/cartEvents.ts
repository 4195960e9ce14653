/* What analytics and the personalisation service are told about a cart. */
import { shortItemName, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import { AppConfiguration } from '@/foundation/configuration';
import { sumCents, toDollars } from '@/foundation/money';
import type { AnyCartLine, AuctionCartLine, CartData, CartLine } from '@/foundation/records/cart';
import { linesOf } from '../blocks/cartFacts';

/**
 * A line without a product still becomes an item, with an undefined `item_id`, so the event lists
 * as many items as there are lines.
 */
const itemOf = ({ product, quantity }: AnyCartLine) => ({
  item_id: product?.sku,
  item_name: shortItemName(product?.name),
  price: toDollars(product?.price?.value),
  quantity,
});

/**
 * With 'wholeNames' the later spread overrides the short name from `itemOf`; with 'shortNames' the
 * `&&` gives false, which spreads to nothing.
 */
export const fixedPriceEvent = (
  cart: CartData<CartLine>,
  names: 'shortNames' | 'wholeNames',
): CommerceEvent => ({
  currency: 'USD',
  value: toDollars(cart.orderSummary?.formattedTotalPrice),
  items: linesOf(cart).map((line) => ({
    ...itemOf(line),
    ...(names === 'wholeNames' && { item_name: line.product?.name }),
    item_list_id: line.product?.isLiveTVProduct === true ? 'LiveTv' : 'FPC',
  })),
});

/**
 * The sum stays in cents until `auctionEvent` divides it by 100, so 1999 is told as 19.99.
 */
export const totalCentsOf = (lines: AuctionCartLine[]) =>
  sumCents(lines.map((line) => line.totalPrice?.value));

/** Lists every line, but its value is that of the ticked ones. */
export const auctionEvent = (
  lines: AuctionCartLine[],
  ticked: AuctionCartLine[],
): CommerceEvent => ({
  currency: 'USD',
  value: totalCentsOf(ticked) / 100,
  items: lines.map((line) => ({ ...itemOf(line), item_list_id: 'ZA' })),
});

/**
 * Lines without a sku add nothing, because `?? []` is flattened away; `data` is a plain list of
 * skus, and empty for an empty cart.
 */
export const campaignRequestFor = (cart: CartData<CartLine>) => ({
  selectors: ['RN_Cart_Page_Recs'],
  type: 'CART',
  url: `${AppConfiguration.deepLinkBseUrl}/cart?cartType=normalproducts`,
  data: linesOf(cart).flatMap(({ product }) => product?.sku ?? []),
});
