import { button, words } from '../e2e/support/controls.ts';
import { installDeviceProfiling } from '../e2e/support/phone.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { DAY } from '../shop/core/clock.ts';
import { expect, test } from './support/journey.ts';

test("chat and the device's fingerprint come from the vendors' SDKs, or not at all", async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  async function expectOnVisit(chats: number, signifydFingerprint?: string) {
    shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    await openApp('/', { as: 'complete' });
    await button(page, 'Menu').click();
    await expect(button(page, 'Gift Card')).toBeVisible();
    await expect(button(page, 'Connect With Us')).toHaveCount(chats);
    await button(page, 'Close').click();
    await expect(button(page, 'Chat with us')).toHaveCount(chats);

    await button(page, 'Cart, 1 item').click();
    await button(page, 'Secure Checkout').click();
    await button(page, 'Place Order').click();
    await expect(words(page, 'YAY! Order Placed')).toBeVisible();
    const order = shop.receivedCalls({ path: '/api/v1/placeorder' }).at(-1);
    expect(Object(order?.body).signifydFingerprint).toBe(signifydFingerprint);
  }
  await expectOnVisit(0);

  phone.install('MarvixLiveChat', {});
  installDeviceProfiling(page);
  await expectOnVisit(1, 'profiled');
});

test("a new installation forgets the credentials in an iPhone's keychain", async ({
  page,
  phone,
}) => {
  phone.secrets.set('passwordLogin', 'Sparkle123');
  phone.secrets.set('socialLoginDetails', '{}');
  await phone.open();
  await expect(button(page, 'SKIP')).toBeVisible();
  await expect.poll(() => [...phone.secrets]).toEqual([]);
});

test('a phone whose clock is a day ahead renews its session once', async ({
  page,
  wholeShop,
  shop,
  openApp,
}) => {
  wholeShop.state.clock.advance(-DAY);
  await openApp('/Order-Details?orderID=MX48200020', { as: 'complete' });
  await expect(page.getByText(/MX48200020/)).toBeVisible();
  expect(shop.receivedCalls({ path: '/api/v1/auth/refreshToken' })).toHaveLength(1);
});
