import type { RouteName } from '@/foundation/navigation/routes';

/** Shown in the address bar by their names, so that a reload leads back to them. */
export const PAGES_BY_NAME: RouteName[] = [
  'Account',
  'AddressBookPage',
  'AuctionWatchListPage',
  'AutoPay',
  'AutoPayBillingDetailsPage',
  'AutoPayPaymentMethodPage',
  'AutoPayShippingDetailsPage',
  'BidHistoryPage',
  'BuyGiftCard',
  'Cart',
  'Categories',
  'ChangePinPassword',
  'DeleteMarvixAccount',
  'FastBuy',
  'FastBuyBillingDetailsPage',
  'FastBuyPaymentMethodPage',
  'FastBuyShippingDetailsPage',
  'ForgotPassword',
  'GiftCard',
  'HomeAuctions',
  'LiveTVShow',
  'Login',
  'ManageAuction',
  'Notification',
  'OrderHistory',
  'Profile',
  'RecentlyOnAir',
  'RedeemGiftCard',
  'Register',
  'SavePayment',
  'Search',
  'StoreCredit',
  'Stream',
  'Wishlist',
  'ZAAuctionAutoPay',
  'ZAAuctionsBidHistory',
  'ZAAuctionsFavourite',
  'ZAAuctionsWatchList',
];

type PathRow = [route: RouteName, pattern: string];

/**
 * The web shop's pages that the app has too: phones open them in the app, and all others in the
 * browser. ":name" stands for any one segment and becomes that parameter; with a "?" it may be
 * absent.
 */
export const WEB_SHOP_PATHS: PathRow[] = [
  ['ResetPassword', ':title?/setpassword'],
  ['Profile', ':my-account?/profile'],
  ['EProfile', 'my-account/editProfile'],
  ['StoreCredit', ':title?/:title2?/store-credits'],
  ['StoreCreditBalance', ':title?/:title2?/StoreCredit-Balance'],
  ['FastBuy', ':title?/fastbuy/settings'],
  ['FastBuySettings', ':title?/FastBuy-Settings'],
  ['AutoPay', ':title?/auto-pay'],
  ['AutoPaySettings', ':title?/AutoPay-Show'],
  ['ChangePassword', ':title?/Password'],
  ['ChangePin', ':title?/changePin'],
  ['ChangePinPassword', ':title?/changePinPassword'],
  ['AddressBookPage', ':title?/addressbook'],
  ['Address_BookPage', ':title?/address-book'],
  ['SavePayment', ':title?/payment-details'],
  ['WalletPage', ':title?/wallet'],
  ['ProductList', ':title?/c/:link'],
  ['SearchProductList', ':title?/search'],
  ['ProductDetail', ':title?/:title2?/p/:sku'],
  ['Wishlist', ':title?/wishlist'],
  ['Cart', ':title?/cart'],
  ['AuctionCart', ':title?/auction-cart'],
  ['OrderHistory', ':title?/orders'],
  ['SVOrderHistory', ':title?/svOrders'],
  ['OrderDetails', ':title?/Order-Details'],
  ['BidHistoryPage', ':title?/bid-history'],
  ['ZAAuctionsBidHistoryPage', ':title?/Auction-BidHistory'],
  ['ZAAuctionsWatchListPage', ':title?/Auction-WatchList'],
  ['ZAAuctionsFavouritePage', ':title?/Auction-FavoriteList'],
  ['ZelvaAuction', ':title?/online-auctions'],
  ['ZelvaAuctionProductDetail', 'auction'],
  [
    'ZelvaAuctionProductDetailShow',
    ':title?/:title2?/:title3?/:title4?/:title5?/AuctionProduct-ShowDetails',
  ],
  ['BuyGiftCard', ':title?/gift-card.html'],
  ['RedeemGiftCard', ':title?/giftcard.html'],
  ['Giveaway', ':title?/:title2?/giveaway/:title3?'],
  ['Giveaways', ':title?/:title2?/giveaways/:title3?'],
  ['Login', ':title?/login'],
  ['LoginPage', ':title?/Login-Show'],
  ['LiveTVShow', ':title?/livetv'],
  ['auctionsCategory', 'online-auction'],
  ['Stream', ':title?/:title2?/LiveStreaming/:title3?'],
];

/** Every address that the app understands. The first row that covers the whole path wins. */
export const PATH_TABLE: PathRow[] = [
  ...WEB_SHOP_PATHS,
  // A reload of the checkout leads back to the cart.
  ['Cart', 'PaymentOrder'],
  ...PAGES_BY_NAME.map((name): PathRow => [name, name]),
  // Last, because it covers every single segment.
  ['Home', ':title'],
];
