/*
 * Opens the confirmation page in the whole app and checks what the shopper sees, what is reported
 * about the order and where the page leads next. Most tests pass the order as a navigation
 * parameter, then read the screen, the journal of analytics calls or the current route. Reports
 * are read after `networkIdle` where the personalisation service's events are checked as well.
 * Tests of the way back first open another page, so that there is something beneath the
 * confirmation.
 */
import { screen, waitFor } from '@testing-library/react-native';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { LoginData } from '@/foundation/records/session';
import { keyValueStore } from '@/platform/keyValueStore';
import { sessionRecording } from '@/platform/sessionRecording/sessionRecording';
import { pressBackKey } from '@/testing/backKey';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, openPages, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { freezeTimers } from '@/testing/timers';

/**
 * The total is raw, with a grouping comma and one decimal, while the formatted amounts are ready
 * to show. The zeros in `storeCreditUsed` and `Discount` are there to test that such rows are left
 * out.
 */
const order: PlacedOrder = {
  orderNumber: 'MX1',
  orderSummary: { totalPrice: '1,062.5', fullPayableAmount: '24.99' },
  orderSummaryFormatted: {
    SubTotal: '$1,062.50',
    'S&H': '$0.00',
    Tax: '$0.00',
    storeCreditUsed: '0',
    Discount: '$0',
  },
};

/**
 * Starts the app directly at the confirmation, with no page beneath it.
 */
const confirm = (params: OrderConfirmationParams) => openApp({ at: ['OrderConfirmation', params] });

test('an order from the checkout shows its amounts, and is reported with its lines', async () => {
  const opened = await openShop({ as: 'fullCart' });
  const cart = opened.shop.cart({ customer: 'fullCart' });
  await renderApp(opened, [
    'OrderConfirmation',
    { order, cart, affiliation: 'FPC', isLiveTVEntry: false },
  ]);

  expect(screen.getByText('Your order MX1 has been placed successfully!')).toBeOnTheScreen();
  // The subtotal arrives as '$1,062.50'; the total must be formatted from '1,062.5' to the same
  // text, hence two matches.
  expect(screen.getAllByText('$1,062.50')).toHaveLength(2);
  expect(screen.getByText('Estimated Tax')).toBeOnTheScreen();
  // Zero discount and zero credit are hidden, although a tax of '$0.00' still has its row.
  expect(screen.queryByText(/Discount|Store Credit Used/)).toBeNull();
  expect(screen.getByText('$24.99')).toBeOnTheScreen();
  expect(screen.getByText('(Sub total non SV + 1st EMI + S&H + Taxes)')).toBeOnTheScreen();

  await opened.networkIdle();
  const skus = cart.products.map(({ product }) => product.sku);
  // `toMatchObject` ignores further fields of the event and its items, but the number and order of
  // the items must match the cart. The value must be the number 1062.5, not the text with its
  // comma.
  expect(told('analytics', 'recordPurchase').flat()).toMatchObject([
    { affiliation: 'FPC', value: 1062.5, items: skus.map((item_id) => ({ item_id })) },
  ]);
  expect(told('engagement', 'purchase')).toHaveLength(1);
  expect(opened.shop.personalisationEvents()).toMatchObject([
    { name: 'Purchase', properties: { cart: skus.map((productId) => ({ productId })) } },
  ]);
});

// No cart is passed, so there are no lines to report. The purchase still goes to analytics with an
// empty `items`, but the personalisation service gets no event.
test('a Fast Buy from TV shows no total, and is reported without lines', async () => {
  const { shop, networkIdle } = await confirm({
    order: { ...order, orderNumber: 'MX2' },
    fromScreen: 'LIVETV',
    isLiveTVEntry: true,
    isFastBuyOrder: true,
  });
  expect(screen.getByText(/shopping with Fast Buy!\s+Your order number is MX2/)).toBeOnTheScreen();
  expect(screen.queryByText('Total')).toBeNull();

  await networkIdle();
  // `toEqual` fixes the whole event, including the affiliation 'FastBuy', which the parameters do
  // not contain.
  expect(told('analytics', 'recordPurchase').flat()).toEqual([
    { affiliation: 'FastBuy', value: 1062.5, currency: 'USD', transaction_id: 'MX2', items: [] },
  ]);
  expect(shop.personalisationEvents()).toEqual([]);
});

test('an order that is confirmed again, as by the browser\'s "Forward", is reported once', async () => {
  // The same parameters, and so the same order number, are opened twice.
  const params = { order: { ...order, orderNumber: 'MX3' }, isLiveTVEntry: false };
  await confirm(params);
  await press('Continue Shopping');
  await waitFor(() => expect(currentRoute().name).toBe('Home'));
  await goTo('OrderConfirmation', params);
  expect(screen.getByText('Your order MX3 has been placed successfully!')).toBeOnTheScreen();
  // One call after two visits: the second confirmation is shown but not reported again.
  expect(told('analytics', 'recordPurchase')).toHaveLength(1);
});

test('an order is confirmed even if it cannot be reported', async () => {
  // Makes one of the reporting channels throw, which must not keep the page from rendering.
  jest.spyOn(sessionRecording, 'logEvent').mockImplementation(() => {
    throw new Error('Full');
  });
  await confirm({ order: { ...order, orderNumber: 'MX4' }, isLiveTVEntry: false });
  expect(screen.getByText(/MX4/)).toBeOnTheScreen();
  // Without this, the throwing `logEvent` would stay in place for the tests below.
  jest.restoreAllMocks();
});

test('with an empty order it shows its texts and no amounts', async () => {
  await confirm({ order: {} as PlacedOrder, isLiveTVEntry: false });
  expect(screen.getByText('Total')).toBeOnTheScreen();
  // Missing amounts must not leak into the page as 'undefined', 'NaN' or a bare dollar sign.
  expect(screen.queryByText(/undefined|NaN|\$/)).toBeNull();
});

test('without an order it confirms and reports nothing', async () => {
  await confirm({ isLiveTVEntry: false });
  expect(screen.getByText("We couldn't find this page")).toBeOnTheScreen();
  expect(told('analytics', 'recordPurchase')).toEqual([]);
});

// The target depends on where the Fast Buy began, not on the page beneath, which is
// 'RecentlyOnAir' in every case.
test.each([
  ['LIVETV', 'LiveTVShow'],
  ['RecentlyOnAirPLP', 'LiveTVShow'],
  ['RecentlyOnAir', 'RecentlyOnAir'],
  ['PDP', 'RecentlyOnAir'],
  ['HOME', 'Home'],
] as const)('a Fast Buy from %s continues at %s', async (fromScreen, target) => {
  await openApp({ at: ['RecentlyOnAir'] });
  await goTo('OrderConfirmation', { order, fromScreen });
  await press('Continue Shopping');
  await waitFor(() => expect(currentRoute().name).toBe(target));
  // The confirmation must also be gone from the stack, so that going back cannot reopen it.
  expect(openPages()).not.toContain('OrderConfirmation');
});

test('the back key leads home, not to the page beneath', async () => {
  await openApp({ at: ['Cart'] });
  await goTo('OrderConfirmation', { order });
  // Waits until the page is drawn, so that the back key is pressed on a visible confirmation; the
  // next test leaves this wait out.
  await screen.findByRole('button', { name: 'Continue Shopping' });
  await pressBackKey();
  expect(currentRoute().name).toBe('Home');
});

test('the order is told of if a Back that was meant for the checkout closes its confirmation', async () => {
  await openApp({ at: ['Cart'] });
  // Timers stand still from here on, so no time passes between the opening of the confirmation and
  // the back key.
  freezeTimers();
  await goTo('OrderConfirmation', { order });
  await pressBackKey();
  expect(currentRoute().name).toBe('Home');
  // The shopper has left the confirmation, so a snackbar on the home page has to name the order
  // instead.
  expect(messagesOnShow()).toEqual(['snackbar: Your order MX1 has been placed.']);
});

test("the order is remembered without a new account's session", async () => {
  // An order can carry the session of a newly made account in `user`; the token stands for what
  // must not be stored.
  await confirm({ order: { ...order, user: { authToken: 'secret' } as LoginData } });
  await press('Continue Shopping');
  await waitFor(() => expect(currentRoute().name).toBe('Home'));
  expect(await keyValueStore.read('screenName')).toBe('OrderConfirmation');
  // The stored text must equal the order without `user`. As strings are compared, the order of the
  // keys counts too.
  expect(await keyValueStore.read('data')).toBe(JSON.stringify(order));
});
