import type { FastBuyItem } from '@/features/fastBuy/fastBuyRules';
import { shortItemName, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import { readCents, toDollars } from '@/foundation/money';
import type { CartAddItem } from '@/foundation/records/cart';
import type { Amount } from '@/foundation/records/common';
import type { LiveTvFastBuyOrder } from '@/foundation/records/liveTv';
import { pickedSkus, type OnAirItem, type Sku } from './onAirItem';
import type { Picks } from './picks';

export interface PurchaseOptions {
  /** A one-level "Buy All" leaves out the members that have sold out. */
  skipsSoldOutMembers?: boolean;
}

export interface Wanted extends PurchaseOptions {
  picks: Picks;
  quantity: number;
}

export const membersOf = ({ skus }: OnAirItem, { skipsSoldOutMembers }: PurchaseOptions) =>
  skus.filter((sku) => !sku.isBundle && (sku.stock > 0 || !skipsSoldOutMembers));

/** A two-level bundle lists its members; a one-level bundle is all the other SKUs. */
function memberIds(item: OnAirItem, bundle: Sku, options: PurchaseOptions) {
  if (item.isTwoLevel) return (bundle.product.productIds?.[0] ?? []).map(String);
  return [...new Set(membersOf(item, options).map(({ id }) => id))];
}

/** A bundle's record has the name of one of its members. */
export function nameOf(item: OnAirItem, sku: Sku, options: PurchaseOptions) {
  const count = sku.isBundle ? memberIds(item, sku, options).length : 0;
  return count > 1 ? `All ${count} options` : sku.product.name;
}

/** Empty where the picks match no SKU. */
export function cartLines(item: OnAirItem, wanted: Wanted): CartAddItem[] {
  const picked = pickedSkus(item, wanted.picks);
  if (item.skus.length === 1 || !picked[0]?.isBundle) {
    return picked.map(({ id }) => ({ productId: id, quantity: wanted.quantity }));
  }
  const ids = new Set(picked.flatMap((bundle) => memberIds(item, bundle, wanted)));
  return [...ids].map((productId) => ({ productId, quantity: 1 }));
}

export function fastBuyItem(item: OnAirItem, wanted: Wanted): FastBuyItem | undefined {
  const [sku] = pickedSkus(item, wanted.picks);
  if (!sku) return undefined;
  const members = sku.isBundle ? memberIds(item, sku, wanted) : undefined;
  if (members?.length === 0) return undefined;
  const order: Omit<LiveTvFastBuyOrder, 'signifydFingerprint' | 'isStavio'> = members
    ? { productId: members, quantity: 1, isBuyAll: true }
    : { productId: sku.id, quantity: wanted.quantity, isBuyAll: false };
  return { order, name: nameOf(item, sku, wanted), sku: sku.id, ...sku.quote };
}

export function eventAbout(
  { id, product }: Sku,
  list: 'LiveTv' | 'LiveTV',
  amount: Amount | undefined,
): CommerceEvent {
  const item = { item_list_id: list, item_id: id, item_name: shortItemName(product.name) };
  if (readCents(amount) === undefined) return { items: [{ ...item, quantity: 1 }] };
  const price = toDollars(amount);
  return { value: price, currency: 'USD', items: [{ ...item, quantity: 1, price }] };
}
