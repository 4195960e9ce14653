import { act, fireEvent, screen } from '@testing-library/react-native';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { AppConfiguration } from '@/foundation/configuration';
import { AppLinks } from '@/foundation/constants/retailer';
import * as stored from '@/foundation/storage/accessors';
import { AuthenticationAction } from '@/state/actions/authentication';
import { putOnScreens } from '@/testing/blankScreens';
import { setRemoteFlags } from '@/testing/facilities/device';
import { webView } from '@/testing/facilities/webView';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import type { OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { ACCOUNTS, type AccountName } from '../../../shop/seed/accounts.ts';
import { DrawerList } from './DrawerList';

jest.mock(
  '@/navigation/routes/screens',
  () => jest.requireActual('@/testing/blankScreens').screens,
);

const button = (name: string) => screen.queryByRole('button', { name });
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const isOpen = () => screen.queryByText('Version 1.0.0 (1)') !== null;

async function openMenu(as: AccountName | 'guest', prepare?: (app: OpenedShop) => unknown) {
  const header = <MenuHeader />;
  putOnScreens({ HomePage: header, CategoriesPage: header });
  const app = await openApp({ as, at: ['Categories'] });
  await app.networkIdle();
  await prepare?.(app);
  await press('Menu');
  await app.networkIdle();
  return app;
}

const page = (name: string) => ({ name, params: {} });
const web = (title: string, link: string) => ({ name: 'StaticWeb', params: { title, link } });

test.each([
  ['guest', ['LOGIN'], page('Login')],
  ['guest', ['JOIN US'], page('Register')],
  ['guest', ['Customer Support', 'Return Policy'], web('Return Policy', AppLinks.returnsPolicy)],
  ['guest', ['About', 'FAQs'], web('FAQs', AppLinks.faq)],
  ['complete', ['My Account'], page('Account')],
  ['complete', ['Order History'], page('OrderHistory')],
  ['complete', ['Manage Auctions'], page('ManageAuction')],
  ['complete', ['Gift Card'], page('GiftCard')],
  ['complete', ['About'], web('About', AppLinks.customerService)],
] as const)('as %s, %j opens its page and the menu closes', async (as, names, route) => {
  await openMenu(as);
  expect(isOpen()).toBe(true);
  for (const name of names) await press(name);
  expect(currentRoute()).toEqual(route);

  await goTo('DrawerNavigation');
  expect(isOpen()).toBe(false);
});

test.each([
  ['Connect With Us', 'liveChat', 'startChat'],
  ['Rate The App', 'links', 'openLink'],
] as const)('"%s" closes the menu and stays on the tab', async (name, service, call) => {
  await openMenu('complete');
  await press(name);
  expect(told(service, call)).toHaveLength(1);
  expect(isOpen()).toBe(false);
  expect(currentRoute().name).toBe('Categories');
});

test('one group is open at a time', async () => {
  await openMenu('guest');
  await press('Customer Support');
  await press('About');
  expect(button('Privacy Policy')).toBeNull();
  expect(button('FAQs')).toBeOnTheScreen();
  await press('About');
  expect(button('FAQs')).toBeNull();
});

test('the greeting follows the stored name', async () => {
  await openMenu('complete');
  expect(screen.getByRole('heading', { name: 'Hello, Olivia' })).toBeOnTheScreen();

  await press('My Account');
  await stored.setFirstName('Liv');
  await goTo('Home');
  await press('Menu');
  expect(await screen.findByRole('heading', { name: 'Hello, Liv' })).toBeOnTheScreen();
});

describe.each(['guest', 'complete'] as const)('"Report an Issue" as %s', (as) => {
  test('leaves the survey open over the tab', async () => {
    await openMenu(as);
    await press('Report an Issue');
    expect(webView().url).toBe(AppConfiguration.issueSurveyURL);
    expect(told('sessionRecording', 'logEvent')).toContainEqual([
      'hotjar_survey',
      { visited_screen: 'Hamburger' },
    ]);
    await press('Close');
    expect(isOpen()).toBe(false);
  });

  test('can be taken away by the retailer', async () => {
    await openMenu(as, () => setRemoteFlags({ isHotJarHidden: true }));
    expect(isOpen()).toBe(true);
    expect(button('Report an Issue')).toBeNull();
  });
});

describe('the Fast Buy switch', () => {
  const status = { method: 'GET', path: '/api/v1/profile/fastbuy' } as const;
  const change = { ...status, method: 'PUT' } as const;
  const toggle = () => screen.getByRole('switch', { name: 'Fast Buy' });

  test('moves at once and sends one change', async () => {
    const { shop, networkIdle, callReceived } = await openMenu('pin');
    shop.holdCall(change);
    await fireEvent.press(toggle());
    await fireEvent.press(toggle());
    expect(toggle()).toBeChecked();

    await callReceived(change);
    shop.releaseCalls();
    await networkIdle();
    expect(toggle()).toBeChecked();
    expect(shop.receivedCalls(change).map(({ body }) => body)).toEqual([{ enabled: true }]);
  });

  test('goes back when the change fails', async () => {
    const { shop, networkIdle, callReceived } = await openMenu('complete');
    shop.failCall({ ...change, status: 500 });
    await fireEvent.press(toggle());
    await callReceived(change);
    await networkIdle();
    expect(toggle()).toBeChecked();
  });

  test('invites no second try when only the response to the change was lost', async () => {
    const { shop, networkIdle, callReceived } = await openMenu('complete');
    shop.loseResponse(change);
    await fireEvent.press(toggle());
    await callReceived(status, 2);
    await networkIdle();

    expect(toggle()).not.toBeChecked();
    expect(messagesOnShow()).toEqual([]);
  });

  test('shows a refusal, and then the status that the shop reports', async () => {
    const { shop, networkIdle, callReceived } = await openMenu('pin');
    shop.stubCall({ ...change, body: { data: null, errorCode: 'E1', message: 'Not today' } });
    shop.setFastBuy({ customer: 'pin', on: true });
    await fireEvent.press(toggle());
    await callReceived(status, 2);
    await networkIdle();

    expect(messagesOnShow()).toEqual(['snackbar: Not today']);
    expect(toggle()).toBeChecked();
  });

  test("waits for the shop's word at each opening", async () => {
    const { shop, callReceived } = await openMenu('complete');
    await press('Close');
    shop.setFastBuy({ customer: 'complete', on: false });
    shop.holdCall(status);
    await press('Menu');
    expect(screen.getByRole('progressbar')).toBeOnTheScreen();

    await callReceived(status, 2);
    shop.releaseCalls();
    expect(await screen.findByRole('switch')).not.toBeChecked();
  });

  test('gives way to a retry while the status is unknown', async () => {
    await openMenu('complete', ({ shop }) => shop.dropCall({ ...status, times: 1 }));
    expect(screen.queryByRole('switch')).toBeNull();
    await press('Try Again, Fast Buy');
    expect(await screen.findByRole('switch')).toBeChecked();
  });

  test('without an address and a card it leads to the settings', async () => {
    const { shop } = await openMenu('empty');
    await fireEvent.press(toggle());
    expect(screen.getByText('Enable Fast Buy to use this feature.')).toBeOnTheScreen();

    await press('Enable Now');
    expect(currentRoute().name).toBe('FastBuy');
    expect(shop.receivedCalls(change)).toEqual([]);
  });
});

describe('"Logout"', () => {
  const logout = { path: '/api/v1/auth/logout' };
  const signIn = { path: '/api/v1/auth/login' };
  const resources = { path: '/api/v1/home/resources' };

  async function expectGuestAtHome() {
    expect(currentRoute().name).toBe('Home');
    await screen.findByRole('button', { name: 'Menu' });
    expect(isOpen()).toBe(false);
    await press('Menu');
    expect(screen.getByRole('heading', { name: 'Hello, Guest' })).toBeOnTheScreen();
  }

  test("ends the customer's session once, and asks for counts when the guest is in", async () => {
    const { shop, session, networkIdle, callReceived } = await openMenu('complete');
    shop.forgetCalls();
    shop.holdCall(signIn);
    // Two taps before anything has been drawn again.
    const control = button('Logout')!;
    await act(async () => void (await Promise.all([1, 2].map(() => control.props.onClick()))));
    await callReceived(signIn);
    expect(screen.getByRole('progressbar')).toBeOnTheScreen();
    expect(shop.receivedCalls(resources)).toEqual([]);

    shop.releaseCalls();
    const counts = await callReceived(resources);
    await networkIdle();
    expect(shop.receivedCalls(logout)).toMatchObject([
      { status: 200, headers: { authorization: expect.stringContaining(session!.authToken) } },
    ]);
    expect(shop.receivedCalls(signIn)).toHaveLength(1);
    expect(counts.headers.authorization).toContain(await stored.getAuthToken());
    await expectGuestAtHome();
  });

  test('works without the back end', async () => {
    const { shop, networkIdle, callReceived } = await openMenu('complete');
    shop.dropCall({ path: '/api/*' });
    await press('Logout');
    await callReceived(signIn);
    await networkIdle();
    await expectGuestAtHome();
    expect(messagesOnShow()).not.toEqual([]);
  });

  test('a late confirmation leaves the next customer signed in', async () => {
    const { shop, store, networkIdle, callReceived } = await openMenu('complete');
    shop.holdCall(logout);
    await press('Logout');
    await callReceived(signIn);
    const { email, password } = ACCOUNTS.empty;
    await act(() => store.dispatch(AuthenticationAction({ username: email, password })));

    shop.releaseCalls();
    await networkIdle();
    expect(await stored.getIsLogout()).toBe(false);
    await press('Menu');
    expect(await screen.findByRole('heading', { name: 'Hello, Noah' })).toBeOnTheScreen();
  });

  test('tells the server nothing when it has already confirmed', async () => {
    const { shop, callReceived } = await openMenu('complete', () => stored.setIsLogout(true));
    await press('Logout');
    await callReceived(signIn);
    expect(shop.receivedCalls(logout)).toEqual([]);
  });
});

test('a biometrics entry switches the stored choice on and off, after a question', async () => {
  const entries = [{ name: 'Biometrics', opens: 'biometrics' as const }];
  putOnScreens({ HomePage: <DrawerList DrawerData={entries} onReportIssue={() => {}} /> });
  await openApp();

  for (const [word, flag] of [
    ['Enable', 'BiometricLoginEnable'],
    ['Disable', undefined],
  ]) {
    await press('Biometrics');
    await screen.findByText(`Do you want to ${word} Fingerprint Authentication ?`);
    await press('OK');
    await screen.findByText(`Fingerprint authentication ${word}d successfully`);
    expect(await stored.getFingerPrintLogin()).toBe(flag);
    await press('Cancel');
  }
});
