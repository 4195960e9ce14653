import { pauseClock } from './support/clock.ts';
import { tab } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Locator } from './support/page.ts';
import { told } from './support/phone.ts';

const topOf = async (element: Locator) => (await element.boundingBox())?.y;

test('the feed takes the place of its skeleton, and nothing moves when pictures arrive', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const pictures = Promise.withResolvers<void>();
  await page.route('**/media/**', (route) => pictures.promise.then(() => route.continue()));
  shop.holdCall({ path: '/api/v1/home' });
  shop.holdCall({ path: '/api/v1/product/categories' });
  await openApp();
  await expect(page.getByRole('button', { name: /Shop Now/ })).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();

  await expect.poll(() => shop.receivedCalls({ path: '/api/v1/home' })).toHaveLength(1);
  shop.releaseCalls();
  const lastRow = page.getByRole('button', { name: 'Report an Issue' });
  await expect(lastRow).toBeAttached();
  await expect(page.getByRole('heading', { name: 'Recommended for You' })).toBeAttached();
  const top = await topOf(lastRow);

  shop.clearFaults();
  shop.releaseCalls();
  pictures.resolve();
  await expect(page.getByRole('button', { name: 'Rings', exact: true })).toBeVisible();
  const hero = page.getByRole('button', { name: 'The Ruby Edit', includeHidden: true });
  await expect(hero.locator('img[src*="hero-ruby"]')).toHaveJSProperty('complete', true);
  expect(await topOf(lastRow)).toBe(top);
});

test('a banner leads to its list and is reported; the feed keeps its place until Home is pressed', async ({
  page,
  openApp,
}) => {
  await openApp();
  const banner = page.getByRole('button', { name: 'New Arrivals', exact: true });
  await banner.scrollIntoViewIfNeeded();
  await banner.click();
  await expect(page).toHaveURL(/\/c\//);
  expect(await told(page, 'analytics', 'recordCustomEvent')).toContainEqual([
    'banner_tracking',
    { action_click: 1, banner_name: 'New Arrivals', method: 11 },
  ]);

  await page.goBack();
  await expect(banner).toBeInViewport();
  await tab(page, 'Home').click();
  await expect(page.getByRole('button', { name: 'Rings', exact: true })).toBeInViewport();
});

test('the wheel scrolls a page from beside its column and over its bars', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 1280, height: 800 });
  await openApp();
  const rings = page.getByRole('button', { name: 'Rings', exact: true });
  await expect(rings).toBeInViewport();
  await page.mouse.move(40, 400);
  await page.mouse.wheel(0, 1500);
  await expect(rings).not.toBeInViewport();
  await tab(page, 'Home').hover();
  await page.mouse.wheel(0, -1500);
  await expect(rings).toBeInViewport();
});

test('a banner comes to rest in its frame, whether it turns by itself or by hand', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  const dots = page.getByTestId('home-feed').getByRole('slider').first();
  const banner = dots.locator('..').getByRole('button');

  async function expectAtRest() {
    await page.clock.runFor(1000);
    await expect.poll(async () => (await banner.boundingBox())?.x).toBe(0);
    return banner.getAttribute('aria-label');
  }

  const swipeBack = async () => {
    const y = (await topOf(banner))! + 100;
    await page.mouse.move(40, y);
    await page.mouse.down();
    await page.mouse.move(300, y, { steps: 8 });
    await page.mouse.up();
  };

  await page.clock.install();
  await openApp();
  await expect(banner).toBeVisible();
  await pauseClock(page);
  const first = await expectAtRest();

  await page.clock.fastForward(5000);
  await expect(banner).not.toHaveAccessibleName(first!);
  await expectAtRest();

  await swipeBack();
  await expect(banner).toHaveAccessibleName(first!);
  await expectAtRest();
  await expect(page).toHaveURL('/');
});

test('a picture that does not arrive leaves its placeholder, not a broken image', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.route('**/hero-ruby*', (route) => route.abort());
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openApp();
  const banner = page.getByRole('button', { name: 'The Ruby Edit' });
  await expect(banner).toBeVisible();
  await expect(banner.locator('img')).toHaveCount(0);
});

test('a customer moves a wish to the cart and asks to hear of one that is sold out', async ({
  page,
  openApp,
}) => {
  await openApp('/', { as: 'complete' });
  await page.getByRole('button', { name: /^Move to Cart, Dewdrop/ }).click();
  await expect(page.getByText('Moved to your cart.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cart, 1 item' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Still in Your Cart' })).toBeAttached();

  await page.getByRole('button', { name: /^Notify Me/ }).click();
  await expect(page.getByRole('dialog', { name: 'Keep me posted!' })).toBeVisible();
});
