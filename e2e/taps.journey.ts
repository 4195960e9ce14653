/* The page's clock stands still in these, so that the gaps between taps are exact. */
import { notable } from '../shop/catalogue/notable.ts';
import { pauseClock } from './support/clock.ts';
import { button } from './support/controls.ts';
import { placeOf } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';

const ORDER = { path: '/api/v1/placeorder/fastbuy' };

test.beforeEach(({ page }) => page.clock.install());

test('a double tap that closes a sheet opens nothing beneath it', async ({ page, openApp }) => {
  await openApp('/c/rings');
  const sort = await placeOf(button(page, /^Sort/));
  await button(page, /^Sort/).click();
  const close = await placeOf(button(page, 'Close'));
  await pauseClock(page);

  for (const gap of [450, 450, 100]) {
    await page.touchscreen.tap(...close);
    await expect(page.getByRole('dialog')).toBeHidden();
    await page.clock.runFor(gap);
  }
  await page.touchscreen.tap(...sort);
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.touchscreen.tap(195, 20);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL('/ProductList');

  await page.clock.runFor(600);
  await page.touchscreen.tap(...close);
  await page.clock.resume();
  await expect(page).toHaveURL('/ProductDetail');
});

test('a swipe that begins where a sheet has just been closed scrolls', async ({
  page,
  openApp,
}) => {
  await openApp('/c/rings');
  const card = page.getByTestId('product-list').getByRole('button').first();
  await card.click({ trial: true });
  const top = (await card.boundingBox())!.y;
  await button(page, /^Sort/).click();
  const [x, y] = await placeOf(button(page, 'Close'));
  await pauseClock(page);
  await page.touchscreen.tap(x, y);
  await expect(page.getByRole('dialog')).toBeHidden();

  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (const distance of [20, 40, 60, 80]) {
    const touchPoints = [{ x, y: y - distance }];
    await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await expect.poll(async () => (await card.boundingBox())?.y).toBeLessThan(top);
});

test('a slow second tap on Fast Buy does not press the "Done" that has come under it', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.withInstalments.sku}`, { as: 'complete' });
  const place = await placeOf(button(page, 'Fast Buy'));
  await pauseClock(page);
  await page.touchscreen.tap(...place);
  await expect(button(page, 'Done')).toBeInViewport({ ratio: 1 });

  await page.clock.runFor(450);
  await page.touchscreen.tap(...place);
  await page.clock.runFor(600);
  await expect(button(page, 'Done')).toBeEnabled();
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  await page.touchscreen.tap(...place);
  await page.clock.resume();
  await expect(page).toHaveURL('/OrderConfirmation');
});
