/*
 * Keeps the shop's PayPal payments: one is created with an amount and a pair of tokens, and later
 * opened with the same pair.
 */
import type { Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import type { ShopState } from './state.ts';

export interface PayPalOrder {
  /** Comes back from the approval page, and is the `orderId` of the placed order. */
  token: string;
  authToken: string;
  amount: Cents;
  isCaptured?: boolean;
}

export function createPayPalOrder(shop: ShopState, amount: Cents) {
  const id = shop.nextId('payPalOrder');
  const order: PayPalOrder = { token: `PP${id}`, authToken: `paypal-auth-${id}`, amount };
  shop.payPalOrders.unshift(order);
  return order;
}

export function openPayPalOrder(shop: ShopState, token: string, authToken: string) {
  const order = shop.payPalOrders.find((each) => each.token === token);
  // An unknown token ends here too, as undefined never equals the given `authToken`. Opening does
  // not set `isCaptured`; that is left to the caller.
  if (order?.authToken !== authToken) refuse('PayPal does not know this payment.');
  return order.isCaptured ? refuse('This PayPal payment has already been used.') : order;
}
