/*
 * Sends a steady stream of bids to a few auctions near the top of the list and measures how
 * smoothly the page draws them and what each costs the processor. Both sides first wait for a live
 * subscription, then share `watchBids`, which finishes by checking that the page shows the shop's
 * latest figures.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { tab } from '../../e2e/support/controls.ts';
import { AUCTIONS } from '../../shop/seed/auctions.ts';
import type { Measure, Phone } from '../measure.ts';
import { type FrameReadings, framesDuring, processorTimeOf } from '../probes.ts';

const BIDS_A_SECOND = 50;
const SECONDS = 5;

/** All bids go to the top of the list, so that most of them change a card that is drawn. */
const CONTESTED = 4;

/**
 * Matches only a subscribe request whose `tt` starts with a digit other than 0, so one with `tt=0`
 * does not count.
 */
const untilSubscribed = (page: Page) =>
  page.waitForRequest(new RegExp(`/subscribe/.*${AUCTIONS.endingSoon}.*[?&]tt=[1-9]`));

async function watchBids({ page, shop }: Phone) {
  const list = page.getByTestId('auction-list');
  // Leaves out auctions that end before `endingSoon` and takes the next four, soonest first.
  const contested = shop
    .auctions()
    .filter(({ endsAt }) => endsAt >= shop.auction({ auction: AUCTIONS.endingSoon }).endsAt)
    .sort((one, other) => one.endsAt - other.endsAt)
    .slice(0, CONTESTED);
  await list.getByText(contested[0]!.name).waitFor();
  // Pictures are still arriving, and the open poll rules out waiting for an idle network.
  await list
    .locator('img')
    .evaluateAll((pictures: HTMLImageElement[]) =>
      Promise.all(pictures.slice(0, 8).map((picture) => picture.decode())),
    );

  async function sendBids() {
    const start = performance.now();
    for (let bid = 0; bid < BIDS_A_SECOND * SECONDS; bid++) {
      // Each bid is timed from the start, not from the bid before, so delays do not add up: bid
      // 100 is due after 2,000 ms. A bid that is already late waits 0 ms.
      await sleep(Math.max(0, start + (bid * 1000) / BIDS_A_SECOND - performance.now()));
      shop.bid({ auction: contested[bid % CONTESTED]!.id });
    }
  }
  // The 250 bids are sent twice, once for each probe, so the shop receives 500 in all.
  const frames = await framesDuring(page, sendBids);
  const processorTime = await processorTimeOf(page, sendBids);

  // A page that missed its messages would have had the smoothest frames.
  const { currentBid, bidCount } = shop.auction({ auction: AUCTIONS.endingSoon });
  await list.getByText(`$${currentBid} (${bidCount} Bids)`).first().waitFor();
  return { ...frames, 'processor time a bid, ms': processorTime / (BIDS_A_SECOND * SECONDS) };
}

export const measure: Measure<keyof FrameReadings | 'processor time a bid, ms'> = {
  title: 'Auctions: the landing list while fifty live bids a second arrive',
  async app(phone) {
    // The wait is set up before the app opens, because `waitForRequest` does not see requests made
    // earlier.
    const subscribed = untilSubscribed(phone.page);
    await phone.openApp('/', { as: 'complete' });
    await tab(phone.page, 'Auctions').click();
    await subscribed;
    return watchBids(phone);
  },
  async bare(phone) {
    const subscribed = untilSubscribed(phone.page);
    await phone.openBarePage('liveBids');
    await subscribed;
    return watchBids(phone);
  },
  aim: {
    text: 'no frame over 50 ms at normal processor speed',
    // Only the app is judged; the bare page's figures are there for comparison.
    isMet: (app) => app['frames over 50 ms'] === 0,
  },
};
