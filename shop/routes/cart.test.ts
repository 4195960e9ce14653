/*
 * Exercises the cart over its HTTP routes, as guests and as seeded customers. Most tests change a
 * cart with one request and read it back with another, so they check what was stored and not just
 * what the change answered. Expected amounts are written out as text and rest on the prices of the
 * notable products, so a change to those products or to the pricing rules shows up here.
 */
import type { CartData, CartLine, SavedForLaterData } from '@/foundation/records/cart';
import type { HomeResources } from '@/foundation/records/home';
import { notable, rubySuite } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { ACCOUNTS } from '../seed/accounts.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

/**
 * The extras are spread last, so a case can replace the default quantity, as the one with quantity
 * 0 does.
 */
const one = (productId: string, more = {}) => ({ productId, quantity: 1, ...more });
const earrings = notable.plain.sku;
const candle = notable.buyMoreSaveMore.sku;
/**
 * Every member carries the set's id, because linesToAdd looks for that id to treat a request as a
 * set.
 */
const suite = rubySuite.members.map(({ sku }) => one(sku, { productSetID: rubySuite.id }));

let shop: Shop;
let guest: Visitor;
// A new shop for each test keeps carts and stock from leaking into the next one; several cases
// count on an empty cart.
beforeEach(() => {
  shop = stillShop();
  guest = visit(shop);
});

/**
 * The cart type is always sent, since the route refuses a request without one.
 */
const cartOf = async (visitor: Visitor, query = 'cartType=Regular') =>
  (await visitor.get<CartData<CartLine>>(`cart?${query}`)).data;

it('adds up equal ids, and writes each amount in its own form', async () => {
  await guest.post('cart/add', [one(earrings), one(earrings)]);

  // Two pieces at 19.99 make 39.98; with 5.99 for shipping and 3.30 tax the order comes to 49.27.
  expect(await cartOf(guest)).toMatchObject({
    products: [{ quantity: 2, isSvEntry: false, totalPrice: { formattedValue: '$39.98' } }],
    orderSummary: { totalPrice: '49.27', formattedTotalPrice: '$49.27', totalTax: '3.30' },
    orderSummaryFormatted: { 'S&H': '$5.99', storeCreditUsed: '0', Discount: '$0.00' },
    selectedPaymentMethods: [],
  });
  expect((await guest.get<HomeResources>('home/resources')).data.cart).toMatchObject({
    orderSummary: { total: '$49.27', totalQuantity: 2 },
    products: [{ sku: earrings, price: { current: '$19.99' } }],
  });
  // Another guest of the same shop sees nothing, so the cart belongs to the visitor and not to the
  // shop.
  expect((await cartOf(visit(shop))).products).toEqual([]);
});

it('offers to pay a line in instalments of all its pieces', async () => {
  await guest.post('cart/add', [one(notable.withInstalments.sku, { quantity: 2 })]);
  const { totalPrice, product } = (await cartOf(guest)).products[0]!;
  // Rounded instalments need not add up to the exact total, so a gap below 0.05 is accepted.
  // Instalments worked out for a single piece would reach only half of it.
  expect(Number(product.emiPrice) * product.numberOfEmi).toBeCloseTo(Number(totalPrice.value), 1);
});

it('delivers free of charge above $50, unless in a hurry', async () => {
  const shipping = async () => (await cartOf(guest)).orderSummaryFormatted['S&H'];
  // Three pieces at 19.99 come to 59.97, just past the limit. Express is charged all the same.
  await guest.post('cart/add', [one(earrings, { quantity: 3 })]);
  expect(await shipping()).toBe('$0.00');
  await guest.put('cart/update/method/shipping', { id: 'express' });
  expect(await shipping()).toBe('$14.99');
});

// The candle's discount depends on the quantity, even when the pieces arrive as separate items.
// The set's discount needs every member: leaving out the first one brings it down to nothing.
it.each([
  ['one candle', [one(candle)], '0.00'],
  ['three candles', [one(candle), one(candle), one(candle)], '5.70'],
  ['a whole set', suite, '69.00'],
  ['part of a set', suite.slice(1), '0.00'],
])('gives %s the right discount', async (_what, items, discount) => {
  await guest.post('cart/add', items);

  expect((await cartOf(guest)).orderSummary.totalDiscounts).toBe(discount);
});

// Some cases pair a good line with a bad one, to show that a request is added whole or not at all.
// In "more than there is" each line fits the stock alone, and only their sum is one too many.
it.each([
  ['something sold out', [one(earrings), one(notable.outOfStock.sku)]],
  ['more than there is', [one(earrings, { quantity: notable.plain.stock }), one(earrings)]],
  ['an unknown product', [one('1')]],
  ['no quantity', [one(earrings, { quantity: 0 })]],
  ['a stranger in a set', [one(earrings, { productSetID: rubySuite.id })]],
  ['no list', one(earrings)],
])('refuses %s and adds nothing', async (_what, body) => {
  expect((await guest.post('cart/add', body)).status).toBe(400);
  expect((await cartOf(guest)).products).toEqual([]);
});

it('hands a guest’s cart to the customer who signs in', async () => {
  const { email, password } = ACCOUNTS.fullCart;
  await guest.post('cart/add', [one(earrings)]);
  await guest.post('auth/login', { username: email, password, isGuestCartAvailable: true });

  // The customer's cart is read through a separate visit, so the pieces must have reached the
  // account itself.
  expect((await cartOf(visit(shop, 'fullCart'))).products[0]).toMatchObject({ quantity: 3 });
  // The first visitor still acts as the guest here; the empty cart shows that the lines were moved
  // and not copied.
  expect((await cartOf(guest)).products).toEqual([]);
});

it('has a customer with every kind of line', async () => {
  const customer = visit(shop, 'fullCart');
  const { products, orderSummary } = await cartOf(customer);
  const saved = async (page: number) =>
    (await customer.get<SavedForLaterData>(`cart/getSaveForLater?pageSize=5&pageIndex=${page}`))
      .data.updatedProductList.length;

  // Matching an array also checks its length and order, so the cart must hold exactly these four
  // lines.
  expect(products).toMatchObject([
    { isSvEntry: false },
    { isSvEntry: true, product: { isStavio: true } },
    { product: { isLiveTVProduct: true } },
    { product: { stock: { stockLevel: 0 } } },
  ]);
  expect(Number(orderSummary.fullPayableAmount)).toBeLessThan(Number(orderSummary.totalPrice));
  // Seven saved items in pages of five give 5 and 2; a page past the end is empty rather than an
  // error.
  expect([await saved(0), await saved(1), await saved(2)]).toEqual([5, 2, 0]);
});

it('gives the checkout the selected wins with addresses and cards', async () => {
  const customer = visit(shop, 'complete');
  const all = await cartOf(customer, 'cartType=zelvaauction');
  const { sku } = all.products[0]!.product;
  const query = `cartType=zelvaauction&getAddress=true&getCards=true&selectedProducts=${sku}`;

  expect(all.products).toHaveLength(3);
  // Selecting one sku narrows the products to that line, while the quantity goes on counting all
  // three wins.
  expect(await cartOf(customer, query)).toMatchObject({
    products: [{ product: { sku } }],
    auctionProductsQuantity: 3,
    address: { shippingAddresses: { town: 'Austin' } },
    card: [{ isDefault: true }, { isDefault: false }],
    storeCredit: '$25.00',
  });
  // A guest is turned away with 403, not 400: the cart exists, but it takes a signed-in customer.
  expect((await guest.get('cart?cartType=zelvaauction')).status).toBe(403);
});

it("answers a guest's e-mail address with the cart, and refuses anything else", async () => {
  const give = (visitor: Visitor, email: string) =>
    visitor.put('placeorder/update/customer', { email });
  await guest.post('cart/add', [one(earrings)]);

  expect(await give(guest, 'ada@example.com')).toMatchObject({
    data: { products: [{ quantity: 1 }], selectedBasketAddresses: {}, selectedPaymentMethods: [] },
  });
  expect(await give(guest, 'abc')).toMatchObject({ status: 400 });
  // The address is valid here; it is refused because the visitor is signed in.
  expect(await give(visit(shop, 'complete'), 'ada@example.com')).toMatchObject({ status: 400 });
});
