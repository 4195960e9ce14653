/*
 * Runs the order route from the outside, as a signed-in customer and as a guest, and checks the
 * outcome through the shop's control. Each test builds a shop of its own, so carts, stock and
 * orders do not leak from one to the next. The requests go through a visitor, while the control
 * prepares the state and reads back what was really stored.
 */
import type { CartData } from '@/foundation/records/cart';
import type { PayPalOrderData, PlacedOrder } from '@/foundation/records/checkout';
import { notable } from '../catalogue/notable.ts';
import { stillShop, visit, withToken } from '../testing/visit.ts';

const { sku } = notable.plain;

/**
 * Takes the second shipping address and the second card on purpose: a route that ignored the ids
 * and used the first ones would fail the test on them. The changes given to order are spread last,
 * so they override a field, and an undefined value takes it out.
 */
function customerAtCheckout() {
  const shop = stillShop();
  shop.control.putInCart({ customer: 'complete', sku });
  const customer = shop.control.customer({ customer: 'complete' });
  const request = {
    cartType: 'Regular',
    orderType: 'CREDIT_CARD',
    shippingAddressId: customer.shippingAddresses[1]?.id,
    billingAddressId: customer.billingAddresses[0]?.id,
    paymentMethodId: customer.cards[1]?.tokenId,
  };
  const client = visit(shop, 'complete');
  const order = (changes?: object) =>
    client.post<PlacedOrder>('placeorder', { ...request, ...changes });
  return { shop: shop.control, client, order };
}

test('an order goes to the named address and card, with its gift message, and only once', async () => {
  const { shop, client, order } = customerAtCheckout();
  await client.post('cart/saveGiftMessage', { isGift: true, giftMessage: 'With love' });
  // Read before ordering, because the order empties the cart.
  const { totalPrice } = shop.cart({ customer: 'complete' }).orderSummary;

  expect((await order()).data.orderSummary.totalPrice).toBe(totalPrice);
  expect(await order()).toMatchObject({ status: 400, message: 'Your cart is empty.' });
  expect(shop.newOrders()).toMatchObject([
    { paidWith: '4444', shipsTo: '52 Harbor View Drive', giftMessage: 'With love' },
  ]);
  expect(shop.cart({ customer: 'complete' }).orderSummary.isGiftOrder).toBe(false);
});

// Each case spoils one part of a request that would otherwise go through, so a 400 can be put down
// to that part.
test.each([
  ['an unknown address', { shippingAddressId: '1' }],
  ['no billing address', { billingAddressId: undefined }],
  ['an unknown card', { paymentMethodId: 'token-1' }],
  ['an unknown PayPal order', { orderType: 'PayPal', orderId: 'PP1', authToken: 'a' }],
  ['Apple Pay without a token', { orderType: 'DW_APPLE_PAY' }],
  ['Google Pay without a token', { orderType: 'GooglePay' }],
])('an order with %s is refused', async (_case, changes) => {
  const { shop, order } = customerAtCheckout();
  expect((await order(changes)).status).toBe(400);
  // The status alone would not show whether an order had been stored before the refusal.
  expect(shop.newOrders()).toEqual([]);
});

test('a line that has sold out meanwhile stops the order', async () => {
  const { shop, order } = customerAtCheckout();
  // The item is already in the cart at this point, so the stock has to be looked at again when the
  // order is placed.
  shop.sellOut({ sku });
  expect((await order()).message).toContain('sold out');
});

test('a PayPal order pays once, and only the amount that was approved', async () => {
  const { shop, client, order } = customerAtCheckout();
  const amount = shop.cart({ customer: 'complete' }).orderSummary.totalPrice;
  // Opens a PayPal order for the given amount and returns the fields that pay with it. The test
  // calls this twice and needs entry 0 to be the order just opened, or the second attempt would
  // pay with the approval for 1.00.
  async function approve(approved: unknown) {
    await client.post<PayPalOrderData>('placeorder/paypal/createOrder', { amount: approved });
    const { token, authToken } = shop.payPalOrders()[0]!;
    return { orderType: 'PayPal', orderId: token, authToken };
  }
  expect((await order(await approve('1.00'))).message).toContain('total has changed');

  const approval = await approve(amount);
  expect((await order(approval)).status).toBe(200);
  // Fills the cart again, so that the refusal below comes from the used approval and not from an
  // empty cart.
  shop.putInCart({ customer: 'complete', sku });
  expect((await order(approval)).status).toBe(400);
});

test('an auction order pays the wins that were read last', async () => {
  const { shop, client, order } = customerAtCheckout();
  const [first, ...others] = shop.auctionCart({ customer: 'complete' }).products;
  // Reading the cart with selectedProducts is what picks the wins for the next order; here that is
  // just the first one.
  await client.get(`cart?cartType=zelvaauction&selectedProducts=${first?.product.sku}`);

  await order({ cartType: 'zelvaauction' });
  // The other wins are still in the cart, yet a second order is refused, since the selection was
  // used up by the first.
  expect((await order({ cartType: 'zelvaauction' })).status).toBe(400);
  expect(shop.newOrders()).toMatchObject([{ lines: [{ sku: first?.product.sku }] }]);
  expect((await client.get<CartData>('cart?cartType=zelvaauction')).data.products).toEqual(others);
});

// The steps build on each other: the basket line is marked for instalments, then email, address
// and card are stored with the guest, and the order picks them up from there.
test('a guest needs an account for instalments, and is signed in with it', async () => {
  const shop = stillShop();
  const guest = visit(shop);
  shop.control.putInCart({ sku: notable.withInstalments.sku });
  const { entryId } = shop.control.cart().products[0]!;
  await guest.post('cart/update', { entryId, isStavio: true });
  await guest.put('placeorder/update/customer', { email: 'ada@example.com' });
  const name = { firstName: 'Ada', lastName: 'Byron' };
  const place = { address1: '1 Elm St', city: 'Austin', state: 'TX', postcode: '78704' };
  const country = { country: 'USA', countryId: 'US' };
  await guest.post('address', { ...name, ...place, ...country, shippingAddress: true });
  const expiry = { expirationMonth: '04', expirationYear: '2040' };
  await guest.post('wallet/add', {
    cardInfo: { type: 'Visa', name: 'Ada', cardNumber: '4242424242424242', cvv: '123', ...expiry },
  });

  const request = {
    cartType: 'Regular',
    orderType: 'CREDIT_CARD',
    isBillingAddressSame: true,
    paymentMethodId: shop.control.cart().selectedPaymentMethods[0]?.tokenId,
  };
  const withAccount = (email: string) =>
    guest.post<PlacedOrder>('placeorder', {
      ...request,
      createAccount: true,
      register: { ...name, email, password: 'Sparkle123' },
    });
  // Both refusals must leave the basket as it was, or the third attempt with a new email would
  // have nothing to order.
  expect((await guest.post('placeorder', request)).message).toContain('needs an account');
  expect((await withAccount('olivia@example.com')).message).toContain('already exists');

  const { user } = (await withAccount('ada@example.com')).data;
  expect(shop.control.orders({ customer: 'ada@example.com' })).toHaveLength(1);
  // Signs in with the token from the order's own answer, which shows that the session works and
  // that the guest's card moved to the new account.
  expect((await withToken(shop, user?.authToken).get('wallet/list')).data).toMatchObject({
    cards: [{ cardTypeCode: 'Visa', isDefault: true }],
  });
});
