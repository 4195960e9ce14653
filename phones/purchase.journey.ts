import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { button, radio, words } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/journey.ts';

const ORDER = { path: '/api/v1/placeorder' };

test("the phone's payment sheet is cancelled, declined and paid", async ({
  system,
  page,
  phone,
  shop,
  openApp,
}) => {
  const wallet = system === 'ios' ? 'Apple Pay' : 'Google Pay';
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  await radio(page, wallet).click();

  phone.answer({ payment: 'wait' });
  await button(page, 'Place Order').click();
  phone.answer({ payment: 'cancel' });
  await expect(page.getByText(/canceled by buyer/)).toBeVisible();
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  phone.answer({ payment: 'pay' });
  shop.failCall({ ...ORDER, status: 400, message: 'Declined.', times: 1 });
  await button(page, 'Place Order').click();
  await expect(words(page, 'Declined.')).toBeVisible();

  await button(page, 'Place Order').click();
  await expect(words(page, 'YAY! Order Placed')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([{ paidWith: wallet.replace(' ', '') }]);
  // Apple's sheet waits to hear how it went.
  expect(phone.told('payment complete')).toEqual(system === 'ios' ? ['fail', 'success'] : []);
});

test('a payment sheet that never answers can be left, and its late answer says nothing', async ({
  system,
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  await radio(page, system === 'ios' ? 'Apple Pay' : 'Google Pay').click();
  phone.answer({ payment: 'wait' });
  await button(page, 'Place Order').click();
  await button(page, 'Stop Waiting').click();
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  await radio(page, /4242/).click();
  await button(page, 'Place Order').click();
  await expect(words(page, 'YAY! Order Placed')).toBeVisible();
  phone.answer({ payment: 'cancel' });
  await phone.wait(1000);
  await expect(page.getByTestId('message')).toHaveCount(0);
  expect(shop.newOrders()).toHaveLength(1);
});

for (const way of ['wallet', 'PayPal']) {
  test(`a link that opens while ${way} waits ends the order, and the shopper hears of it`, async ({
    system,
    page,
    phone,
    shop,
    openApp,
  }) => {
    const wallet = system === 'ios' ? 'Apple Pay' : 'Google Pay';
    shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    await openApp('/cart', { as: 'complete' });
    await button(page, 'Secure Checkout').click();
    await radio(page, way === 'PayPal' ? way : wallet).click();
    phone.answer({ payment: 'wait' });
    await button(page, 'Place Order').click();
    await phone.wait(2000);

    await phone.followLink('marvixrn://wishlist');
    phone.answer({ payment: 'pay' });
    await expect(words(page, AlertMessage.CheckoutInterrupted)).toBeVisible();
    expect(shop.receivedCalls(ORDER)).toEqual([]);
  });
}

for (const isAway of [false, true]) {
  const when = isAway ? 'was confirmed while the app was away' : 'the end of the app has cut off';
  test(`the next start tells of a Fast Buy that ${when}`, async ({
    page,
    phone,
    shop,
    openApp,
  }) => {
    await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
    shop.holdCall({ path: '/api/v1/placeorder/fastbuy' });
    await button(page, 'Fast Buy').click();
    await expect.poll(() => shop.newOrders()).toHaveLength(1);
    if (isAway) {
      await phone.setAppState('background');
      shop.releaseCalls();
      await phone.wait(2000);
    }

    await phone.open();
    await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeVisible();
    await phone.open();
    await expect(button(page, 'Menu')).toBeVisible();
    await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeHidden();
  });
}
