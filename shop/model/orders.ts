/*
 * Turns priced lines into orders and takes them from payment to delivery or cancellation.
 * `placeOrder` fixes the totals, plans the instalments, and takes store credit and stock;
 * `cancelOrder` gives both back. `advanceOrder` moves an order one status on and records what the
 * carrier would report. Orders live in `shop.orders`, newest first, and are changed in place.
 */
import type { AddressItem } from '@/foundation/records/address';
import type { OrderStatus, TrackingEvent } from '@/foundation/records/orders';
import type { SavedCard } from '@/foundation/records/wallet';
import { isoText } from '../core/calendar.ts';
import { DAY } from '../core/clock.ts';
import type { Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { defaultOf, isCustomer, type Customer, type Shopper } from './customers.ts';
import { stockOf } from './inventory.ts';
import { totalsOf, type Delivery, type Line, type Terms, type Totals } from './pricing.ts';
import type { ShopState } from './state.ts';
import { setStock, takeStock } from './stock.ts';

const BETWEEN_INSTALMENTS = 30 * DAY;
const WAREHOUSE = { city: 'Round Rock', state: 'TX', country: 'US' };

/**
 * The sequence matters, since `nextStatus` finds the next step by position. "Cancelled" is left
 * out, so a cancelled order cannot advance.
 */
const STEPS: OrderStatus[] = [
  'Authorization Success',
  'Payment Taken',
  'Invoiced',
  'Manifested',
  'OOD',
  'DLVD',
];

const CANCELLABLE: OrderStatus[] = ['Authorization Success', 'Payment Taken'];

/**
 * A status without an entry here adds nothing to the tracking.
 */
const CARRIER_EVENTS: Partial<Record<OrderStatus, string>> = {
  Manifested: 'Picked up by the carrier',
  OOD: 'Out for delivery',
  DLVD: 'Delivered',
};

export interface Payment {
  id: string;
  /** From 1. */
  number: number;
  amount: Cents;
  dueAt: number;
  /**
   * Missing until the instalment is paid; `isPaid` goes by this alone.
   */
  paidAt?: number;
  /** The card that was charged, or will be. */
  card: SavedCard;
}

/** Where an order goes, and what pays for it. */
export interface Settlement {
  shippingAddress: AddressItem;
  paymentType: 'CreditCard' | 'PayPal' | 'ApplePay' | 'GooglePay';
  /** Only with "CreditCard". */
  card?: SavedCard;
  giftMessage?: string;
}

export interface Order extends Settlement {
  id: string;
  /** What the customer sees. */
  code: string;
  userId: string;
  placedAt: number;
  status: OrderStatus;
  lines: Line[];
  totals: Totals;
  delivery: Delivery;
  /** None unless the order is paid in instalments. */
  instalments: Payment[];
  /** Newest first. */
  tracking: TrackingEvent[];
}

/** Today's payment carries tax and shipping; the last one takes up the odd cents. */
function instalmentPlan({ id, lines, totals, placedAt, card }: Order): Payment[] {
  // Instalments are charged to a card, so an order without one, as with PayPal, has no plan.
  if (!card) return [];
  const { total, dueToday } = totals;
  // The longest plan among the lines sets the number of payments for the whole order. Lines paid
  // at once count as 0, and if all are, the plan comes out empty.
  const count = Math.max(...lines.map((line) => (line.inInstalments ? line.instalments : 0)));
  const deferred = total - dueToday;
  // With 10000 cents deferred and four payments, the second and third are 3333 each and the fourth
  // is 10000 - 6666 = 3334, so nothing is lost to rounding.
  const usual = Math.floor(deferred / (count - 1));
  const amountOf = (index: number) => {
    if (index === 0) return dueToday;
    return index < count - 1 ? usual : deferred - usual * (count - 2);
  };
  return Array.from({ length: count }, (_, index) => ({
    id: `${id}-${index + 1}`,
    number: index + 1,
    amount: amountOf(index),
    dueAt: placedAt + index * BETWEEN_INSTALMENTS,
    paidAt: index === 0 ? placedAt : undefined,
    card,
  }));
}

/** The piece in an auction was set aside when the auction opened. */
const fromStock = (lines: Line[]) => lines.filter((line) => line.origin !== 'auction');

/**
 * A shopper who is not a customer has no saved addresses or cards. As a default parameter of
 * `placeOrder` this runs first, so a refusal leaves the shop unchanged.
 */
function defaultSettlement(shopper: Shopper): Settlement {
  const { shippingAddresses = [], cards = [] } = isCustomer(shopper) ? shopper : {};
  return {
    shippingAddress: defaultOf(shippingAddresses) ?? refuse('Please add an address.'),
    paymentType: 'CreditCard',
    card: defaultOf(cards) ?? refuse('Please add a card.'),
  };
}

/** Without a settlement, to the customer's default address and on the default card. */
export function placeOrder(
  shop: ShopState,
  shopper: Shopper,
  lines: Line[],
  terms: Terms,
  settlement = defaultSettlement(shopper),
) {
  const { shippingAddress, card } = settlement;
  const totals = totalsOf(lines, terms);
  const id = shop.nextId('order');
  // The copies of address and card come after `...settlement` to replace the originals; later
  // edits to the customer's own fields then leave the order as placed.
  const order: Order = {
    id,
    code: `MX${id}`,
    userId: shopper.userId,
    placedAt: shop.clock.now(),
    status: 'Authorization Success',
    lines,
    totals,
    delivery: terms.delivery,
    ...settlement,
    shippingAddress: { ...shippingAddress },
    card: card && { ...card },
    instalments: [],
    tracking: [],
  };
  // The plan needs the id, totals and date of the order, so it is filled in afterwards.
  order.instalments = instalmentPlan(order);
  shop.orders.unshift(order);
  if (isCustomer(shopper)) shopper.storeCredit -= totals.credit;
  for (const { article, quantity } of fromStock(lines)) takeStock(shop, article, quantity);
  return order;
}

/** Newest first. */
export const ordersOf = (shop: ShopState, { userId }: Customer) =>
  shop.orders.filter((order) => order.userId === userId);

/**
 * Takes the id or the code, and searches just the list it is given: pass the result of `ordersOf`
 * to stay within one customer's orders.
 */
export const orderFor = (orders: Order[], idOrCode: string) =>
  orders.find(({ id, code }) => id === idOrCode || code === idOrCode) ??
  refuse('We could not find this order.', 404);

export function cancelOrder(shop: ShopState, customer: Customer, order: Order) {
  // Also keeps credit and stock from being returned twice.
  if (order.status === 'Cancelled') refuse('This order has already been cancelled.');
  if (!CANCELLABLE.includes(order.status)) refuse('This order can no longer be cancelled.');
  order.status = 'Cancelled';
  customer.storeCredit += order.totals.credit;
  for (const { article, quantity } of fromStock(order.lines)) {
    // `setStock` is given the new total, not the difference, so the current stock is added in.
    setStock(shop, article, stockOf(shop, article) + quantity);
  }
}

export const isPaid = ({ paidAt }: Payment) => paidAt !== undefined;

export function unpaidInstalment(order: Order, number: number) {
  if (order.status === 'Cancelled') refuse('This order has been cancelled.');
  // Numbers start at 1, so 0 looks up index -1, finds nothing and is refused.
  const instalment = order.instalments[number - 1] ?? refuse('We could not find this instalment.');
  return isPaid(instalment) ? refuse('This instalment has already been paid.') : instalment;
}

export function nextStatus({ status }: Order) {
  // The check is needed because `indexOf` gives -1 for a status outside the list, and -1 + 1 would
  // lead back to the first step. After "DLVD" the lookup gives undefined.
  return STEPS.includes(status) ? STEPS[STEPS.indexOf(status) + 1] : undefined;
}

export function advanceOrder(shop: ShopState, order: Order) {
  order.status = nextStatus(order) ?? refuse(`An order that is "${order.status}" goes no further.`);
  const description = CARRIER_EVENTS[order.status];
  if (!description) return;
  const { town, state, country } = order.shippingAddress;
  const destination = { city: town, state, country: country.isoCode };
  order.tracking.unshift({
    date: isoText(shop.clock.now()),
    carrier_code_description: description,
    location: order.status === 'Manifested' ? WAREHOUSE : destination,
  });
}
