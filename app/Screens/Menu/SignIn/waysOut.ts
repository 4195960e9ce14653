/* Where the sign-in page leads, by who asked for it and how it is left. */
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import type { Destination } from '@/foundation/navigation/routes';
import type { Way } from './useLeaving';

export type Exit = 'signedIn' | 'backArrow' | 'backKey';

export interface Visit extends LoginParams {
  /** The route that lies under the sign-in page, if any. */
  beneath?: string;
  /** The guest has typed an address and a card there, and closing it would lose them. */
  isOverCheckout?: boolean;
  /** A wishlist icon has led to this visit. */
  awaitsWishlist?: boolean;
}

type Row = [holds: (visit: Visit) => boolean, way: (visit: Visit) => Way];

const back = (): Way => 'back';
const home = (): Way => ['DrawerNavigation'];

const LIST_ROUTES: (string | undefined)[] = ['ProductList', 'SearchProductList'];

/** Going back keeps the list's filters and its place; opening it anew is the second best. */
function toSameList({ beneath, productPLPCatg = {} }: Visit): Way {
  const { title, link, search, url } = productPLPCatg;
  return LIST_ROUTES.includes(beneath) ? 'back' : ['ProductList', { title, link, search, url }];
}

/** A reload leaves no cart under the sign-in page. */
const toCart = ({ beneath }: Visit): Way => (beneath === 'DrawerNavigation' ? ['Cart'] : 'back');

const toAwaited = ({ awaited }: Visit) => [awaited?.name, awaited?.params] as Destination;

const OVER_CHECKOUT: Row = [({ isOverCheckout }) => isOverCheckout === true, back];

const FROM_LIST: Row = [({ clickfromPLP }) => clickfromPLP === 'fromPLP', toSameList];

/** These get their shopper back, signed in or not. */
const WAITING_CALLERS: Row[] = [
  [({ clickfromPLP }) => clickfromPLP === 'ZAPDP', back],
  [({ fromPageBack }) => fromPageBack === 'FPCProductDetail', back],
  [({ guestFromCart }) => guestFromCart === 'GuestCart', toCart],
  [
    ({ screenName }) => screenName === 'RecentlyOnAir',
    ({ filter }) => ['RecentlyOnAir', { filter }],
  ],
  [
    ({ screenName }) => screenName === 'RecentlyOnAirPLP',
    ({ filter }) => ['LiveTVShow', { filter }],
  ],
];

const TABLES: Record<Exit, Row[]> = {
  signedIn: [
    [({ awaitsWishlist }) => awaitsWishlist === true, () => ['Wishlist']],
    [({ sessionEnded }) => sessionEnded !== undefined, back],
    FROM_LIST,
    ...WAITING_CALLERS,
    [({ page }) => page === 'ZAAuctionsBidHistoryPage', () => ['ZAAuctionsBidHistoryPage']],
    [({ page }) => page === 'ZAAuctionsFavouritePage', () => ['ZAAuctionsFavouritePage']],
    [({ page }) => page === 'ZAAuctionsWatchListPage', () => ['ZAAuctionsWatchListPage']],
    [({ page }) => page === 'AuctionCart', () => ['Cart', { screen: 'auction' }]],
    [({ awaited }) => awaited !== undefined, toAwaited],
  ],
  backArrow: [
    OVER_CHECKOUT,
    [({ clickIcon }) => clickIcon === 'fromWishlist', back],
    [({ isGuestCartAvailable }) => isGuestCartAvailable === true, () => ['Cart']],
    FROM_LIST,
    ...WAITING_CALLERS,
  ],
  backKey: [
    OVER_CHECKOUT,
    [({ beneath }) => beneath === undefined, home],
    FROM_LIST,
    ...WAITING_CALLERS,
  ],
};

/** The first row that holds decides; without one, the way leads home. */
export function wayOut(exit: Exit, visit: Visit): Way {
  const [, way = home] = TABLES[exit].find(([holds]) => holds(visit)) ?? [];
  return way(visit);
}
