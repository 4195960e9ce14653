import { act, screen } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { AppLinks } from '@/foundation/constants/retailer';
import type { Destination } from '@/foundation/navigation/routes';
import { color } from '@/foundation/theme/tokens';
import { signOut } from '@/services/session/signOut';
import { FastBuyStatusGetClearAction } from '@/state/actions/product';
import { changeAppState } from '@/testing/facilities/appState';
import { currentRoute, goTo, openPages, renderApp } from '@/testing/openApp';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';

const FAST_BUY = {
  name: 'Fast Buy',
  route: 'FastBuy',
  STATUS: { method: 'GET', path: '/api/v1/profile/fastbuy' },
  CHANGE: { method: 'PUT', path: '/api/v1/profile/fastbuy' },
  switchOn: { enabled: true },
  pitch: 'Buy with one tap',
} as const;

const AUTO_PAY = {
  name: 'Auto Pay',
  route: 'AutoPay',
  STATUS: { method: 'GET', path: '/api/v1/autopay' },
  CHANGE: { method: 'POST', path: '/api/v1/autoPay' },
  switchOn: { shippingMethod: '0', termsConditions: true, autoPayEnable: true },
  pitch: 'Pay for your wins automatically',
} as const;

const REFUSAL = { body: { data: null, message: 'Not today', errorCode: 'E1' } };

type Prepare = (shop: OpenedShop['shop']) => void;

/** The `pin` customer has everything that is needed, and both features off. */
async function open(at: Destination, prepare?: Prepare, as: 'pin' | 'empty' = 'pin') {
  const opened = await openShop({ as });
  prepare?.(opened.shop);
  await renderApp(opened, at);
  return opened;
}

const pill = () => screen.queryByText(/^(En|Dis)abled$/)?.props.children;
const missing = () => screen.queryAllByText(/^Fill .* further$/).map(({ props }) => props.children);
const shows = (message: string) => until(message, () => messagesOnShow().includes(message));

describe.each([FAST_BUY, AUTO_PAY])('$name', ({ name, route, STATUS, CHANGE, ...expected }) => {
  const notice = `To enable ${name}, fill the below details.`;
  const toggle = () => press(name, 'switch');

  async function openLoaded(prepare?: Prepare, as?: 'empty') {
    const opened = await open([route], prepare, as);
    await screen.findByRole('switch');
    await opened.networkIdle();
    return opened;
  }

  it('shows on waking what has been switched meanwhile', async () => {
    const { shop, networkIdle } = await openLoaded();
    await changeAppState('background');
    const customer = shop.customer({ customer: 'pin' });
    Object.assign(customer, { wantsFastBuy: true, wantsAutoPay: true });
    await changeAppState('active');
    await networkIdle();
    expect(pill()).toBe('Enabled');
  });

  it('shows no state before the first status, and offers a retry when that fails', async () => {
    const { shop, callReceived } = await open([route], (shop) => {
      shop.failCall({ ...STATUS, status: 400, message: 'Try later', times: 1 });
    });
    await screen.findByText('Try Again');
    expect(messagesOnShow()).toEqual([]);
    expect(pill()).toBeUndefined();

    shop.holdCall(STATUS);
    await press('Try Again');
    await callReceived(STATUS, 2);
    expect(pill()).toBeUndefined();
    expect(screen.queryByText(/able AutoPay/)).toBeNull();

    shop.releaseCalls();
    expect(await screen.findByText('Disabled')).toBeOnTheScreen();
  });

  it('lists all that is missing, warns only who tries to switch on, and stays off', async () => {
    const { shop, networkIdle } = await openLoaded(undefined, 'empty');
    expect(screen.getByText(notice)).toHaveStyle({ color: color.secondary });
    await toggle();
    await networkIdle();
    expect(screen.getByText(notice)).toHaveStyle({ color: color.danger });

    expect(screen.getByText(notice)).toBeOnTheScreen();
    expect(missing()).toHaveLength(3);
    expect(pill()).toBe('Disabled');
    expect(shop.receivedCalls(CHANGE)).toEqual([]);
  });

  it('can be switched off although a card is missing, also when the flags come as text', async () => {
    const on = { enabled: 'true', enable: 'true', isShippingAddressSelected: 'true' };
    const data = { ...on, isBillingAddressSelected: 'true', isPaymentMethodSelected: 'false' };
    const { shop, callReceived } = await openLoaded((shop) =>
      shop.stubCall({ ...STATUS, body: { data }, times: 1 }),
    );
    expect(pill()).toBe('Enabled');
    expect(missing()).toEqual(['Fill Payment Method to proceed further']);

    shop.holdCall(CHANGE);
    await toggle();
    await callReceived(CHANGE);
    expect(pill()).toBe('Disabled');
  });

  it('counts an absent flag as missing, but not towards the notice', async () => {
    const data = { isShippingAddressSelected: false, isBillingAddressSelected: false };
    await openLoaded((shop) => shop.stubCall({ ...STATUS, body: { data } }));

    expect(missing()).toHaveLength(3);
    expect(screen.queryByText(notice)).toBeNull();
    expect(pill()).toBe('Disabled');
    expect(screen.queryByText(expected.pitch)).toBeNull();
  });

  it('switches on at once, and takes no second tap meanwhile', async () => {
    const { shop, store, callReceived, networkIdle } = await openLoaded();
    expect(await screen.findByText(expected.pitch)).toBeOnTheScreen();
    await act(async () => void store.dispatch(FastBuyStatusGetClearAction()));

    shop.holdCall(CHANGE);
    await toggle();
    await toggle();
    await callReceived(CHANGE);
    expect(pill()).toBe('Enabled');
    expect(screen.queryByText(expected.pitch)).toBeNull();

    shop.releaseCalls();
    await networkIdle();
    expect(pill()).toBe('Enabled');
    expect(shop.receivedCalls(CHANGE).map(({ body }) => body)).toEqual([expected.switchOn]);
  });

  it.each<[string, Prepare]>([
    ['fails', (shop) => shop.failCall({ ...CHANGE, status: 400, message: 'Not today' })],
    ['is refused with a 200', (shop) => shop.stubCall({ ...CHANGE, ...REFUSAL })],
  ])('goes back and waits for a new status when the change %s', async (_, prepare) => {
    const { shop, callReceived } = await openLoaded(prepare);
    shop.holdCall(STATUS);
    await toggle();

    await shows('snackbar: Not today');
    await callReceived(STATUS, 2);
    expect(pill()).toBe('Disabled');
    expect(screen.getByRole('switch')).toBeDisabled();
  });

  it('invites no second try when only the response to the change was lost', async () => {
    const { shop, networkIdle } = await openLoaded();
    shop.loseResponse(CHANGE);
    await toggle();
    await networkIdle();

    expect(pill()).toBe('Enabled');
    expect(messagesOnShow()).toEqual([]);
  });

  it('requests the status of a new visit only after the change of the last one', async () => {
    const { shop, callReceived } = await openLoaded();
    shop.holdCall(CHANGE);
    await toggle();
    await callReceived(CHANGE);
    await press('Back');
    await goTo(route);
    await callReceived(CHANGE);
    expect(shop.receivedCalls(STATUS)).toHaveLength(1);

    shop.releaseCalls();
    expect(await screen.findByText('Enabled')).toBeOnTheScreen();
  });

  it('reports a refusal that arrives after the page was left', async () => {
    const { shop, callReceived } = await openLoaded();
    shop.holdCall(CHANGE);
    shop.stubCall({ ...CHANGE, ...REFUSAL });
    await toggle();
    await callReceived(CHANGE);
    await press('Back');
    expect(messagesOnShow()).toEqual([]);

    shop.releaseCalls();
    await shows('snackbar: Not today');
  });
});

describe('the Fast Buy page', () => {
  it('opens the FAQ, and keeps a campaign text that the next response lacks', async () => {
    const { shop, networkIdle } = await open(['FastBuy']);
    await screen.findByText(FAST_BUY.pitch);
    await press('FAQ');
    expect(currentRoute().params).toEqual({ title: 'FAQs', link: AppLinks.faq });

    const payload = { type: 'CUSTOM_JSON', data: { txtFastBuyDisableMessage: '<b>Quicker</b>' } };
    const choices = [{ id: AppConfiguration.dyOthers, variations: [{ id: 1, payload }] }];
    shop.stubCall({ path: '/v2/serve/user/choose', body: { choices } });
    await goTo('FastBuy');
    await networkIdle();
    expect(await screen.findByText('Quicker')).toBeOnTheScreen();
    expect(screen.getByText(FAST_BUY.pitch)).toBeOnTheScreen();
  });
});

describe('the Auto Pay page', () => {
  it('switches with its button, and shows the picture of the state', async () => {
    const { shop, networkIdle } = await open(['AutoPay']);
    await screen.findByRole('img', { name: 'Auto Pay is off' });

    await press('Enable AutoPay');
    await screen.findByRole('img', { name: 'Auto Pay is on' });
    await networkIdle();
    await press('Disable AutoPay');
    await screen.findByRole('img', { name: 'Auto Pay is off' });
    expect(shop.receivedCalls(AUTO_PAY.CHANGE)).toMatchObject([
      { body: { autoPayEnable: true } },
      { body: { autoPayEnable: false } },
    ]);
  });

  it('keeps an accepted change on show when the status after it fails', async () => {
    const { shop, networkIdle } = await open(['AutoPay']);
    await screen.findByText('Disabled');
    shop.failCall({ ...AUTO_PAY.STATUS, status: 400, message: 'Try later' });
    await press('Enable AutoPay');

    await shows('snackbar: Try later');
    await networkIdle();
    expect(pill()).toBe('Enabled');
  });

  it('can be switched although its banners were refused', async () => {
    const body = { data: { errorMessage: 'Not today' }, errorCode: 'E1' };
    const { networkIdle } = await open(['AutoPay'], (shop) => {
      shop.stubCall({ path: '/api/v1/auction/banner', body });
    });
    await screen.findByText('Disabled');
    await networkIdle();
    await press('Enable AutoPay');
    expect(await screen.findByText('Enabled')).toBeOnTheScreen();
  });

  it('opens the watch list over itself when it is a root route', async () => {
    await open(['AutoPaySettings']);
    await screen.findByRole('button', { name: 'How It Works?' });
    await press(/^Watch List/);
    expect(openPages()).toEqual(['DrawerNavigation', 'AutoPaySettings', 'AuctionWatchListPage']);
  });

  it('shows nothing of the customer in the Auctions tab after a sign-out', async () => {
    const { shop, networkIdle } = await open(['ZAAuctionAutoPay'], (shop) => {
      shop.setAutoPay({ customer: 'pin', on: true });
    });
    await screen.findByText('Enabled');
    await act(() => signOut());
    await networkIdle();

    expect(screen.getByText('Sign in to set up Auto Pay')).toBeOnTheScreen();
    expect(pill()).toBeUndefined();
    expect(shop.receivedCalls(AUTO_PAY.STATUS)).toHaveLength(1);
  });
});
