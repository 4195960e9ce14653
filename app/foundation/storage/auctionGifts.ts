import { createEntry } from './entry';
import { encrypted } from './forms';

export interface TypedGift {
  text: string;
  /** The skus in the order. */
  items: string[];
}

/**
 * The gift messages that were typed for won auctions, of which the back end holds only the last. They
 * outlive the app, but not a sign-out.
 */
export const auctionGifts = createEntry<TypedGift[]>('auctionGifts', { form: encrypted });
