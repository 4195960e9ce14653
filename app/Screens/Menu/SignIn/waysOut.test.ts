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
const CASES: [caller: string, visit: Visit, signedIn: Way, declined: Way][] = [
  ['nobody in particular', {}, 'back', 'back'],
  ['a wishlist icon', { clickIcon: 'fromWishlist', awaitsWishlist: true }, ['Wishlist'], 'back'],
  ['the cart, after a wishlist icon', { guestFromCart: 'GuestCart', awaitsWishlist: true, beneath: 'Cart' }, ['Wishlist'], 'back'],
  ['a heart on a list', { ...heart, beneath: 'ProductList' }, 'back', 'back'],
  ['a heart on search results', { ...heart, beneath: 'SearchProductList' }, 'back', 'back'],
  ['a heart on a list that has been closed', heart, sameList, sameList],
  ['a session that has ended', { sessionEnded: 'customer' }, 'back', HOME],
  ['a session that has ended in the checkout', { sessionEnded: 'guest', isOverCheckout: true }, 'back', 'back'],
  ['the cart', { guestFromCart: 'GuestCart', beneath: 'Cart' }, 'back', 'back'],
  ['a cart that a reload has closed', { guestFromCart: 'GuestCart' }, ['Cart'], ['Cart']],
  ['recently on air', { screenName: 'RecentlyOnAir', filter }, onAir, onAir],
  ['the live TV tab', { screenName: 'RecentlyOnAirPLP', filter }, liveTab, liveTab],
  ['the bid history', { page: 'ZAAuctionsBidHistoryPage' }, ['ZAAuctionsBidHistoryPage'], 'back'],
  ['the favourites', { page: 'ZAAuctionsFavouritePage' }, ['ZAAuctionsFavouritePage'], 'back'],
  ['the watch list', { page: 'ZAAuctionsWatchListPage' }, ['ZAAuctionsWatchListPage'], 'back'],
  ['the protected auction cart', { page: 'AuctionCart' }, ['Cart', { screen: 'auction' }], 'back'],
  ['the orders', { awaited: { name: 'OrderHistory', params: { orderTab: 1 } } }, ['OrderHistory', { orderTab: 1 }], 'back'],
];

test.each(CASES)('asked by %s', (_caller, params, signedIn, declined) => {
  const visit = { beneath: 'DrawerNavigation', ...params };
  expect([wayOut('signedIn', visit), wayOut('declined', visit)]).toEqual([signedIn, declined]);
});
