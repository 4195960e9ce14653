import type { Destination } from '@/foundation/navigation/routes';
import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { button, field, tab } from './support/controls.ts';
import { openPage, storeAsText, storedTexts } from './support/insideApp.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { journalOf } from './support/phone.ts';
import { readable } from './support/secrets.ts';
import { logIn } from './support/signIn.ts';

const olivia = ACCOUNTS.complete;

const visible = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true });

/** A page, what Olivia finds there, and what a customer without any history does. */
const AREAS: [Destination, hers: string | RegExp, his: string | RegExp][] = [
  [['Profile'], 'Bluebonnet', 'Receiving Offers By'],
  [['Wishlist'], 'Dewdrop', /empty/i],
  [['OrderHistory'], /^Order ID/, /no order/i],
  [['AddressBookPage'], 'Juniper Hollow', 'Billing Address'],
  [['SavePayment'], '**4242', 'Add new payment method'],
  [['Store Credit'], '$25.00', '$0'],
  [['BidHistoryPage'], 'Tango', /^No /],
  [['Cart', { screen: 'auction' }], 'Tango', "You haven't won any auctions"],
];

/** Everything that the client holds, as one text. */
async function heldBy(page: Page) {
  const stored = Object.values(await storedTexts(page)).map(readable);
  const told = JSON.stringify(await journalOf(page));
  const visited = inBrowser(page) ? await page.evaluate(() => JSON.stringify(history.state)) : '';
  return [...stored, told, visited, await storeAsText(page), await page.content()].join('\n');
}

const passwordsIn = (text: string) => text.split(olivia.password).length - 1;

async function signIn(page: Page, account: typeof olivia) {
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();
  await logIn(page, account);
  await expect(page).toHaveURL('/');
}

test('a customer visits every area and signs out, and the next one finds nothing of her', async ({
  page,
  shop,
  openApp,
}) => {
  test.slow();
  const logAndUrls: string[] = [];
  if (inBrowser(page)) {
    page.on('console', (line) => logAndUrls.push(line.text()));
    page.on('request', (request) => logAndUrls.push(request.url()));
    page.on('framenavigated', (frame) => logAndUrls.push(frame.url()));
  }
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp();
  await signIn(page, olivia);

  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await button(page, 'Place Order').click();
  await expect(page).toHaveURL('/OrderConfirmation');
  await button(page, 'Continue Shopping').click();
  for (const name of ['Categories', 'Live TV', 'Stream', 'Auctions']) await tab(page, name).click();
  await button(page, /^Watch List, \d/).click();
  await expect(visible(page, 'Full Moon').first()).toBeVisible();
  shop.bid({ auction: AUCTIONS.ledByCustomer });
  await expect(visible(page, /outbid/i).first()).toBeVisible();
  for (const [destination, hers] of AREAS) {
    await openPage(page, ...destination);
    await expect(visible(page, hers).first()).toBeVisible();
  }

  const { customerNo, userId } = shop.customer({ customer: 'complete' });
  const { authtoken } = shop.receivedCalls({ path: '/api/v1/credits', method: 'GET' })[0]!.headers;
  const traces = [
    ...[olivia.email, olivia.lastName, olivia.phone, customerNo, userId, `${authtoken}`],
    ...['Juniper Hollow', '**4242', '1984-06-14', shop.newOrders()[0]!.orderNumber],
  ];
  const tracesIn = (text: string) => traces.filter((trace) => text.includes(trace));
  const whileSignedIn = await heldBy(page);
  expect(tracesIn(whileSignedIn)).toEqual(traces);
  // The one copy is in the credential store, for the token refresh.
  expect(passwordsIn(whileSignedIn)).toBe(1);

  await openPage(page, 'DrawerNavigation');
  await tab(page, 'Categories').click();
  await button(page, 'Menu').click();
  shop.forgetCalls();
  await button(page, 'Logout').click();
  await expect(button(page, 'Wishlist')).toBeVisible();
  await expect.poll(() => shop.receivedCalls({ path: '*/logout', method: 'GET' })).toHaveLength(1);
  const afterSignOut = await heldBy(page);
  expect(tracesIn(afterSignOut)).toEqual([]);
  expect(passwordsIn(afterSignOut)).toBe(0);

  await signIn(page, ACCOUNTS.empty);
  for (const name of ['Live TV', 'Auctions']) await tab(page, name).click();
  await button(page, 'Watch List').click();
  await expect(visible(page, 'No watchlist items available')).toBeVisible();
  for (const [destination, hers, his] of AREAS) {
    await openPage(page, ...destination);
    await expect(visible(page, his).first()).toBeVisible();
    await expect(visible(page, hers)).toHaveCount(0);
  }

  // The public auction list names each auction's leader by customer number.
  expect(tracesIn(await heldBy(page)).filter((trace) => trace !== customerNo)).toEqual([]);
  const calls = shop.receivedCalls();
  const guestSignIn = calls.findIndex(({ url }) => url.endsWith('/auth/login'));
  const laterCalls = calls.slice(guestSignIn).filter(({ url }) => !url.endsWith('/logout'));
  expect(guestSignIn).not.toBe(-1);
  expect(tracesIn(JSON.stringify(laterCalls))).toEqual([]);
  expect(passwordsIn(logAndUrls.join())).toBe(0);
});

/** For a tab behind another one to start again. */
const afterReload = { timeout: 60_000 };

test('a tab that the last customer left open follows the next one', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/AddressBookPage', { as: 'complete' });
  const leftOpen = page;
  await expect(visible(leftOpen, /Juniper Hollow/).first()).toBeVisible();
  await button(leftOpen, /^Add New Address/)
    .first()
    .click();
  await field(leftOpen, 'Street Address').fill('9 Larkspur Way');
  const other = await page.context().newPage();
  await other.goto('/');
  await button(other, 'Menu').click();
  await button(other, 'Logout').click();
  await expect(visible(leftOpen, 'Log In').first()).toBeVisible(afterReload);
  await expect(visible(leftOpen, /Juniper Hollow/)).toHaveCount(0);

  await button(other, 'Menu').click();
  await button(other, 'LOGIN').click();
  await logIn(other, ACCOUNTS.empty);
  await expect(leftOpen).toHaveURL('/', afterReload);
  await button(leftOpen, 'Menu').click();
  const greeting = `Hello, ${ACCOUNTS.empty.firstName}`;
  await expect(leftOpen.getByRole('heading', { name: greeting })).toBeVisible();
  expect(await heldBy(leftOpen)).not.toContain('Larkspur');
});

test('a Fast Buy that a sign-out in another tab cuts off is told as unconfirmed', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  const other = await page.context().newPage();
  await other.goto('/');
  await button(other, 'Menu').click();
  shop.holdCall({ path: '/api/v1/placeorder/fastbuy' });
  await button(page, 'Fast Buy').click();
  await expect.poll(() => shop.newOrders()).toHaveLength(1);

  await button(other, 'Logout').click();
  await expect(page.getByText(AlertMessage.OrderUnconfirmed)).toBeVisible(afterReload);
  shop.releaseCalls();
});

test('a guest keeps the cart when another tab gets its guest session late', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/metadata.json');
  const late = await page.context().newPage();
  const signIns = () => shop.receivedCalls({ path: '/api/v1/auth/login' }).length;
  shop.holdCall({ path: '/api/v1/auth/login', times: 1 });
  await late.goto('/');
  await expect.poll(signIns).toBe(1);

  await page.bringToFront();
  await page.goto(`/p/${notable.plain.sku}`);
  await button(page, 'Add To Cart').click();
  await expect(button(page, 'Cart, 1 item')).toBeVisible();
  shop.releaseCalls();
  await expect(button(late, 'Cart, 1 item')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Cart, 1 item')).toBeVisible();
});
