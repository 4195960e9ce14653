/*
 * Lets a signed-in customer list, read and cancel orders, pay instalments and change the card of
 * one. Each route starts from the customer's own orders and looks for the order only among them,
 * so another customer's order is simply not found. Requests are checked in full before anything is
 * changed, and a refusal ends the call at once. The figures in an answer are worked out after the
 * change and so include it.
 */
import type {
  CancelOrderRequest,
  EmiPaymentRequest,
  InstalmentCardRequest,
  OrderDetailData,
  OrderHistoryData,
  PaidInstalmentsData,
} from '@/foundation/records/orders';
import { DAY } from '../core/clock.ts';
import { decimalText } from '../core/money.ts';
import { pageOf } from '../core/paging.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, queryNumber, readList } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import {
  cancelOrder,
  isPaid,
  orderFor,
  ordersOf,
  unpaidInstalment,
  type Order,
} from '../model/orders.ts';
import { amountOf, orderDetail, orderRow } from '../responses/orders.ts';

const PERIODS = [
  { filterId: '30', title: 'Last 30 days' },
  { filterId: '90', title: 'Last 3 months' },
  { filterId: '180', title: 'Last 6 months' },
  { filterId: '365', title: 'Last 12 months' },
];

/** A filter's id is its number of days. */
function maxAgeOf(filter: string | undefined) {
  // Without a filter the age is unlimited: now minus Infinity is -Infinity, and every order is
  // later than that.
  if (!filter) return Infinity;
  // Only the ids listed above pass, so the conversion below cannot give NaN, which would silently
  // empty the list.
  if (!PERIODS.some(({ filterId }) => filterId === filter)) refuse('This date range is unknown.');
  return Number(filter) * DAY;
}

/** All are checked before any is charged. */
function instalmentsToPay(orders: Order[], body: unknown) {
  const fields = fieldsOf<EmiPaymentRequest>(body);
  // Despite its name, this field holds the id of an instalment, and the order is the one that
  // contains it.
  const lastId = fields.id('salesOrderId');
  const order =
    orders.find(({ instalments }) => instalments.some(({ id }) => id === lastId)) ??
    refuse('We could not find this instalment.', 404);
  const instalments = readList(fields.raw('emiDetails')).map((entry) => {
    const row = fieldsOf<EmiPaymentRequest['emiDetails'][number]>(entry);
    const instalment = unpaidInstalment(order, row.count('emiNo'));
    // The number finds the instalment and the id must agree with it, so a request made from
    // outdated or mixed-up rows is refused.
    if (instalment.id !== row.id('staviodetailId')) refuse('We could not find this instalment.');
    return instalment;
  });
  // A repeated instalment is the same object, which a set keeps once: numbers 3 and 3 give a size
  // of 1 against a length of 2. The check for unpaid ones cannot notice this, as nothing is paid
  // yet.
  if (new Set(instalments).size < instalments.length) refuse('An instalment is listed twice.');
  return { order, instalments };
}

export const orderRoutes: Routes = (shop, on) => {
  on.customer('GET /api/v1/order', ({ query, customer }): RouteResponse<OrderHistoryData> => {
    // The period ends at the shop's own clock, not the computer's, so moving that clock changes
    // which orders are recent.
    const since = shop.clock.now() - maxAgeOf(query.filter);
    // An order placed exactly at the limit still counts. With sv=true only orders that have
    // instalments remain.
    const orders = ordersOf(shop, customer).filter(
      ({ placedAt, instalments }) =>
        placedAt >= since && (query.sv !== 'true' || instalments.length > 0),
    );
    // The query counts pages from 1 and pageOf from 0, hence the subtraction.
    const { items, totalPages } = pageOf(
      orders,
      queryNumber(query.page, 1, 1) - 1,
      queryNumber(query.size, 16, 1),
    );
    // The total counts all orders that passed the filters, not just those on this page.
    return {
      data: {
        orderHistory: {
          totalRecord: orders.length,
          totalPages,
          orders: items.map((order) => orderRow(shop, order)),
        },
        filters: PERIODS.map((period) => ({
          ...period,
          selected: period.filterId === query.filter,
        })),
      },
    };
  });

  on.customer('GET /api/v1/order/detail', ({ query, customer }): RouteResponse<OrderDetailData> => {
    // The code wins when both are given. An empty code counts as given, so the id is not tried
    // then.
    const key = query.code ?? query.id ?? refuse('An order id or code is expected.');
    // Spaces around the key and lower-case letters are evened out, so a code typed by hand is
    // found, too.
    const order = orderFor(ordersOf(shop, customer), key.trim().toUpperCase());
    return { data: { orderDetail: orderDetail(shop, order) } };
  });

  on.customer('POST /api/v1/order/cancel', ({ body, customer }) => {
    const fields = fieldsOf<CancelOrderRequest>(body);
    const order = orderFor(ordersOf(shop, customer), fields.id('orderId'));
    // Both must name the same order before it is cancelled, as that cannot be undone here.
    if (order.code !== fields.text('orderCode')) refuse('The order id and code do not match.');
    cancelOrder(shop, customer, order);
    return { data: {}, message: 'Your order has been cancelled.' };
  });

  on.customer(
    'POST /api/v1/stavio/emi',
    ({ body, customer }): RouteResponse<PaidInstalmentsData> => {
      const { order, instalments } = instalmentsToPay(ordersOf(shop, customer), body);
      // Must come before the answer is built, because paidAmount adds up every instalment that is
      // paid by then, including these.
      for (const instalment of instalments) instalment.paidAt = shop.clock.now();
      return {
        data: {
          salesOrderCode: order.code,
          TodaysPayment: decimalText(amountOf(instalments)),
          emiNo: instalments.map(({ number }) => number).join(', '),
          paidAmount: decimalText(amountOf(order.instalments.filter(isPaid))),
        },
      };
    },
  );

  on.customer('POST /api/v1/stavio/cardUpdate', ({ body, customer }) => {
    const fields = fieldsOf<InstalmentCardRequest>(body);
    const order = orderFor(ordersOf(shop, customer), fields.text('orderCode'));
    const instalment = unpaidInstalment(order, fields.count('emiNo'));
    const id = fields.id('paymentId');
    // Either id of a card will do, but only the customer's own cards are searched.
    const card =
      customer.cards.find(({ cardId, paymentId }) => id === cardId || id === paymentId) ??
      refuse('We could not find this card.');
    // The instalment gets its own copy, so replacing a field of the customer's card later does not
    // alter it.
    instalment.card = { ...card };
    return { data: {}, message: 'Your payment method has been updated.' };
  });
};
