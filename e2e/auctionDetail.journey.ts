import { notable } from '../shop/catalogue/notable.ts';
import type { Control } from '../shop/control/createControl.ts';
import type { AccountName } from '../shop/seed/accounts.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { pauseClock } from './support/clock.ts';
import { button, field, words } from './support/controls.ts';
import { drum, placeOf } from './support/hammer.ts';
import { expect, test as base } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { setVisibility } from './support/phone.ts';
import { logIn } from './support/signIn.ts';

const BID = { path: '/api/v1/bid' };
const MAX_BID = { path: '/api/v1/bid/maxBid' };
const BUY_NOW = { path: '/api/v1/bid/buyNow' };

const test = base.extend<{ openAuction: (id: string, as?: AccountName) => Promise<void> }>({
  /** Resolves once the page shows the auction and is waiting for its live messages. */
  openAuction: ({ page, openApp }, use) =>
    use(async (id, as) => {
      // The wait spans the app's start, so only the test's own timeout limits it.
      const subscribed =
        inBrowser(page) &&
        page.waitForRequest(new RegExp(`/subscribe/.*${id}.*[?&]tt=[1-9]`), {
          timeout: 0,
        });
      await openApp(`/auction?auctionid=${id}`, { as });
      await subscribed;
      await expect(button(page, as ? 'Bid Now' : 'Login To Bid')).toBeVisible();
    }),
});

const amount = (page: Page) => field(page, 'Bid amount');
const sheet = (page: Page) => page.getByRole('dialog');
const inSheet = (page: Page, name: string) =>
  sheet(page).getByRole('button', { name, exact: true });

const bidsSent = (shop: Control) =>
  shop.receivedCalls(BID).map(({ body }) => (body as { bidPrice: number }).bidPrice);

const newAuction = (shop: Control) =>
  shop.openAuction({ sku: notable.plain.sku, seconds: 600, sparePieces: 3 }).id;

test('a guest signs in, bids, and is outbid while typing', async ({ page, shop, openAuction }) => {
  const auction = newAuction(shop);
  await openAuction(auction);
  await button(page, 'Login To Bid').click();
  await logIn(page);
  await button(page, 'Bid Now').click();
  await expect(words(page, 'You are the highest bidder!')).toBeVisible();
  await expect(words(page, 'YOU')).toBeVisible();
  await expect(amount(page)).toHaveValue('2');

  await amount(page).fill('1');
  shop.bid({ auction, amount: 9 });
  await expect(words(page, '$9 (2 Bids)').first()).toBeVisible();
  await expect(words(page, 'YOU')).toBeHidden();
  await expect(words(page, 'You’ve been outbid')).toBeVisible();
  if (inBrowser(page)) await page.keyboard.press('End');
  await amount(page).pressSequentially('5');
  await button(page, 'Bid Now').click();

  await expect(words(page, 'YOU')).toBeVisible();
  expect(bidsSent(shop)).toEqual([1, 15]);
  await button(page, 'Auction History').click();
  await expect(page.getByRole('row')).toHaveText([/Bidder/, /\$15/, /\$9/, /Olivia.*\$1/]);
});

test('a low bid and an overtaken bid lead on to a winning one', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  shop.bid({ auction, amount: 4, isMaximum: true });
  await openAuction(auction, 'complete');
  await amount(page).fill('1');
  await button(page, 'Bid Now').click();
  await expect(sheet(page)).toContainText('Please bid $2 or more.');
  await inSheet(page, 'Bid Now').click();

  await expect(sheet(page)).toContainText('Current Bid: $3');
  await inSheet(page, 'Bid $5').click();

  await expect(words(page, 'You are winning')).toBeVisible();
  expect(bidsSent(shop)).toEqual([1, 2, 5]);
});

test('a refusal leaves the next amount alone while it is being typed', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  shop.bid({ auction, amount: 9, isMaximum: true });
  await openAuction(auction, 'complete');
  shop.holdCall(BID);
  await button(page, 'Bid Now').click();
  await expect.poll(() => bidsSent(shop)).toHaveLength(1);
  await amount(page).focus();
  await amount(page).fill('1');
  shop.releaseCalls();
  await expect(
    words(page, "You have been outbid by another customer's maximum bid."),
  ).toBeVisible();
  if (inBrowser(page)) await page.keyboard.press('End');
  await amount(page).pressSequentially('5');
  await button(page, 'Bid Now').click();

  await expect(words(page, 'You are winning')).toBeVisible();
  expect(bidsSent(shop)).toEqual([2, 15]);
});

test('every other refusal, and a failed request, is explained', async ({
  page,
  shop,
  openAuction,
}) => {
  await openAuction(AUCTIONS.withoutBids, 'complete');
  async function refuseWith(code: number | undefined, more = {}) {
    const message = `Refusal ${code ?? 'without a code'}`;
    shop.stubCall({ ...BID, data: { status: false, code, message, ...more }, times: 1 });
    await button(page, 'Bid Now').click();
    await expect(words(page, message)).toBeVisible();
  }

  await amount(page).fill('12');
  await refuseWith(2);
  await expect(sheet(page).getByRole('textbox')).toHaveValue('12');
  await inSheet(page, 'Close').click();
  await expect(amount(page)).toHaveValue('1');

  await refuseWith(5, { bidData: { bid1: 6, bid2: 7, maxBid2: 8 } });
  await expect(inSheet(page, 'Bid $7')).toBeVisible();
  await inSheet(page, 'Close').click();

  for (const code of [3, 4, undefined]) {
    await refuseWith(code);
    await expect(sheet(page)).toBeHidden();
  }

  shop.forgetCalls();
  shop.failCall({ ...BID, status: 500, message: 'Bidding is paused.' });
  await button(page, 'Bid Now').click();
  await expect(words(page, 'Bidding is paused.')).toBeVisible();
  // One more may be left over from the refusals.
  const reloads = () => shop.receivedCalls({ path: '/api/v1/auction/detail/*' }).length;
  await expect.poll(reloads).toBeGreaterThan(0);
});

test('a maximum bid holds off a rival and wins', async ({ page, shop, openAuction }) => {
  const auction = newAuction(shop);
  await openAuction(auction, 'complete');
  await amount(page).fill('30');
  await button(page, 'Max Bid').click();
  await expect(words(page, 'You are winning')).toBeVisible();

  shop.bid({ auction, amount: 20 });
  await expect(words(page, '$21 (3 Bids)').first()).toBeVisible();
  await expect(words(page, 'You are winning')).toBeVisible();

  shop.endAuction({ auction });
  await expect(page.getByText(/^[23]d .* Remaining to pay!$/)).toBeVisible();
  await expect(button(page, /^Buy Now for/)).toBeHidden();
  await button(page, 'Pay Now').click();
  await expect(page).toHaveURL(/\/PaymentOrder/);
});

test('repeated taps on a slow network bid once and buy once', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  await page.clock.install();
  await openAuction(auction, 'pin');

  shop.holdCall(BID);
  await drum(button(page, 'Bid Now'), 8);
  // The live message is there before the response, and has moved the amount on.
  await expect(amount(page)).toHaveValue('2');
  await expect(button(page, 'Max Bid')).toBeDisabled();
  shop.releaseCalls();
  await expect(words(page, 'You are the highest bidder!')).toBeVisible();

  shop.holdCall(BUY_NOW);
  await drum(button(page, 'Buy Now for $18'), 8);
  await expect.poll(() => shop.wins({ customer: 'pin' })).toHaveLength(1);
  shop.releaseCalls();
  await expect(sheet(page)).toContainText('Congratulations!');
  await inSheet(page, 'Pay Now').click();

  await expect(page).toHaveURL(/\/Cart/);
  expect(bidsSent(shop)).toEqual([1]);
  expect(shop.receivedCalls(BUY_NOW)).toHaveLength(1);
});

test('quick taps answer each rival, and never bid against the shopper', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  await page.clock.install();
  await openAuction(auction, 'complete');
  const bidNow = await placeOf(button(page, 'Bid Now'));
  const maxBid = await placeOf(button(page, 'Max Bid'));
  await pauseClock(page);
  const tap = async (gap = 250, place = bidNow) => {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...place);
  };

  for (const rival of [2, 4, 6]) {
    await tap();
    await expect(words(page, 'You are winning')).toBeVisible();
    await expect(button(page, 'Bid Now')).toBeEnabled();
    await tap();
    await tap();
    shop.bid({ auction, amount: rival });
    await expect(amount(page)).toHaveValue(`${rival + 1}`);
  }
  expect(bidsSent(shop)).toEqual([1, 3, 5]);

  // Nobody who taps on reads a jump at once, so the taps only tell of it.
  shop.bid({ auction, amount: 200 });
  await expect(amount(page)).toHaveValue('201');
  for (const gap of [250, 650, 650]) await tap(gap);
  await expect(words(page, 'The amount is now $201. Press again to bid it.')).toBeVisible();
  expect(bidsSent(shop)).toEqual([1, 3, 5]);
  await tap(900);
  await expect(words(page, 'You are winning')).toBeVisible();

  // The war goes on at once.
  shop.bid({ auction, amount: 202 });
  await expect(amount(page)).toHaveValue('203');
  await tap(650);
  await expect(words(page, 'You are winning')).toBeVisible();

  // Nor does it wait for whoever has raised the price themselves.
  shop.bid({ auction, amount: 204 });
  await expect(amount(page)).toHaveValue('205');
  await amount(page).fill('300');
  await tap();
  await expect(amount(page)).toHaveValue('301');
  shop.bid({ auction, amount: 301 });
  await expect(amount(page)).toHaveValue('302');
  await tap(650);
  await expect(words(page, 'You are winning')).toBeVisible();
  expect(bidsSent(shop)).toEqual([1, 3, 5, 201, 203, 300, 302]);

  // A maximum of as much is no repetition.
  await amount(page).fill('302');
  await tap(250, maxBid);
  await expect(sheet(page)).toContainText('Please bid $303 or more.');
});

test('taps on the offer of a sheet bid past a rival at the pace of the finger', async ({
  page,
  shop,
  openAuction,
}) => {
  onlyInBrowser(page);
  const auction = newAuction(shop);
  shop.bid({ auction, amount: 9, isMaximum: true });
  await page.clock.install();
  await openAuction(auction, 'complete');
  await button(page, 'Bid Now').click();
  const offer = button(sheet(page), /^Bid \$/).first();
  const place = await placeOf(offer);
  const height = async () => (await offer.boundingBox())?.y;
  const atRest = await height();
  await pauseClock(page);

  const tap = async (gap: number) => {
    await page.clock.runFor(gap);
    // The sheet slides in whether or not the clock runs.
    await expect.poll(height).toBe(atRest);
    await page.touchscreen.tap(...place);
  };

  for (const amountOffered of [4, 6, 8]) {
    await expect(offer).toHaveText(`Bid $${amountOffered}`);
    if (amountOffered === 8) shop.holdCall(BID);
    await tap(600);
    await expect.poll(() => bidsSent(shop)).toContain(amountOffered);
  }

  // What the next sheet offers has leapt meanwhile.
  await page.clock.runFor(400);
  await expect(sheet(page)).toBeHidden();
  shop.bid({ auction, amount: 100 });
  shop.releaseCalls();
  await expect(offer).toHaveText('Bid $101');
  await tap(900);
  await expect(words(page, 'The amount is now $101. Press again to bid it.')).toBeVisible();
  expect(bidsSent(shop)).toEqual([2, 4, 6, 8]);
  await tap(1000);
  await expect(words(page, 'You are winning')).toBeVisible();
});

test('quick taps replace a lost bid, and find a rival whom a dead connection hides', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  await page.clock.install();
  await openAuction(auction, 'complete');
  const bidNow = await placeOf(button(page, 'Bid Now'));
  await pauseClock(page);
  const tapUntil = (isReached: () => Promise<void>) =>
    expect(async () => {
      await page.clock.runFor(400);
      await page.touchscreen.tap(...bidNow);
      await isReached();
    }).toPass();

  shop.dropCall({ ...BID, times: 1 });
  await tapUntil(() => expect(words(page, 'You are winning')).toBeVisible({ timeout: 500 }));
  expect(bidsSent(shop)).toEqual([1, 1]);

  onlyInBrowser(page);
  // The open poll gets this bid, and the next one never gets a response.
  const polls = '**/v2/subscribe/**';
  await page.route(polls, () => {});
  const dead = page.waitForRequest(polls);
  shop.bid({ auction, amount: 2 });
  await dead;
  await tapUntil(async () => expect(bidsSent(shop)).toEqual([1, 1, 3]));
  await expect(words(page, 'You are winning')).toBeVisible();
  shop.bid({ auction, amount: 4 });
  await tapUntil(async () => expect(bidsSent(shop)).toEqual([1, 1, 3, 5]));
});

test('whoever taps on after a win pays nothing, nor orders on the payment page', async ({
  page,
  shop,
  openAuction,
}) => {
  onlyInBrowser(page);
  const auction = newAuction(shop);
  await page.clock.install();
  await openAuction(auction, 'complete');
  const bidNow = await placeOf(button(page, 'Bid Now'));
  await pauseClock(page);
  const tapOn = async (...gaps: number[]) => {
    for (const gap of gaps) {
      await page.touchscreen.tap(...bidNow);
      await page.clock.runFor(gap);
    }
  };
  await tapOn(250);
  await expect(words(page, 'You are winning')).toBeVisible();
  shop.endAuction({ auction });
  await expect(button(page, 'Pay Now')).toBeVisible();

  await tapOn(250, 400, 1250, 0);
  await expect(button(page, 'Pay Now')).toBeVisible();
  await page.clock.runFor(1500);
  await tapOn(0);
  await expect(page).toHaveURL(/\/PaymentOrder/);
  await expect(button(page, 'Place Order')).toBeVisible();
  await tapOn(200, 200, 0);
  await page.clock.runFor(600);
  expect(shop.newOrders()).toEqual([]);
  await page.clock.resume();
  await button(page, 'Place Order').click();
  await expect.poll(() => shop.newOrders()).toHaveLength(1);
});

test('a maximum is lowered only on request, and a bid without a response locks nothing', async ({
  page,
  shop,
  openAuction,
}) => {
  const auction = newAuction(shop);
  await openAuction(auction, 'complete');
  await amount(page).fill('30');
  await button(page, 'Max Bid').click();
  await expect(words(page, 'You are winning')).toBeVisible();
  if (inBrowser(page)) await page.reload();
  await expect(amount(page)).toHaveValue('2');
  await amount(page).click();
  await amount(page).fill('4');
  await button(page, 'Max Bid').click();
  await expect(sheet(page)).toContainText('Lower your maximum from $30 to $4?');
  await inSheet(page, 'Lower to $4').click();
  await expect.poll(() => shop.receivedCalls(MAX_BID)).toHaveLength(2);

  shop.bid({ auction, amount: 5 });
  await expect(words(page, 'You’ve been outbid')).toBeVisible();
  shop.holdCall({ ...BID, times: 1 });
  await amount(page).fill('6');
  await button(page, 'Bid Now').click();
  await expect.poll(() => bidsSent(shop)).toEqual([6]);
  await expect(button(page, 'Max Bid')).toBeDisabled();
  shop.bid({ auction, amount: 8 });
  await expect(button(page, 'Max Bid')).toBeEnabled();
  await amount(page).fill('9');
  await button(page, 'Bid Now').click();
  await expect(words(page, 'You are winning')).toBeVisible();
  expect(bidsSent(shop)).toEqual([6, 9]);
});

test('on a phone that is twenty minutes fast, an auction still has its ten minutes', async ({
  page,
  shop,
  openAuction,
}) => {
  onlyInBrowser(page);
  await page.clock.install({ time: Date.now() + 20 * 60_000 });
  await openAuction(newAuction(shop));
  await expect(page.getByRole('timer').first()).toHaveText(/^0h 9m \d+s$/);
});

test('live bids return with the app after the connection has died', async ({
  page,
  shop,
  openAuction,
}) => {
  onlyInBrowser(page);
  const auction = newAuction(shop);
  await openAuction(auction);
  // The open poll gets this bid, and the next one never gets a response.
  const polls = '**/v2/subscribe/**';
  await page.route(polls, () => {});
  const dead = page.waitForRequest(polls);
  shop.bid({ auction, amount: 5 });
  await dead;
  await page.unroute(polls);

  const renewed = page.waitForResponse(polls);
  await setVisibility(page, 'hidden');
  await setVisibility(page, 'visible');
  await renewed;
  shop.bid({ auction, amount: 9 });
  await expect(words(page, '$9 (2 Bids)').first()).toBeVisible();
});

test('an auction ends while the app sleeps', async ({ page, shop, openAuction }) => {
  onlyInBrowser(page);
  const auction = newAuction(shop);
  shop.bid({ auction, customer: 'complete' });
  await page.clock.install();
  await openAuction(auction, 'complete');

  // The open poll gets this bid; no message after it arrives.
  await page.route('**/v2/subscribe/**', (route) => route.abort());
  shop.bid({ auction, customer: 'complete', amount: 9, isMaximum: true });
  await page.waitForEvent('requestfailed', (request) => request.url().includes('/subscribe/'));
  await setVisibility(page, 'hidden');
  shop.advanceClock({ seconds: 660 });
  await page.clock.fastForward('11:00');

  await expect(words(page, 'Auction Ended')).toBeVisible();
  await expect(button(page, 'Bid Now')).toBeHidden();
  await expect(words(page, 'Auction Sold!').or(words(page, 'YOU'))).toBeHidden();

  await setVisibility(page, 'visible');
  await expect(words(page, 'YOU')).toBeVisible();
  await expect(button(page, 'Pay Now')).toBeVisible();
});
