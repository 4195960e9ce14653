/* The page's clock stands still in these, so that the gaps between taps are exact. */
import { notable } from '../shop/catalogue/notable.ts';
import { pauseClock } from './support/clock.ts';
import { button, radio } from './support/controls.ts';
import { placeOf } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Locator, type Page } from './support/page.ts';

const ORDER = { path: '/api/v1/placeorder/fastbuy' };

test.use({ viewport: { width: 360, height: 640 } });

test.beforeEach(({ page }) => page.clock.install());

const SENT_ONCE = [
  ['a wishlist entry', '/wishlist', /^Remove from Wishlist/, '/api/v1/wishlist/remove'],
  ['a move to the cart', '/wishlist', /^Move to Cart/, '/api/v1/cart/moveToCartFromWishlist'],
  ['a heart', '/c/rings', /^Add to wishlist/, '/api/v1/wishlist/*'],
  ['a switch', '/fastbuy/settings', /^Fast Buy$/, '/api/v1/profile/fastbuy'],
] as const;

/** Three quick taps, the second once the first has changed the page, and a deliberate one. */
async function tapHastily(page: Page, control: Locator) {
  const place = await placeOf(control);
  const look = () => control.ariaSnapshot();
  const before = await look();
  await pauseClock(page);

  await page.touchscreen.tap(...place);
  await expect.poll(look).not.toEqual(before);
  for (const gap of [120, 450, 600]) {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...place);
  }
}

for (const [title, address, name, path] of SENT_ONCE) {
  test(`a triple tap changes ${title} once, and a later tap counts`, async ({
    page,
    shop,
    openApp,
  }) => {
    // The next entry comes under the finger.
    if (address === '/wishlist') onlyInBrowser(page);
    await openApp(address, { as: 'complete' });
    const role = title === 'a switch' ? 'switch' : 'button';
    await tapHastily(page, page.getByRole(role, { name }).first());
    const changes = () => shop.receivedCalls({ path }).filter(({ method }) => method !== 'GET');
    await expect.poll(() => changes().length).toBe(2);
  });
}

test("a triple tap removes one line from a guest's cart", async ({ page, shop, openApp }) => {
  const products = [notable.plain, notable.withVideo, notable.withInstalments];
  await openApp();
  await expect(() => products.forEach(({ sku }) => shop.putInCart({ sku }))).toPass();
  await button(page, /^Cart/).click();
  const bins = page.getByRole('button', { name: 'Remove' });
  await expect(bins).toHaveCount(3);
  const place = await placeOf(bins.first());
  await pauseClock(page);

  await page.touchscreen.tap(...place);
  await expect(bins).toHaveCount(2);
  for (const gap of [120, 450]) {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...place);
  }
  await page.clock.resume();
  await button(page, 'Secure Checkout').click({ trial: true });
  await expect(bins).toHaveCount(2);
});

test('five quick taps on a stepper are five steps', async ({ page, openApp }) => {
  await openApp(`/p/${notable.plain.sku}`);
  const place = await placeOf(button(page, 'Increase quantity'));
  await pauseClock(page);
  for (let step = 0; step < 5; step += 1) {
    await page.touchscreen.tap(...place);
    await page.clock.runFor(100);
  }
  await expect(page.getByText('6', { exact: true })).toBeVisible();
});

test('a double tap on a card or on Back leads one page on', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings', { as: 'complete' });
  const card = page.getByTestId('product-list').getByRole('button').first();
  await card.click({ trial: true });
  await pauseClock(page);

  const tapTwice = async (x: number, y: number, landmark: Locator) => {
    await page.touchscreen.tap(x, y);
    await expect(landmark).toBeInViewport();
    await page.clock.runFor(400);
    await page.touchscreen.tap(x, y + 30);
    await page.clock.runFor(600);
  };
  // The second tap hits "Fast Buy".
  await tapTwice(270, 565, button(page, 'Fast Buy'));
  await expect(page).toHaveURL(/\/p\//);
  expect(shop.receivedCalls(ORDER)).toEqual([]);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const back = (await button(page, 'Back').boundingBox())!;
  await tapTwice(back.x + 10, back.y + 10, card);
  await expect(page).toHaveURL('/c/rings');
});

test('a double tap that closes a sheet opens nothing beneath it', async ({ page, openApp }) => {
  onlyInBrowser(page);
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
  await expect(page).toHaveURL('/c/rings');

  await page.clock.runFor(600);
  await page.touchscreen.tap(...close);
  await page.clock.resume();
  await expect(page).toHaveURL(/\/p\//);
});

test('a swipe that begins where a sheet has just been closed scrolls', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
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
  onlyInBrowser(page);
  await openApp(`/p/${notable.withInstalments.sku}`, { as: 'complete' });
  const place = await placeOf(button(page, 'Fast Buy'));
  await pauseClock(page);
  await page.touchscreen.tap(...place);
  await expect(button(page, 'Done')).toBeInViewport({ ratio: 1 });

  await page.clock.runFor(450);
  await page.touchscreen.tap(...place);
  await page.clock.runFor(1900);
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  shop.holdCall(ORDER);
  await page.touchscreen.tap(...place);
  await expect.poll(() => shop.receivedCalls(ORDER)).toHaveLength(1);
  await page.clock.runFor(600);
  shop.releaseCalls();
  const leave = button(page, 'Continue Shopping');
  await expect(leave).toBeInViewport({ ratio: 1 });

  // Whoever taps on as the confirmation comes does not close it unread.
  for (const gap of [0, 450]) {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...place);
  }
  await expect(leave).toBeInViewport({ ratio: 1 });
  await page.clock.runFor(600);
  await page.touchscreen.tap(...place);
  await page.clock.resume();
  await expect(leave).toBeHidden();
});

test('whoever calmly taps on where Fast Buy was orders once, and can order another', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  const fastBuy = button(page, 'Fast Buy');
  const again = button(page, 'Place Order Again');
  const place = await placeOf(fastBuy);
  await pauseClock(page);
  for (const next of [button(page, 'Continue Shopping'), fastBuy, again, again, again]) {
    await page.touchscreen.tap(...place);
    await expect(next).toBeInViewport({ ratio: 1 });
    await page.clock.runFor(2000);
  }
  expect(shop.newOrders()).toHaveLength(1);

  await page.clock.resume();
  await radio(page, /^1 Payment/).click();
  await again.click();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.newOrders()).toHaveLength(2);
});

test('a low control also takes a tap that lands just above it', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/cart', { as: 'complete' });
  const wins = page.getByRole('tab', { name: /^Auction Cart/ });
  const [x] = await placeOf(wins);
  const { y } = (await wins.boundingBox())!;
  await page.touchscreen.tap(x, y - 3);
  await expect(wins).toHaveAttribute('aria-selected', 'true');
});
