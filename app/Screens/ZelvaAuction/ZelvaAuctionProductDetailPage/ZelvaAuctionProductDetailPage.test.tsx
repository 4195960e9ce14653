import { setTimeout as pause } from 'node:timers/promises';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Share } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { AuctionDetailParams } from '@/foundation/navigation/params/auctions';
import { GetProfileDataAction } from '@/state/actions/account';
import { changeAppState } from '@/testing/facilities/appState';
import {
  publishLive,
  runningLiveClients,
  subscribedChannels,
} from '@/testing/facilities/liveMessages';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';
import { ACCOUNTS, type AccountName } from '../../../../shop/seed/accounts.ts';
import { AUCTIONS } from '../../../../shop/seed/auctions.ts';
import { forgetBids } from '../bidding/latestBids';

const DETAIL = { path: '/api/v1/auction/detail/*' };
const BID = { path: '/api/v1/bid' };
const MAX_BID = { path: '/api/v1/bid/maxBid' };
const BUY_NOW = { path: '/api/v1/bid/buyNow' };

beforeEach(forgetBids);

interface Options {
  as?: AccountName | 'guest';
  params?: AuctionDetailParams;
  prepare?: (shop: OpenedShop['shop']) => void;
}

async function openAuction(auctionZAId: string, { as, params, prepare }: Options = {}) {
  const opened = await openShop({ as: as ?? 'complete' });
  prepare?.(opened.shop);
  await renderApp(opened, ['ZelvaAuctionProductDetail', { auctionZAId, ...params }]);
  await opened.callReceived(DETAIL);
  await opened.networkIdle();
  return opened;
}

const amount = () => screen.getByLabelText('Bid amount');

it.each([
  ['withoutBids', 'complete', ['Highest Bidder', 'Bid Now'], ['YOU']],
  ['ledByCustomer', 'guest', ['Login To Bid', 'Olivia B.'], ['YOU', 'Bid Now']],
  ['wonUnpaid', 'complete', ['Auction Winner', 'YOU', 'Pay Now'], ['Bid Now']],
  ['wonAndExpired', 'complete', ['YOU', 'Expired!'], ['Pay Now']],
  ['wonAndPaid', 'complete', ['YOU'], ['Pay Now', 'Expired!']],
  ['lost', 'complete', ['Auction Sold!'], ['YOU']],
  ['failed', 'complete', ['No Bidder', 'Auction Ended!'], ['Auction Sold!']],
] as const)('shows the auction %s to the %s shopper', async (name, as, shown, absent) => {
  await openAuction(AUCTIONS[name], { as });

  for (const text of shown) expect(await screen.findByText(text)).toBeOnTheScreen();
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

it('leads on from an auction that has gone', async () => {
  await openAuction('999999');
  await press('Show All $1 Auction');
  expect(currentRoute().name).toBe('HomeAuctions');
});

it('offers a retry after a failed first load, and copes with a bare record', async () => {
  const { shop } = await openAuction('77', {
    prepare: (control) => control.failCall({ ...DETAIL, status: 500, times: 1 }),
  });
  const data = { name: 'Mystery Lot', auction: null, maxBid: null, price: null, images: null };
  shop.stubCall({ ...DETAIL, data: { data } });
  await press('Try Again');

  expect(await screen.findByText('Mystery Lot')).toBeOnTheScreen();
  expect(screen.queryByText(/undefined|NaN|null|Est\.|Size:|Expires/)).toBeNull();
});

it.each([
  ['a 500', { status: 500, body: { message: 'Back soon.' } }],
  ['an error code', { body: { errorCode: 'E1', message: 'Back soon.' } }],
])(
  'tells of %s once: on the empty page, or in a snackbar over the auction',
  async (_n, response) => {
    const fault = { ...DETAIL, ...response, times: 1 };
    const { shop } = await openAuction(AUCTIONS.withoutBids, {
      prepare: (control) => control.stubCall(fault),
    });
    await screen.findByText('Try Again');
    expect(screen.getByText('Back soon.')).toBeOnTheScreen();
    await press('Try Again');
    await screen.findByText('Bid Now');
    expect(screen.queryByText('Back soon.')).toBeNull();

    shop.stubCall(fault);
    await changeAppState('background');
    await changeAppState('active');
    expect(await screen.findByText('Back soon.')).toBeOnTheScreen();
    expect(screen.getByText('Bid Now')).toBeOnTheScreen();
  },
);

it('sends no empty bid nor cents, and raises a low amount only at "done"', async () => {
  const { shop } = await openAuction(AUCTIONS.ledByRival);
  const next = `${shop.auction({ auction: AUCTIONS.ledByRival }).nextBid}`;
  await fillIn({ 'Bid amount': 'x' });
  await press('Bid Now');

  await screen.findByText('Please enter amount greater than 0');
  expect(amount()).toHaveDisplayValue(next);
  await fillIn({ 'Bid amount': '15.50' });
  await press('Bid Now');
  await screen.findByText('Bids are in whole dollars.');
  expect(amount()).toHaveDisplayValue('15.50');
  await fillIn({ 'Bid amount': '1' });
  expect(amount()).toHaveDisplayValue('1');
  await fireEvent(amount(), 'submitEditing');
  expect(amount()).toHaveDisplayValue(next);
  expect(shop.receivedCalls(BID)).toEqual([]);
});

it('sends the maximum chosen in the sheet, not the amount of the bar', async () => {
  const { shop, callReceived } = await openAuction(AUCTIONS.withRivalMaximum);
  const bidData = { bid1: 41, bid2: 42, maxBid2: 50 };
  shop.stubCall({ ...BID, data: { status: false, code: 3, message: 'Outbid', bidData } });
  await press('Bid Now');
  await screen.findByText('Place Max Bid');
  await press('Increase bid');
  await press('Max Bid');

  const { body } = await callReceived(MAX_BID);
  expect(body).toMatchObject({ maxBid: true, maxBidAmount: 51 });
});

it('keeps what is entered while the last bid is on its way', async () => {
  const { shop, callReceived } = await openAuction(AUCTIONS.withoutBids);
  shop.holdCall(BID);
  await press('Bid Now');
  await callReceived(BID);
  await press('Increase bid');
  const entered = amount().props.value;
  shop.releaseCalls();
  await screen.findByText('You are the highest bidder!');
  expect(amount()).toHaveDisplayValue(entered);
});

it('does not keep an amount for the next rival that the leader could not bid', async () => {
  const auction = AUCTIONS.ledByCustomer;
  const { shop } = await openAuction(auction);
  await fillIn({ 'Bid amount': '500' });
  await press('Bid Now');
  await screen.findByText('You are already the highest bidder.');
  expect(amount()).toHaveDisplayValue(`${shop.auction({ auction }).nextBid}`);
});

it.each([
  ['returns to the next bid', undefined],
  ['keeps what is being typed', '77'],
])('after the leader has raised the maximum, the field %s', async (_name, typed) => {
  const auction = AUCTIONS.ledByCustomer;
  const { shop, callReceived } = await openAuction(auction);
  const next = `${shop.auction({ auction }).nextBid}`;
  shop.holdCall(MAX_BID);
  await fillIn({ 'Bid amount': '500' });
  await fireEvent(amount(), 'blur');
  await press('Max Bid');
  await callReceived(MAX_BID);
  if (typed) {
    await fireEvent(amount(), 'focus', {});
    await fireEvent.changeText(amount(), typed);
  }
  shop.releaseCalls();

  await screen.findByText('You are the highest bidder!');
  expect(amount()).toHaveDisplayValue(typed ?? next);
});

it.each([
  ['after', 'You are the highest bidder!'],
  ['before', undefined],
])('no longer speaks of a lead that is lost %s the response', async (_when, seen) => {
  const auction = AUCTIONS.withoutBids;
  const { shop, callReceived, networkIdle } = await openAuction(auction);
  if (!seen) shop.holdCall(BID);
  await press('Bid Now');
  if (seen) await screen.findByText(seen);
  else await callReceived(BID);

  shop.bid({ auction });
  await screen.findAllByText(/\(2 Bids\)/);
  shop.releaseCalls();
  await networkIdle();

  expect(messagesOnShow()).toEqual([]);
});

it('leaves no doubt about a bid that is on show, though its response was lost', async () => {
  const { shop, networkIdle } = await openAuction(AUCTIONS.withoutBids);
  shop.loseResponse(BID);
  await press('Bid Now');
  await screen.findAllByText('You are winning');
  await networkIdle();
  expect(messagesOnShow()).toEqual([]);
});

it.each([
  ['60', '60'],
  ['3', '8'],
])('when a rival bids $6, an entered $%s becomes $%s', async (entered, shown) => {
  const auction = AUCTIONS.withoutBids;
  const { shop } = await openAuction(auction);
  await fillIn({ 'Bid amount': entered });
  await fireEvent(amount(), 'blur');
  shop.bid({ auction, amount: 6 });

  await screen.findAllByText('$6 (1 Bid)');
  expect(amount()).toHaveDisplayValue(shown);
});

it.each([
  ['the same customer', 'complete', '60'],
  ['another one', 'empty', '1'],
] as const)(
  'after the session has ended, %s finds the right amount in the field',
  async (_who, name, kept) => {
    const { shop, store } = await openAuction(AUCTIONS.withoutBids);
    await fillIn({ 'Bid amount': '60' });
    shop.endSessions();
    await act(async () => void store.dispatch(GetProfileDataAction()));
    const { email, password } = ACCOUNTS[name];
    await fillIn({ 'Email Address / Phone Number': email, 'Password / PIN': password });
    await press('Log In');

    expect(await screen.findByLabelText('Bid amount')).toHaveDisplayValue(kept);
  },
);

it('repeats a refused maximum bid as a maximum bid', async () => {
  const { shop, callReceived } = await openAuction(AUCTIONS.withoutBids);
  shop.stubCall({
    ...MAX_BID,
    data: { status: false, code: 1, message: 'Too low.', amount: 80 },
  });
  await press('Max Bid');
  const sheet = within(await screen.findByLabelText('Try Again'));
  expect(sheet.getByText('Too low.')).toBeOnTheScreen();
  // Until the new amount has been read.
  await act(() => pause(1600));
  await fireEvent.press(sheet.getByRole('button', { name: 'Max Bid' }));

  expect(await callReceived(MAX_BID, 2)).toMatchObject({ body: { maxBidAmount: 80 } });
  expect(shop.receivedCalls(BID)).toEqual([]);
});

it('moves an offer on with the rivals, and withdraws it at the end', async () => {
  const auction = AUCTIONS.withRivalMaximum;
  const { shop } = await openAuction(auction);
  await press('Bid Now');
  await screen.findByText('Place Max Bid');
  shop.bid({ auction, amount: 500 });

  expect(await screen.findByText('Current Bid: $500')).toBeOnTheScreen();
  const { nextBid } = shop.auction({ auction });
  expect(screen.getByText(`Bid $${nextBid}`)).toBeOnTheScreen();
  shop.endAuction({ auction });
  await until('the sheet to close', () => screen.queryByText('Place Max Bid') === null);
});

describe('without its live messages', () => {
  const loseMessages = () => runningLiveClients().forEach((client) => client.lose());
  afterEach(() => jest.restoreAllMocks());

  it('shows the lead after an own bid', async () => {
    await openAuction(AUCTIONS.ledByRival);
    loseMessages();
    await press('Bid Now');

    expect(await screen.findByText('You are winning')).toBeOnTheScreen();
  });

  it('finds out who has won', async () => {
    const auction = AUCTIONS.ledByCustomer;
    const { shop } = await openAuction(auction);
    loseMessages();
    jest.spyOn(Date, 'now').mockReturnValue(shop.auction({ auction }).endsAt + 1000);
    await screen.findByText('Auction Ended');
    expect(screen.queryByText('Pay Now')).toBeNull();

    expect(await screen.findByText('Pay Now')).toBeOnTheScreen();
  });

  it('believes a reload after the back end has taken a bid back', async () => {
    const auction = AUCTIONS.ledByRival;
    const { shop } = await openAuction(auction);
    const { bidCount, currentBid } = shop.auction({ auction });
    const bestBid = { amount: 900, customer: '1', customerName: 'A. Mistake' };
    await publishLive(auction, { auction: [{ _id: auction, bidsCount: 99, bestBid }] });

    await screen.findAllByText(`$${currentBid} (${bidCount} Bids)`);
    expect(screen.queryByText(/A\. Mistake/)).toBeNull();
  });
});

it('follows live bids through a slow reload, and leaves the reviews alone', async () => {
  const auction = AUCTIONS.withoutBids;
  const { shop, callReceived, networkIdle } = await openAuction(auction);
  shop.forgetCalls();
  shop.holdCall({ ...DETAIL, times: 1 });
  shop.bid({ auction });
  await callReceived(DETAIL);
  for (const bid of [10, 20, 30, 40, 50]) shop.bid({ auction, amount: bid });
  await screen.findAllByText('$50 (6 Bids)');

  shop.releaseCalls();
  shop.holdCall({ ...DETAIL, times: 1 });
  await callReceived(DETAIL, 2);
  expect(screen.getAllByText('$50 (6 Bids)')).not.toEqual([]);
  shop.releaseCalls();
  await networkIdle();

  expect(shop.receivedCalls().map(({ path }) => path)).toEqual(
    Array(2).fill(`/api/v1/auction/detail/${auction}`),
  );
  await press('Auction History');
  expect(screen.getAllByRole('row')).toHaveLength(1 + 5);
  await press('View More Auction Bid History');
  expect(screen.getAllByRole('row')).toHaveLength(1 + 6);
});

it('keeps telling an outbid shopper, though the reloaded record knows nothing of it', async () => {
  const auction = AUCTIONS.ledByCustomer;
  const { shop, callReceived, networkIdle } = await openAuction(auction);
  await screen.findByText('You are winning');
  shop.forgetCalls();
  shop.bid({ auction, amount: 90 });
  await callReceived(DETAIL);
  await networkIdle();

  expect(screen.getByText('You’ve been outbid')).toBeOnTheScreen();
  await fillIn({ 'Bid amount': '91' });
  await press('Bid Now');
  expect(await screen.findByText('You are winning')).toBeOnTheScreen();
  expect(screen.queryByText('You’ve been outbid')).toBeNull();
});

it('starts afresh with another auction, and lets go of the former channel', async () => {
  const { shop, callReceived } = await openAuction(AUCTIONS.withRivalMaximum);
  shop.holdCall(BID);
  await fillIn({ 'Bid amount': '20' });
  await press('Bid Now');
  await callReceived(BID);

  await goTo('ZelvaAuctionProductDetail', { auctionZAId: AUCTIONS.withoutBids });
  await screen.findByRole('heading', { name: /Promenade/ });
  shop.releaseCalls();

  await screen.findByText(/outbid by another/);
  expect(amount()).toHaveDisplayValue('1');
  expect(screen.queryByText('Place Max Bid')).toBeNull();
  expect(subscribedChannels()).toContain(AUCTIONS.withoutBids);
  expect(subscribedChannels()).not.toContain(AUCTIONS.withRivalMaximum);
});

describe('Buy Now', () => {
  it.each([
    ['a 400', { status: 400, body: { message: 'Gone.' } }, 'Gone.'],
    ['an error code', { body: { errorCode: 'E1', message: 'Gone.' } }, 'Gone.'],
    ['a bare 400', { status: 400, body: {} }, AlertMessage.ServiceOff],
  ])('refused with %s says so', async (_name, response, text) => {
    const { shop } = await openAuction(AUCTIONS.withBuyNow);
    shop.stubCall({ ...BUY_NOW, ...response });
    await press(/^Buy Now for \$/);

    await screen.findByText(text);
    expect(screen.getByText('Got It')).toBeOnTheScreen();
    expect(screen.queryByText('Pay Now')).toBeNull();
  });

  it("tells the auction's leader that the bid stands", async () => {
    const auction = AUCTIONS.withBuyNow;
    await openAuction(auction, { prepare: (shop) => shop.bid({ auction, customer: 'complete' }) });
    expect(await screen.findByText('If you buy now, your bid still stands.')).toBeOnTheScreen();
    await press(/^Buy Now for \$/);
    expect(await screen.findByText(/^Congratulations!.* Your bid still stands/)).toBeOnTheScreen();
  });

  it('leads to the auction cart when it is in doubt, and asks before it buys another piece', async () => {
    const { shop } = await openAuction(AUCTIONS.withBuyNow);
    shop.loseResponse({ ...BUY_NOW, times: 1 });
    await press(/^Buy Now for \$/);
    await screen.findByText(/^We couldn't confirm/);
    expect(screen.getByText('Pay Now')).toBeOnTheScreen();
    expect(screen.queryByText(/^Buy Another/)).toBeNull();
    await press('Close');

    await press(/^Buy Now for \$/);
    await screen.findByText(/^We couldn't confirm/);
    expect(shop.receivedCalls(BUY_NOW)).toHaveLength(1);
    await press(/^Buy Another for \$/);
    await screen.findByText(/^Congratulations!/);
    expect(screen.queryByText(/^We couldn't confirm/)).toBeNull();
    expect(shop.receivedCalls(BUY_NOW)).toHaveLength(2);
  });

  it.each([
    ['Pay Now', false, 'Cart', 'comes'],
    ['Got It', true, 'ZelvaAuctionProductDetail', 'comes'],
    ['Got It', true, 'ZelvaAuctionProductDetail', 'gets lost'],
  ])('offers "%s" if Auto Pay is %s', async (offer, on, page, response) => {
    const { shop, networkIdle } = await openAuction(AUCTIONS.withBuyNow);
    shop.setAutoPay({ customer: 'complete', on });
    if (response === 'gets lost') shop.loseResponse(BUY_NOW);
    await press(/^Buy Now for \$/);
    await screen.findByText(response === 'comes' ? /^Congratulations!/ : /in your orders/);
    await networkIdle();
    await press(offer);

    expect(currentRoute().name).toBe(page);
  });

  it('confirms a purchase after the page has been left', async () => {
    const { shop, callReceived } = await openAuction(AUCTIONS.withBuyNow);
    shop.holdCall(BUY_NOW);
    await press(/^Buy Now for \$/);
    await callReceived(BUY_NOW);
    await press('Back');
    shop.releaseCalls();

    expect(await screen.findByText(/^Congratulations!/)).toBeOnTheScreen();
  });

  it('sends a guest to sign in', async () => {
    await openAuction(AUCTIONS.withBuyNow, { as: 'guest' });
    await press(/^Buy Now for \$/);

    expect(currentRoute().name).toBe('Login');
  });
});

it('shares the item, and returns to the cart that opened it', async () => {
  const share = jest
    .spyOn(Share, 'share')
    .mockResolvedValue({ action: 'sharedAction', activityType: undefined });
  const params = { screen: 'Cart', cartType: 'auction', isFrom: 'CartPage' } as const;
  await openAuction(AUCTIONS.wonUnpaid, { params });
  expect(screen.queryByLabelText('Search on $1 Auctions')).toBeNull();

  await press('Share');
  expect(share.mock.lastCall?.[0].message).toMatch(
    /^Check out this awesome product\. Tango.* http/,
  );

  await press('Back');
  await until('the cart', () => currentRoute().name === 'Cart');
  expect(currentRoute().params).toMatchObject({ screen: 'PaymentOrder', cartType: 'auction' });
});
