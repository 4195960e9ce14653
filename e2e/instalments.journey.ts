import { notable } from '../shop/catalogue/notable.ts';
import type { Control } from '../shop/control/createControl.ts';
import { pauseClock } from './support/clock.ts';
import { button, radio, words } from './support/controls.ts';
import { drum, hammer, placeOf } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { breakConnections } from './support/phone.ts';

const PAY = { path: '/api/v1/stavio/emi' };
const DETAIL = { path: '/api/v1/order/detail' };
const CARD = { path: '/api/v1/stavio/cardUpdate' };

const confirmation = (page: Page) =>
  page.getByRole('dialog', { name: 'Stavio Payment Confirmation' });

/** The last digits of the card that paid each instalment so far. */
const chargedCards = (shop: Control) =>
  shop
    .newOrders()[0]
    ?.instalments.filter(({ isPaid }) => isPaid)
    .map(({ card }) => card);

async function openSchedule(page: Page) {
  await button(page, /^Order Details/)
    .first()
    .click();
  await button(page, /^Stavio/).click();
}

/** Taps five times, and leaves the response to the payment held. */
async function payImpatiently(page: Page, shop: Control, name: string) {
  await expect(button(page, name)).toBeEnabled();
  shop.holdCall(PAY);
  await hammer(button(page, name));
  await expect.poll(() => shop.receivedCalls(PAY)).toHaveLength(1);
}

test.beforeEach(async ({ page, shop, openApp }) => {
  shop.placeOrder({ customer: 'complete', sku: notable.withBadge.sku, inInstalments: true });
  await page.clock.install();
  await openApp('/svOrders', { as: 'complete' });
  await openSchedule(page);
});

test('a run of taps pays one instalment, and a tap outside closes the confirmation', async ({
  page,
  shop,
}) => {
  shop.holdCall(PAY);
  await drum(button(page, 'Pay Now'), 10);
  await expect.poll(() => shop.receivedCalls(PAY)).toHaveLength(1);
  shop.releaseCalls();
  shop.holdCall(DETAIL);
  await expect(confirmation(page)).toContainText('EMI No: 2');

  await page.getByTestId('backdrop').click({ position: { x: 20, y: 20 } });
  await expect(confirmation(page)).toBeHidden();
  await expect(button(page, 'Pay Now')).toBeDisabled();
  await expect(button(page, 'Pay All')).toBeDisabled();

  shop.releaseCalls();
  await expect(button(page, 'Pay All')).toBeEnabled();
  await expect(button(page, 'Pay Now')).toBeHidden();
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
  expect(chargedCards(shop)).toEqual(['4242', '4242']);
});

test('a second tap on "Done" does not pay all the rest', async ({ page, shop }) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 390, height: 480 });
  await button(page, 'Pay Now').click();
  const done = await placeOf(button(page, 'Done'));
  await pauseClock(page);
  await page.touchscreen.tap(...done);
  await expect(button(page, 'Pay All')).toBeVisible();
  // On some phones it lies under the finger.
  await button(page, 'Pay All').evaluate((view, y) => {
    let scroller = view.parentElement!;
    while (getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement!;
    scroller.scrollTop += view.getBoundingClientRect().top + 10 - y;
  }, done[1]);
  for (const gap of [900, 250]) {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...done);
  }
  await page.clock.runFor(1500);
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
  await page.touchscreen.tap(...done);
  await expect(confirmation(page)).toContainText('EMI No: 3');
  expect(shop.receivedCalls(PAY)).toHaveLength(2);
});

test('pays all that is left', async ({ page, shop }) => {
  if (inBrowser(page)) {
    await expect(button(page, 'Pay All')).toHaveAccessibleDescription('In total $119.99');
  }
  await payImpatiently(page, shop, 'Pay All');
  shop.releaseCalls();
  await expect(confirmation(page)).toContainText('$119.99');
  await button(page, 'Done').click();

  await expect(button(page, /^(Pay |Change Payment)/)).toHaveCount(0);
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
  expect(chargedCards(shop)).toHaveLength(3);
});

test('changes the card and pays at once', async ({ page, shop }) => {
  shop.holdCall(CARD);
  await button(page, 'Change Payment Method').click();
  await radio(page, /^Master Card/).click();
  await expect(button(page, 'Pay Now')).toBeDisabled();
  shop.releaseCalls();

  await payImpatiently(page, shop, 'Pay Now');
  shop.releaseCalls();
  await button(page, 'Done').click();
  await expect(words(page, 'Mastercard ending 4444')).toBeVisible();
  await button(page, 'Pay All').click();
  await expect(confirmation(page)).toContainText('EMI No: 3');

  expect(chargedCards(shop)).toEqual(['4242', '4444', '4242']);
  expect(shop.receivedCalls(CARD)).toHaveLength(1);
});

test("a declined card shows the shop's reason", async ({ page, shop }) => {
  shop.failCall({ ...PAY, status: 400, message: 'Your card was declined.' });
  await drum(button(page, 'Pay Now'), 6);

  await expect(words(page, 'Your card was declined.')).toBeVisible();
  await expect(button(page, 'Pay Now')).toBeEnabled();
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
  expect(chargedCards(shop)).toHaveLength(1);
});

test('the shop takes the money and the response never comes', async ({ page, shop }) => {
  await payImpatiently(page, shop, 'Pay Now');
  await expect.poll(() => chargedCards(shop)).toHaveLength(2);
  await breakConnections(page);

  await expect(words(page, 'We have received your Stavio payment.')).toBeVisible();
  await expect(button(page, 'Pay All')).toBeEnabled();
  await expect(button(page, 'Pay Now')).toBeHidden();
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
});

test('leaves during a payment and opens the order again', async ({ page, shop }) => {
  onlyInBrowser(page);
  await payImpatiently(page, shop, 'Pay Now');
  // The shopper's own Back would wait for the loader.
  await page.evaluate(() => history.back());
  await openSchedule(page);
  await expect(button(page, 'Pay All')).toBeDisabled();
  const readings = shop.receivedCalls(DETAIL).length;

  shop.releaseCalls();
  await expect(page.getByText(/^We have received your Stavio payment of \$59\.99/)).toBeVisible();
  await expect(button(page, 'Pay All')).toBeEnabled();
  expect(shop.receivedCalls(DETAIL)).toHaveLength(readings + 1);
  expect(shop.receivedCalls(PAY)).toHaveLength(1);
});
