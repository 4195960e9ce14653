/*
 * Covers ordering with a single request: price, stock, instalments, refusals, the switches that
 * allow it, and the way of an order to the door. Every test starts with a fresh shop and a
 * customer who can order at once. Most requests go through the buy helper, which fills in a plain
 * valid order and lets a test change single fields.
 */
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

const { sku, stock } = notable.withBadge;

let shop: Shop;
let customer: Visitor;
beforeEach(() => {
  shop = stillShop();
  customer = visit(shop, 'complete');
});

/**
 * The default buyer is looked up at each call, so it is the customer of the current test and not
 * one from an earlier shop.
 */
const buy = (order = {}, buyer = customer) =>
  buyer.post('placeorder/fastbuy', {
    productId: sku,
    quantity: 1,
    isBuyAll: false,
    isStavio: false,
    ...order,
  });

it('orders at once, as often as it is asked to, and lowers the stock', async () => {
  // The product id goes in as a number here and as text elsewhere; both have to be accepted.
  expect((await buy({ productId: Number(sku) })).data).toMatchObject({
    orderNumber: shop.control.newOrders()[0]?.orderNumber,
    orderSummary: { totalPrice: '194.84', fullPayableAmount: '194.84' },
  });
  await buy({ quantity: 2 });

  expect(shop.control.newOrders()).toHaveLength(2);
  // One piece from the first order and two from the second make three.
  expect(shop.control.stock({ sku })).toBe(stock - 3);
});

it('splits a Stavio order into payments that add up', async () => {
  await buy({ isStavio: true });

  // 74.85, 59.99 and 60 add up to 194.84 exactly, so no cent is lost in the split. Only the first
  // payment is taken at once.
  expect(shop.control.newOrders()[0]).toMatchObject({
    total: 194.84,
    instalments: [
      { amount: 74.85, isPaid: true, card: '4242' },
      { amount: 59.99, isPaid: false, card: '4242' },
      { amount: 60, isPaid: false, card: '4242' },
    ],
  });
});

it('answers 200 without an order when the item has sold out', async () => {
  shop.control.sellOut({ sku });

  expect(await buy()).toMatchObject({ status: 200, message: 'Sorry, this item is sold out.' });
  expect(shop.control.newOrders()).toEqual([]);
});

// The bundle case joins two real products that the shop does not offer together, so it must fail
// although each id is known.
it.each([
  ['Stavio where it is not offered', { productId: notable.plain.sku, isStavio: true }],
  ['a bundle of its own making', { productId: [sku, notable.plain.sku], isBuyAll: true }],
  ['no product', { productId: undefined }],
])('refuses %s', async (_what, order) => {
  expect((await buy(order)).status).toBe(400);
});

it('works only once it is switched on, which takes addresses and a card', async () => {
  const [ready, newcomer] = [visit(shop, 'pin'), visit(shop, 'empty')];
  const autoPay = { shippingMethod: '0', termsConditions: true, autoPayEnable: true };

  // This customer has what ordering needs but has not switched it on, so the same request fails
  // here and succeeds two lines on.
  expect((await buy({}, ready)).status).toBe(400);
  await ready.put('profile/fastbuy', { enabled: true });
  expect((await buy({}, ready)).status).toBe(200);
  await ready.post('autoPay', autoPay);
  expect((await ready.get('autopay')).data).toMatchObject({ enable: true });

  expect((await newcomer.put('profile/fastbuy', { enabled: true })).status).toBe(400);
  expect((await newcomer.post('autoPay', autoPay)).status).toBe(400);
});

it('moves an order to the door, with tracking from the warehouse on', async () => {
  await buy();
  const { orderNumber } = shop.control.newOrders()[0]!;
  // Each entry joins the status with the number of tracking events, so the first two steps show
  // that tracking is still empty before the warehouse.
  const steps = Array.from({ length: 5 }, () => {
    const { status, tracking } = shop.control.advanceOrder({ orderNumber });
    return `${status} ${tracking.length}`;
  });

  expect(steps).toEqual(['Payment Taken 0', 'Invoiced 0', 'Manifested 1', 'OOD 2', 'DLVD 3']);
  expect(() => shop.control.advanceOrder({ orderNumber })).toThrow('goes no further');
});

it('gives a repeated request id its first response, and orders nothing more', async () => {
  const { authToken } = shop.control.signIn({ customer: 'complete' });
  // Goes to the API directly because the test has to choose the request id itself. Only the id
  // differs between calls, so the second order can come from nothing else.
  const send = (id: string) =>
    shop.api.inject({
      method: 'POST',
      url: '/api/v1/placeorder/fastbuy',
      headers: { 'x-api-key': shop.state.settings.apiKey, authToken, 'x-request-id': id },
      payload: { productId: sku, quantity: 1, isBuyAll: false, isStavio: false },
    });

  const first = await send('a');
  expect((await send('a')).body).toBe(first.body);
  expect(shop.control.newOrders()).toHaveLength(1);
  await send('b');
  expect(shop.control.newOrders()).toHaveLength(2);
});
