import type * as Params from './params';

/** The pages of the root stack, which cover the tabs. */
export type RootRoutes = {
  DrawerNavigation: Params.NoParams;
  Walkthrough: Params.NoParams;
  Splash: Params.NoParams;
  LanguageSelection: Params.NoParams;
  ApplePay: Params.NoParams;
  GooglePay: Params.NoParams;
  PaypalPay: Params.NoParams;
  AutoPay: Params.NoParams;
  Register: Params.RegisterParams;
  Login: Params.LoginParams;
  ForgotPassword: Params.NoParams;
  ResetPassword: Params.ResetPasswordParams;
  Cart: Params.CartParams;
  AuctionCart: Params.CartParams;
  PaymentOrder: Params.PaymentOrderParams;
  LiveTV: Params.RecentlyOnAirParams & Params.LiveTvReturnParams;
  RecentlyOnAir: Params.RecentlyOnAirParams;
  Account: Params.NoParams;
  ManageAuction: Params.NoParams;
  Orders: Params.NoParams;
  SavePayment: Params.NoParams;
  ProductList: Params.ProductListParams;
  ProductDetail: Params.ProductDetailParams;
  WriteAReview: Params.ReviewScreenParams['WriteAReview'];
  ZelvaAuctionProductDetail: Params.AuctionDetailParams;
  ZelvaAuctionProductDetailShow: Params.AuctionDetailParams;
  ZelvaAuctionCategoryResult: Params.AuctionListParams;
  ZelvaAuctionSearchResult: Params.AuctionListParams;
  ZelvaAuction: Params.AuctionListParams;
  Sale: Params.NoParams;
  Search: Params.NoParams;
  Wishlist: Params.WishlistParams;
  AddWishlist: Params.NoParams;
  Collection: Params.NoParams;
  Profile: Params.NoParams;
  Notification: Params.NoParams;
  ChangePinPassword: Params.NoParams;
  AddressBook: Params.NoParams;
  AddAddress: Params.NoParams;
  'Store Credit': Params.NoParams;
  GiftCard: Params.NoParams;
  BuyGiftCard: Params.NoParams;
  RedeemGiftCard: Params.NoParams;
  StaticWeb: Params.StaticWebParams;
  Stream: Params.LiveStreamingParams;
  TrackOrderWeb: Params.NoParams;
  ReturnOrderWeb: Params.NoParams;
  OrderConfirmation: Params.OrderConfirmationParams;
  ProgramGuidePage: Params.NoParams;
  FullScreenLiveTV: Params.NoParams;
  PipScreenLiveTV: Params.NoParams;
  ProductReviewRating: Params.ReviewScreenParams['ProductReviewRating'];
  ProductQuestionAnswer: Params.ReviewScreenParams['ProductQuestionAnswer'];
  OrderHistory: Params.OrderHistoryParams;
  OrderDetails: Params.OrderDetailsParams;
  FastBuy: Params.FastBuyParams;
  AddressBookPage: Params.NoParams;
  BillingDetailsScreen: Params.NoParams;
  FastBuyPaymentMethodPage: Params.NoParams;
  FastBuyBillingDetailsPage: Params.NoParams;
  FastBuyShippingDetailsPage: Params.NoParams;
  DeleteMarvixAccount: Params.NoParams;
  OrderCancelPage: Params.NoParams;
  ZAAuctionsBidHistoryPage: Params.NoParams;
  AuctionWatchListPage: Params.NoParams;
  ZAAuctionsWatchListPage: Params.NoParams;
  ZAAuctionsFavouritePage: Params.NoParams;
  AutoPayShippingDetailsPage: Params.NoParams;
  AutoPayBillingDetailsPage: Params.NoParams;
  AutoPayPaymentMethodPage: Params.NoParams;
  SearchProductList: Params.ProductListParams;
  EProfile: Params.NoParams;
  SVOrderHistory: Params.OrderHistoryParams;
  FastBuySettings: Params.FastBuyParams;
  StoreCredit: Params.NoParams;
  StoreCreditBalance: Params.NoParams;
  AutoPaySettings: Params.NoParams;
  ChangePin: Params.NoParams;
  ChangePassword: Params.NoParams;
  Address_BookPage: Params.NoParams;
  WalletPage: Params.NoParams;
  BidHistoryPage: Params.NoParams;
  LoginPage: Params.LoginParams;
  Giveaway: Params.StaticWebParams;
  Giveaways: Params.StaticWebParams;
  FullScreenVideoPlayer: Params.FullScreenVideoParams;
};

export type TabRoutes = {
  Home: Params.NoParams;
  Categories: Params.NoParams;
  LiveTVShow: Params.RecentlyOnAirParams & Params.LiveTvReturnParams;
  Auctions: Params.NoParams;
  Stream: Params.LiveStreamingParams;
};

/** The pages that open inside the Auctions tab. */
export type AuctionRoutes = {
  HomeAuctions: Params.AuctionHomeParams;
  ZAAuctionsPDP: Params.AuctionDetailParams;
  ZAAuctionsWatchList: Params.NoParams;
  ZAAuctionsFavourite: Params.NoParams;
  ZAAuctionsBidHistory: Params.NoParams;
  ZAAuctionAutoPay: Params.NoParams;
  auctionsSearch: Params.AuctionListParams;
  auctionsCategory: Params.AuctionListParams;
};

export type RouteParams = RootRoutes & TabRoutes & AuctionRoutes;

export type RouteName = keyof RouteParams;

/** A route name and its parameters, which may be left out when none of them is required. */
export type Destination = {
  [Name in RouteName]: Params.NoParams extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]];
}[RouteName];

/** A destination as a record, such as a link yields it. */
export type Place<Name extends string = RouteName> = { name: Name; params?: object };

/** What a screen is given. `params` is always a record, if need be an empty one. */
export type ScreenProps<Name extends RouteName> = { params: RouteParams[Name] };
