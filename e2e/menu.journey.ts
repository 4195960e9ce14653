import { notable } from '../shop/catalogue/notable.ts';
import { button, chosenTab, tab } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';

test("a guest reads a service page at a second attempt, without the web shop's own frame", async ({
  page,
  shop,
  openApp,
}) => {
  await openApp();
  await button(page, 'Menu').click();
  await button(page, 'Customer Support').click();
  shop.dropCall({ path: '/returns.html' });
  await button(page, 'Return Policy').click();
  await expect(button(page, 'Try Again')).toBeVisible();
  shop.clearFaults();
  await button(page, 'Try Again').click();

  if (inBrowser(page)) {
    const site = page.frameLocator('iframe[title="Return Policy"]');
    await expect(site.getByRole('heading', { name: 'Returns' })).toBeVisible();
    for (const part of ['header', 'footer', '.site-search', '#consent-tracking']) {
      await expect(site.locator(part)).toBeAttached();
      await expect(site.locator(part)).toBeHidden();
    }
  } else await expect.poll(() => page.phone?.webPage().text).toContain('Returns');

  await button(page, 'Back').click();
  await expect(button(page, 'Menu')).toBeVisible();
  await expect(button(page, 'JOIN US')).toBeHidden();
});

test('a page that nobody may read leads to another without passing for the shop', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  const headers = { 'access-control-allow-origin': 'https://nobody.example' };
  const next = { headers, contentType: 'text/html', body: '<h1>Sign in again</h1>' };
  await page.route('**/returns.html', (route) =>
    route.fulfill({ ...next, body: '<a href="/next.html">Next</a>' }),
  );
  await page.route('**/next.html', (route) => route.fulfill(next));
  await openApp();
  await button(page, 'Menu').click();
  await button(page, 'Customer Support').click();
  await button(page, 'Return Policy').click();
  await expect(page.getByRole('heading', { name: 'Return Policy' })).toBeVisible();

  const site = page.frameLocator('iframe[title="Return Policy"]');
  await site.getByRole('link', { name: 'Next' }).click();
  await expect(site.getByRole('heading', { name: 'Sign in again' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Another website' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Return Policy' })).toBeHidden();
});

test('the badges follow the shop, until the customer signs out', async ({
  page,
  shop,
  openApp,
}) => {
  const wishes = shop.wishlist({ customer: 'complete' }).length;
  await openApp('/', { as: 'complete' });
  await expect(button(page, `Wishlist, ${wishes} items`)).toBeVisible();
  await button(page, 'Cart').click();
  await expect(page.getByText('Your cart is empty')).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
  await button(page, 'FAQs').click();
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku, quantity: 2 });
  await button(page, 'Back').click();
  await expect(button(page, 'Cart, 2 items')).toHaveText('2');

  await button(page, 'Menu').click();
  await button(page, 'Logout').click();
  await expect(button(page, 'Cart')).toBeVisible();
  await expect(button(page, 'Wishlist')).toBeVisible();
  await expect
    .poll(() => shop.receivedCalls({ path: '/api/v1/auth/logout' }))
    .toMatchObject([{ status: 200 }]);

  await page.reload();
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Guest' })).toBeVisible();
});

test('a refused Fast Buy change puts the switch back', async ({ page, shop, openApp }) => {
  const change = { method: 'PUT', path: '/api/v1/profile/fastbuy' } as const;
  shop.failCall({ ...change, status: 400, message: 'Please try again later.', times: 1 });
  await openApp('/', { as: 'complete' });
  await button(page, 'Menu').click();

  const fastBuy = page.getByRole('switch', { name: 'Fast Buy' });
  await expect(fastBuy).toBeChecked();
  await fastBuy.click();
  await expect(page.getByText('Please try again later.')).toBeVisible();
  await expect(fastBuy).toBeChecked();

  await fastBuy.click();
  await expect.poll(() => shop.receivedCalls(change).at(-1)?.status).toBe(200);
  await expect(fastBuy).toBeEnabled();
  await expect(fastBuy).not.toBeChecked();
});

test('the promotions turn, and each leads to its own target', async ({ page, openApp }) => {
  await openApp();
  await page.getByRole('button', { name: /off with code/ }).click();
  await expect(page).toHaveURL(/\/c\//);

  await page.goBack();
  await page.getByRole('button', { name: /Ring auctions/ }).click();
  await expect(chosenTab(page)).toHaveText('Auctions');
});

/** A menu entry, the heading of the page that it opens, and the entries of that page. */
type Entry = [name: string, heading?: string, entries?: Entry[]];

async function visit(page: Page, [name, heading = name, entries = []]: Entry) {
  const title = page.getByRole('heading', { name: heading, exact: true }).first();
  await button(page, name).click();
  await expect(title).toBeVisible();
  for (const entry of entries) {
    await visit(page, entry);
    await expect(title).toBeVisible();
  }
  await button(page, 'Back').click();
}

const GUEST_MENU: [group: string | undefined, Entry][] = [
  [undefined, ['LOGIN', 'Welcome back!']],
  [undefined, ['JOIN US', 'Sign Up with Marvix']],
  ['Customer Support', ['Customer Service']],
  [undefined, ['Shipping Policy']],
  [undefined, ['Privacy Policy']],
  [undefined, ['Return Policy']],
  ['About', ['FAQs']],
  [undefined, ['Terms and Conditions']],
];

test("each entry of a guest's menu opens its page, and Back returns to the tab", async ({
  page,
  openApp,
}) => {
  await openApp();
  await tab(page, 'Categories').click();
  for (const [group, entry] of GUEST_MENU) {
    await button(page, 'Menu').click();
    if (group) await button(page, group).click();
    await visit(page, entry);
    await expect(chosenTab(page)).toHaveText('Categories');
  }
});

const CUSTOMER_MENU: Entry[] = [
  [
    'My Account',
    'My Account',
    [
      ['Profile Details'],
      ['Address Book'],
      ['Manage Wishlist', 'Wishlist'],
      ['Manage Notifications'],
      ['Change Password / PIN'],
      ['Store Credit'],
      ['Saved Payments'],
      ['Fast Buy'],
      ['Shipping Policy'],
      ['Privacy Policy'],
      ['Return Policy'],
      ['Terms & Condition'],
      ['Delete My Account', 'Delete Marvix Account'],
    ],
  ],
  ['Order History'],
  [
    'Manage Auctions',
    'Manage Auction',
    [['Bid History'], ['Watch List'], ['Auto Pay', 'AutoPay'], ['FAQ']],
  ],
  ['Gift Card', 'Gift Card', [['Buy Gift Card'], ['Redeem Gift Card']]],
  ['FAQs'],
  ['About'],
];

test("each entry of a customer's menus opens its page, and Back returns", async ({
  page,
  openApp,
}) => {
  test.slow();
  await openApp('/', { as: 'complete' });
  await tab(page, 'Categories').click();
  for (const entry of CUSTOMER_MENU) {
    await button(page, 'Menu').click();
    await visit(page, entry);
    await expect(chosenTab(page)).toHaveText('Categories');
  }
});
