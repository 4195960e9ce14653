/* A customer's pages that no gate closes, when the session ends while they are open. */
import { act, screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { Destination } from '@/foundation/navigation/routes';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { logoutHandler } from '@/services/session/signOut';
import { currentRoute, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { notable } from '../../../shop/catalogue/notable.ts';
import { AUCTIONS } from '../../../shop/seed/auctions.ts';

const matching = (trace: RegExp) => [
  ...screen.queryAllByText(trace),
  ...screen.queryAllByLabelText(trace),
];

const order = { orderNumber: 'MX1' } as PlacedOrder;

test.each<[Destination, RegExp]>([
  [['Home'], /Still in Your Cart|^Move to Cart|^Wishlist, \d/],
  [['ProductList', { search: 'Dewdrop' }], /from wishlist/i],
  [['Cart'], /Everyday Amethyst/],
  [['Cart', { screen: 'auction' }], /Tango/],
  [['PaymentOrder', { cartType: 'fpc', screen: 'Cart' }], /Juniper|4242/],
  [['OrderConfirmation', { order }], /MX1/],
  [['auctionsSearch', { search: 'Ember' }], /You are winning/],
  [['ZAAuctionsPDP', { auctionZAId: AUCTIONS.withCustomerMaximum }], /You are winning/],
  [['ZAAuctionsWatchList'], /Full Moon|^Pay Now, \d/],
  [['ZAAuctionsBidHistory'], /Tango/],
  [['ZAAuctionAutoPay'], /^Pay Now, \d/],
])('%j no longer shows %s, even before the shop responds', async (page, trace) => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await renderApp(opened, page);
  await until('the customer’s data', () => matching(trace).length > 0);
  await opened.networkIdle();

  opened.shop.holdCall({ path: '/api/*' });
  await act(() => logoutHandler('customer'));
  await until('the sign-in page', () => screen.queryByText('Remember Me') !== null);
  // As the browser's Back does.
  await act(async () => navigationService.goBack());

  expect(currentRoute().name).not.toBe('Login');
  expect(matching(trace).length).toBe(0);
  opened.shop.releaseCalls();
});

const nothingDone = [`snackbar: ${AlertMessage.NothingDone}`];

test.each<[Destination, string | RegExp, string[]]>([
  [['ProductDetail', { sku: notable.plain.sku }], 'Add To Cart', nothingDone],
  [['ProductDetail', { sku: notable.plain.sku }], /^Fast Buy/, nothingDone],
  [['PaymentOrder', { cartType: 'fpc', screen: 'Cart' }], 'Place Order', nothingDone],
  [['ZAAuctionsPDP', { auctionZAId: AUCTIONS.withCustomerMaximum }], 'Max Bid', nothingDone],
  [['AddressBookPage'], /^Remove .*Harbor View/, nothingDone],
  [['ProductDetail', { sku: notable.plain.sku }], /^Cart, /, []],
  [['Home'], 'Menu', []],
])('a press that meets the end of the session, on %j %s, says %j', async (page, name, messages) => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await renderApp(opened, page);
  await until(
    'the control',
    () => screen.queryByRole('button', { name, disabled: false }) !== null,
  );
  await opened.networkIdle();

  opened.shop.endSessions();
  await press(name);
  await until('the sign-in page', () => screen.queryByText('Remember Me') !== null);
  await opened.networkIdle();

  expect(messagesOnShow()).toEqual(messages);
});
