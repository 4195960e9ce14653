import { notable } from '../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { button, field, radio } from './support/controls.ts';
import { storeAsText, storedTexts } from './support/insideApp.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Page } from './support/page.ts';
import { logIn } from './support/signIn.ts';

const olivia = ACCOUNTS.complete;
const PRODUCT = `/p/${notable.plain.sku}`;

async function expectGreeting(page: Page, name: string) {
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: `Hello, ${name}` })).toBeVisible();
}

test('from the drawer, after a wrong password, and still after a restart', async ({
  page,
  openApp,
}) => {
  await openApp();
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();

  await logIn(page, { ...olivia, password: 'Sparkle124' });
  await expect(page.getByText(/password you entered is incorrect/)).toBeVisible();
  await expect(field(page, 'Email Address / Phone Number')).toHaveValue(olivia.email);

  await field(page, 'Password / PIN').fill(olivia.password);
  await page.keyboard.press('Enter');
  await expect(page.getByText('You have signed in successfully.')).toBeVisible();
  await expect(button(page, /^Wishlist, \d+ items$/)).toBeVisible();
  // The menu was frozen during the sign-in, and must know of it before it is opened.
  await expect(page.getByText('Hello, Olivia')).toBeAttached();
  await expectGreeting(page, 'Olivia');

  await page.reload();
  await expectGreeting(page, 'Olivia');
});

test('from a protected page, which then opens', async ({ page, openApp }) => {
  await openApp('/cart?cartType=zelvaauction');
  await logIn(page, { email: ACCOUNTS.pin.phone, password: ACCOUNTS.pin.password });

  await expect(page).toHaveURL(/\/Cart/);
});

test("from the header's heart to the wishlist, and back past the sign-in page", async ({
  page,
  openApp,
}) => {
  await openApp();
  await button(page, 'Wishlist').click();
  await logIn(page);
  await expect(page).toHaveURL('/Wishlist');

  await page.goBack();
  await expectGreeting(page, 'Olivia');
});

test('from a heart in search results, after a look back at the same list', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/search?text=ruby');
  const heart = button(page, /^Add to wishlist: .*Ruby/).first();
  await heart.click();
  await expect(page).toHaveURL('/Login');

  await button(page, 'Back').click();
  await expect(page).toHaveURL('/search?text=ruby');
  await expect(heart).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);

  await heart.click();
  await logIn(page, ACCOUNTS.empty);
  await expect(page).toHaveURL('/search?text=ruby');
  await button(page, 'Marvix home').click();
  await expectGreeting(page, 'Noah');
  expect(shop.wishlist({ customer: 'empty' })).toEqual([]);
});

test('from a product, back to the size that was picked, with nothing bought', async ({
  page,
  shop,
  openApp,
}) => {
  const size = radio(page, 'L');
  await openApp(`/p/${notable.colourAndSize.sku}`);
  await size.click();
  await expect(size).toBeChecked();
  await button(page, 'Add to wishlist').first().click();
  await button(page, 'Sign Up').click();
  await button(page, 'Back').click();
  await expect(size).toBeChecked();

  await button(page, 'Fast Buy').click();
  await logIn(page);
  await expect(page.getByText('You have signed in successfully.')).toBeVisible();
  await expect(size).toBeChecked();
  expect(shop.newOrders()).toEqual([]);
});

test('with a provider: cancelled, refused, accepted', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/login');

  await button(page, 'Continue with Apple').click();
  await button(page, 'Cancel').click();
  await expect(page.getByText('User canceled Sign In with Apple.')).toBeVisible();

  await button(page, 'Continue with Google').click();
  await button(page, 'Refuse access').click();
  await expect(page.getByText('Unknown error in Google Sign in: Access Denied')).toBeVisible();

  await button(page, 'Continue with Apple').click();
  await button(page, /^Nora Lindqvist/).click();
  await expect(page.getByText('You have signed in successfully.')).toBeVisible();
  await expectGreeting(page, 'Nora');

  await page.evaluate(() => window.dispatchEvent(new Event('appleCredentialRevoked')));
  await expect(page.getByText(/Apple credentials have been revoked/)).toBeVisible();
});

test('joining from the walkthrough, first with a taken address', async ({ page }) => {
  await page.goto('/');
  await button(page, /create an account/i).click();
  await field(page, 'First Name').fill('Ada');
  await field(page, 'Last Name').fill('Stone');
  await field(page, 'Email Address').fill(olivia.email);
  await field(page, 'Password').fill('0xABCDef12');
  await field(page, 'Confirm Password').fill('0xABCDef12');

  await button(page, 'Sign Up').click();
  await expect(page.getByText('An account already exists for this email address.')).toBeVisible();

  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Sign Up').click();
  await expectGreeting(page, 'Ada');

  await button(page, 'Logout').click();
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();
  await logIn(page, { email: 'ada@example.com', password: '0xABCDef12' });
  await expectGreeting(page, 'Ada');
});

test('a guest with a full cart goes on to the checkout', async ({ page, shop, openApp }) => {
  await openApp(PRODUCT);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();

  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();

  await expect(page).toHaveURL('/PaymentOrder');
  expect(shop.receivedCalls({ path: '*/update/customer', method: 'PUT' })).toMatchObject([
    { body: { email: 'ada@example.com' }, status: 200 },
  ]);
});

test('nothing of a customer is shown, held or sent after the sign-out', async ({
  page,
  shop,
  openApp,
}) => {
  const { customerNo, userId } = shop.customer({ customer: 'complete' });
  await openApp('/login');
  await logIn(page);
  await expect(button(page, /^Wishlist, \d+ items$/)).toBeVisible();
  await expectGreeting(page, 'Olivia');
  const { authtoken, webcookie } = shop
    .receivedCalls({ path: '/api/v1/*', method: 'GET' })
    .at(-1)!.headers;
  const traces = [
    olivia.email,
    olivia.lastName,
    olivia.phone,
    olivia.password,
    customerNo,
    userId,
    `${authtoken}`,
    `${webcookie}`,
  ];
  const tracesIn = (text: string) => traces.filter((trace) => text.includes(trace));
  expect(tracesIn(await storeAsText(page))).toContain(authtoken);

  // The guest's token is about to expire, so that a refresh is among the next requests.
  shop.setTokenLifetime({ seconds: 200 });
  // Her feed stays until the guest's own has come.
  shop.holdCall({ path: '/api/v1/home' });
  await button(page, 'Logout').click();
  await expect(button(page, 'Wishlist')).toBeVisible();
  await expect.poll(() => shop.receivedCalls({ path: '*/logout', method: 'GET' })).toHaveLength(1);
  await expectGreeting(page, 'Guest');

  expect(tracesIn(await page.content())).toEqual([]);
  expect(tracesIn(await storeAsText(page))).toEqual([]);
  expect(tracesIn(JSON.stringify(await storedTexts(page)))).toEqual([]);

  shop.clearFaults();
  shop.releaseCalls();
  await button(page, 'LOGIN').click();
  await expect(field(page, 'Email Address / Phone Number')).toHaveValue('');
  await page.goto(PRODUCT);
  await expect(button(page, 'Add To Cart')).toBeVisible();
  const calls = shop.receivedCalls();
  const since = calls.slice(calls.findLastIndex(({ path }) => path.endsWith('/auth/login')));
  const next = since.filter(({ path }) => !path.endsWith('/logout'));
  expect(next.map(({ path }) => path)).toContain('/api/v1/auth/refreshToken');
  expect(tracesIn(JSON.stringify(next))).toEqual([]);
});

test('a pasted phone number keeps all its digits, and is refused with one too many', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/login');
  await button(page, 'Sign Up').click();

  await field(page, 'Phone Number').focus();
  await page.keyboard.insertText('+1 (416) 555-0100');
  await page.keyboard.type('9');

  await expect(field(page, 'Phone Number')).toHaveValue('41655501009');
  await expect(page.getByText('Phone Number should be 10 digit only')).toBeVisible();
});
