import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { AuctionTabButtonWidget } from '@/features/auctionHeader/AuctionTabButtonWidget';
import { TabButtData } from '@/features/auctionHeader/auctionTabs';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { AuctionItem } from '@/foundation/records/auction';
import { putOnScreens } from '@/testing/blankScreens';
import {
  publishLive,
  runningLiveClients,
  subscribedChannels,
} from '@/testing/facilities/liveMessages';
import { customEvents } from '@/testing/journal';
import { currentRoute, goTo, openPages, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { auctionFor } from '../../../../shop/model/auctions.ts';
import { auctionItem } from '../../../../shop/responses/auctions.ts';
import type { AccountName } from '../../../../shop/seed/accounts.ts';
import { AUCTIONS } from '../../../../shop/seed/auctions.ts';
import { forgetBids } from '../bidding/latestBids';
import { usePubnubSubscribe } from '../live/useLiveAuctions';
import { AuctionCardHost } from './AuctionCardHost';
import { ProductItem } from './ProductItem';

jest.mock(
  '@/navigation/routes/screens',
  () => jest.requireActual('@/testing/blankScreens').screens,
);

const BID = { path: '/api/v1/bid' };
const { withoutBids, withRivalMaximum, ledByRival, ledByCustomer } = AUCTIONS;

beforeEach(forgetBids);

interface Options {
  as?: AccountName | 'guest';
  /** The page decides how its bids are sent. */
  at?: 'ZelvaAuction' | 'HomeAuctions';
  change?: (row: AuctionItem) => AuctionItem;
}

/** A list that recycles its cards: they are keyed by place. */
async function openList(
  ids: string[],
  { as = 'complete', at = 'ZelvaAuction', change }: Options = {},
) {
  const opened = await openShop({ as });
  const { shopState } = opened;
  const rowOf = (id: string) => auctionItem(shopState, auctionFor(shopState, id));
  const products = ids.map(rowOf).map((row) => change?.(row) ?? row);
  const onRender = jest.fn<void, [(rows: AuctionItem[]) => void]>();

  function List() {
    const [rows, setRows] = useState(products);
    onRender(setRows);
    usePubnubSubscribe({ products });
    return (
      <AuctionCardHost>
        <AuctionTabButtonWidget data={TabButtData} />
        {rows.map((row, place) => (
          <ProductItem key={place} item={row} />
        ))}
      </AuctionCardHost>
    );
  }

  putOnScreens({ ZelvaAuctionPage: <List />, ZAPage: <List /> });
  await renderApp(opened, [at]);
  await until('the channels', () => ids.every((id) => subscribedChannels().includes(id)));
  await opened.networkIdle();
  return {
    ...opened,
    products,
    rowOf,
    show: (rows: AuctionItem[]) => act(async () => onRender.mock.lastCall![0](rows)),
    card: (id: string) => within(screen.getByLabelText(rowOf(id).name)),
  };
}

const amount = () => screen.getByLabelText('Bid amount');
const sheet = async (name: string) => within(await screen.findByLabelText(name));
const button = (name: string) => ['button', { name }] as const;

describe.each(['ZelvaAuction', 'HomeAuctions'] as const)('on %s', (at) => {
  it('sends one bid for two taps, and shows the new lead', async () => {
    const { shop, session, products, callReceived } = await openList([withoutBids], { at });
    shop.holdCall(BID);
    await press('Bid Now');
    await press('Max Bid');
    await callReceived(BID);
    shop.releaseCalls();

    await screen.findByText('You are the highest bidder!');
    expect(screen.getByText('You are winning')).toBeOnTheScreen();
    expect(shop.receivedCalls({ path: '/api/v1/bid*', method: 'POST' })).toMatchObject([
      {
        body: {
          customerName: 'Olivia',
          bidPrice: 1,
          stockcode: products[0]?.sku,
          auctionCode: withoutBids,
          customer: session?.customerNo,
        },
      },
    ]);
    expect(customEvents('za_bid_success')).toMatchObject([{ method: 'bid', value: 1 }]);
  });

  it.each([
    [500, 'Bidding is paused.', 'Bidding is paused.'],
    [502, undefined, AlertMessage.BidUnconfirmed],
    [undefined, undefined, AlertMessage.BidUnconfirmed],
  ])('reports a failure with status %s and reloads', async (status, message, shown) => {
    const { shop, callReceived } = await openList([withoutBids], { at });
    if (status) shop.stubCall({ ...BID, status, body: message ? { message } : '<html>' });
    else shop.dropCall(BID);
    await press('Bid Now');

    await screen.findByText(shown);
    await callReceived({ path: `/api/v1/auction/detail/${withoutBids}` });
  });

  it('says that a bid without a session was not placed', async () => {
    const { shop, networkIdle } = await openList([withoutBids], { at });
    shop.failCall({ ...BID, status: 401, times: 1 });
    shop.endSessions();
    await press('Bid Now');
    await until('the sign-out', () => currentRoute().name === 'Login');
    await networkIdle();
    expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.NothingDone}`]);
  });
});

it.each([
  ['wonUnpaid', 'Pay Now'],
  ['wonAndPaid', 'Auction Ended'],
  ['wonAndExpired', 'Expired!'],
] as const)('offers a payment only where one is due: %s', async (auction, status) => {
  const { card } = await openList([AUCTIONS[auction]]);
  const offers = card(AUCTIONS[auction]).queryAllByText(/^(Pay Now|Auction Ended|Expired!)$/);
  expect(offers.map(({ props }) => props.children)).toEqual([status]);
});

it('shows the new lead on a card whose live message is lost', async () => {
  await openList([ledByRival]);
  runningLiveClients().forEach((client) => client.lose());
  await press('Bid Now');

  expect(await screen.findByText('You are winning')).toBeOnTheScreen();
});

it('keeps an entered amount while the card is scrolled away', async () => {
  const { products, show } = await openList([withoutBids]);
  await fireEvent.changeText(amount(), '60');
  await show([]);
  await show(products);
  expect(amount()).toHaveDisplayValue('60');
});

it('keeps live bids through a stale response and while the card is scrolled away', async () => {
  const { shop, products, show } = await openList([withoutBids]);
  await show([]);
  shop.bid({ auction: withoutBids, amount: 7 });
  await show(products.map((row) => ({ ...row })));

  expect(await screen.findByText('$7 (1 Bid)')).toBeOnTheScreen();
  await publishLive(withoutBids, { auction: { _id: withoutBids, bidsCount: 9 } });
  expect(screen.getByText('$7 (1 Bid)')).toBeOnTheScreen();
});

it('starts a recycled card afresh, and gives its late refusal to a snackbar', async () => {
  const { shop, show, rowOf, callReceived } = await openList([withRivalMaximum]);
  shop.holdCall(BID);
  await fireEvent.changeText(amount(), '20');
  await press('Bid Now');
  await callReceived(BID);

  await show([rowOf(withoutBids)]);
  expect(amount()).toHaveDisplayValue('1');
  expect(screen.getByRole(...button('Bid Now'))).toBeEnabled();
  await show([rowOf(withRivalMaximum)]);
  shop.releaseCalls();

  await screen.findByText(/outbid by another/);
  expect(screen.queryByText('Place Max Bid')).toBeNull();
});

it('opens one sheet for two refusals, which bids on its auction after a reload', async () => {
  const { shop, card, show, rowOf, callReceived } = await openList([withRivalMaximum, ledByRival]);
  const refused = { status: false, code: 1, message: 'Too low.' };
  shop.stubCall({ ...BID, data: refused, times: 2 });
  shop.holdCall({ ...BID, times: 2 });
  await fireEvent.press(card(withRivalMaximum).getByRole(...button('Bid Now')));
  await fireEvent.press(card(ledByRival).getByRole(...button('Bid Now')));
  await callReceived(BID, 2);
  shop.releaseCalls();
  const tryAgain = await sheet('Try Again');
  await until('the snackbar', () => screen.queryAllByText('Too low.').length === 2);

  await show([rowOf(withoutBids)]);
  await fireEvent.changeText(tryAgain.getByLabelText('Bid amount'), '');
  await fireEvent.press(tryAgain.getByRole(...button('Bid Now')));
  await screen.findByText('Please enter amount greater than 0');
  await fireEvent.changeText(tryAgain.getByLabelText('Bid amount'), '55');
  await fireEvent.press(tryAgain.getByRole(...button('Bid Now')));

  const { body } = await callReceived(BID, 3);
  expect(body).toMatchObject({ auctionCode: withRivalMaximum, bidPrice: 55 });
});

it('shows a refusal in a snackbar once the list is covered', async () => {
  const { shop, callReceived } = await openList([withRivalMaximum]);
  shop.holdCall(BID);
  await press('Bid Now');
  await callReceived(BID);
  await goTo('Search');
  shop.releaseCalls();

  expect(await screen.findByText(/outbid by another/)).toBeOnTheScreen();
});

it('stops a Canadian resident from bidding on what is not shipped there', async () => {
  const { shop } = await openList([AUCTIONS.notToCanada], { as: 'canadian' });
  await press('Max Bid');

  await screen.findByText(/unable to ship Life Style products to Canada/);
  expect(shop.receivedCalls({ path: '/api/v1/bid*', method: 'POST' })).toEqual([]);
});

it('names no winner between the end and the verdict, and what they have saved then', async () => {
  const price = { original: '$16', sale: { savedPercentage: '99%' } };
  const { shop } = await openList([ledByCustomer], {
    change: (row) => ({ ...row, price, auction: { ...row.auction, endDate: 1 } }),
  });
  expect(screen.getByText('Auction Ended')).toBeOnTheScreen();
  expect(screen.queryByText(/Won!|Sold/)).toBeNull();

  shop.endAuction({ auction: ledByCustomer });
  await screen.findByText(/You’ve Won!/);
  expect(screen.getByText('Est. Savings: 75%')).toBeOnTheScreen();
  await press('Pay Now');
  expect(currentRoute()).toMatchObject({ name: 'PaymentOrder', params: { cartType: 'auction' } });
});

it('closes a quick view before paying, and keeps the channel of its row', async () => {
  const { products } = await openList([AUCTIONS.wonUnpaid]);
  await press('Quick View');
  await fireEvent.press(await (await sheet('Quick View')).findByRole(...button('Pay Now')));
  expect(currentRoute().params).toMatchObject({ sku: products[0]?.sku, screen: 'ZelvaAuction' });

  await goTo('ZelvaAuction');
  expect(screen.queryByText(/Remaining to pay/)).toBeNull();
  expect(subscribedChannels()).toContain(AUCTIONS.wonUnpaid);
});

it('opens pages from a root route on the root stack, so that back returns', async () => {
  const { products } = await openList([withoutBids]);
  await press(products[0]!.name, 'link');
  expect(openPages()).toEqual(['DrawerNavigation', 'ZelvaAuction', 'ZelvaAuctionProductDetail']);

  await goTo('ZelvaAuction');
  expect(await screen.findByRole(...button('Pay Now, 3'))).toBeOnTheScreen();
  await press('Auto Pay, OFF');
  expect(openPages()).toEqual(['DrawerNavigation', 'ZelvaAuction', 'AutoPay']);
});

it('draws a row that has little but its id, and so has not ended', async () => {
  await openList([withoutBids], {
    as: 'guest',
    change: ({ productId }) => ({ productId, auction: null, price: null }) as never,
  });

  expect(screen.getByRole(...button('Login To Bid'))).toBeOnTheScreen();
  expect(screen.queryByText(/undefined|NaN|null|Infinity/)).toBeNull();
});
