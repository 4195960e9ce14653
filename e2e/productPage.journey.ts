import { localSettings } from '../scripts/settings.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { productNamed } from '../shop/catalogue/products.ts';
import { STREAM_FOLDER } from '../shop/model/urls.ts';
import { button, radio, words } from './support/controls.ts';
import { drum, hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type BrowserPage, type Page } from './support/page.ts';

const DETAIL = { path: '/api/v1/product/detail/*' };
const CART_ADD = { path: '/api/v1/cart/add' };

const dress = notable.colourAndSize;
const dressIn = (color: string, size: string) =>
  dress.variants.find(({ choices }) => choices.color === color && choices.size === size)!;

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('a picked variant goes into the cart, and the badge follows', async ({
  page,
  shop,
  openApp,
}) => {
  const wanted = dressIn('Forest', 'L');
  await openApp(`/p/${dress.sku}`);
  await radio(page, 'L').click();
  await radio(page, 'Forest').click();
  await expect(title(page, wanted.name)).toBeVisible();
  await button(page, 'Increase quantity').click();
  await button(page, 'Add To Cart').click();

  await expect(page.getByText('Added to your cart.')).toBeVisible();
  await expect(button(page, 'Cart, 2 items')).toBeVisible();
  expect(shop.cart().products).toMatchObject([{ product: { sku: wanted.sku }, quantity: 2 }]);
});

test('a sold-out size cannot be picked, and its bell promises a notice', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${dress.sku}`, { as: 'complete' });
  await expect(radio(page, '2X, sold out')).toBeDisabled();
  await button(page, 'Notify me: 2X').click();

  const sheet = page.getByRole('dialog', { name: 'Keep me posted!' });
  await expect(sheet).toContainText('We will email you as soon as it is back in stock.');
  await button(page, 'Got It').click();
  await expect(button(page, 'You will be notified: 2X')).toBeVisible();
  expect(shop.receivedCalls({ method: 'PUT' }).map(({ path }) => path)).toEqual([
    `/api/v1/product/notifyme/${dressIn('Navy', '2X').sku}`,
  ]);
});

test('each of two stacked pages keeps, and buys, its own product', async ({
  page,
  shop,
  openApp,
}) => {
  const first = dressIn('Navy', 'L');
  await openApp(`/p/${dress.sku}`);
  await radio(page, 'L').click();
  await expect(title(page, first.name)).toBeVisible();

  await page.getByRole('button', { name: /Picnic Polka Dot/ }).click();
  await expect(page.getByRole('heading', { name: /Picnic Polka Dot/ })).toBeVisible();
  await radio(page, 'M').click();
  await button(page, 'Add To Cart').click();
  await expect(button(page, 'Cart, 1 item')).toBeVisible();

  await button(page, 'Back').click();
  await expect(title(page, first.name)).toBeVisible();
  await expect(radio(page, 'L')).toBeChecked();
  await button(page, 'Add To Cart').click();
  await expect(button(page, 'Cart, 2 items')).toBeVisible();

  const second = productNamed('Picnic').variants.find(({ choices }) => choices.size === 'M');
  const skus = shop.cart().products.map(({ product }) => product.sku);
  expect(skus.sort()).toEqual([first.sku, second?.sku].sort());
});

test('after a failing pick, what is on show is marked and bought', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${dress.sku}`);
  await expect(radio(page, 'S')).toBeChecked();
  shop.failCall({ ...DETAIL, status: 500, message: 'The warehouse is not answering.' });
  await radio(page, 'L').click();

  await expect(page.getByText('The warehouse is not answering.').first()).toBeVisible();
  await expect(radio(page, 'S')).toBeChecked();
  await expect(radio(page, 'L')).not.toBeChecked();
  await button(page, 'Add To Cart').click();
  await expect(button(page, 'Cart, 1 item')).toBeVisible();
  expect(shop.cart().products).toMatchObject([{ product: { sku: dressIn('Navy', 'S').sku } }]);
});

test('impatient taps on a slow network add the product once', async ({ page, shop, openApp }) => {
  await openApp(`/p/${notable.plain.sku}`);
  shop.holdCall(CART_ADD);
  await hammer(button(page, 'Add To Cart'));
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await expect.poll(() => shop.receivedCalls(CART_ADD)).toHaveLength(1);
  if (inBrowser(page)) await page.keyboard.press('Enter');

  shop.releaseCalls();
  await expect(button(page, 'Cart, 1 item')).toBeVisible();
  expect(shop.receivedCalls(CART_ADD)).toHaveLength(1);
});

test('a double tap around a quick response adds the product once', async ({
  page,
  shop,
  openApp,
}) => {
  await page.clock.install();
  await openApp(`/p/${notable.plain.sku}`);
  await drum(button(page, 'Add To Cart'), 2);
  await expect(button(page, 'Cart, 1 item')).toBeVisible();
  expect(shop.receivedCalls(CART_ADD)).toHaveLength(1);

  await button(page, 'Add To Cart').click();
  await expect(button(page, 'Cart, 2 items')).toBeVisible();
});

test('a missing size is brought into view, on a small phone and on a tablet', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const values = ['S', 'M'].map((value) => ({ value, displayValue: value, hasAllValues: true }));
  const description = '<p>Long enough to scroll.</p>'.repeat(80);
  const rows = [{ id: 'size', values }];
  shop.stubCall({
    ...DETAIL,
    data: { sku: '1', name: 'Dress', isAvailable: true, description, multiLevelBaseOptions: rows },
  });

  for (const screen of [
    { width: 360, height: 640 },
    { width: 820, height: 1180 },
  ]) {
    await page.setViewportSize(screen);
    await openApp('/p/1');
    await button(page, 'Product Description').click();
    await button(page, 'Rate').scrollIntoViewIfNeeded();
    await button(page, 'Add To Cart').click();
    await expect(page.getByRole('radiogroup', { name: 'Size' })).toBeInViewport({ ratio: 1 });
    await expect(page.getByText('Please select the size')).toBeInViewport({ ratio: 1 });
  }
});

test.describe('the video', () => {
  const secondsPlayed = (page: BrowserPage) =>
    page
      .locator('video')
      .evaluate(({ played }: HTMLVideoElement) => played.length && played.end(0) - played.start(0));

  test('plays, and leads back to its product', async ({ page, openApp }) => {
    onlyInBrowser(page);
    await openApp(`/p/${notable.withVideo.sku}`);
    await button(page, 'Play video').click();
    await expect.poll(() => secondsPlayed(page)).toBeGreaterThan(0.2);
    await button(page, 'Leave full screen').click();
    await expect(title(page, notable.withVideo.genericName)).toBeVisible();
  });

  test('may be a stream that the browser cannot play by itself', async ({
    page,
    shop,
    openApp,
  }) => {
    onlyInBrowser(page);
    const video = `${localSettings().MARVIX_BASE_URL}${STREAM_FOLDER}/index.m3u8`;
    shop.stubCall({ ...DETAIL, data: { sku: '1', name: 'Live', isVideo: true, video } });
    await page.addInitScript(() => (HTMLMediaElement.prototype.canPlayType = () => ''));
    await openApp('/p/1');
    await button(page, 'Play video').click();
    await expect.poll(() => secondsPlayed(page)).toBeGreaterThan(0.2);
    await expect(page.locator('video')).toHaveAttribute('src', /^blob:/);
  });
});

test("an expanded set shows its own button, clear of the action bar's", async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.withVideo.sku}`);
  const amounts = button(page, /^Buy all items:/);
  await amounts.evaluate((row) => row.scrollIntoView({ block: 'end' }));
  await amounts.click();
  await expect(button(page, 'Add To Cart: Frequently Bought Together')).toBeInViewport({
    ratio: 1,
  });
});

test('a low screen shows the price and the picked size together with Fast Buy', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp(`/p/${notable.withVideo.sku}`);
  await expect(page.getByText('Size: 5')).toBeInViewport({ ratio: 0.5 });
  await expect(words(page, '$189.99').first()).toBeInViewport({ ratio: 1 });
});
