import { AppConfiguration } from '@/foundation/configuration';
import { pathOf, readLink } from './readLink';

const WEB_SHOP = AppConfiguration.deepLinkBseUrl;
const AUCTION_CART = { cartType: 'auction', screen: 'auction' };

test.each([
  [`${WEB_SHOP}/en/cart?a=1`, '/en/cart?a=1'],
  [WEB_SHOP, ''],
  ['marvixrn://orders', 'orders'],
  ['marvixrn:///orders', 'orders'],
  ['marvixrn:/orders', 'orders'],
  [`${WEB_SHOP}.evil.example/cart`, undefined],
  [`https://evil.example/?next=${WEB_SHOP}/cart`, undefined],
])('the path of %s is %s', (address, path) => {
  expect(pathOf(address)).toBe(path);
});

test.each([
  ['/en/profile', 'Profile'],
  ['/my-account/profile', 'Profile'],
  ['/my-account/editProfile', 'EProfile'],
  ['/en/us/store-credits', 'StoreCredit'],
  ['/StoreCredit-Balance', 'StoreCreditBalance'],
  ['/en/fastbuy/settings', 'FastBuy'],
  ['/FastBuy-Settings', 'FastBuySettings'],
  ['/auto-pay', 'AutoPay'],
  ['/AutoPay-Show', 'AutoPaySettings'],
  ['/Password', 'ChangePassword'],
  ['/changePin', 'ChangePin'],
  ['/changePinPassword', 'ChangePinPassword'],
  ['/addressbook', 'AddressBookPage'],
  ['/address-book', 'Address_BookPage'],
  ['/payment-details', 'SavePayment'],
  ['/wallet', 'WalletPage'],
  ['wishlist', 'Wishlist'],
  ['//en//wishlist/', 'Wishlist'],
  ['/bid-history', 'BidHistoryPage'],
  ['/Auction-BidHistory', 'ZAAuctionsBidHistoryPage'],
  ['/Auction-WatchList', 'ZAAuctionsWatchListPage'],
  ['/Auction-FavoriteList', 'ZAAuctionsFavouritePage'],
  ['/gift-card.html', 'BuyGiftCard'],
  ['/giftcard.html', 'RedeemGiftCard'],
  ['/login', 'Login'],
  ['/login#form', 'Login'],
  ['/en/Login-Show', 'LoginPage'],
  ['/livetv', 'LiveTVShow'],
  ['/online-auction', 'auctionsCategory'],
  ['/Cart', 'Cart'],
  ['/PaymentOrder', 'Cart'],
  ['/WISHLIST', 'Home'],
])('%s opens %s', (path, name) => {
  expect(readLink(path)?.place?.name).toBe(name);
});

test.each([
  ['/50%-off', 'Home', undefined],
  ['/wishlist?collection=x', 'Wishlist', undefined],
  ['/login?isGuestCartAvailable=true&expressPaypal=true&paypalorderId=9', 'Login', undefined],
  ['/livetv?openPopup=open&email=a@b.example', 'LiveTVShow', undefined],
  ['/wallet?fromPageName=orderDetails&fullOrderDetils=x', 'WalletPage', undefined],
  [
    '/setpassword?Token=a%2Bb==&email=ann%40example.com&email=x&isPin=true&title=x',
    'ResetPassword',
    { Token: 'a+b==', email: 'ann@example.com', isPin: 'true' },
  ],
  [
    '/Fine%20Rings/c/rings?metal=gold',
    'ProductList',
    { url: '/Fine%20Rings/c/rings?metal=gold', isDeepLink: true },
  ],
  ['c/rings?ref=auctions', 'ProductList', { url: 'c/rings?ref=auctions', isDeepLink: true }],
  [
    '/search?text=black+%26+gold',
    'SearchProductList',
    { search: 'black%20%26%20gold', isDeepLink: true },
  ],
  ['/en/search', 'SearchProductList', { search: '', isDeepLink: true }],
  ['/en/ring/p/123.html', 'ProductDetail', { sku: '123' }],
  ['/p/123?filter=x&screenName=LiveTVShow', 'ProductDetail', { sku: '123' }],
  ['/en/cart?screen=auction', 'Cart', { cartType: 'fpc' }],
  ['/cart?cartType=zelvaauction', 'AuctionCart', AUCTION_CART],
  ['/PaymentOrder?cartType=zelvaauction', 'AuctionCart', AUCTION_CART],
  ['/auction-cart', 'AuctionCart', AUCTION_CART],
  ['orders', 'OrderHistory', { orderTab: 1 }],
  ['/en/svOrders', 'SVOrderHistory', { orderTab: 2 }],
  ['/Order-Details?orderID=77&x=1', 'OrderDetails', { id: '77' }],
  [
    '/Order-Details?orderID=77&orderType=Stavio',
    'OrderDetails',
    { id: '77', orderItemType: { orderType: 'Stavio' } },
  ],
  ['/Order-Details', 'OrderDetails', {}],
  [
    '/en/giveaway/may?a=1',
    'Giveaway',
    { title: 'Sweepstake', link: `${WEB_SHOP}/en/giveaway/may?a=1` },
  ],
  ['giveaways', 'Giveaways', { title: 'Sweepstake', link: `${WEB_SHOP}/giveaways` }],
  ['/auction?auctionid=9', 'ZelvaAuctionProductDetail', { auctionZAId: '9', isGoBack: true }],
  [
    '/a/b/c/d/e/AuctionProduct-ShowDetails?auctionid=9',
    'ZelvaAuctionProductDetailShow',
    { auctionZAId: '9', isGoBack: true },
  ],
  ['/online-auctions', 'ZelvaAuction', { isDeepLink: true }],
  ['/en/online-auctions?utm_source=mail', 'ZelvaAuction', { isDeepLink: true }],
  [
    '/online-auctions?productname=ruby+ring&metal=Gold&categoryname=Rings&utm_source=mail',
    'ZelvaAuctionSearchResult',
    { search: 'ruby ring', filter: 'categoryname=Rings:metal=Gold', isDeepLink: true },
  ],
  [
    '/online-auctions?productname=',
    'ZelvaAuctionSearchResult',
    { search: '', filter: '', isDeepLink: true },
  ],
  [
    '/online-auctions?metal=Gold&Stone=Ruby&Stone=Opal',
    'ZelvaAuctionCategoryResult',
    { category: 'Stone=Ruby,Opal:metal=Gold', title: '' },
  ],
  [
    '/online-auction?category=metal%3DGold&screen=Cart',
    'auctionsCategory',
    { category: 'metal=Gold' },
  ],
  ['/en/LiveStreaming/today?link=https://evil.example', 'Stream', undefined],
])('%s opens %s with %j', (path, name, params) => {
  expect(readLink(path)?.place).toEqual({ name, params });
});

test.each([
  ['12-rings', 'categoryname=Rings'],
  ['12-home-decor', 'categoryname=home-decor'],
  ['12-wrist-watch-holder', 'categoryname=Wrist Watches'],
  ['12-buynow', 'buyItNow=Yes'],
  [
    '12-rings?page=2&sortname=Product+Name+by+Alphabet+Z-A',
    'categoryname=Rings&sortBy=SORT_BY_PRODUCT_NAME_DESCENDING',
  ],
  ['12-rings?sortname=Ending+Soon', 'categoryname=Rings'],
])('the auction category %s is %s', (slug, category) => {
  expect(readLink(`/en/c/auctions-category-${slug}`)?.place).toEqual({
    name: 'auctionsCategory',
    params: { category },
  });
});

test.each(['', '/', '/?utm_source=mail', '/two/unknown', '/a/b/cart', '/en/auction'])(
  '"%s" is no link of the app',
  (path) => {
    expect(readLink(path)).toBeUndefined();
  },
);

test.each(['/setpassword?email=ann%40example.com', '/setpassword?Token=', '/auction'])(
  '%s opens nothing, but has a campaign',
  (path) => {
    expect(readLink(path)).toEqual({ place: undefined, campaign: {} });
  },
);

test('a campaign holds the fields that have a value, and nothing else', () => {
  const link = readLink('/cart?utm_source=mail&utm_medium=&utm_campaign=May+sale&utm_term=x');
  expect(link?.campaign).toStrictEqual({ utm_source: 'mail', utm_campaign: 'May sale' });
});
