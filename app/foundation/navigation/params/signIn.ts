import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';
import type { Place } from '../routes';
import type { CartParams } from './cart';
import type { ProductListParams } from './catalogue';
import type { ExpressPaypalParams } from './checkout';

/** Who sent the guest to sign in, which decides where the sign-in page leads. */
export type LoginParams = ExpressPaypalParams & {
  /** The protected page that sent the guest here, if another one is to open in its stead. */
  page?: PageAfterLogin;
  /** The protected page itself. */
  awaited?: Place;
  clickIcon?: 'fromWishlist';
  /** Whose session the back end has ended, if that is why the page has opened. */
  sessionEnded?: 'customer' | 'guest';
  /** A product list, with `productPLPCatg`, or an auction's page, with `auctionCode`. */
  clickfromPLP?: 'fromPLP' | 'ZAPDP';
  productPLPCatg?: ProductListParams & { page?: number };
  auctionCode?: string;
  guestFromCart?: 'GuestCart';
  /** The guest's cart holds products: the page offers to check out without an account. */
  isGuestCartAvailable?: boolean;
  cartType?: CartParams['cartType'];
  screen?: 'Cart';
  /** The recently-on-air page, or its widget on the live TV tab. */
  screenName?: 'RecentlyOnAir' | 'RecentlyOnAirPLP';
  filter?: RecentlyOnAirFilter;
};

export type PageAfterLogin =
  | 'AuctionCart'
  | 'ZAAuctionsBidHistoryPage'
  | 'ZAAuctionsFavouritePage'
  | 'ZAAuctionsWatchListPage';

export type RegisterParams = { clickfromPDP?: 'ZAPDP'; auctionCode?: string };

export type ResetPasswordParams = { Token: string; email?: string; isPin?: string };
