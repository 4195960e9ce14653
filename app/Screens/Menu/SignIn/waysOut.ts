/* Where the sign-in page leads, by who asked for it and how it is left. */
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import type { Destination } from '@/foundation/navigation/routes';
import type { Way } from './useLeaving';

export type Exit = 'signedIn' | 'declined';

export interface Visit extends LoginParams {
  /** The route that lies under the sign-in page, if any. */
  beneath?: string;
  /** The guest has typed an address and a card there, and closing it would lose them. */
  isOverCheckout?: boolean;
  /** A wishlist icon has led to this visit. */
  awaitsWishlist?: boolean;
}

type Row = [holds: (visit: Visit) => boolean, way: (visit: Visit) => Way];

const LIST_ROUTES: (string | undefined)[] = ['ProductList', 'SearchProductList'];

/** Going back keeps the list's filters and its place; opening it anew is the second best. */
function toSameList({ beneath, productPLPCatg = {} }: Visit): Way {
  const { title, link, search, url } = productPLPCatg;
  return LIST_ROUTES.includes(beneath) ? 'back' : ['ProductList', { title, link, search, url }];
}

/** A reload leaves no cart under the sign-in page. */
const toCart = ({ beneath }: Visit): Way => (beneath === 'DrawerNavigation' ? ['Cart'] : 'back');

const toAwaited = ({ awaited }: Visit) => [awaited?.name, awaited?.params] as Destination;

/** The pages of these may have closed, so going back is not enough, signed in or not. */
const REOPENED: Row[] = [
  [({ clickfromPLP }) => clickfromPLP === 'fromPLP', toSameList],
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
    ...REOPENED,
    [({ page }) => page === 'ZAAuctionsBidHistoryPage', () => ['ZAAuctionsBidHistoryPage']],
    [({ page }) => page === 'ZAAuctionsFavouritePage', () => ['ZAAuctionsFavouritePage']],
    [({ page }) => page === 'ZAAuctionsWatchListPage', () => ['ZAAuctionsWatchListPage']],
    [({ page }) => page === 'AuctionCart', () => ['Cart', { screen: 'auction' }]],
    [({ awaited }) => awaited !== undefined, toAwaited],
  ],
  declined: [
    [
      ({ sessionEnded, isOverCheckout }) => sessionEnded !== undefined && !isOverCheckout,
      () => ['DrawerNavigation'],
    ],
    ...REOPENED,
  ],
};

/** The first row that holds decides; without one, the way leads back to where the guest came from. */
export function wayOut(exit: Exit, visit: Visit): Way {
  const way = TABLES[exit].find(([holds]) => holds(visit))?.[1];
  return way ? way(visit) : 'back';
}
