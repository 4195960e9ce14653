import type {
  AuctionItem,
  AuctionItemDetail,
  AuctionLiveUpdate,
} from '@/foundation/records/auction';
import {
  auctionState,
  standingOfDetail,
  standingOfRow,
  newsOfMessage,
  newsOfRecord,
  withNews,
  type News,
  type Standing,
} from './standing';
import { formatTime, getTimeLeft } from './timeLeft';

const ME = '100';
const RIVAL = '200';

const TWO_BIDS = { startPrice: 1, incrementAmount: 5, currentBid: 25, count: 2, bidCount: 2 };

const row = (auction: object = {}, maxBid?: object) =>
  standingOfRow(
    { auction: { ...TWO_BIDS, bestBidCustomer: RIVAL, ...auction }, maxBid } as AuctionItem,
    ME,
  );

const update = (bidsCount: number, customer: string, bestBid = {}) =>
  ({
    bidsCount,
    incrementAmount: 5,
    bestBid: { amount: bidsCount * 10, customer, customerName: `No. ${customer}`, ...bestBid },
  }) as AuctionLiveUpdate;

describe('the next bid', () => {
  it.each([
    ['is the start price before the first bid', { count: 0, bidCount: 0 }, 1],
    ['is one step above the current bid', {}, 30],
    ['adds amounts that come as text', { currentBid: '25', incrementAmount: '5' }, 30],
    ['survives missing amounts', { currentBid: null, incrementAmount: null }, 1],
  ])('%s', (_name, auction, nextBid) => expect(row(auction).nextBid).toBe(nextBid));

  it.each([
    ['$1,250', 1255],
    [undefined, 45],
  ])('counts from an autoBid of %s on the detail page', (autoBid, nextBid) => {
    const record = { auction: { ...TWO_BIDS, autoBid }, maxBid: { maxbidAmount: 40 } } as unknown;
    expect(standingOfDetail(record as AuctionItemDetail)).toMatchObject({
      currentBid: 40,
      nextBid,
    });
  });
});

it.each([
  ['the watch list', { maxbid: true, maxbidAmount: 40, bestBidCustomer: ME }, {}, 40],
  ['the watch list, when another leads', { maxbid: true, maxbidAmount: 40 }, {}, undefined],
  ['the favourites', { maxbid: true }, { customerNo: ME, maxbidAmount: 40 }, 40],
  ['a plain list', {}, { customerNo: ME, maxbidAmount: 25 }, undefined],
])('reads the own maximum bid of %s', (_name, auction, maxBid, yourMaxBid) =>
  expect(row(auction, maxBid).yourMaxBid).toBe(yourMaxBid),
);

describe('live updates', () => {
  it.each<[string, object, AuctionLiveUpdate[], Partial<Standing>]>([
    [
      'move price and leader',
      {},
      [update(3, '300')],
      { currentBid: 30, nextBid: 35, bidCount: 3, leaderName: 'No. 300', outBid: false },
    ],
    ['yield to a newer response', {}, [update(1, ME)], { currentBid: 25, leader: RIVAL }],
    ['never reopen a decided auction', { winner: RIVAL }, [update(2, RIVAL)], { winner: RIVAL }],
    ['name the winner', {}, [update(2, RIVAL, { winner: 'true' })], { winner: RIVAL }],
    [
      "keep the viewer's last bid when another takes over",
      {},
      [update(3, ME, { maxBid: true, maxBidAmount: 35 }), update(4, RIVAL)],
      { yourBid: 30, yourMaxBid: undefined, outBid: true },
    ],
    [
      'clear "outbid" when the viewer leads again',
      { outBid: true, yourBid: 20 },
      [update(3, ME, { maxBid: true, maxBidAmount: 90 })],
      { yourBid: 30, yourMaxBid: 90, outBid: false },
    ],
    [
      'keep price and leader when a message has no bid',
      { name: 'Priya S.' },
      [{ bidsCount: 2, status: 'LIVE' } as AuctionLiveUpdate],
      { currentBid: 25, nextBid: 30, leader: RIVAL, leaderName: 'Priya S.' },
    ],
    [
      'keep price and count when a message names only the winner',
      {},
      [{ bestBid: { customer: RIVAL, winner: true } } as AuctionLiveUpdate],
      { currentBid: 25, bidCount: 2, winner: RIVAL },
    ],
    [
      "keep a rival's ceiling hidden",
      {},
      [update(3, RIVAL, { maxBid: true, maxBidAmount: 90 })],
      { yourMaxBid: undefined },
    ],
  ])('%s', (_name, auction, updates, expected) =>
    expect(withNews(row(auction), updates.map(newsOfMessage), ME)).toMatchObject(expected),
  );

  it('count by price where the number of bids is missing', () => {
    const bidOf = (amount: number) =>
      newsOfMessage({ bestBid: { amount, customer: RIVAL } } as never, 1);
    expect(withNews(row(), [bidOf(40), bidOf(30)])).toMatchObject({ currentBid: 40, nextBid: 45 });
    const fresh = row({ count: 0, bidCount: 0, currentBid: 0 });
    expect(withNews(fresh, [bidOf(1)])).toMatchObject({ bidCount: 1, nextBid: 6 });
  });
});

it('knows a former lead once a record has overtaken it', () => {
  const news = [newsOfMessage(update(3, ME), 1)];
  const record = { auction: TWO_BIDS, maxBid: { maxbidAmount: 40, customerNo: RIVAL } } as unknown;
  const loaded = { ...standingOfDetail(record as AuctionItemDetail), requestedAt: 2 };
  expect(withNews(loaded, news, ME)).toMatchObject({ currentBid: 40, outBid: true });
  expect(withNews(loaded, news, '300')).toMatchObject({ outBid: false });
  expect(withNews(loaded, news, '300', '300')).toMatchObject({ outBid: true });
});

describe('after the back end has taken a bid back', () => {
  const message = newsOfMessage(update(3, ME), 5);
  const record = (requestedAt: number) =>
    newsOfRecord(
      Object({ auction: TWO_BIDS, maxBid: { maxbidAmount: 25, customerNo: RIVAL } }),
      requestedAt,
    );

  it.each<[string, number, News[], number]>([
    ['a row requested later wins over the message', 6, [message], 25],
    ['a row requested earlier does not', 4, [message], 30],
    ['a record requested later wins over both', 4, [message, record(6)], 25],
    ['a record requested earlier does not', 3, [message, record(4)], 30],
    ['a later bid counts again', 4, [message, record(6), newsOfMessage(update(3, ME), 7)], 30],
  ])('%s', (_name, requestedAt, news, currentBid) =>
    expect(withNews({ ...row(), requestedAt }, news, ME)).toMatchObject({ currentBid }),
  );
});

it.each([
  [{ count: 0, bidCount: 0 }, false, ME, 'noBidder'],
  [{ bestBidCustomer: 100 }, false, ME, 'leading'],
  [{ bestBidCustomer: null }, false, undefined, 'otherLeading'],
  [{ bestBidCustomer: ME, winner: null }, true, ME, 'undecided'],
  [{ winner: ME }, true, ME, 'won'],
  [{ winner: ME }, true, undefined, 'sold'],
  [{ winner: RIVAL }, false, ME, 'sold'],
  [{ status: 'FAILED' }, true, ME, 'closed'],
])('the state of %j with time up %s for %s is %s', (auction, isTimeUp, viewer, state) =>
  expect(auctionState(row(auction), { isTimeUp, viewer })).toBe(state),
);

it.each([
  [93_784_000, '1d 2h 3m 4s'],
  [82_800_000, '23h 0m 0s'],
  [59_999, '0h 0m 59s'],
  [-5000, '0h 0m 0s'],
])('%i ms left read %s', (left, text) => expect(formatTime(getTimeLeft(left, 0))).toBe(text));
