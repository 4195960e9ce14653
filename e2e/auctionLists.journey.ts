/*
 * Plays shoppers on the auction lists from end to end: the tests act on the page, while the `shop`
 * fixture changes auctions behind its back and records the calls it receives. The checks therefore
 * come in two kinds, what a card, sheet or pager shows and what was sent to the shop. Most tests
 * begin with `openList`, which returns once the list is waiting for live messages, so a rival's
 * bid or an auction's end made afterwards can reach the card without a reload. Faults are set
 * before the tap they concern and lifted once the page has been checked in between.
 */
import type { Control } from '../shop/control/createControl.ts';
import type { AccountName } from '../shop/seed/accounts.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { pauseClock } from './support/clock.ts';
import { button, radio, scrollForPill, tab, words } from './support/controls.ts';
import { drum, placeOf } from './support/hammer.ts';
import { expect, test as base } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Locator, type Page } from './support/page.ts';
import { setVisibility } from './support/phone.ts';
import { logIn } from './support/signIn.ts';

/**
 * The same matchers serve to count calls and to hold, drop, stub or fail them, so a test's fault
 * and its check concern one endpoint.
 */
const BID = { path: '/api/v1/bid' };
const LIST = { path: '/api/v1/auction/list' };

/** The first of all auctions. */
const FIRST = AUCTIONS.endingSoon;

const test = base.extend<{ openList: (as?: AccountName, address?: string) => Promise<void> }>({
  /** The Auctions tab or a link's list, once it is waiting for its live messages. */
  openList: ({ page, openApp }, use) =>
    use(async (as, address) => {
      // The wait spans the app's start, so only the test's own timeout limits it.
      const subscribed =
        inBrowser(page) &&
        page.waitForRequest(/\/subscribe\/.*91000.*[?&]tt=[1-9]/, { timeout: 0 });
      // The wait for the subscribe request is already running here; begun after the start, it
      // could miss a request sent during it. Its pattern passes over requests whose `tt` begins
      // with 0.
      await openApp(address, { as });
      if (!address) await tab(page, 'Auctions').click();
      // Outside a browser `subscribed` is `false`, and awaiting that goes on at once.
      await subscribed;
    }),
});

/**
 * The name is read from the shop when this is called, but the card is looked up anew at each use,
 * so one locator follows the card through its changes.
 */
const cardOf = (page: Page, shop: Control, auction: string) =>
  page.getByRole('group', { name: shop.auction({ auction }).name, exact: true });

const within = (scope: Locator, name: string) => scope.getByRole('button', { name, exact: true });
const sheet = (page: Page) => page.getByRole('dialog');
/**
 * Lists can show more than one pager. The first stands for all of them here, and `position` reads
 * its text too.
 */
const pager = (page: Page) => page.getByRole('navigation', { name: 'Pages' }).first();
const position = (page: Page, text: string) => pager(page).getByText(text, { exact: true });
const pill = (page: Page) => button(page, /^Back to top/);

/**
 * The wheel acts on whatever lies under the mouse, so the pointer has to be over the list first. A
 * positive `by` scrolls down.
 */
async function scrollList(page: Page, by: number) {
  await page.getByTestId('auction-list').hover();
  await page.mouse.wheel(0, by);
}

/**
 * This is a snapshot of the bids so far. Poll it, or read it after the page has shown the result,
 * or a bid still on its way is missed.
 */
const bidsSent = (shop: Control) => shop.receivedCalls(BID).map(({ body }) => body);
/**
 * Undefined until a list call has been received, which a poll simply takes as not there yet.
 */
const lastQuery = (shop: Control) => shop.receivedCalls(LIST).at(-1)?.query;

test('a guest signs in, bids from the same list and is outbid', async ({
  page,
  shop,
  openList,
}) => {
  await openList();
  const card = cardOf(page, shop, FIRST);
  await within(card, 'Login To Bid').click();
  await logIn(page);
  // The count shows that the account's data has arrived, so the next tap is made as a signed-in
  // shopper on the same card.
  await expect(button(page, 'Watch List, 8').first()).toBeVisible();
  await within(card, 'Bid Now').click();
  await expect(card).toContainText('You are winning');

  // This bid goes straight to the shop, so the card can learn of it only from outside the page's
  // own actions. The field must then move on by a dollar, from 20 to 21.
  shop.bid({ auction: FIRST, amount: 20 });
  await expect(card).toContainText('$20 (5 Bids)');
  await expect(card).toContainText(`${shop.auction({ auction: FIRST }).leader} is winning`);
  await expect(card.getByRole('textbox')).toHaveValue('21');
});

test('a bid in a quick view shows on the card beneath', async ({ page, shop, openList }) => {
  await openList('complete');
  const card = cardOf(page, shop, FIRST);
  await within(card, 'Quick View').click();
  await within(sheet(page), 'Bid Now').click();
  await expect(sheet(page)).toContainText('You are winning');

  await within(sheet(page), 'Close').click();
  await expect(card).toContainText('You are winning');
  // Matching an array also fixes its length: one bid was sent from the sheet, and none from the
  // card beneath.
  expect(bidsSent(shop)).toMatchObject([{ auctionCode: FIRST, bidPrice: 4 }]);
});

test('repeated taps on two cards bid once on each', async ({ page, shop, openList }) => {
  await page.clock.install();
  await openList('pin', '/online-auctions?productname=earrings');
  // The filter is applied anew at each use. `nth(1)` stays the same card only while the cards
  // before it keep their Bid Now buttons.
  const cards = page.getByRole('group').filter({ has: button(page, 'Bid Now') });

  // With the answers held, the taps after the first fall while a bid is still under way, and the
  // card has to show the lead before its answer comes.
  shop.holdCall(BID);
  for (const place of [0, 1]) {
    await drum(within(cards.nth(place), 'Bid Now'), 6);
    await expect(cards.nth(place)).toContainText('You are winning');
  }
  shop.releaseCalls();

  await expect(words(page, 'You are the highest bidder!')).toBeVisible();
  // `Object()` turns a missing body into an empty object, so reading the code from it cannot
  // throw.
  const auctions = bidsSent(shop).map((bid) => Object(bid).auctionCode);
  expect(auctions).toHaveLength(2);
  // Two bids on one card would also give a length of 2, but a set of size 1.
  expect(new Set(auctions).size).toBe(2);
});

test("taps on two cards in turn bid neither a rival's leap nor against the shopper", async ({
  page,
  shop,
  openList,
}) => {
  await page.clock.install();
  await openList('pin', '/online-auctions?productname=earrings');
  const cards = page.getByRole('group').filter({ has: button(page, 'Bid Now') });
  // Both places are measured before the clock stops. Taps at fixed points do not wait for a button
  // to be ready, so the time between them is just what `tap` lets pass.
  const first = await placeOf(within(cards.first(), 'Bid Now'));
  const second = await placeOf(within(cards.nth(1), 'Bid Now'));
  await pauseClock(page);
  const tap = async (place: typeof first, gap: number) => {
    await page.touchscreen.tap(...place);
    await page.clock.runFor(gap);
  };

  // No refusal comes to tell of it.
  shop.dropCall(BID);
  await tap(first, 900);
  await expect.poll(() => bidsSent(shop)).toHaveLength(1);
  // The card was chosen by its position, so the auction's code is taken from the bid it sent.
  const { auctionCode: auction } = Object(bidsSent(shop)[0]);
  shop.bid({ auction, amount: 65 });
  await expect(cards.first().getByRole('textbox')).toHaveValue('66');
  // Counting from the first of these taps, the second card is tapped at 0 and 1300 ms and the
  // first card at 650 and 1700 ms. Neither tap on the first card may send the 66 that its field
  // has leapt to.
  for (const gap of [650, 400]) {
    await tap(second, gap);
    await tap(first, gap);
  }
  const bids = () => bidsSent(shop).filter((bid) => Object(bid).auctionCode === auction);
  // Bids on the second card are left out, since its taps may rightly send some. The one that
  // remains is the dropped bid.
  expect(bids()).toHaveLength(1);

  shop.clearFaults();
  // After this rest a tap counts as meant for the new amount, and 66 is sent.
  await page.clock.runFor(1500);
  await tap(first, 100);
  await expect(cards.first()).toContainText('You are winning');

  // Nor do they bid against the shopper, who can do so after a rest.
  await page.clock.runFor(1200);
  await tap(second, 1300);
  await tap(first, 1600);
  await tap(first, 100);
  await expect(words(page, 'You are already the highest bidder.')).toBeVisible();
  // The last two taps on the first card come 2600 and 4200 ms after the one that bid 66. Had both
  // sent a bid, 66 would no longer be the last but one.
  expect(bids().slice(-2)).toMatchObject([{ bidPrice: 66 }, { bidPrice: 67 }]);
});

test('an auction that ends leaves the one beside it its buttons', async ({
  page,
  shop,
  openList,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 820, height: 1180 });
  await openList('complete', '/Auction-WatchList');
  const beside = cardOf(page, shop, AUCTIONS.ledByRival);
  // Being outbid is checked first, so that the lead shown at the end can come only from the tap
  // below.
  await expect(beside).toContainText('You’ve been outbid');

  shop.endAuction({ auction: AUCTIONS.ledByCustomer });
  // The tap has to come after the ended card has changed, or it would not show that the neighbour
  // kept its buttons.
  await expect(cardOf(page, shop, AUCTIONS.ledByCustomer)).toContainText('You’ve Won!');
  await within(beside, 'Bid Now').click();
  await expect(beside).toContainText('You are winning');
});

test('an amount is typed and bid on a card that the keyboard would cover', async ({
  page,
  shop,
  openList,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 360, height: 640 });
  await openList('pin');
  const card = cardOf(page, shop, FIRST);
  await page.touchscreen.tap(...(await placeOf(card.getByRole('textbox'))));
  // The height falls by 270 and the width stays, as when a keyboard opens. The whole button must
  // still be in view.
  await page.setViewportSize({ width: 360, height: 370 });
  await expect(within(card, 'Bid Now')).toBeInViewport({ ratio: 1 });
  // The keys go to whatever has the focus, so the field must have kept it through the resize. A
  // bid of 12 also shows that the digits were not added to an amount already there.
  await page.keyboard.type('12');
  await within(card, 'Bid Now').click();

  await expect(card).toContainText('You are winning');
  expect(bidsSent(shop)).toMatchObject([{ auctionCode: FIRST, bidPrice: 12 }]);
});

test('a refusal that arrives after scrolling on is a snackbar', async ({
  page,
  shop,
  openList,
}) => {
  onlyInBrowser(page);
  // The rival's maximum of 30 stands before the list opens, so the shopper's lower bid is answered
  // with a refusal.
  shop.bid({ auction: FIRST, amount: 30, isMaximum: true });
  await openList('complete');
  const card = cardOf(page, shop, FIRST);
  shop.holdCall(BID);
  await within(card, 'Bid Now').click();
  // The bid must have reached the shop before the list moves, so that its answer is what arrives
  // late.
  await expect.poll(() => bidsSent(shop)).toHaveLength(1);

  await scrollList(page, 5000);
  await scrollForPill(page, 'auction-list');
  // Any place from 10 to 29 of 72 will do, because a wheel does not stop at an exact card.
  await expect(pill(page)).toHaveText(/^[12]\d\/72$/);
  await expect(button(page, 'Pay Now, 3').last()).toBeInViewport();
  shop.releaseCalls();
  await expect(page.getByText(/outbid by another/)).toBeVisible();
  await expect(sheet(page)).toBeHidden();

  await scrollForPill(page, 'auction-list');
  await pill(page).click();
  await expect(card).toBeInViewport();
  await expect(pill(page)).toBeHidden();
});

test('a result sheet keeps its auction through a reload', async ({ page, shop, openList }) => {
  await openList('complete');
  await cardOf(page, shop, FIRST).getByRole('textbox').fill('1');
  await within(cardOf(page, shop, FIRST), 'Bid Now').click();
  await expect(sheet(page)).toContainText('Please bid $4 or more.');

  // The next load of the list brings no auctions, so the sheet has to keep its own. Hiding and
  // showing the page sets off that load.
  shop.stubCall({ ...LIST, data: { products: [], totalPages: 0 } });
  await setVisibility(page, 'hidden');
  await setVisibility(page, 'visible');
  await expect(page.getByText('No items available')).toBeAttached();
  await within(sheet(page), 'Bid Now').click();

  await expect(words(page, 'You are the highest bidder!')).toBeVisible();
  // The bid is the 4 that the sheet asked for, not the 1 typed on the card.
  expect(bidsSent(shop).at(-1)).toMatchObject({ auctionCode: FIRST, bidPrice: 4 });
});

test('filter on the second page, page on, sort and clear', async ({ page, shop, openList }) => {
  // Enough rings for two pages.
  const { sku } = shop.auction({ auction: FIRST });
  // The 60 lots raise the list from two pages, as in the test of a failing page, to three.
  for (let lot = 0; lot < 60; lot++) shop.openAuction({ sku, seconds: 9000 });
  await openList();
  await within(pager(page), 'Next page').click();
  await expect(position(page, '2 / 3')).toBeVisible();

  await button(page, 'Filter').click();
  await radio(page, 'Rings').click();
  await button(page, 'Apply Filter').click();
  await expect(position(page, '1 / 2')).toBeVisible();

  // One turn of the wheel may not reach the end. The short inner timeout makes a failed try end
  // soon, so that the list is scrolled again.
  await expect(async () => {
    await scrollList(page, 100_000);
    await expect(button(page, 'Report an Issue')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await button(page, 'Next page').last().click();
  // The button tapped was the last one, but this text is in the first pager, which must have come
  // into view.
  await expect(position(page, '2 / 2')).toBeInViewport();

  await button(page, 'Sort').click();
  await radio(page, 'Ending Latest').click();
  await button(page, 'Done').click();
  const sortBy = 'SORT_BY_CLOSING_DATE_DESCENDING';
  // The query counts pages from 0, so sorting on page 2 must ask for '0' again while keeping the
  // filter.
  await expect
    .poll(() => lastQuery(shop))
    .toEqual({ page: '0', filter: 'categoryname=Rings', sortBy });

  await button(page, 'Filter, applied').click();
  await button(page, 'Clear All').click();
  await expect(position(page, '1 / 3')).toBeVisible();
  expect(lastQuery(shop)).toEqual({ page: '0', sortBy });
});

test('a page that fails leaves the one on show', async ({ page, shop, openList }) => {
  await openList();
  // Set after the list has opened, the single failure hits the page turn, and the second try
  // succeeds.
  shop.failCall({ ...LIST, status: 500, message: 'The auctions are resting.', times: 1 });
  await within(pager(page), 'Next page').click();
  await expect(words(page, 'The auctions are resting.')).toBeVisible();
  await expect(position(page, '1 / 2')).toBeVisible();
  await expect(cardOf(page, shop, FIRST)).toBeVisible();

  await within(pager(page), 'Next page').click();
  await expect(position(page, '2 / 2')).toBeVisible();
  await expect(cardOf(page, shop, FIRST)).toBeHidden();
});

test('from "Manage Auction" to the bid history, to an auction and back', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/', { as: 'complete' });
  await button(page, 'Menu').click();
  await button(page, 'Manage Auctions').click();
  await button(page, 'Bid History').click();
  const row = cardOf(page, shop, AUCTIONS.wonUnpaid);
  // The countdown keeps running, so any number of seconds is accepted.
  await expect(row).toContainText(/You Won!.*\d+s Remaining to pay!/);
  await row.getByRole('checkbox').click();

  await row.getByRole('link').click();
  await expect(page).toHaveURL(/\/auction\?/);
  await expect(words(page, 'YOU')).toBeVisible();
  await button(page, 'Back').click();
  await expect(row.getByRole('checkbox')).toBeChecked();
  // This second Back must reach the page before the history, so the visit to the auction may leave
  // no extra entry behind.
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/ManageAuction');
});

test('two wins are ticked and paid together', async ({ page, shop, openList }) => {
  const won = [FIRST, AUCTIONS.withoutBids];
  await openList('pin');
  await within(cardOf(page, shop, FIRST), 'Bid Now').click();
  await expect(cardOf(page, shop, FIRST)).toContainText('You are winning');
  shop.bid({ auction: AUCTIONS.withoutBids, customer: 'pin', amount: 12 });
  won.forEach((auction) => shop.endAuction({ auction }));
  await expect(cardOf(page, shop, FIRST)).toContainText('You’ve Won!');

  await button(page, 'Bid History').last().click();
  for (const auction of won) await cardOf(page, shop, auction).getByRole('checkbox').click();
  // FIRST is won at 4 and the other at 12, which makes 16. The anchors keep out amounts such as
  // $16.50.
  await expect(page.getByText(/^\$16(\.00)?$/)).toBeVisible();
  await button(page, 'Proceed with 2 items').click();
  await button(page, 'Place Order').click();
  await expect(page).toHaveURL('/OrderConfirmation');
  // An empty object matches any line, so this asks for one order with exactly two lines.
  expect(shop.newOrders()).toMatchObject([{ lines: [{}, {}] }]);

  await button(page, 'Continue Shopping').click();
  await tab(page, 'Auctions').click();
  await button(page, 'Bid History').last().click();
  await expect(words(page, 'Order Created')).toHaveCount(2);
  await expect(button(page, 'Proceed')).toBeDisabled();
});
