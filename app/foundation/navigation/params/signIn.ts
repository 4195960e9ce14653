import type { Place } from '../routes';
import type { CartParams } from './cart';
import type { ExpressPaypalParams } from './checkout';

export type LoginParams = ExpressPaypalParams & {
  /** The protected page that has sent the guest here. It closes if the sign-in page was open already. */
  awaited?: Place;
  /** The guest wants to see the wishlist. */
  clickIcon?: 'fromWishlist';
  /** Whose session the back end has ended, if that is why the page has opened. */
  sessionEnded?: 'customer' | 'guest';
  guestFromCart?: 'GuestCart';
  /** The guest's cart holds products: the page offers to check out without an account. */
  isGuestCartAvailable?: boolean;
  cartType?: CartParams['cartType'];
  screen?: 'Cart';
};

export type ResetPasswordParams = { Token: string; email?: string; isPin?: string };
