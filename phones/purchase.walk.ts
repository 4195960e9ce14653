import { button, field, radio, words } from '../e2e/support/controls.ts';
import { choose, fillIn } from '../e2e/support/forms.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/walk.ts';

const ORDER = { path: '/api/v1/placeorder' };

test('a guest buys by card', async ({ phone, shop, openApp }) => {
  await openApp(`/p/${notable.plain.sku}`);
  await button(phone, 'Add To Cart').click();
  await button(phone, 'Cart, 1 item').click();
  await button(phone, 'Secure Checkout').click();
  await button(phone, 'Guest Checkout').click();
  await field(phone, 'Email Address').fill('ada@example.com');
  await button(phone, 'Continue').click();

  await button(phone, 'Add New Address, Shipping').click();
  await fillIn(phone, { 'First Name': 'Ada', 'Last Name': 'Byron', 'Street Address': '1 Elm St' });
  await fillIn(phone, { ZIP: '78704', City: 'Austin', STATE: 'TX' });
  await button(phone, 'Done').click();
  await phone.getByRole('checkbox', { name: 'Same as Shipping Address' }).click();

  await radio(phone, 'Credit Card').click();
  await fillIn(phone, { 'Name on Card': 'Ada Byron', 'Card Number': '378282246310005' });
  await choose(phone, /^Month/, '11');
  await choose(phone, /^Year/, '2045');
  await phone.getByLabel('CVV', { exact: true }).fill('0731');
  await button(phone, 'Done').click();
  await button(phone, 'Place Order').click();

  await expect(words(phone, 'YAY! Order Placed')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([{ paidWith: '0005', shipsTo: '1 Elm St' }]);
});

test("the phone's payment sheet is cancelled, declined and paid", async ({
  system,
  phone,
  shop,
  openApp,
}) => {
  const wallet = system === 'ios' ? 'Apple Pay' : 'Google Pay';
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(phone, 'Secure Checkout').click();
  await radio(phone, wallet).click();

  phone.answer({ payment: 'wait' });
  await button(phone, 'Place Order').click();
  phone.answer({ payment: 'cancel' });
  await expect(phone.getByText(/canceled by buyer/)).toBeVisible();
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  phone.answer({ payment: 'pay' });
  shop.failCall({ ...ORDER, status: 400, message: 'Declined.', times: 1 });
  await button(phone, 'Place Order').click();
  await expect(words(phone, 'Declined.')).toBeVisible();

  await button(phone, 'Place Order').click();
  await expect(words(phone, 'YAY! Order Placed')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([{ paidWith: wallet.replace(' ', '') }]);
  // Apple's sheet waits to hear how it went.
  expect(phone.told('payment complete')).toEqual(system === 'ios' ? ['fail', 'success'] : []);
});
