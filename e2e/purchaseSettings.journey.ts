import { notable } from '../shop/catalogue/notable.ts';
import type { Control } from '../shop/control/createControl.ts';
import { button, tab, words } from './support/controls.ts';
import { hammer, placeOf } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser } from './support/page.ts';
import { breakConnections } from './support/phone.ts';
import { fillInEverything, switchOf } from './support/purchaseSettings.ts';

const FEATURES = [
  {
    name: 'Fast Buy',
    link: '/fastbuy/settings',
    flag: 'wantsFastBuy',
    CHANGE: { method: 'PUT', path: '/api/v1/profile/fastbuy' },
  },
  {
    name: 'Auto Pay',
    link: '/AutoPay-Show',
    flag: 'wantsAutoPay',
    CHANGE: { method: 'POST', path: '/api/v1/autoPay' },
  },
] as const;

function winAuction(shop: Control) {
  const customer = 'empty';
  const { id: auction } = shop.openAuction({ sku: notable.plain.sku, seconds: 600 });
  shop.bid({ auction, customer });
  shop.endAuction({ auction });
  return shop.wins({ customer })[0]?.status;
}

test('a customer with nothing saved sets up Fast Buy and buys with one tap', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'empty' });
  await button(page, 'Fast Buy').click();
  await button(page, 'Enable Now').click();
  await fillInEverything(page, 'Fast Buy');
  await switchOf(page, 'Fast Buy').click();
  await expect(words(page, 'Enabled')).toBeVisible();
  await expect(switchOf(page, 'Fast Buy')).toBeEnabled();

  await button(page, 'Back').click();
  await button(page, 'Fast Buy').click();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.newOrders()).toMatchObject([{ lines: [{ sku: notable.plain.sku, quantity: 1 }] }]);
  expect(shop.customer({ customer: 'empty' }).preferences.shipping).toBe('express');
});

test('Auto Pay, set up from a link, turns a won auction into an order', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/auto-pay', { as: 'empty' });
  await fillInEverything(page, 'Auto Pay');
  await button(page, 'Enable AutoPay').click();
  await expect(button(page, 'Disable AutoPay')).toBeEnabled();

  expect(winAuction(shop)).toBe('Order Created');
  expect(shop.newOrders()).toHaveLength(1);
});

test('in the Auctions tab, a win is paid with Auto Pay on and waits with it off', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/', { as: 'empty' });
  await tab(page, 'Auctions').click();
  await button(page, 'Auto Pay, OFF').click();
  await fillInEverything(page, 'Auto Pay');
  await switchOf(page, 'Auto Pay').click();
  await expect(button(page, 'Disable AutoPay')).toBeEnabled();
  expect(winAuction(shop)).toBe('Order Created');

  await button(page, 'Back').click();
  await button(page, 'Auto Pay, ON').click();
  await button(page, 'Disable AutoPay').click();
  await expect(button(page, 'Enable AutoPay')).toBeEnabled();
  expect(winAuction(shop)).toBe('PAY');
  expect(shop.newOrders()).toHaveLength(1);
});

test('the shipping methods open in view, and a second tap in the same place chooses none', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp('/fastbuy/settings', { as: 'complete' });
  await button(page, /^Shipping Details/).click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  const place = await placeOf(button(page, /^Preferred Shipping/));
  await page.touchscreen.tap(...place);
  await expect(page.getByRole('menuitem').last()).toBeInViewport({ ratio: 0.9 });

  await page.waitForTimeout(600);
  await page.touchscreen.tap(...place);
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  expect(shop.receivedCalls({ path: '/api/v1/profile/*', method: 'PUT' })).toEqual([]);
});

for (const { name, link, flag, CHANGE } of FEATURES) {
  test(`the ${name} switch agrees with the shop, whatever the network does`, async ({
    page,
    shop,
    openApp,
  }) => {
    const control = switchOf(page, name);
    async function expectBoth(isOn: boolean) {
      await expect(control).toBeEnabled();
      await (isOn ? expect(control) : expect(control).not).toBeChecked();
      expect(shop.customer({ customer: 'pin' })[flag]).toBe(isOn);
    }
    await openApp(link, { as: 'pin' });

    shop.holdCall(CHANGE);
    await hammer(control, 4);
    await expect.poll(() => shop.receivedCalls(CHANGE)).toHaveLength(1);
    shop.clearFaults();
    await expectBoth(true);
    expect(shop.receivedCalls(CHANGE)).toHaveLength(1);

    shop.failCall({ ...CHANGE, status: 400, message: 'Not today.', times: 1 });
    await control.click();
    await expect(words(page, 'Not today.')).toBeVisible();
    await expectBoth(true);

    // The shop makes the change, and its response is lost.
    shop.holdCall(CHANGE);
    await control.click();
    await expect.poll(() => shop.customer({ customer: 'pin' })[flag]).toBe(false);
    await breakConnections(page);
    await expectBoth(false);
  });
}
