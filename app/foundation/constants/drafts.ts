/* The names of drafts that several pages share. */
import type { CartType } from './kinds';

/**
 * What was typed and chosen on the way to an order. Won auctions can be paid one by one, so what is meant
 * for some of them is named after the first.
 */
export const checkoutDraft = (cart: CartType | null | undefined, win = '') =>
  `checkout of ${cart ?? ''} ${win}`;
