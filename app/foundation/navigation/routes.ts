/*
 * Maps route names to the parameters their screens take, and derives from that the types that
 * navigation calls are checked against. Three maps follow the navigators: the root stack, the
 * tabs, and the pages inside the Auctions tab; their intersection gives the full set of names.
 * Destination ties a name to its own parameters, so that a product page can't be asked for without
 * a sku, while Place accepts a record of any shape. The sign-in parameters import Place from here
 * in turn, which is harmless because both sides import types only.
 */
import type * as Auctions from './params/auctions';
import type * as Cart from './params/cart';
import type * as Catalogue from './params/catalogue';
import type * as Checkout from './params/checkout';
import type * as LiveTv from './params/liveTv';
import type * as Orders from './params/orders';
import type * as SignIn from './params/signIn';
import type * as Wallet from './params/wallet';
import type * as WebPages from './params/webPages';

/**
 * No property can be set on a record of this type, so only an empty one fits.
 */
export type NoParams = Record<string, never>;

/** The pages of the root stack, which cover the tabs. */
export type RootRoutes = {
  DrawerNavigation: NoParams;
  Walkthrough: NoParams;
  Splash: NoParams;
  LanguageSelection: NoParams;
  ApplePay: NoParams;
  GooglePay: NoParams;
  PaypalPay: NoParams;
  AutoPay: NoParams;
  Register: NoParams;
  Login: SignIn.LoginParams;
  ForgotPassword: NoParams;
  ResetPassword: SignIn.ResetPasswordParams;
  Cart: Cart.CartParams;
  AuctionCart: Cart.CartParams;
  PaymentOrder: Checkout.PaymentOrderParams;
  /**
   * Takes the same parameters as LiveTVShow, since outsideTabs in places.ts swaps that name for
   * this one and hands the parameters on unchanged.
   */
  LiveTV: LiveTv.RecentlyOnAirParams & LiveTv.GuestSheetParams;
  RecentlyOnAir: LiveTv.RecentlyOnAirParams;
  Account: NoParams;
  ManageAuction: NoParams;
  Orders: NoParams;
  SavePayment: Wallet.SavePaymentParams;
  ProductList: Catalogue.ProductListParams;
  ProductDetail: Catalogue.ProductDetailParams;
  WriteAReview: Catalogue.ReviewScreenParams['WriteAReview'];
  ZelvaAuctionProductDetail: Auctions.AuctionDetailParams;
  ZelvaAuctionProductDetailShow: Auctions.AuctionDetailParams;
  ZelvaAuctionCategoryResult: Auctions.AuctionListParams;
  ZelvaAuctionSearchResult: Auctions.AuctionListParams;
  ZelvaAuction: Auctions.AuctionListParams;
  Sale: NoParams;
  Search: Catalogue.SearchParams;
  Wishlist: Cart.WishlistParams;
  AddWishlist: NoParams;
  Collection: NoParams;
  Profile: NoParams;
  Notification: NoParams;
  ChangePinPassword: NoParams;
  AddressBook: NoParams;
  AddAddress: Wallet.AddAddressParams;
  'Store Credit': NoParams;
  GiftCard: NoParams;
  BuyGiftCard: NoParams;
  RedeemGiftCard: NoParams;
  StaticWeb: WebPages.StaticWebParams;
  Stream: LiveTv.LiveStreamingParams;
  TrackOrderWeb: NoParams;
  ReturnOrderWeb: NoParams;
  OrderConfirmation: Checkout.OrderConfirmationParams;
  ProgramGuidePage: NoParams;
  FullScreenLiveTV: LiveTv.FullScreenLiveTVParams;
  PipScreenLiveTV: NoParams;
  ProductReviewRating: Catalogue.ReviewScreenParams['ProductReviewRating'];
  ProductQuestionAnswer: Catalogue.ReviewScreenParams['ProductQuestionAnswer'];
  OrderHistory: Orders.OrderHistoryParams;
  OrderDetails: Orders.OrderDetailsParams;
  FastBuy: NoParams;
  AddressBookPage: NoParams;
  BillingDetailsScreen: NoParams;
  FastBuyPaymentMethodPage: NoParams;
  FastBuyBillingDetailsPage: NoParams;
  FastBuyShippingDetailsPage: NoParams;
  DeleteMarvixAccount: NoParams;
  OrderCancelPage: NoParams;
  ZAAuctionsBidHistoryPage: NoParams;
  AuctionWatchListPage: Auctions.AuctionAccountListParams;
  ZAAuctionsWatchListPage: Auctions.AuctionAccountListParams;
  ZAAuctionsFavouritePage: Auctions.AuctionAccountListParams;
  AutoPayShippingDetailsPage: NoParams;
  AutoPayBillingDetailsPage: NoParams;
  AutoPayPaymentMethodPage: NoParams;
  SearchProductList: Catalogue.ProductListParams;
  EProfile: NoParams;
  SVOrderHistory: Orders.OrderHistoryParams;
  FastBuySettings: NoParams;
  StoreCredit: NoParams;
  StoreCreditBalance: NoParams;
  AutoPaySettings: NoParams;
  ChangePin: NoParams;
  ChangePassword: NoParams;
  Address_BookPage: NoParams;
  WalletPage: Wallet.SavePaymentParams;
  BidHistoryPage: NoParams;
  LoginPage: SignIn.LoginParams;
  Giveaway: WebPages.StaticWebParams;
  Giveaways: WebPages.StaticWebParams;
  FullScreenVideoPlayer: Catalogue.FullScreenVideoParams;
};

/**
 * The TABS record in places.ts is typed by these keys, so a tab added here fails to compile until
 * it is listed there too.
 */
export type TabRoutes = {
  Home: NoParams;
  Categories: NoParams;
  LiveTVShow: LiveTv.RecentlyOnAirParams & LiveTv.GuestSheetParams;
  /**
   * When a page inside this tab is opened, places.ts does pass it a screen and parameters, but as
   * a Place<string>, which this entry doesn't constrain.
   */
  Auctions: NoParams;
  Stream: LiveTv.LiveStreamingParams;
};

/** The pages that open inside the Auctions tab. */
export type AuctionRoutes = {
  HomeAuctions: Auctions.AuctionHomeParams;
  ZAAuctionsPDP: Auctions.AuctionDetailParams;
  ZAAuctionsWatchList: Auctions.AuctionAccountListParams;
  ZAAuctionsFavourite: Auctions.AuctionAccountListParams;
  ZAAuctionsBidHistory: NoParams;
  ZAAuctionAutoPay: NoParams;
  auctionsSearch: Auctions.AuctionListParams;
  auctionsCategory: Auctions.AuctionListParams;
};

/**
 * Stream is in two of the maps, and an intersection demands parameters that fit both, so its two
 * entries have to agree.
 */
export type RouteParams = RootRoutes & TabRoutes & AuctionRoutes;

export type RouteName = keyof RouteParams;

/** A route name and its parameters, which may be left out when none of them is required. */
export type Destination = {
  /**
   * Makes one tuple per route, and the index at the end joins them into a union. The condition
   * asks whether an empty record would do: for Cart, whose fields are all optional, the parameters
   * may be left out, while ProductDetail must have them because its sku is required.
   */
  [Name in RouteName]: NoParams extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]];
}[RouteName];

/** A destination as a record, such as a link yields it. */
export type Place<Name extends string = RouteName> = { name: Name; params?: object };

/** What a screen is given. `params` is always a record, if need be an empty one. */
export type ScreenProps<Name extends RouteName> = { params: RouteParams[Name] };
