/*
 * Drives the list screens in the whole app against a simulated shop, and checks what they send and
 * what they then show. `openList` opens a route and waits until the network is quiet; its `sentBy`
 * runs one step and returns the query of the single list request that followed. Faults are set on
 * the shop before the step that should meet them. The small helpers press the controls by their
 * accessible names, so changed labels break them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { Destination } from '@/foundation/navigation/routes';
import { changeAppState } from '@/testing/facilities/appState';
import { subscribedChannels } from '@/testing/facilities/liveMessages';
import { setConnected } from '@/testing/facilities/network';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { press, pullToRefresh, isRefreshing } from '@/testing/shopper';
import type { AccountName } from '../../../../shop/seed/accounts.ts';
import { AUCTIONS } from '../../../../shop/seed/auctions.ts';
import * as cardHook from '../cards/useAuctionCard';

const LIST = { path: '/api/v1/auction/list' };
const COUNTS = { path: '/api/v1/bid/allCount' };
/**
 * Holds no filter groups either, which is what the test of the kept groups depends on.
 */
const NOTHING = { products: [], sort: [], filter: [], totalProduct: 0, totalPages: 0 };

const RINGS: Destination = ['ZelvaAuctionCategoryResult', { category: 'categoryname=Rings' }];
const SEARCH: Destination = ['ZelvaAuctionSearchResult', { search: 'ring' }];

/**
 * The footer shows that the page has been drawn, and the quiet network that its opening requests
 * are over. Without the second wait they could be counted among a later step's calls.
 */
async function openList(at: Destination, as?: AccountName) {
  const app = await openApp({ as, at });
  await screen.findByText('Report an Issue');
  await app.networkIdle();

  /** The query of the one request that a step leads to. */
  async function sentBy(step: () => Promise<unknown>) {
    // Calls made before the step must not count.
    app.shop.forgetCalls();
    await step();
    await app.callReceived(LIST);
    await app.networkIdle();
    const calls = app.shop.receivedCalls(LIST);
    // A step that asks twice fails here, so the use of `sentBy` also guards against duplicate
    // requests.
    expect(calls).toHaveLength(1);
    return calls[0]!.query;
  }
  return { ...app, sentBy };
}

/**
 * Takes the first match, because the stepper and the full pager use the same labels for their
 * arrows.
 */
const pressFirst = async (name: string) =>
  fireEvent.press((await screen.findAllByRole('button', { name }))[0]!);

/**
 * Counts from 1, as the label does, while the requests count from 0.
 */
const expectPage = (page: number) => screen.findAllByLabelText(`Page ${page}, current`);

/**
 * The patterns match the start of a name, since "Filter" may read "Filter, applied" and a group
 * may have its number of choices added.
 */
async function filterBy(group: string, option: string, role = 'checkbox') {
  await press(/^Filter/);
  await press(new RegExp(`^${group}`), 'tab');
  await press(option, role);
  await press('Apply Filter');
}

async function sortBy(option: string) {
  await press('Sort');
  await press(option, 'radio');
  await press('Done');
}

async function clearAll() {
  await press('Filter, applied');
  await press('Clear All');
}

describe.each(['HomeAuctions', 'ZelvaAuction'] as const)('%s', (route) => {
  // Each step adds to the query of the one before, so the later expectations also prove that
  // earlier choices are kept.
  test('asks once when it opens, and sends its whole query from then on', async () => {
    const { shop, sentBy } = await openList([route]);
    expect(shop.receivedCalls(LIST)).toHaveLength(1);

    // Page index 1 is the second and last page. The next step sorts, and has to return to page 0.
    expect(await sentBy(() => pressFirst('Last page'))).toMatchObject({ page: '1' });
    const sorted = { page: '0', sortBy: 'SORT_BY_PRICE_DESCENDING' };
    expect(await sentBy(() => sortBy('Price: High to Low'))).toMatchObject(sorted);
    const filtered = { ...sorted, filter: 'buyItNow=Yes' };
    expect(await sentBy(() => filterBy('Buy Now', 'Yes'))).toMatchObject(filtered);

    expect(await sentBy(pullToRefresh)).toMatchObject(filtered);
    // Going to the background and back is what makes the list reload on waking.
    await changeAppState('background');
    expect(await sentBy(() => changeAppState('active'))).toMatchObject(filtered);
  });

  // Three ways to fail: an error status, an error in the body of a response, and a response whose
  // data is null. The last has no message of its own, so the general one is expected.
  test.each([
    [{ status: 500, body: { message: 'Back soon.' } }, 'Back soon.'],
    [{ body: { errorCode: 'E1', data: { errorMessage: 'Not now.' } } }, 'Not now.'],
    [{ body: { data: null } }, AlertMessage.ServiceOff],
  ])('keeps its rows with their own page and filter after %j', async (response, message) => {
    const { shop, sentBy } = await openList([route]);
    // Three times, for the three requests below: next page, filter and refresh.
    shop.stubCall({ ...LIST, ...response, times: 3 });
    await sentBy(() => pressFirst('Next page'));
    await screen.findByText(message);
    await sentBy(() => filterBy('Buy Now', 'Yes'));
    const refreshed = await sentBy(pullToRefresh);

    // The refresh repeats the query of the rows still shown, not one of the two that failed. So it
    // asks for page 0 and carries no filter.
    expect(refreshed).toMatchObject({ page: '0' });
    expect(refreshed).not.toHaveProperty('filter');
    await until('the end of the refresh', () => !isRefreshing());
    await expectPage(1);
    expect(screen.getByText(/^Isolde/)).toBeOnTheScreen();
  });

  test('offers a retry after a failed first load, and does without banners', async () => {
    const opened = await openShop();
    // A failed banner request must end the banners' first load too, or the list would stay hidden.
    opened.shop.failCall({ path: '/api/v1/auction/banner', status: 500 });
    opened.shop.dropCall(LIST);
    await renderApp(opened, [route]);
    await screen.findByText('Try Again');
    // A failed load must not pass for an empty result.
    expect(screen.queryByText('No items available')).toBeNull();

    // Lifts the faults of both calls, but the button retries the list, so the banner tile is still
    // expected to be absent.
    opened.shop.clearFaults();
    await press('Try Again');
    await screen.findByText(/^Isolde/);
    expect(screen.queryByLabelText('Ring Auctions')).toBeNull();
  });
});

// The tile's link becomes the scope of the category page, and each request below has to carry it.
test('a tile opens its category, and sort, filter and "Clear All" stay inside it', async () => {
  const { sentBy } = await openList(['HomeAuctions']);
  const rings = { filter: 'categoryname=Rings' };
  expect(await sentBy(() => press('Rings'))).toMatchObject(rings);
  expect(currentRoute()).toMatchObject({ name: 'auctionsCategory', params: { title: 'Rings' } });

  expect(await sentBy(() => sortBy('Name: A to Z'))).toMatchObject(rings);
  expect(await sentBy(() => filterBy('Ending In', '24 Hours', 'radio'))).toMatchObject({
    filter: 'categoryname=Rings:time=1440',
  });
  // The chosen category takes the place of the scope's own clause, while the time filter stays.
  expect(await sentBy(() => filterBy('Category', 'Watches', 'radio'))).toMatchObject({
    filter: 'categoryname=Watches:time=1440',
  });
  // Clearing drops the shopper's choices, and the scope's category comes back.
  expect(await sentBy(clearAll)).toMatchObject(rings);
});

test('a search in a category starts afresh, and "Done" waits for a choice', async () => {
  const { sentBy } = await openList(RINGS);
  await press('Sort');
  // Nothing is marked when the sheet opens, so there is nothing to confirm yet.
  expect(screen.getByRole('button', { name: 'Done' })).toBeDisabled();
  await press('Name: A to Z', 'radio');
  await sentBy(() => press('Done'));

  const field = screen.getByPlaceholderText('Search on $1 Auctions');
  // The blanks around the word have to be gone from the request.
  await fireEvent.changeText(field, ' duchess ');
  const query = await sentBy(() => fireEvent(field, 'submitEditing'));
  // `toEqual` compares the whole query: neither the category nor the sort chosen above may be sent
  // with the search.
  expect(query).toEqual({ page: '0', search: 'duchess' });
  await screen.findByText(/^Duchess/);
});

test('"Show All $1 Auction" on the landing page drops its link and title', async () => {
  const { sentBy } = await openList(['HomeAuctions', { title: 'Rare', link: 'metal=Mithril' }]);
  await screen.findByText('No items available');

  // Compares the whole query, so a leftover filter from the link would fail here.
  expect(await sentBy(() => press('Show All $1 Auction'))).toEqual({ page: '0' });
  await screen.findByText(/^Isolde/);
  expect(screen.queryByText('Rare')).toBeNull();
});

test('a filter that finds nothing keeps its groups, and can be cleared', async () => {
  const { shop, sentBy } = await openList(SEARCH);
  // One empty response without groups. The sheet can then show its tabs only from the content that
  // was on the page before.
  shop.stubCall({ ...LIST, data: NOTHING, times: 1 });
  await sentBy(() => filterBy('Ending In', '24 Hours', 'radio'));
  await screen.findByText('No items available');

  await press('Filter, applied');
  // The choice is still ticked, which gives the shopper a way back.
  expect(screen.getByRole('tab', { name: 'Ending In, 1 chosen' })).toBeOnTheScreen();
  expect(await sentBy(() => press('Clear All'))).not.toHaveProperty('filter');
  await screen.findByText(/^Isolde/);
});

test("a search link's filter is ticked in the sheet, and can be cleared", async () => {
  const link: Destination = ['ZelvaAuctionSearchResult', { search: 'ring', filter: 'time=1440' }];
  const { sentBy } = await openList(link);
  // The link's filter comes first and the new choice is added to it, which shows that the sheet
  // started from the link's ticks.
  expect(await sentBy(() => filterBy('Category', 'Rings', 'radio'))).toMatchObject({
    search: 'ring',
    filter: 'time=1440:categoryname=Rings',
  });
  // The link's filter is a preset and not a scope, so clearing removes it as well.
  expect(await sentBy(clearAll)).not.toHaveProperty('filter');
});

test('only a search refused with a 400 empties its page, and no other', async () => {
  const { shop, sentBy } = await openList(['auctionsSearch', { search: 'ring' }]);
  // An error status of 500 leaves the rows in place and shows a message.
  shop.failCall({ ...LIST, status: 500, message: 'Back soon.', times: 1 });
  await sentBy(pullToRefresh);
  await screen.findByText('Back soon.');
  expect(screen.getByText(/^Isolde/)).toBeOnTheScreen();

  // The status of 400 counts as a refusal with a reason, which the search turns into an empty
  // result.
  shop.failCall({ ...LIST, status: 400, message: 'Too short.', times: 1 });
  await sentBy(() => goTo('ZelvaAuctionSearchResult', { search: 'x' }));
  await screen.findByText('No items available');

  // Holds back any list request made on return, so the rows that appear must be those the first
  // search page had kept.
  shop.holdCall(LIST);
  await press('Back');
  await screen.findByText(/^Isolde/);
  shop.releaseCalls();
});

test('a search without a text asks for nothing', async () => {
  const { shop } = await openList(['ZelvaAuctionSearchResult', { search: '' }]);
  expect(screen.getByText('No items available')).toBeOnTheScreen();
  // The query is answered without the network when its text is empty.
  expect(shop.receivedCalls(LIST)).toEqual([]);
});

test('a page that has ceased to exist gives way to the last one', async () => {
  const { shop, sentBy } = await openList(['ZelvaAuction']);
  await sentBy(() => pressFirst('Next page'));
  await expectPage(2);
  // Ending the auctions that close later than this one leaves too few for a second page, while the
  // list stands on page 2.
  const running = shop
    .auctions()
    .filter(({ endsAt }) => endsAt > shop.auction({ auction: AUCTIONS.ledByRival }).endsAt);
  running.forEach(({ id }) => shop.endAuction({ auction: id }));

  // Not wrapped in `sentBy`, which insists on a single request: finding the last page can take a
  // second one.
  await pullToRefresh();
  expect(await screen.findByText(/^Isolde/)).toBeOnTheScreen();
  // A single page has no pager.
  expect(screen.queryByRole('navigation', { name: 'Pages' })).toBeNull();
});

test('a reload that fails offline leaves the explaining to the offline sheet', async () => {
  const { shop, callReceived } = await openList(RINGS);
  await setConnected(false);
  shop.dropCall(LIST);
  await pullToRefresh();
  // The second call is the refresh; the opening load was the first, as the calls are not forgotten
  // here.
  await callReceived(LIST, 2);
  await until('the end of the refresh', () => !isRefreshing());
  // Hidden elements are included, because an open sheet may hide the content behind it from a
  // plain query.
  expect(screen.queryByText(AlertMessage.ServiceOff, { includeHiddenElements: true })).toBeNull();
});

test("the landing page's counters follow the customer's own win", async () => {
  const { shop } = await openList(['HomeAuctions'], 'complete');
  const auction = AUCTIONS.ledByCustomer;
  // A message sent before the subscription exists would be missed.
  await until('the channel', () => subscribedChannels().includes(auction));
  const due = shop.wins({ customer: 'complete' }).filter(({ status }) => status === 'PAY').length;
  await screen.findByLabelText(`Pay Now, ${due}`);

  // The customer leads this auction, so its end adds one win to be paid: the counter goes from
  // `due` to `due + 1`.
  await act(async () => void shop.endAuction({ auction }));
  expect(await screen.findByLabelText(`Pay Now, ${due + 1}`)).toBeOnTheScreen();
});

test('a burst of live bids redraws one card, and only the own bids refresh the counters, once', async () => {
  const { shop, callReceived, networkIdle } = await openList(SEARCH, 'complete');
  const auction = AUCTIONS.endingSoon;
  await until('the channel', () => subscribedChannels().includes(auction));
  shop.forgetCalls();
  // The spy is set once the list has been drawn, so it records the redraws alone.
  const drawCard = jest.spyOn(cardHook, 'useAuctionCard');

  jest.useFakeTimers();
  try {
    // Five bids at steps of 300 ms last 1500 ms, longer than the counters' delay of 1000 ms. Had a
    // stranger's bid started the timer, a request would be seen below.
    for (let bid = 0; bid < 5; bid++) {
      await act(async () => void shop.bid({ auction }));
      await act(() => jest.advanceTimersByTimeAsync(300));
    }
    expect(shop.receivedCalls(COUNTS)).toEqual([]);
    // The first own bid starts the timer, the stranger's is ignored, and the second own bid finds
    // the timer pending. One refresh is left.
    for (const customer of ['complete', undefined, 'complete'] as const) {
      await act(async () => void shop.bid({ auction, customer }));
    }
    // Just past the delay of 1000 ms.
    await act(() => jest.advanceTimersByTimeAsync(1050));
  } finally {
    // Runs what is still waiting on the fake clock before the real one returns, or it would be
    // lost.
    jest.runOnlyPendingTimers();
    jest.useRealTimers();
  }
  await callReceived(COUNTS);
  await networkIdle();
  expect(shop.receivedCalls(COUNTS)).toHaveLength(1);
  const redrawn = drawCard.mock.calls.map(([{ productId }]) => productId);
  // Sets, because the card may be drawn several times; what matters is that no other card was.
  expect(new Set(redrawn)).toEqual(new Set([auction]));
});
