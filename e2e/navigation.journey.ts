import { notable } from '../shop/catalogue/notable.ts';
import { button, chosenTab, field, radio, tab, tabBar } from './support/controls.ts';
import { hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser } from './support/page.ts';
import { chooseQuickAction, launchWithQuickAction, told } from './support/phone.ts';
import { logIn } from './support/signIn.ts';

const WISHLIST_SHORTCUT = { type: 'com.marvix.wishlist', title: 'Wishlist' };
const ORDERS_SHORTCUT = { type: 'com.marvix.myOrders', title: 'My Orders' };

const LINKS: [address: string, shownAs: string, tab?: string][] = [
  ['/en/c/rings?utm_source=mail', '/en/c/rings'],
  ['/search?text=ruby&utm_source=mail', '/search?text=ruby'],
  ['/en/ring/p/1234567.html?utm_source=mail', '/p/1234567'],
  ['/cart?cartType=zelvaauction&utm_source=mail', '/Cart?cartType=zelvaauction'],
  ['/svOrders?utm_source=mail', '/SVOrderHistory'],
  ['/setpassword?Token=secret&utm_source=mail', '/ResetPassword'],
  ['/giveaway?utm_source=mail', '/Giveaway'],
  ['/auction?auctionid=7&utm_source=mail', '/auction?auctionid=7'],
  ['/online-auctions?productname=ruby&utm_source=mail', '/online-auctions?productname=ruby'],
  [
    '/c/auctions-category-12-rings?utm_source=mail',
    '/online-auction?category=categoryname%3DRings',
    'Auctions',
  ],
  ['/livetv?utm_source=mail', '/LiveTVShow', 'Live TV'],
  ['/setpassword?utm_source=mail', '/', 'Home'],
];

test('a link of each kind opens its page, and the address bar keeps no secret', async ({
  page,
  openApp,
}) => {
  await openApp('/', { as: 'complete' });
  for (const [address, shownAs, tabName] of LINKS) {
    await test.step(address, async () => {
      await page.goto(address);
      await expect(page).toHaveURL(shownAs);
      await expect(chosenTab(page)).toHaveText(tabName ? [tabName] : []);
      expect(await told(page, 'analytics', 'recordCampaignDetails')).toEqual([
        [{ utm_source: 'mail' }],
      ]);
    });
  }
});

test("a guest at a protected page is asked to sign in, and the browser's Back gets out", async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp();
  await tab(page, 'Categories').click();
  await chooseQuickAction(page, WISHLIST_SHORTCUT);
  await expect(page).toHaveURL('/Login');
  await chooseQuickAction(page, WISHLIST_SHORTCUT);
  await expect
    .poll(() => shop.receivedCalls({ path: '*/mobile/logs', method: 'POST' }))
    .toHaveLength(2);

  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Categories');
  await expect(page).toHaveURL('/Categories');
  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Home');
});

test("a guest's half-filled checkout outlasts what only customers may see", async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.plain.sku}`);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();
  await radio(page, 'Credit Card').click();
  await field(page, 'Name on Card').fill('Ada Byron');

  for (const goBack of [() => page.goBack(), () => button(page, 'Back').click()]) {
    for (const shortcut of [WISHLIST_SHORTCUT, ORDERS_SHORTCUT]) {
      await chooseQuickAction(page, shortcut);
      await expect(page).toHaveURL('/Login');
    }
    await goBack();
    await expect(page).toHaveURL('/PaymentOrder');
    await expect(field(page, 'Name on Card')).toHaveValue('Ada Byron');
  }
});

test('the gate also holds on a cold start, and opens to who signs in', async ({
  page,
  openApp,
}) => {
  await openApp('/wishlist');
  await expect(page).toHaveURL('/Login');
  await button(page, 'Back').click();
  await expect(chosenTab(page)).toHaveText('Home');
  await expect(page).toHaveURL('/');

  await openApp('/orders');
  await logIn(page);
  await expect(page).toHaveURL('/OrderHistory');
});

test('a customer passes it', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await launchWithQuickAction(page, WISHLIST_SHORTCUT);
  await openApp('/', { as: 'complete' });
  await expect(page).toHaveURL('/Wishlist');
});

test("the browser's Back and Forward walk through the tabs", async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp();
  await expect(tabBar(page).getByRole('tab')).toHaveText([
    'Home',
    'Categories',
    'Live TV',
    'Auctions',
    'Stream',
  ]);
  await tab(page, 'Auctions').click();
  await expect(page).toHaveURL('/HomeAuctions');

  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Home');
  await page.goForward();
  await expect(chosenTab(page)).toHaveText('Auctions');
  await expect(page).toHaveURL('/HomeAuctions');
});

test("the browser's Back closes the menu before it leaves the tab", async ({ page, openApp }) => {
  test.skip(page.phone?.system === 'ios', 'iOS has no such key');
  await openApp();
  await tab(page, 'Categories').click();
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Hello, Guest' })).toBeVisible();

  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Categories');
  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Home');
});

test('a double tap does not close the sheet that it has opened', async ({ page, openApp }) => {
  await openApp('/c/rings');
  await hammer(page.getByRole('button', { name: /^Sort/ }), 2);

  await page.getByRole('radio', { name: 'Newest' }).click({ trial: true });
});

test("the browser's Back closes a sheet first, and then its page", async ({ page, openApp }) => {
  test.skip(page.phone?.system === 'ios', 'iOS has no such key');
  await openApp();
  await page.getByRole('button', { name: /off with code/ }).click();
  await page.getByRole('button', { name: 'Show as list' }).click();
  await page.getByRole('button', { name: 'Sort' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/\/c\//);
  await expect(page.getByRole('button', { name: 'Show as grid' })).toBeVisible();
  await page.goBack();
  await expect(chosenTab(page)).toHaveText('Home');
});
