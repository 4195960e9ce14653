import type { Cents } from '../core/money.ts';
import type { ShopState } from './state.ts';

export interface PayPalOrder {
  /** Comes back from the approval page, and is the `orderId` of the placed order. */
  token: string;
  authToken: string;
  amount: Cents;
}

export function createPayPalOrder(shop: ShopState, amount: Cents) {
  const id = shop.nextId('payPalOrder');
  const order: PayPalOrder = { token: `PP${id}`, authToken: `paypal-auth-${id}`, amount };
  shop.payPalOrders.unshift(order);
  return order;
}
