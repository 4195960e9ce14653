import { createHash } from 'node:crypto';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { Destination } from '@/foundation/navigation/routes';
import * as storage from '@/foundation/storage/accessors';
import { signOut } from '@/services/session/signOut';
import { GetProfileDataAction } from '@/state/actions/account';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { ProductAddToCartAction } from '@/state/actions/product';
import { pressBackKey } from '@/testing/backKey';
import { currentRoute, goTo, openApp, openPages, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { LOGIN } from '@/testing/sessionCalls';
import { fillIn, press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../../../../../shop/seed/accounts.ts';

const IDENTIFIER = 'Email Address / Phone Number';
const GUEST_EMAIL = { path: '/api/v1/placeorder/update/customer' };
const olivia = ACCOUNTS.complete;

async function logIn(username = olivia.email, password = olivia.password) {
  await fillIn({ [IDENTIFIER]: username, 'Password / PIN': password });
  await press('Log In');
}

const arrivalAt = (name: string) => until(name, () => currentRoute().name === name);

it('signs a customer in, says so, and tells the personalisation service', async () => {
  const { shop, callReceived } = await openApp({ at: ['Login'] });
  expect(screen.queryByText('Guest Checkout')).toBeNull();
  expect(screen.getByRole('button', { name: 'Log In' })).toBeDisabled();

  await logIn('(512) 555-0177', '2468');

  expect((await callReceived(LOGIN)).body).toEqual({ username: '5125550177', password: '2468' });
  await until('the welcome', () => messagesOnShow().length > 0);
  expect(messagesOnShow()).toEqual(['snackbar: You have signed in successfully.']);
  expect(openPages()).toEqual(['DrawerNavigation']);
  expect(await storage.getIsLogin()).toBe(true);
  const hashedEmail = createHash('sha256').update(ACCOUNTS.pin.email).digest('hex');
  expect(shop.personalisationEvents()).toEqual([
    { name: 'Login', properties: { dyType: 'login-v1', hashedEmail, cuidType: 'he' } },
    expect.objectContaining({ name: 'Sync Cart' }),
  ]);
});

it('sends nothing while a field is wrong', async () => {
  const { shop, networkIdle } = await openApp({ at: ['Login'] });

  await logIn('512555017', '24680');
  await networkIdle();

  expect(screen.getByText('Please enter a valid Phone Number.')).toBeOnTheScreen();
  expect(screen.getByText('Please enter a valid Pin.')).toBeOnTheScreen();
  expect(shop.receivedCalls(LOGIN)).toEqual([]);
});

it('blocks the page for its own request only, and stays when no customer answers', async () => {
  const { shop, session, callReceived, networkIdle } = await openApp({ at: ['Login'] });
  shop.holdCall(LOGIN);
  await signOut();
  await callReceived(LOGIN);
  expect(screen.queryByRole('progressbar')).toBeNull();
  shop.clearFaults();
  await networkIdle();

  shop.stubCall({ ...LOGIN, data: session, message: 'Welcome' });
  await logIn();
  await networkIdle();

  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(currentRoute().name).toBe('Login');
  expect(await storage.getIsLogin()).toBeUndefined();
});

it('asks to keep a cart that only the header knows of', async () => {
  const { store, callReceived } = await openApp({ at: ['Login'] });
  await store.dispatch(ProductAddToCartAction([{ productId: notable.plain.sku, quantity: 1 }]));
  await store.dispatch(HomeResourcesAPIAction());

  await logIn();

  expect((await callReceived(LOGIN)).body).toMatchObject({ isGuestCartAvailable: true });
});

it.each([
  [{ status: 500, message: 'Try later.' }, 'Try later.'],
  ['nothing', AlertMessage.ServiceOff],
] as const)('says in the form that %j came back, until the next attempt', async (fault, text) => {
  const { shop } = await openApp({ at: ['Login'] });
  if (fault === 'nothing') shop.dropCall({ ...LOGIN, times: 1 });
  else shop.failCall({ ...LOGIN, ...fault, times: 1 });
  await logIn();

  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);

  shop.holdCall(LOGIN);
  await press('Log In');
  expect(screen.queryByText(text)).toBeNull();
});

describe('Remember Me', () => {
  async function openRemembering(wish?: 'rememberMe') {
    const opened = await openShop();
    await storage.setUsernameLogin(ACCOUNTS.empty.email);
    await storage.setRememberMe(wish);
    await renderApp(opened, ['Login']);
    return opened;
  }

  it('brings the identifier back until it is unticked', async () => {
    await openRemembering('rememberMe');
    expect(await screen.findByDisplayValue(ACCOUNTS.empty.email)).toBeOnTheScreen();

    await press('Remember Me', 'checkbox');
    await logIn();
    await arrivalAt('Home');

    expect(await storage.getRememberMe()).toBeUndefined();
  });

  it('is stored with an accepted sign-in only', async () => {
    const { networkIdle } = await openRemembering();
    expect(screen.getByLabelText(IDENTIFIER)).toHaveDisplayValue('');
    await press('Remember Me', 'checkbox');

    await logIn(olivia.email, 'wrong');
    await networkIdle();
    expect(screen.getByRole('alert')).toHaveTextContent(/password you entered is incorrect/);
    expect(messagesOnShow()).toEqual([]);
    expect(await storage.getRememberMe()).toBeUndefined();

    await logIn();
    await arrivalAt('Home');
    expect(await storage.getRememberMe()).toBe('rememberMe');
    expect(await storage.getUsernameLogin()).toBe(olivia.email);
  });
});

describe('afterwards', () => {
  it.each<[Destination, string[]]>([
    [['AuctionCart'], ['DrawerNavigation', 'Cart']],
    [['OrderHistory'], ['DrawerNavigation', 'OrderHistory']],
  ])('no way back from %j leads through the sign-in page or itself', async (at, pages) => {
    await openApp({ at });

    await logIn();
    await arrivalAt(pages.at(-1)!);

    expect(openPages()).toEqual(pages);
  });

  it('a wishlist that was asked for opens', async () => {
    await openApp({ at: ['Login', { clickIcon: 'fromWishlist' }] });

    await logIn();
    await arrivalAt('Wishlist');

    expect(openPages()).toEqual(['DrawerNavigation', 'Wishlist']);
  });

  it('a wishlist that was asked for on an earlier visit does not', async () => {
    await openApp({ at: ['Login', { clickIcon: 'fromWishlist' }] });
    await press('Back');
    await goTo('Login');

    await logIn();

    await arrivalAt('Home');
  });

  it.each<[Destination, RegExp]>([
    [['Profile'], /Receiving Offers By/],
    [['PaymentOrder', { cartType: 'fpc', screen: 'Cart' }], /^Paying with Visa/],
  ])(
    'a customer whose session has ended on %j reads so, and is back there',
    async (page, landmark) => {
      const opened = await openShop({ as: 'complete' });
      opened.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
      await renderApp(opened, page);
      await screen.findByText(landmark);

      opened.shop.endSessions();
      await act(async () => void opened.store.dispatch(GetProfileDataAction()));
      await arrivalAt('Login');
      expect(await screen.findByText(AlertMessage.SignedOut)).toBeOnTheScreen();
      await opened.networkIdle();
      expect(messagesOnShow()).toEqual([]);
      await logIn();

      await arrivalAt(page[0]);
      expect(await screen.findByText(landmark)).toBeOnTheScreen();
      expect(openPages()).toEqual(['DrawerNavigation', page[0]]);
    },
  );

  it('a guest whose session has ended reads why the cart is empty', async () => {
    const { shop, store } = await openApp();
    shop.endSessions();
    await act(async () => void store.dispatch(GetProfileDataAction()));

    await arrivalAt('Login');
    expect(await screen.findByText(AlertMessage.VisitEnded)).toBeOnTheScreen();
  });

  it('a customer is not asked again', async () => {
    await openApp({ as: 'complete' });

    await goTo('Login');

    await arrivalAt('Home');
    expect(openPages()).toEqual(['DrawerNavigation']);
  });
});

it.each([
  ['arrow', () => press('Back')],
  ['key', pressBackKey],
])('the back %s leads to where the guest came from', async (_name, goBack) => {
  await openApp({ at: ['Sale'] });
  await goTo('Login');

  await goBack();

  expect(openPages()).toEqual(['DrawerNavigation', 'Sale']);
});

describe('the guest checkout', () => {
  const paypal = { expressPaypal: true, paypaltoken: 't-1', paypalorderId: 'o-1' };
  const fromCart: Destination = [
    'Login',
    { cartType: 'auction', isGuestCartAvailable: true, ...paypal },
  ];

  it('takes the cart, the address and an approved payment on', async () => {
    await openApp({ at: fromCart });
    await press('Guest Checkout');
    await fillIn({ 'Email Address': 'ada@example.com' });

    await press('Continue');
    await arrivalAt('PaymentOrder');

    expect(currentRoute().params).toEqual({
      cartType: 'fpc',
      cartGuestData: expect.objectContaining({ data: expect.objectContaining({ products: [] }) }),
      guestEmail: 'ada@example.com',
      screen: 'Cart',
      ...paypal,
    });
    expect(await storage.getguestEmail()).toBe('ada@example.com');
  });

  it('stays when the address is refused with an error code', async () => {
    const { shop } = await openApp({ at: fromCart });
    shop.stubCall({ ...GUEST_EMAIL, body: { errorCode: 'E1', message: 'Blocked.', data: {} } });
    await press('Guest Checkout');
    await fillIn({ 'Email Address': 'ada@example.com' });

    await press('Continue');
    await screen.findByText('Blocked.');
    expect(messagesOnShow()).toEqual([]);
    expect(screen.getByLabelText('Email Address')).toHaveDisplayValue('ada@example.com');

    expect(currentRoute().name).toBe('Login');
    expect(await storage.getguestEmail()).toBeUndefined();
  });

  it('goes nowhere once its sheet has been closed', async () => {
    const { shop, callReceived, networkIdle } = await openApp({ at: fromCart });
    shop.holdCall(GUEST_EMAIL);
    await press('Guest Checkout');
    await fillIn({ 'Email Address': 'ada@example.com' });
    await press('Continue');
    await callReceived(GUEST_EMAIL);

    await press('Close');
    await press('Guest Checkout');
    shop.releaseCalls();
    await networkIdle();

    expect(currentRoute().name).toBe('Login');
    expect(screen.getByLabelText('Email Address')).toHaveDisplayValue('');
  });

  it('warns of an odd address, leaves the verdict to the shop, and opens empty again', async () => {
    const { callReceived, networkIdle } = await openApp({ at: fromCart });
    await press('Guest Checkout');
    await fireEvent(screen.getByLabelText('Email Address'), 'submitEditing');
    await fillIn({ 'Email Address': 'abc' });
    expect(screen.getByText('Please enter a valid Email Address.')).toBeOnTheScreen();

    await press('Continue');
    expect(await callReceived(GUEST_EMAIL)).toMatchObject({ body: { email: 'abc' } });
    await networkIdle();

    expect(currentRoute().name).toBe('Login');
    expect(await storage.getguestEmail()).toBeUndefined();
    expect(screen.getByLabelText('Email Address')).toHaveDisplayValue('abc');
    await press('Close');
    await press('Guest Checkout');
    expect(screen.getByLabelText('Email Address')).toHaveDisplayValue('');
  });
});
