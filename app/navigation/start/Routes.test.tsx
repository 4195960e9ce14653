import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import * as storage from '@/foundation/storage/accessors';
import { AppRoot } from '@/navigation/AppRoot';
import { listenToChannels } from '@/platform/realtime/realtime';
import { AuthenticationAction } from '@/state/actions/authentication';
import { setIsLoggedIn } from '@/state/signInFlag';
import { changeAppState } from '@/testing/facilities/appState';
import { runningLiveClients } from '@/testing/facilities/liveMessages';
import { failNetworkReadings, setConnected } from '@/testing/facilities/network';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { freezeTimers } from '@/testing/timers';
import { ACCOUNTS } from '../../../shop/seed/accounts.ts';

const CONFIGURATION = { path: '/api/v1/config' };
const SIGN_IN = { path: '/api/v1/auth/login' };

const liveKeys = () => runningLiveClients().map(({ options }) => options);
const offlineSheet = () => screen.queryByRole('heading', { name: 'No Internet Connection' });
const tryAgain = () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));

test('the walkthrough flag alone chooses the first page, and the stored sign-in is restored', async () => {
  const { store } = await openShop({ as: 'complete' });
  setIsLoggedIn(false);
  await render(<AppRoot store={store} />);
  await waitFor(() => expect(currentRoute().name).toBe('Walkthrough'));

  await goTo('Wishlist');
  expect(currentRoute().name).toBe('Wishlist');
});

test('a slow configuration holds the splash for some seconds, and is applied when it comes', async () => {
  const { store, shop, callReceived, networkIdle } = await openShop();
  const stopListening = listenToChannels(['any'], () => {});
  const keys = { pubnubPublishKey: 'secret', pubnubSubscribeKey: 'late' };
  shop.stubCall({ ...CONFIGURATION, data: keys });
  shop.holdCall(CONFIGURATION);
  freezeTimers();
  await render(<AppRoot store={store} />);
  await callReceived(CONFIGURATION);

  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(told('splash', 'hideSplash')).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(told('splash', 'hideSplash')).toHaveLength(1);
  expect(liveKeys()).toMatchObject([{ subscribeKey: AppConfiguration.pubNubSubKey }]);

  shop.releaseCalls();
  await networkIdle();
  expect(liveKeys()).toMatchObject([{ subscribeKey: 'late' }]);
  expect(JSON.stringify(liveKeys())).not.toContain('secret');
  stopListening();
});

test('a start without a connection is made up for when it returns', async () => {
  const opened = await openShop({ as: 'nobody' });
  const { shop, networkIdle } = opened;
  shop.dropCall({ path: '*' });
  await setConnected(false);
  await renderApp(opened);
  await networkIdle();
  expect(offlineSheet()).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);
  expect(told('splash', 'hideSplash')).toHaveLength(1);

  shop.clearFaults();
  shop.setMaintenance({ on: true });
  await setConnected(true);
  expect(await screen.findByText('Hang on! We are under maintenance')).toBeOnTheScreen();
  expect(offlineSheet()).toBeNull();
  expect(await storage.getAuthToken()).toBeDefined();
});

test('the shop opens to an app that was kept in memory during the maintenance', async () => {
  const opened = await openShop();
  const { shop, networkIdle } = opened;
  shop.setMaintenance({ on: true });
  await renderApp(opened);
  async function comeBack() {
    await changeAppState('background');
    await changeAppState('active');
    await networkIdle();
    return screen.queryByText('Hang on! We are under maintenance');
  }
  shop.dropCall({ ...CONFIGURATION, times: 1 });
  expect(await comeBack()).toBeOnTheScreen();
  expect(await comeBack()).toBeOnTheScreen();
  shop.setMaintenance({ on: false });
  expect(await comeBack()).toBeNull();
});

test('a returning connection repeats only what had failed', async () => {
  const opened = await openShop({ as: 'nobody' });
  const { shop, networkIdle } = opened;
  shop.failCall({ ...SIGN_IN, status: 500 });
  await renderApp(opened);
  await networkIdle();
  shop.clearFaults();
  shop.forgetCalls();

  for (const isConnected of [false, true, null, true]) {
    await setConnected(isConnected);
    expect(offlineSheet() === null).toBe(isConnected === true);
    await networkIdle();
  }
  expect(shop.receivedCalls(SIGN_IN)).toHaveLength(1);
  expect(shop.receivedCalls(CONFIGURATION)).toEqual([]);
});

test('"Try Again" asks the phone', async () => {
  await openApp();
  await setConnected(false);
  await setConnected(true, { unnoticed: true });
  await tryAgain();
  expect(offlineSheet()).toBeNull();
});

test.each([
  ['is not connected', () => {}],
  ["can't tell", failNetworkReadings],
])('"Try Again" says so if the phone %s', async (_case, prepare) => {
  await openApp();
  await setConnected(false);
  prepare();
  await tryAgain();
  expect(messagesOnShow()).toEqual(['snackbar: No Internet connection Available']);
  expect(offlineSheet()).toBeOnTheScreen();
});

test("a guest's sign-in opens no gate; a customer's does, whoever sent it", async () => {
  const { store, networkIdle } = await openApp({ as: 'nobody' });
  await networkIdle();
  await goTo('Wishlist');
  expect(currentRoute().name).toBe('Login');
  expect(told('marketingCloud', 'setAttribute')).toContainEqual(['Mobile_User_Type', 'Guest']);

  const { email: username, password } = ACCOUNTS.complete;
  await act(() => store.dispatch(AuthenticationAction({ username, password })));
  await goTo('Wishlist');
  expect(currentRoute().name).toBe('Wishlist');
});

test('the personalisation ids that have a value are stored', async () => {
  const opened = await openShop();
  await storage.setDYidSession('earlier');
  const cookies = [
    { name: '_dyid_server', value: 'shopper' },
    { name: '_dyjsession', value: '' },
    { name: 'other', value: 'x' },
  ];
  opened.shop.stubCall({ path: '*/choose', body: { choices: [], cookies } });
  await renderApp(opened);
  await opened.networkIdle();

  expect(await storage.getDYidServer()).toBe('shopper');
  expect(await storage.getDYidSession()).toBe('earlier');
});
