import type { CartType } from '@/foundation/records/cart';
import type { Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import type { Cart, CartEntry } from './carts.ts';
import type { Customer } from './customers.ts';
import { shortageOf, type Article } from './inventory.ts';
import type { ShopState } from './state.ts';

/** A quantity that the stock has fallen below may still be lowered. */
export function changeEntry(
  shop: ShopState,
  cart: Cart,
  entry: CartEntry,
  change: Pick<CartEntry, 'quantity' | 'inInstalments'>,
) {
  const shortage = shortageOf(shop, entry.article, change.quantity);
  if (shortage && change.quantity > entry.quantity) refuse(shortage);
  if (change.inInstalments && entry.instalments === 0) {
    refuse('Stavio is not offered for this item.');
  }
  Object.assign(entry, change);
  // The client hides store credit beside instalments, so it could not be taken back.
  if (change.inInstalments) cart.credit = undefined;
}

export function removeEntry(cart: Cart, entry: CartEntry) {
  cart.entries = cart.entries.filter((other) => other !== entry);
}

/** The balance can be spent once: what one cart takes, the other has to give up. */
export function applyCredit(customer: Customer, type: CartType, amount: Cents) {
  const { cart, auctionCart, storeCredit } = customer;
  if (amount > storeCredit) refuse('This is more than your store credit.');
  if (type === 'Regular' && cart.entries.some((entry) => entry.inInstalments)) {
    refuse('Store credit cannot be combined with Stavio.');
  }
  const [chosen, other] = type === 'Regular' ? [cart, auctionCart] : [auctionCart, cart];
  chosen.credit = amount;
  other.credit = Math.min(other.credit ?? 0, storeCredit - amount);
}

export const savedEntryFor = (customer: Customer, sku: string) =>
  customer.savedForLater.find(({ article }) => article.unit.sku === sku) ??
  refuse('This item is no longer saved for later.');

export function dropSaved(customer: Customer, { unit }: Article) {
  customer.savedForLater = customer.savedForLater.filter(({ article }) => article.unit !== unit);
}

/** Newest first, one entry for each sku. */
export function saveForLater(customer: Customer, { article, quantity }: CartEntry) {
  dropSaved(customer, article);
  customer.savedForLater.unshift({ article, quantity });
}
