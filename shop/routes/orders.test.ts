/*
 * Runs the order routes as a customer would, from the history to cancelling, paying instalments
 * and changing a card. Before each test a new shop gets one fresh order in instalments, and the
 * helpers build their requests from the ids read back from it. Results are checked through the
 * shop's controls as well as the responses, so that a refused call can be shown to have changed
 * nothing.
 */
import type {
  Instalment,
  OrderDetail,
  OrderDetailData,
  OrderHistoryData,
} from '@/foundation/records/orders';
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { findCustomer } from '../model/customers.ts';
import { ACCOUNTS, type AccountName } from '../seed/accounts.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

const { sku } = notable.withBadge;

let shop: Shop;
let customer: Visitor;
let order: OrderDetail;
let rows: Instalment[];

const read = async (code: string) =>
  (await customer.get<OrderDetailData>(`order/detail?code=${code}`)).data.orderDetail;

beforeEach(async () => {
  shop = stillShop();
  customer = visit(shop, 'complete');
  const placed = shop.control.placeOrder({ customer: 'complete', sku, inInstalments: true });
  order = await read(placed.orderNumber);
  // These are the rows as the customer sees them, read once. They do not follow later payments,
  // which is why the tests count those in the shop itself.
  rows = order.stavioDetails?.emiDetails ?? [];
});

const cancel = (caller = customer) =>
  caller.post('order/cancel', { orderId: order.id, orderCode: order.orderId, reasonText: '' });

/**
 * Instalment numbers start at 1 and rows at 0, hence the subtractions. The row with the highest
 * number also gives the id for salesOrderId: pay([3, 2]) sends the id of instalment 3 there.
 */
const pay = (numbers: number[], caller = customer) =>
  caller.post('stavio/emi', {
    emiDetails: numbers.map((emiNo) => ({ staviodetailId: rows[emiNo - 1]?.id, emiNo })),
    salesOrderId: rows[Math.max(...numbers) - 1]?.id,
  });

const changeCard = (paymentId: string | undefined, caller = customer) =>
  caller.post('stavio/cardUpdate', { orderCode: order.orderId, paymentId, emiNo: 2 });

/**
 * Reads the shop's own record at each call, so it shows the state after the latest request.
 */
const instalments = () => shop.control.newOrders()[0]?.instalments ?? [];
const paidCount = () => instalments().filter(({ isPaid }) => isPaid).length;

// The totals include the order placed before each test. Of 22 orders, page 1 holds 16 and page 2
// the other 6, while the total stays 22 on both.
it.each([
  ['filter=&page=1&size=16', 22, 16],
  ['filter=&page=2&size=16', 22, 6],
  ['filter=&sv=true&page=1&size=16', 3, 3],
  ['filter=30&page=1&size=16', 10, 10],
])('lists %s', async (query, totalRecord, count) => {
  const { orderHistory } = (await customer.get<OrderHistoryData>(`order?${query}`)).data;

  expect(orderHistory.totalRecord).toBe(totalRecord);
  expect(orderHistory.orders).toHaveLength(count);
  expect(orderHistory.orders[0]?.date).toMatch(/^\d\d\/\d\d\/\d{4} \d\d?:\d\d [AP]M$/);
});

it("refuses every call about another customer's order", async () => {
  const stranger = visit(shop, 'pin');
  const responses = await Promise.all([
    stranger.get(`order/detail?id=${order.id}`),
    cancel(stranger),
    pay([2], stranger),
    changeCard(rows[0]?.paymentId, stranger),
  ]);

  // The routes search only the caller's own orders, so someone else's order looks the same as one
  // that does not exist.
  expect(responses.map(({ status }) => status)).toEqual([404, 404, 404, 404]);
});

it('cancels once, restocks, and takes no payment afterwards', async () => {
  // Read after the order was placed, so the unit it took is already gone and cancelling must bring
  // back exactly one.
  const stock = shop.control.stock({ sku });

  expect((await cancel()).status).toBe(200);
  expect((await cancel()).status).toBe(400);
  expect((await pay([2])).status).toBe(400);
  // Two calls to cancel were made, so a stock of one more also shows that the refused call
  // restocked nothing.
  expect(shop.control.stock({ sku })).toBe(stock + 1);
  expect((await read(order.orderId)).status).toBe('Cancelled');
});

it('refuses to cancel an invoiced order', async () => {
  shop.control.setOrderStatus({ orderNumber: order.orderId, status: 'Invoiced' });

  expect((await cancel()).message).toBe('This order can no longer be cancelled.');
});

it('takes each instalment once, and nothing of a request that repeats one', async () => {
  expect((await pay([2])).data).toMatchObject({ salesOrderCode: order.orderId, emiNo: '2' });
  // Instalment 3 could be paid, but 2 already is, so the whole request must fail.
  expect((await pay([3, 2])).status).toBe(400);
  expect((await pay([3, 3])).status).toBe(400);
  // Instalment 2 and one that was paid from the start. A third would mean that a refused request
  // had still charged instalment 3.
  expect(paidCount()).toBe(2);
});

it("changes the card of one instalment, to one of the customer's own", async () => {
  // Looks the card up in the shop's state, because the test needs the id of another customer's
  // card, too.
  const cardOf = (name: AccountName, place: number) =>
    findCustomer(shop.state, ACCOUNTS[name].email)?.cards[place]?.cardId;

  expect((await changeCard(cardOf('pin', 0))).message).toBe('We could not find this card.');
  await changeCard(cardOf('complete', 1));
  // Only the second place changes, as the request names instalment 2. Its neighbours show that the
  // card is not shared between instalments.
  expect(
    instalments()
      .slice(0, 3)
      .map(({ card }) => card),
  ).toEqual(['4242', '4444', '4242']);
});
