import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { BidHistoryRow } from '@/foundation/records/auction';
import type { PlaceOrderRequest } from '@/foundation/records/checkout';
import { bidHistorySelection } from '@/foundation/storage/selections';
import { signOut } from '@/services/session/signOut';
import { AuctionCartPlaceOrderAPIAction } from '@/state/actions/cart';
import { subscribedChannels } from '@/testing/facilities/liveMessages';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { isRefreshing, press, pullToRefresh } from '@/testing/shopper';
import { AUCTIONS } from '../../../../shop/seed/auctions.ts';

const HISTORY = { path: '/api/v1/bid/history' };

const card = async (name: RegExp) => within((await screen.findAllByLabelText(name))[0]!);

test('the watch list follows an auction from leading over outbid to sold', async () => {
  const { shop } = await openApp({ as: 'complete', at: ['AuctionWatchListPage'] });
  const auction = AUCTIONS.ledByCustomer;
  const earrings = await card(/^Full Moon/);
  await earrings.findByText('You are winning');
  await until('the channel', () => subscribedChannels().includes(auction));
  expect(screen.queryByRole('button', { name: /^Watch List/ })).toBeNull();

  shop.bid({ auction, amount: 20 });
  await earrings.findByText('You’ve been outbid');
  expect(earrings.getByText('$4')).toBeOnTheScreen();
  expect(earrings.queryByText(/is winning/)).toBeNull();

  shop.endAuction({ auction });
  await earrings.findByText('Auction Sold!');
  expect(earrings.queryByText('Your Bid')).toBeNull();
});

test('a favourite names its newest leader, and outbids only who has bid', async () => {
  const { shop } = await openApp({ as: 'complete', at: ['ZAAuctionsFavouritePage'] });
  const auction = AUCTIONS.withBuyNow;
  const necklace = await card(/^Duchess/);
  await until('the channel', () => subscribedChannels().includes(auction));

  shop.bid({ auction, customer: 'pin' });
  await necklace.findByText(`${shop.auction({ auction }).leader} is winning`);
  expect(necklace.queryByText('You’ve been outbid')).toBeNull();

  shop.bid({ auction, customer: 'complete' });
  shop.bid({ auction });
  await necklace.findByText('You’ve been outbid');
});

test.each([
  ['AuctionWatchListPage', '/api/v1/watchlist', /^Full Moon/, 'No watchlist items available'],
  ['ZAAuctionsFavouritePage', '/api/v1/favourites', /^Duchess/, 'No Favorite items available'],
] as const)('%s keeps its rows until a response has none', async (route, path, name, empty) => {
  const { shop } = await openApp({ as: 'complete', at: [route] });
  await screen.findByText(name);
  shop.failCall({ path, status: 500, message: 'Back soon.', times: 1 });
  await pullToRefresh();
  await screen.findByText('Back soon.');
  expect(screen.getByText(name)).toBeOnTheScreen();
  expect(isRefreshing()).toBe(false);

  shop.stubCall({ path, data: { totalPages: 0 } });
  await pullToRefresh();
  await screen.findByText(empty);
  await press('Bid Now');
  expect(currentRoute().name).toBe('HomeAuctions');
});

describe('the bid history', () => {
  const win = (name: string, bidPrice: string | null): BidHistoryRow =>
    Object({
      name,
      bidPrice,
      image: {},
      sku: name,
      auctionCode: name,
      bidStatus: 'Won',
      orderStatus: 'PAY',
      expirationTime: '2001-01-01T00:00:00Z',
    });
  const pages = [[win('Ring', '$1,250'), win('Pin', null)], [win('Watch', '$12.5')]];

  async function openHistory() {
    const opened = await openShop({ as: 'complete' });
    await bidHistorySelection.set(pages[0]);
    opened.shop.failCall({ path: `${HISTORY.path}?page=2`, status: 500 });
    pages.forEach((bidHistory, page) => {
      const data = { bidHistory, totalPages: 3 };
      opened.shop.stubCall({ path: `${HISTORY.path}?page=${page}`, data });
    });
    await renderApp(opened, ['BidHistoryPage']);
    await screen.findByText('0 selected');
    return opened;
  }

  const nextPage = () => fireEvent.press(screen.getAllByLabelText('Next page')[0]!);

  test('pays for what was ticked on several pages', async () => {
    const { shop } = await openHistory();
    expect(shop.receivedCalls(HISTORY).map(({ url }) => url)).toEqual([
      `${HISTORY.path}?page=0&perPageProduct=20&timeFilter=0&statusFilter=Bid%20Status`,
    ]);
    expect(screen.getByRole('button', { name: 'Proceed' })).toBeDisabled();
    expect(screen.queryByText(/undefined|NaN|null|Remaining to pay/)).toBeNull();

    await press('Pay for Ring', 'checkbox');
    await press('Pay for Pin', 'checkbox');
    await nextPage();
    await press('Pay for Watch', 'checkbox');
    expect(screen.getByText(/^\$1,?262\.50$/)).toBeOnTheScreen();
    expect(await bidHistorySelection.get()).toEqual(pages.flat());

    await press('Proceed with 3 items');
    expect(currentRoute()).toEqual({
      name: 'PaymentOrder',
      params: {
        cartType: 'auction',
        screen: 'ZelvaAuctionBidHistoryPage',
        selectedData: pages.flat(),
      },
    });
  });

  test('unticks a row that has been paid meanwhile', async () => {
    const { shop } = await openHistory();
    await press('Pay for Ring', 'checkbox');
    await goTo('Search');
    shop.clearFaults();
    const bidHistory = [{ ...win('Ring', '$1,250'), orderStatus: 'Order Created' }];
    shop.stubCall({ ...HISTORY, data: { bidHistory, totalPages: 1 } });
    await goTo('BidHistoryPage');

    await screen.findByText('Order Created');
    expect(screen.getByText('$0')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Proceed' })).toBeDisabled();
  });

  test('keeps the ticks of another page after a refused order, and drops them after a placed one', async () => {
    const { shop, store } = await openHistory();
    await press('Pay for Ring', 'checkbox');
    await nextPage();
    await screen.findByLabelText('Pay for Watch');
    const path = '/api/v1/placeorder';
    const placeOrder = () =>
      act(() => store.dispatch(AuctionCartPlaceOrderAPIAction({} as PlaceOrderRequest)));

    shop.failCall({ path, status: 200, errorCode: 'DECLINED', times: 1 });
    await placeOrder();
    expect(screen.getByRole('button', { name: 'Proceed with 1 item' })).toBeEnabled();

    shop.stubCall({ path, data: { orderNumber: '1' } });
    await placeOrder();
    expect(screen.getByRole('button', { name: 'Proceed' })).toBeDisabled();
  });

  test('drops its rows and ticks at a sign-out', async () => {
    await openApp({ as: 'complete', at: ['ZAAuctionsBidHistory'] });
    await press(/^Pay for Tango/, 'checkbox');
    await act(() => signOut());
    expect(screen.queryByText(/^Tango|^Proceed with/, { includeHiddenElements: true })).toBeNull();
    expect(await bidHistorySelection.get()).toBeFalsy();
  });

  test('stays on its page after a failure, and starts over at a refresh', async () => {
    const { networkIdle, callReceived } = await openHistory();
    await nextPage();
    await press('Pay for Watch', 'checkbox');
    await nextPage();
    await callReceived(HISTORY, 3);
    await networkIdle();
    await screen.findByRole('button', { name: 'Proceed with 1 item' });
    expect(screen.getAllByLabelText('Page 2, current')).toHaveLength(2);

    await pullToRefresh();
    await screen.findByLabelText('Pay for Ring');
    expect(screen.getByText('0 selected')).toBeOnTheScreen();
  });
});

test.each([
  ['Bid History', 'BidHistoryPage'],
  ['Watch List', 'AuctionWatchListPage'],
  ['Auto Pay', 'AutoPay'],
  ['FAQ', 'StaticWeb'],
])('"Manage Auction" leads by %p to %s', async (entry, name) => {
  await openApp({ as: 'complete', at: ['ManageAuction'] });
  await press(entry);
  expect(currentRoute().name).toBe(name);
});
