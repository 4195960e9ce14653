/*
 * Gives a customer a past of twenty orders. Each is placed at its own moment of the shop clock and
 * then moved step by step to the status it should show. The products come from the television
 * programme, filtered once when the module loads.
 */
import type { OrderStatus } from '@/foundation/records/orders';
import { DAY, HOUR } from '../core/clock.ts';
import type { Customer } from '../model/customers.ts';
import { wholeProduct } from '../model/inventory.ts';
import { lineFor } from '../model/offers.ts';
import { advanceOrder, nextStatus, placeOrder, type Order } from '../model/orders.ts';
import { DELIVERIES } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { programme } from '../model/television.ts';

interface PastOrder {
  daysAgo: number;
  status: OrderStatus;
  inInstalments?: boolean;
}

const TIME_PER_STEP = 14 * HOUR;

/**
 * Listed from newest to oldest; the generated dozen runs from 40 to 403 days ago.
 */
const HISTORY: PastOrder[] = [
  { daysAgo: 0.1, status: 'Authorization Success' },
  { daysAgo: 1, status: 'Payment Taken' },
  { daysAgo: 2.5, status: 'Invoiced' },
  { daysAgo: 3, status: 'Manifested', inInstalments: true },
  { daysAgo: 4, status: 'OOD' },
  { daysAgo: 9, status: 'DLVD' },
  { daysAgo: 16, status: 'Delivered', inInstalments: true },
  { daysAgo: 24, status: 'Cancelled' },
  ...Array.from({ length: 12 }, (_, month) => ({
    daysAgo: 40 + month * 33,
    status: 'DLVD' as const,
  })),
];

const affordable = programme.filter(({ price, instalments }) => instalments >= 4 && price < 400);
const everyday = programme.filter(({ price }) => price < 150);

function bringTo(shop: ShopState, order: Order, status: OrderStatus) {
  let time = order.placedAt;
  // Steps are 14 hours apart and stop at the wanted status or when no next one exists. A cancelled
  // order takes no steps and gets its status from the assignment below.
  while (status !== 'Cancelled' && order.status !== status && nextStatus(order)) {
    time += TIME_PER_STEP;
    shop.clock.asOf(time, () => advanceOrder(shop, order));
  }
  order.status = status;
}

export function seedOrders(shop: ShopState, customer: Customer) {
  // Orders are placed oldest first, and toReversed leaves HISTORY itself untouched.
  HISTORY.toReversed().forEach(({ daysAgo, status, inInstalments = false }, index) => {
    // Each everyday order starts three products further on and takes one to three: index 5 takes
    // places 15 to 17, index 19 places 57 and 58.
    const products = inInstalments
      ? affordable.slice(index % 4, (index % 4) + 1)
      : everyday.slice(index * 3, index * 3 + 1 + (index % 3));
    const lines = products.map((each) => ({ ...lineFor(shop, wholeProduct(each)), inInstalments }));
    const order = shop.clock.asOf(shop.openedAt - daysAgo * DAY, () =>
      placeOrder(shop, customer, lines, { delivery: DELIVERIES.Regular[0] }),
    );
    bringTo(shop, order, status);
  });
}
