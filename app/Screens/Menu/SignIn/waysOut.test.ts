import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';
import type { Way } from './useLeaving';
import { type Visit, wayOut } from './waysOut';

const HOME: Way = ['DrawerNavigation'];
const filter: RecentlyOnAirFilter = { id: 'last24Hours', text: '24 h', link: '24', selected: true };
const onAir: Way = ['RecentlyOnAir', { filter }];
const liveTab: Way = ['LiveTVShow', { filter }];
const list = { title: 'Opals', link: 'gems', search: 'opal & gold', url: '/gems?pmax=50' };
const heart: Visit = { clickfromPLP: 'fromPLP', productPLPCatg: { ...list, page: 3 } };
const sameList: Way = ['ProductList', list];

// prettier-ignore
const CASES: [caller: string, visit: Visit, signedIn: Way, backArrow: Way, backKey: Way][] = [
  ['nobody in particular', {}, HOME, HOME, HOME],
  ['a wishlist icon', { clickIcon: 'fromWishlist', awaitsWishlist: true }, ['Wishlist'], 'back', HOME],
  ['the cart, after a wishlist icon', { guestFromCart: 'GuestCart', awaitsWishlist: true, beneath: 'Cart' }, ['Wishlist'], 'back', 'back'],
  ['a heart on a list', { ...heart, beneath: 'ProductList' }, 'back', 'back', 'back'],
  ['a heart on search results', { ...heart, beneath: 'SearchProductList' }, 'back', 'back', 'back'],
  ['a heart on a list that has been closed', heart, sameList, sameList, sameList],
  ['a session that has ended', { sessionEnded: 'customer' }, 'back', HOME, HOME],
  ['a product', { fromPageBack: 'FPCProductDetail' }, 'back', 'back', 'back'],
  ['an auction', { clickfromPLP: 'ZAPDP', auctionCode: '77' }, 'back', 'back', 'back'],
  ['a full cart', { guestFromCart: 'GuestCart', isGuestCartAvailable: true, beneath: 'Cart' }, 'back', ['Cart'], 'back'],
  ['a cart that a reload has closed', { guestFromCart: 'GuestCart', isGuestCartAvailable: true }, ['Cart'], ['Cart'], ['Cart']],
  ['an empty cart', { guestFromCart: 'GuestCart', isGuestCartAvailable: false, beneath: 'Cart' }, 'back', 'back', 'back'],
  ['the auction cart', { cartType: 'auction', isGuestCartAvailable: true }, HOME, ['Cart'], HOME],
  ['recently on air', { screenName: 'RecentlyOnAir', filter }, onAir, onAir, onAir],
  ['the live TV tab', { screenName: 'RecentlyOnAirPLP', filter }, liveTab, liveTab, liveTab],
  ['the bid history', { page: 'ZAAuctionsBidHistoryPage' }, ['ZAAuctionsBidHistoryPage'], HOME, HOME],
  ['the favourites', { page: 'ZAAuctionsFavouritePage' }, ['ZAAuctionsFavouritePage'], HOME, HOME],
  ['the watch list', { page: 'ZAAuctionsWatchListPage' }, ['ZAAuctionsWatchListPage'], HOME, HOME],
  ['the protected auction cart', { page: 'AuctionCart' }, ['Cart', { screen: 'auction' }], HOME, HOME],
  ['the orders', { awaited: { name: 'OrderHistory', params: { orderTab: 1 } } }, ['OrderHistory', { orderTab: 1 }], HOME, HOME],
  ['a link over the checkout', { isOverCheckout: true }, HOME, 'back', 'back'],
  ['recently on air, with nothing beneath', { screenName: 'RecentlyOnAir', filter, beneath: undefined }, onAir, onAir, HOME],
];

test.each(CASES)('asked by %s', (_caller, params, signedIn, backArrow, backKey) => {
  const visit = { beneath: 'DrawerNavigation', ...params };
  expect({
    signedIn: wayOut('signedIn', visit),
    backArrow: wayOut('backArrow', visit),
    backKey: wayOut('backKey', visit),
  }).toEqual({ signedIn, backArrow, backKey });
});
