import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { button, field, radio, words } from '../e2e/support/controls.ts';
import { logIn } from '../e2e/support/signIn.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/journey.ts';

for (const [provider, onCancel] of [
  ['Google', 'Error Occured SIGN_IN_CANCELLED'],
  ['Facebook', undefined],
  ['Apple', 'User canceled Sign In with Apple.'],
] as const) {
  test(`${provider}'s own window is cancelled, and then signs in`, async ({
    system,
    page,
    phone,
    openApp,
  }) => {
    test.skip(provider === 'Apple' && system === 'android', 'Android has no sign-in with Apple.');
    await openApp('/login');
    phone.answer({ signIn: 'cancel' });
    await button(page, `Continue with ${provider}`).click();
    if (onCancel) await expect(words(page, onCancel)).toBeVisible();

    phone.answer({
      signIn: { id: '7', firstName: 'Nora', lastName: 'Ek', email: 'n@example.com' },
    });
    await button(page, `Continue with ${provider}`).click();
    await button(page, 'Menu').click();
    await expect(page.getByRole('heading', { name: /^Hello, Nora/ })).toBeVisible();
  });
}

test('a provider that answers late does not replace who has signed in meanwhile', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp('/login');
  phone.answer({ signIn: 'wait' });
  await button(page, 'Continue with Facebook').click();
  await logIn(page);
  await expect(words(page, 'You have signed in successfully.')).toBeVisible();

  phone.answer({ signIn: { id: '7', firstName: 'Nora', lastName: 'Ek', email: 'n@example.com' } });
  await phone.wait(3000);
  await phone.open();
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: /^Hello, Olivia/ })).toBeVisible();
});

test('a new customer signs in with Apple again after the first request has failed', async ({
  system,
  page,
  shop,
  openApp,
}) => {
  test.skip(system === 'android', 'Android has no sign-in with Apple.');
  const login = { path: '/api/v1/auth/login' };
  await openApp('/login');
  await expect.poll(() => shop.receivedCalls(login)).toHaveLength(1);
  shop.dropCall({ ...login, times: 1 });
  await button(page, 'Continue with Apple').click();
  await expect(words(page, AlertMessage.ServiceOff)).toBeVisible();

  await button(page, 'Continue with Apple').click();
  await expect(words(page, 'You have signed in successfully.')).toBeVisible();
});

test('the shopper speaks a search, once the microphone is allowed', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp('/');
  await button(page, /^Search/).click();
  phone.answer({ microphone: 'refuse' });
  await button(page, 'Search by voice').click();
  await expect(page.getByText(/allow the microphone/)).toBeVisible();

  phone.answer({ microphone: 'allow' });
  await button(page, 'Search by voice').click();
  await phone.wait(500);
  phone.recogniser()!.hear('ruby rings');
  await expect(words(page, 'ruby rings')).toBeVisible();
});

test("the back end gets the customer's cookies, and none of a web page's", async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  phone.cookies.set('sid', 'of-a-web-page');
  await openApp('/login');
  await logIn(page);
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
  const sent = shop.receivedCalls().map(({ headers }) => headers.cookie);
  expect(sent).not.toContainEqual(expect.stringContaining('of-a-web-page'));

  await button(page, 'Logout').click();
  await expect(button(page, 'Wishlist')).toBeVisible();
  expect([...phone.cookies]).toEqual([]);
});

test('a link that comes behind the splash is followed', async ({ page, phone, shop, openApp }) => {
  shop.delayCall({ path: '/api/v1/config', milliseconds: 3000 });
  await openApp('/', { as: 'complete' });
  await phone.wait(1000);
  await phone.followLink('marvixrn://wallet');
  await expect(page.getByRole('radio', { name: /4242/ })).toBeVisible();
});

test('a link to the open product leaves its size alone', async ({ page, phone, openApp }) => {
  const path = `/p/${notable.colourAndSize.sku}`;
  await openApp(path);
  await radio(page, 'L').click();
  await phone.followLink(`marvixrn:/${path}`);
  await expect(radio(page, 'L')).toBeChecked();
});

test('links leave the checkout and each other as they were', async ({ page, phone, openApp }) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await radio(page, 'Credit Card').click();
  await field(page, 'Name on Card').fill('Ada Byron');

  const [first, second] = [notable.withVideo, notable.clearance].map(({ sku }) => `/p/${sku}`);
  for (const link of [first, second, second]) await phone.followLink(`marvixrn:/${link}`);
  await expect(page).toHaveURL(second!);
  await page.goBack();
  await expect(page).toHaveURL(first!);
  await page.goBack();
  await expect(field(page, 'Name on Card')).toHaveValue('Ada Byron');
});

test('a guest finds the typed card again after links, and a late sign-in is ignored', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  phone.answer({ signIn: 'wait' });
  await button(page, 'Continue with Facebook').click();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();
  await radio(page, 'Credit Card').click();
  await field(page, 'Name on Card').fill('Ada Byron');

  phone.answer({ signIn: { id: '7', firstName: 'Nora', lastName: 'Ek', email: 'n@example.com' } });
  await phone.wait(3000);
  for (const link of ['orders', 'wishlist', 'livetv', 'online-auction?category=rings', 'login']) {
    await phone.followLink(`marvixrn://${link}`);
    await expect(page).not.toHaveURL('/PaymentOrder');
    await button(page, 'Back').click();
    await expect(page).toHaveURL('/PaymentOrder');
    await expect(field(page, 'Name on Card')).toHaveValue('Ada Byron');
  }
  await expect(words(page, 'ada@example.com')).toBeVisible();
});

test('a full phone shops, signs in and orders', async ({ page, phone, shop, openApp }) => {
  phone.setFull(true);
  await openApp(`/p/${notable.plain.sku}`);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await logIn(page);
  await button(page, 'Secure Checkout').click();
  await button(page, 'Place Order').click();
  await expect(words(page, 'YAY! Order Placed')).toBeVisible();
  expect(shop.orders({ customer: 'complete' })[0]).toMatchObject(shop.newOrders()[0]!);
});
