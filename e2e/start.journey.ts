import { button, chosenTab, tab } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Finder, type Page } from './support/page.ts';
import { setOnline, told } from './support/phone.ts';

const CONFIGURATION = { path: '/api/v1/config' };

const heading = <Found>(page: Finder<Found>, name: string) => page.getByRole('heading', { name });
const homeTab = (page: Page) => tab(page, 'Home').and(chosenTab(page));
const updatePrompt = (page: Page) => heading(page, 'New version available');

test('the first start greets, and the next one goes straight to the shop', async ({
  page,
  shop,
}) => {
  await page.goto('/');
  await expect(heading(page, 'Low Cost Shopping')).toBeInViewport();

  if (inBrowser(page)) {
    await heading(page, 'Low Cost Shopping').hover({ position: { x: 320, y: 10 } });
    const slide = await heading(page, 'Low Cost Shopping').boundingBox();
    await page.mouse.down();
    await page.mouse.move(20, slide!.y, { steps: 8 });
    await page.mouse.up();
    await expect(page.getByRole('slider', { name: 'Page 2 of 3' })).toBeVisible();
    await expect(heading(page, 'Savings Tailored to You')).toBeInViewport();
  }

  await button(page, 'SKIP').click();
  await expect(homeTab(page)).toBeVisible();
  await page.reload();
  await expect(homeTab(page)).toBeVisible();
  expect(shop.receivedCalls({ path: '/api/v1/auth/login' })).toHaveLength(1);
});

test('a failing configuration does not keep the shop shut', async ({ page, shop, openApp }) => {
  shop.failCall({ ...CONFIGURATION, status: 500 });
  await openApp();
  await expect(homeTab(page)).toBeVisible();
});

test('nor does one that is missing', async ({ page, shop, openApp }) => {
  shop.stubCall({ ...CONFIGURATION, data: null });
  await openApp();
  await expect(homeTab(page)).toBeVisible();
});

test('a slow configuration is applied when it comes', async ({ page, shop }) => {
  shop.releaseVersion({ version: '9.0.0' });
  shop.holdCall(CONFIGURATION);
  await page.goto('/');
  await button(page, 'SKIP').click();
  await expect(homeTab(page)).toBeVisible();

  shop.releaseCalls();
  await button(page, 'No, Thanks').click();
  await expect(homeTab(page)).toBeVisible();
});

test('offline and back', async ({ page, openApp }) => {
  const sheet = page.getByRole('dialog', { name: 'No Internet Connection' });
  await openApp();
  await expect(homeTab(page)).toBeVisible();

  await setOnline(page, false);
  // A feed that was still loading offers its own "Try Again" beneath the sheet.
  await sheet.getByRole('button', { name: 'Try Again' }).click();
  if (inBrowser(page)) await page.keyboard.press('Escape');
  await expect(sheet).toBeVisible();
  await expect(homeTab(page)).toBeHidden();

  await setOnline(page, true);
  await expect(sheet).toBeHidden();
  await expect(homeTab(page)).toBeVisible();
});

test('maintenance shuts the shop, to links too', async ({ page, shop, openApp }) => {
  shop.setMaintenance({ on: true });
  await openApp('/cart?utm_source=mail');
  await expect(heading(page, 'Hang on! We are under maintenance')).toBeVisible();
  await expect(page.getByRole('button')).toHaveCount(0);
  expect(await told(page, 'analytics', 'recordCampaignDetails')).toEqual([]);
});

test('an optional update asks once, a forced one insists', async ({ page, shop, openApp }) => {
  shop.releaseVersion({ version: '1.10.0' });
  await openApp();
  await button(page, 'No, Thanks').click();
  await expect(homeTab(page)).toBeVisible();
  await page.reload();
  await expect(homeTab(page)).toBeVisible();

  shop.releaseVersion({ version: '2.0.0', mustUpdate: true });
  await page.reload();
  await expect(updatePrompt(page)).toBeVisible();
  await expect(page.getByRole('button')).toHaveText(['Update']);
});

test('a screen that fails to download can be tried again', async ({ page }) => {
  onlyInBrowser(page);
  await page.route('**/WalkthroughPage-*.js', (route) => route.abort(), { times: 1 });
  await page.goto('/');
  await button(page, 'Try Again').click();
  await expect(button(page, 'SKIP')).toBeVisible();
});
