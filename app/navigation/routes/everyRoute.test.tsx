/* Runs under both the Android and the iOS preset. */
import { screen } from '@testing-library/react-native';
import { AppLinks } from '@/foundation/constants/retailer';
import { isAuctionPage } from '@/foundation/navigation/places';
import type { Destination, RouteName, RouteParams } from '@/foundation/navigation/routes';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { hasWebView } from '@/testing/facilities/webView';
import { hasLabel, type Landmark, untilShown } from '@/testing/landmarks';
import { currentRoute, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { press } from '@/testing/shopper';
import { notable } from '../../../shop/catalogue/notable.ts';
import { AUCTIONS } from '../../../shop/seed/auctions.ts';

/** What each route shows. One that takes parameters also says what it shows without them. */
type Pages = {
  [Name in RouteName]: [Landmark] | [Landmark, params: RouteParams[Name], without: Landmark];
};

const NOT_FOUND = "We couldn't find this page";
const NO_AUCTION = "We couldn't find this auction";
const NO_ITEMS = 'No items available';

const { sku, name } = notable.plain;
const product = { sku, name };
const auction = { auctionZAId: AUCTIONS.ledByRival };
const rings = { category: 'categoryname=Rings', title: 'Ring Auctions' };
const webPage = { title: 'FAQs', link: AppLinks.faq };
const order = { orderNumber: 'MX1' } as PlacedOrder;
const address = {
  pageTitle: 'New Address',
  isShippingAddress: true,
  isBillingAddress: false,
  isNewAddress: true,
};

const PAGES: Pages = {
  DrawerNavigation: ['Flash Sale'],
  Home: ['Flash Sale'],
  Categories: ['Handbags'],
  LiveTVShow: ['Send a message to the host!'],
  Auctions: [/Isolde/],
  Stream: [hasWebView],

  HomeAuctions: [/Isolde/],
  ZAAuctionsPDP: [/Nightfall/, auction, NO_AUCTION],
  ZAAuctionsWatchList: [/Full Moon/],
  ZAAuctionsFavourite: ['Favorites'],
  ZAAuctionsBidHistory: [/Tango/],
  ZAAuctionAutoPay: ['Pay for your wins automatically'],
  auctionsSearch: [/Nightfall Women/, { search: 'Nightfall' }, NO_ITEMS],
  auctionsCategory: ['Ring Auctions', rings, /Isolde/],

  Walkthrough: ['Low Cost Shopping'],
  Splash: [/All rights reserved/],
  LanguageSelection: ['Choose Your Preferred Language'],
  StaticWeb: [hasWebView, webPage, NOT_FOUND],
  Giveaway: [hasWebView, webPage, NOT_FOUND],
  Giveaways: [hasWebView, webPage, NOT_FOUND],

  Login: ['Remember Me'],
  LoginPage: ['Remember Me'],
  Register: ['Sign Up with Marvix'],
  ForgotPassword: ['Forgot Password / PIN?'],
  ResetPassword: ['Set your new Password', { Token: 'token' }, NOT_FOUND],

  Account: ['Account Settings'],
  Profile: ['Receiving Offers By'],
  EProfile: ['Receiving Offers By'],
  Notification: ['Deals and Offers'],
  ChangePinPassword: ['Change Password'],
  ChangePin: ['Change Password'],
  ChangePassword: ['Change Password'],
  DeleteMarvixAccount: ['Delete Marvix Account'],

  ProductList: ['Sort', { title: 'Rings', link: 'rings' }, NOT_FOUND],
  SearchProductList: ['Sort', { search: 'ruby' }, NOT_FOUND],
  Search: ['Search Suggestions'],
  Sale: [hasLabel('Menu')],
  ProductDetail: ['Available Offers', { sku }, "We couldn't find this product"],
  FullScreenVideoPlayer: [
    hasLabel('Loading'),
    { video: 'https://media.example/ring.mp4' },
    "We couldn't play this video.",
  ],
  ProductReviewRating: [/^Customer Reviews/, { sku, product }, NOT_FOUND],
  ProductQuestionAnswer: ['Post Your Question', { sku, product }, NOT_FOUND],
  WriteAReview: ['How would you rate it?', { productSKU: sku, product }, NOT_FOUND],

  Cart: ['Secure Checkout'],
  AuctionCart: [/Tango/, { cartType: 'auction', screen: 'auction' }, 'Your cart is empty'],
  Wishlist: [/Dewdrop/],
  AddWishlist: [/Dewdrop/],
  Collection: ['New Collection'],
  PaymentOrder: ['Place Order', { cartType: 'fpc', screen: 'Cart' }, 'There is nothing to pay for'],
  OrderConfirmation: ['MX1', { order }, NOT_FOUND],
  ApplePay: ['Apple Pay'],
  GooglePay: ['Pay with Google Pay'],
  PaypalPay: ['PayPal'],

  LiveTV: ['Send a message to the host!'],
  FullScreenLiveTV: [hasLabel('Loading')],
  PipScreenLiveTV: [hasLabel('Loading')],
  ProgramGuidePage: ['Program Guide'],
  RecentlyOnAir: ['Last 24 Hours'],

  ZelvaAuction: [/Isolde/],
  ZelvaAuctionProductDetail: [/Nightfall/, auction, NO_AUCTION],
  ZelvaAuctionProductDetailShow: [/Nightfall/, auction, NO_AUCTION],
  ZelvaAuctionCategoryResult: ['Ring Auctions', rings, /Isolde/],
  ZelvaAuctionSearchResult: [/Nightfall Women/, { search: 'Nightfall' }, NO_ITEMS],
  ManageAuction: ['Manage Auction'],
  ZAAuctionsBidHistoryPage: [/Tango/],
  BidHistoryPage: [/Tango/],
  AuctionWatchListPage: [/Full Moon/],
  ZAAuctionsWatchListPage: [/Full Moon/],
  ZAAuctionsFavouritePage: ['Favorites'],

  OrderHistory: [/^Order ID/],
  SVOrderHistory: [/^Order ID/, { orderTab: 2 }, /^Order ID/],
  OrderDetails: [/MX48200020/, { code: 'MX48200020' }, 'No Order Details Available'],
  Orders: ['Good to see you again.'],
  OrderCancelPage: ['Cancel Order'],
  TrackOrderWeb: ['Track Order'],
  ReturnOrderWeb: ['Return Order'],

  AddressBookPage: [/Juniper Hollow/],
  Address_BookPage: [/Juniper Hollow/],
  AddressBook: ['Address Book'],
  AddAddress: ['New Address', address, NOT_FOUND],
  BillingDetailsScreen: ['Billing Details'],
  SavePayment: [/4242$/],
  WalletPage: [/4242$/],
  'Store Credit': ['$25.00'],
  StoreCredit: ['$25.00'],
  StoreCreditBalance: ['$25.00'],
  GiftCard: ['Redeem Gift Card'],
  BuyGiftCard: ['Physical Gift Cards'],
  RedeemGiftCard: ['Redeem Your Gift Card'],

  FastBuy: ['Enabled'],
  FastBuySettings: ['Enabled'],
  FastBuyShippingDetailsPage: ['Default Shipping Method'],
  FastBuyBillingDetailsPage: ['Add new Billing Address'],
  FastBuyPaymentMethodPage: [/4242$/],
  AutoPay: ['Pay for your wins automatically'],
  AutoPaySettings: ['Pay for your wins automatically'],
  AutoPayShippingDetailsPage: ['Default Shipping Method'],
  AutoPayBillingDetailsPage: ['Add new Billing Address'],
  AutoPayPaymentMethodPage: [/4242$/],
};

const FOR_GUESTS = ['Login', 'LoginPage', 'Register'];
const ROUTES = Object.keys(PAGES) as RouteName[];

let errorLog: jest.SpyInstance;
beforeEach(() => {
  errorLog = jest.spyOn(console, 'error');
});
afterEach(() => errorLog.mockRestore());

/** An error boundary hides a crash from the shopper, but logs it. */
const crashes = () => errorLog.mock.calls.filter(([words]) => words === 'Rendering failed:');

const mainHeadings = () =>
  screen.queryAllByRole('heading').filter(({ props }) => props['aria-level'] === 1);

test.each(ROUTES)('%s opens', async (route) => {
  const [landmark, params] = PAGES[route];
  const opened = await openShop({ as: FOR_GUESTS.includes(route) ? 'guest' : 'complete' });
  opened.shop.putInCart({ customer: 'complete', sku });

  await renderApp(opened, [route, params] as Destination);
  await untilShown(landmark);
  await opened.networkIdle();

  expect(crashes()).toEqual([]);
  expect(screen.queryAllByText(/undefined|NaN|\[object/)).toEqual([]);
  // A sheet hides the page beneath it, and has a heading of its own.
  if (route !== 'LanguageSelection') expect(mainHeadings()).toHaveLength(1);
});

test.each(ROUTES.filter((route) => PAGES[route].length > 1))(
  '%s opens without its parameters, and leads back',
  async (route) => {
    const [, , without] = PAGES[route];
    await openApp({ as: 'complete', at: [route] as Destination });
    await untilShown(without!);

    await press(/^(Back|Leave full screen)$/);
    expect(currentRoute().name).toBe(isAuctionPage(route) ? 'HomeAuctions' : 'Home');
    expect(crashes()).toEqual([]);
  },
);
