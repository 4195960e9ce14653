import type { WishlistCollection } from '@/foundation/records/wishlist';

export type CartParams = { cartType?: 'fpc' | 'auction'; screen?: string };

export type WishlistParams = {
  cartType?: CartParams['cartType'];
  screen?: string;
  /** Shown in place of the customer's wishlist. */
  collection?: WishlistCollection;
};
