import type { BidHistoryRow } from '../records/auction';
import type { AuctionCartLine } from '../records/cart';
import { createEntry } from './entry';
import { json } from './forms';

// The won auctions that a customer has ticked for payment. A sign-out removes both.

export const auctionCartSelection = createEntry<AuctionCartLine[]>('selectDataSkuData', {
  form: json,
  // The checkout pays for whatever is stored here.
  failure: 'passed',
});

export const bidHistorySelection = createEntry<BidHistoryRow[]>('selectDataSkuDataForBidHistory', {
  form: json,
});

/**
 * By which the gift message in the auction cart is known again, with the wins that it is for. It says nothing
 * of its customer, and so outlasts a sign-out, as the message does.
 */
export const giftedWins = createEntry<string[]>('giftedWins', { form: json });
