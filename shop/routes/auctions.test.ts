/*
 * Checks the auction list, bidding, buying at once and the views that show a customer's standing,
 * all through requests to a seeded shop. The named entries of AUCTIONS each stand for one
 * situation, such as a rival's maximum or an unpaid win, and the expected numbers depend on that
 * seed. Shop control ends auctions and lets deadlines pass, so no test has to wait.
 */
import type {
  AuctionBannerSlot,
  AuctionCountsData,
  AuctionDetailData,
  AuctionListData,
  BidHistoryData,
  FavouritesData,
  WatchlistData,
} from '@/foundation/records/auction';
import type { Shop } from '../createShop.ts';
import { AUCTIONS } from '../seed/auctions.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
let customer: Visitor;
beforeEach(() => {
  shop = stillShop();
  customer = visit(shop, 'complete');
});

/**
 * The list is read by a visitor without an account. The query goes into the URL as it is, so
 * callers encode it themselves where needed.
 */
const list = async (query = '') =>
  (await visit(shop).get<AuctionListData>(`auction/list?${query}`)).data;

/**
 * The response wraps its content twice: the outer data is the body's envelope, the inner one the
 * auction.
 */
const detail = async (id: string, visitor = customer) =>
  (await visitor.get<AuctionDetailData>(`auction/detail/${id}`)).data.data;

/**
 * The stock number is sent under two spellings because the requests don't share one. The bid test
 * overrides stockcode to get a mismatch.
 */
function lot(auctionCode: string) {
  const { sku } = shop.control.auction({ auction: auctionCode });
  return { auctionCode, stockcode: sku, stockCode: sku };
}

describe('the list', () => {
  it('pages through the running auctions, those that end first on top', async () => {
    // Pages count from 0, so page=1 is the second. With 60 on the first page, the 72 auctions
    // leave 12 for it.
    const [first, second] = [await list(), await list('page=1')];

    expect(first).toMatchObject({ totalProduct: 72, totalPages: 2 });
    expect(first.products[0]?.productId).toBe(AUCTIONS.endingSoon);
    expect([first.products.length, second.products.length]).toEqual([60, 12]);
  });

  it('takes the sort that a deep link puts inside the filter', async () => {
    // The text holds its own & and =. Without encoding, sortBy would become a separate query
    // parameter and the nested form would go untested.
    const text = 'categoryname=Rings&sortBy=SORT_BY_PRODUCT_NAME_DESCENDING';
    const { products, sort, filter } = await list(`filter=${encodeURIComponent(text)}`);
    const names = products.map(({ name }) => name);

    // With fewer than two names any order would pass the next check.
    expect(names.length).toBeGreaterThan(1);
    // Swapping the arguments of localeCompare gives the descending order, and toSorted leaves the
    // received names as they were.
    expect(names).toEqual(names.toSorted((one, other) => other.localeCompare(one, 'en')));
    expect(names.filter((name) => !/Ring|Band/.test(name))).toEqual([]);
    expect(sort.find(({ selected }) => selected)?.label).toBe('Name: Z to A');
    expect(filter[0][0]?.params).toContainEqual({ label: 'Rings', value: 'Rings', selected: true });
  });

  it('searches inside a filter', async () => {
    const { products } = await list('filter=buyItNow=Yes&search=duchess');

    expect(products.map(({ productId }) => productId)).toEqual([AUCTIONS.withBuyNow]);
    // Another word under the same filter finds nothing, and an empty result has 0 pages, not 1.
    expect((await list('filter=buyItNow=Yes&search=isolde')).totalPages).toBe(0);
  });

  it('has auctions behind every banner, and both Auto Pay pictures', async () => {
    const { data: slots } = await visit(shop).get<AuctionBannerSlot[]>('auction/banner');
    // Only slots of type grid carry tiles with links; the others contribute nothing here.
    const tiles = slots.flatMap((slot) => (slot.type === 'grid' ? slot.data : []));

    expect(slots.map(({ type }) => type)).toEqual(['list', 'grid', 'enable', 'disable']);
    // Exactly one page means that each link finds at least one auction, and no more than a page
    // holds.
    for (const { link } of tiles) expect((await list(`filter=${link}`)).totalPages).toBe(1);
  });
});

it('takes a bid from the customer of the token, and refuses a low one with a 200', async () => {
  // The customer named in the body has to be ignored. The bid history below shows the bidder of
  // the session instead.
  const bid = { ...lot(AUCTIONS.withoutBids), customer: 'somebody else' };

  // An empty price is answered like a bid that is too low: the request succeeds with 200, status
  // false reports the refusal, and amount is 1.
  expect(await customer.post('bid', { ...bid, bidPrice: '' })).toMatchObject({
    status: 200,
    data: { status: false, code: 1, amount: 1 },
  });
  expect((await customer.post('bid', { ...bid, bidPrice: '3' })).data).toMatchObject({
    status: true,
  });
  // Both of these bids offer 9, more than the standing 3. One fails for want of an account, the
  // other because the stock number doesn't belong to the auction.
  expect((await visit(shop).post('bid', { ...bid, bidPrice: 9 })).status).toBe(403);
  expect((await customer.post('bid', { ...bid, stockcode: '1', bidPrice: 9 })).status).toBe(400);
  // A count of 1 at $3 shows that none of the refused bids was recorded.
  expect(await detail(AUCTIONS.withoutBids)).toMatchObject({
    auction: { autoBid: '$3', count: 1, winner: null },
    bidHistory: [{ name: expect.stringContaining('Olivia'), amount: '$3' }],
  });
});

it('sells a spare piece only at its price', async () => {
  // The price is read from the auction itself, so the test doesn't repeat a seeded number.
  const { buyitnowprice } = await detail(AUCTIONS.withBuyNow);
  const buy = (bidPrice: number) =>
    customer.post('bid/buyNow', { ...lot(AUCTIONS.withBuyNow), bidPrice });

  expect((await buy(1)).status).toBe(400);
  expect((await buy(buyitnowprice)).status).toBe(200);
  expect((await detail(AUCTIONS.withBuyNow)).unscheduledCount).toBe(2);
});

it('gives the pay deadline to the winner alone, until the win is paid', async () => {
  // Passing undefined as the visitor makes detail fall back to the signed-in customer.
  const deadline = async (id: string, visitor?: Visitor) =>
    (await detail(id, visitor)).auction.expirationTime;

  expect(await deadline(AUCTIONS.wonUnpaid)).toEqual(expect.any(String));
  // The same unpaid win shows no deadline to a visitor who isn't the winner.
  expect(await deadline(AUCTIONS.wonUnpaid, visit(shop))).toBeNull();
  expect(await deadline(AUCTIONS.wonAndPaid)).toBeNull();
});

it("shows the customer's standing in the watch list and the favourites", async () => {
  // The customer's maximum of 9 loses to the rival's, so the row shows a bid of 9 and outBid true.
  await customer.post('bid/maxBid', { ...lot(AUCTIONS.withRivalMaximum), maxBidAmount: 9 });
  const { watchlist } = (await customer.get<WatchlistData>('watchlist')).data;
  const { products } = (await customer.get<FavouritesData>('favourites')).data;
  const row = (id: string, rows: { productId: string }[]) =>
    rows.find(({ productId }) => productId === id);

  expect(row(AUCTIONS.withRivalMaximum, watchlist)).toMatchObject({
    auction: { outBid: true, yourBid: 9, maxbid: true, maxbidAmount: 0 },
  });
  // Favourites keep the customer's maximum in a separate maxBid object, whereas the watch list has
  // its field inside auction.
  expect(row(AUCTIONS.withCustomerMaximum, products)).toMatchObject({
    auction: { outBid: false, maxbid: true },
    maxBid: { maxbidAmount: 40 },
  });
  expect(row(AUCTIONS.endingSoon, products)).toMatchObject({ auction: { outBid: false } });
});

it('follows a win through the history and the counters to its deadline', async () => {
  const auction = AUCTIONS.ledByCustomer;
  // Gives the order status, whether a deadline is shown, and the number of wins, so that each
  // stage can be compared in one line.
  async function standing() {
    const { bidHistory } = (await customer.get<BidHistoryData>('bid/history')).data;
    const counts = (await customer.get<AuctionCountsData>('bid/allCount')).data.customer;
    const row = bidHistory.find(({ auctionCode }) => auctionCode === auction);
    return [row?.orderStatus, Boolean(row?.expirationTime), counts.auctionWonCount];
  }

  // While the auction runs it has no row in the history. Ending it raises the wins from 3 to 4,
  // and passing the deadline expires the win and brings the count back to 3.
  expect(await standing()).toEqual([undefined, false, 3]);
  shop.control.endAuction({ auction });
  expect(await standing()).toEqual(['PAY', true, 4]);
  shop.control.passPayDeadline({ auction });
  expect(await standing()).toEqual(['Expired', false, 3]);

  const { bidHistory } = (await customer.get<BidHistoryData>('bid/history')).data;
  // Matching against an array also fixes its length, so the lost auction must be the only entry
  // that wasn't won.
  expect(bidHistory.filter(({ bidStatus }) => bidStatus !== 'Won')).toMatchObject([
    { auctionCode: AUCTIONS.lost },
  ]);
});
