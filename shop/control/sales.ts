import type { OrderStatus } from '@/foundation/records/orders';
import { dollars } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { addToCart } from '../model/carts.ts';
import { isCustomer, setSwitch } from '../model/customers.ts';
import { articleFor, stockOf } from '../model/inventory.ts';
import { lineFor } from '../model/offers.ts';
import {
  advanceOrder,
  isPaid,
  orderFor,
  ordersOf,
  placeOrder,
  type Order,
} from '../model/orders.ts';
import { DELIVERIES } from '../model/pricing.ts';
import { sessionsOf } from '../model/sessions.ts';
import type { ShopState } from '../model/state.ts';
import { setStock } from '../model/stock.ts';
import { addWish } from '../model/wishlists.ts';
import { regularCart } from '../responses/carts.ts';
import { namedCustomer, type CustomerName, type ForCustomer } from './sessions.ts';

interface OfSku {
  sku: string;
}

interface NewOrder extends ForCustomer, OfSku {
  inInstalments?: boolean;
}

const orderSummary = ({ code, status, totals, lines, instalments, tracking, ...order }: Order) => ({
  orderNumber: code,
  status,
  total: dollars(totals.total),
  dueToday: dollars(totals.dueToday),
  /** A card's last digits, or the other way to pay. */
  paidWith: order.card?.cardNumber.slice(-4) ?? order.paymentType,
  shipsTo: order.shippingAddress.line1,
  giftMessage: order.giftMessage,
  lines: lines.map(({ article, quantity, price, inInstalments }) => ({
    sku: article.unit.sku,
    quantity,
    price: dollars(price),
    inInstalments,
  })),
  instalments: instalments.map((each) => ({
    amount: dollars(each.amount),
    isPaid: isPaid(each),
    card: each.card.cardNumber.slice(-4),
  })),
  tracking,
});

/** Stock, carts, wishlists and orders. Without a customer, a cart is the newest guest's. */
export function salesCommands(shop: ShopState) {
  function shopperFor(name?: CustomerName) {
    if (name) return namedCustomer(shop, name);
    const guests = sessionsOf(shop).filter(({ shopper }) => !isCustomer(shopper));
    return guests.at(-1)?.shopper ?? refuse('No guest has come yet.');
  }

  return {
    stock: ({ sku }: OfSku) => stockOf(shop, articleFor(sku)),

    /** A product's own sku sets every variant. */
    setStock: ({ sku, quantity }: OfSku & { quantity: number }) =>
      setStock(shop, articleFor(sku), quantity),

    sellOut: ({ sku }: OfSku) => setStock(shop, articleFor(sku), 0),

    cart: ({ customer }: Partial<ForCustomer> = {}) => regularCart(shop, shopperFor(customer)),

    putInCart({ customer, sku, quantity }: Partial<ForCustomer> & OfSku & { quantity?: number }) {
      addToCart(shop, shopperFor(customer).cart, [lineFor(shop, articleFor(sku), quantity)]);
    },

    /** Skus, newest first. */
    wishlist: ({ customer }: ForCustomer) =>
      namedCustomer(shop, customer).wishlist.map(({ article }) => article.unit.sku),

    putInWishlist({ customer, sku }: ForCustomer & OfSku) {
      addWish(shop, namedCustomer(shop, customer), articleFor(sku));
    },

    setFastBuy({ customer, on }: ForCustomer & { on: boolean }) {
      setSwitch(namedCustomer(shop, customer), 'wantsFastBuy', on);
    },

    /** A customer's whole history, newest first. */
    orders: ({ customer }: ForCustomer) =>
      ordersOf(shop, namedCustomer(shop, customer)).map(orderSummary),

    placeOrder({ customer, sku, inInstalments = false }: NewOrder) {
      const lines = [{ ...lineFor(shop, articleFor(sku)), inInstalments }];
      const terms = { delivery: DELIVERIES.Regular[0] };
      return orderSummary(placeOrder(shop, namedCustomer(shop, customer), lines, terms));
    },

    /** Everybody's orders since the shop opened, newest first. */
    newOrders: () =>
      shop.orders.filter(({ placedAt }) => placedAt >= shop.openedAt).map(orderSummary),

    /** Newest first. */
    payPalOrders: () =>
      shop.payPalOrders.map((order) => ({ ...order, amount: dollars(order.amount) })),

    /** One step towards the customer's door. */
    advanceOrder({ orderNumber }: { orderNumber: string }) {
      const order = orderFor(shop.orders, orderNumber);
      advanceOrder(shop, order);
      return orderSummary(order);
    },

    setOrderStatus({ orderNumber, status }: { orderNumber: string; status: OrderStatus }) {
      orderFor(shop.orders, orderNumber).status = status;
    },
  };
}
