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
