/* Every screen of the app, each loaded when it is first opened. */
import { lazyScreen } from './lazyScreen';

// First pages
export const WalkthroughPage = lazyScreen(
  async () => (await import('@/Screens/WalkthroughPage/WalkthroughPage')).WalkthroughPage,
);
export const SplashPage = lazyScreen(
  async () => (await import('@/Screens/WalkthroughPage/SplashPage')).SplashPage,
);
export const LanguageSelectionPage = lazyScreen(
  async () =>
    (await import('@/Screens/WalkthroughPage/LanguageSelectionPage')).LanguageSelectionPage,
);

// Web pages
export const StaticWebPage = lazyScreen(
  async () => (await import('@/Screens/StaticWebPage/StaticWebPage')).StaticWebPage,
);

// Home comes with the app: nearly every start shows it.
export { HomePage } from '@/Screens/HomePage/HomePage';

// Sign-in
export const LoginPage = lazyScreen(
  async () => (await import('@/Screens/Menu/SignIn/LoginPage/LoginPage')).LoginPage,
);
export const RegisterPage = lazyScreen(
  async () => (await import('@/Screens/Menu/SignIn/RegisterPage/RegisterPage')).RegisterPage,
);
export const ForgotPasswordPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/SignIn/ForgotPasswordPage/ForgotPasswordPage'))
      .ForgotPasswordPage,
);
export const ResetPasswordPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/SignIn/ResetPasswordPage/ResetPasswordPage')).ResetPasswordPage,
);

// Account
export const MyAccountPage = lazyScreen(
  async () => (await import('@/Screens/Menu/Account/MyAccountPage/MyAccountPage')).MyAccountPage,
);
export const ProfilePage = lazyScreen(
  async () => (await import('@/Screens/Menu/Account/ProfilePage/ProfilePage')).ProfilePage,
);
export const NotificationPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/Account/NotificationPage/NotificationPage')).NotificationPage,
);
export const ChangePinPasswordPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/Account/ChangePinPasswordPage/ChangePinPasswordPage'))
      .ChangePinPasswordPage,
);
export const DeleteMarvixAccount = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/Account/DeleteMarvixAccount/DeleteMarvixAccount'))
      .DeleteMarvixAccount,
);

// Catalogue and search
export const CategoriesPage = lazyScreen(
  async () => (await import('@/Screens/Products/CategoriesPage/CategoriesPage')).CategoriesPage,
);
export const FPCProductListPage = lazyScreen(
  async () =>
    (await import('@/Screens/Products/ProductListPage/FPCProductListPage')).FPCProductListPage,
);
export const SalePage = lazyScreen(
  async () => (await import('@/Screens/Products/SalePage/SalePage')).SalePage,
);
export const SearchPage = lazyScreen(
  async () => (await import('@/Screens/SearchPage/SearchPage')).SearchPage,
);

// Product
export const FPCProductDetailPage = lazyScreen(
  async () =>
    (await import('@/Screens/Products/ProductDetailPage/FPCProductDetailPage'))
      .FPCProductDetailPage,
);
export const FullScreenVideoPlayer = lazyScreen(
  async () =>
    (await import('@/Screens/Products/ProductDetailPage/FullScreenVideoPlayer'))
      .FullScreenVideoPlayer,
);

// Reviews and questions
export const ProductReviewRatingPage = lazyScreen(
  async () =>
    (await import('@/Screens/Products/Reviews/ReviewListPage/ProductReviewRatingPage'))
      .ProductReviewRatingPage,
);
export const ProductQuestionAnswerPage = lazyScreen(
  async () =>
    (await import('@/Screens/Products/Reviews/QuestionListPage/ProductQuestionAnswerPage'))
      .ProductQuestionAnswerPage,
);
export const ProductWriteAReviewPage = lazyScreen(
  async () =>
    (await import('@/Screens/Products/Reviews/WriteAReviewPage/ProductWriteAReviewPage'))
      .ProductWriteAReviewPage,
);

// Cart and wishlist
export const CartPage = lazyScreen(
  async () => (await import('@/Screens/Checkout/CartPage/Cart/CartPage')).CartPage,
);
export const WishlistPage = lazyScreen(
  async () => (await import('@/Screens/Checkout/CartPage/Wishlist/WishlistPage')).WishlistPage,
);
export const AddWishListPage = lazyScreen(
  async () =>
    (await import('@/Screens/Checkout/CartPage/Wishlist/collections/AddWishListPage'))
      .AddWishListPage,
);
export const CollectionsPage = lazyScreen(
  async () =>
    (await import('@/Screens/Checkout/CartPage/Wishlist/collections/CollectionsPage'))
      .CollectionsPage,
);

// Checkout
export const PaymentOrderPage = lazyScreen(
  async () =>
    (await import('@/Screens/Checkout/CartPage/Payment/PaymentOrderPage')).PaymentOrderPage,
);
// Comes with the app: whoever has just ordered must read so, even if nothing can be loaded any more.
export { OrderConfirmationPage } from '@/Screens/Checkout/CartPage/Confirmation/OrderConfirmationPage';
export const ApplePayPage = lazyScreen(
  async () => (await import('@/Screens/Checkout/CartPage/Demos/ApplePayPage')).ApplePayPage,
);
export const GooglePayPage = lazyScreen(
  async () => (await import('@/Screens/Checkout/CartPage/Demos/GooglePayPage')).GooglePayPage,
);
export const PaypalPage = lazyScreen(
  async () => (await import('@/Screens/Checkout/CartPage/Demos/PaypalPage')).PaypalPage,
);

// Live TV
export const LiveTVPage = lazyScreen(
  async () => (await import('@/Screens/LiveTVPage/Channel/LiveTVPage')).LiveTVPage,
);
export const FullScreenLiveTV = lazyScreen(
  async () => (await import('@/Screens/LiveTVPage/Channel/FullScreenLiveTV')).FullScreenLiveTV,
);
export const PipScreenLiveTV = lazyScreen(
  async () => (await import('@/Screens/LiveTVPage/Channel/PipScreenLiveTV')).PipScreenLiveTV,
);
export const LiveStreaming = lazyScreen(
  async () => (await import('@/Screens/LiveTVPage/Channel/LiveStreaming')).LiveStreaming,
);
export const ProgramGuidePage = lazyScreen(
  async () => (await import('@/Screens/LiveTVPage/ProgramGuide/ProgramGuidePage')).ProgramGuidePage,
);
export const RecentlyOnAirPage = lazyScreen(
  async () =>
    (await import('@/Screens/LiveTVPage/RecentlyOnAir/RecentlyOnAirPage')).RecentlyOnAirPage,
);

// Auctions
export const ZAPage = lazyScreen(
  async () => (await import('@/Screens/ZelvaAuction/lists/ZAPage')).ZAPage,
);
export const ZelvaAuctionProductDetailPage = lazyScreen(
  async () =>
    (
      await import('@/Screens/ZelvaAuction/ZelvaAuctionProductDetailPage/ZelvaAuctionProductDetailPage')
    ).ZelvaAuctionProductDetailPage,
);
export const ZelvaAuctionCategoryResult = lazyScreen(
  async () =>
    (await import('@/Screens/ZelvaAuction/lists/ZelvaAuctionCategoryResult'))
      .ZelvaAuctionCategoryResult,
);
export const ZelvaAuctionSearchResult = lazyScreen(
  async () =>
    (await import('@/Screens/ZelvaAuction/lists/ZelvaAuctionSearchResult'))
      .ZelvaAuctionSearchResult,
);
export const ZelvaAuctionWatchListPage = lazyScreen(
  async () =>
    (await import('@/Screens/ZelvaAuction/account/accountListPages')).ZelvaAuctionWatchListPage,
);
export const ZelvaAuctionFavouritePage = lazyScreen(
  async () =>
    (await import('@/Screens/ZelvaAuction/account/accountListPages')).ZelvaAuctionFavouritePage,
);
export const ZelvaAuctionBidHistoryPage = lazyScreen(
  async () =>
    (await import('@/Screens/ZelvaAuction/account/ZelvaAuctionBidHistoryPage'))
      .ZelvaAuctionBidHistoryPage,
);
export const ManageAuctionPage = lazyScreen(
  async () => (await import('@/Screens/ZelvaAuction/account/ManageAuctionPage')).ManageAuctionPage,
);
export const ZelvaAuctionPage = lazyScreen(
  async () => (await import('@/Screens/ZelvaAuction/lists/ZelvaAuctionPage')).ZelvaAuctionPage,
);

// Orders
export const OrderHistory = lazyScreen(
  async () => (await import('@/Screens/OrderPage/OrderHistory/OrderHistory')).OrderHistory,
);
export const OrderDetails = lazyScreen(
  async () => (await import('@/Screens/OrderPage/OrderDetails/OrderDetails')).OrderDetails,
);
export const MyOrdersPage = lazyScreen(
  async () => (await import('@/Screens/OrderPage/placeholders/MyOrdersPage')).MyOrdersPage,
);
export const OrderCancelPage = lazyScreen(
  async () => (await import('@/Screens/OrderPage/placeholders/OrderCancelPage')).OrderCancelPage,
);
export const TrackOrderNarvarWebPage = lazyScreen(
  async () => (await import('@/Screens/OrderPage/portal/portalPages')).TrackOrderNarvarWebPage,
);
export const ReturnOrderNarvarWebPage = lazyScreen(
  async () => (await import('@/Screens/OrderPage/portal/portalPages')).ReturnOrderNarvarWebPage,
);

// Addresses and cards
export const AddressBookPage = lazyScreen(
  async () => (await import('@/Screens/Menu/AddressBookPage/AddressBookPage')).AddressBookPage,
);
export const AddressBookPageOld = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/EarlierAddresses/AddressBookPageOld')).AddressBookPageOld,
);
export const AddAddressPage = lazyScreen(
  async () => (await import('@/Screens/Menu/EarlierAddresses/AddAddressPage')).AddAddressPage,
);
export const BillingDetails = lazyScreen(
  async () => (await import('@/Screens/Menu/EarlierAddresses/BillingDetails')).BillingDetails,
);
export const SavePayment = lazyScreen(
  async () => (await import('@/Screens/Menu/SavePayment/SavePayment')).SavePayment,
);

// Gift cards and store credit
export const GiftCardPage = lazyScreen(
  async () => (await import('@/Screens/Menu/GiftCardPage/GiftCardPage')).GiftCardPage,
);
export const BuyGiftCardPage = lazyScreen(
  async () => (await import('@/Screens/Menu/GiftCardPage/BuyGiftCardPage')).BuyGiftCardPage,
);
export const RedeemGiftCardPage = lazyScreen(
  async () => (await import('@/Screens/Menu/GiftCardPage/RedeemGiftCardPage')).RedeemGiftCardPage,
);
export const StoreCreditPage = lazyScreen(
  async () => (await import('@/Screens/Menu/StoreCreditPage/StoreCreditPage')).StoreCreditPage,
);

// Fast Buy
export const FastBuyPage = lazyScreen(
  async () => (await import('@/Screens/Menu/PurchaseSettings/switches/FastBuyPage')).FastBuyPage,
);
export const FastBuyShippingDetailsPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages'))
      .FastBuyShippingDetailsPage,
);
export const FastBuyBillingDetailsPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages')).FastBuyBillingDetailsPage,
);
export const FastBuyPaymentMethodPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages')).FastBuyPaymentMethodPage,
);

// Auto Pay
export const AutoPayPage = lazyScreen(
  async () => (await import('@/Screens/Menu/PurchaseSettings/switches/AutoPayPage')).AutoPayPage,
);
export const AutoPayShippingDetailsPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages'))
      .AutoPayShippingDetailsPage,
);
export const AutoPayBillingDetailsPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages')).AutoPayBillingDetailsPage,
);
export const AutoPayPaymentMethodPage = lazyScreen(
  async () =>
    (await import('@/Screens/Menu/PurchaseSettings/details/detailPages')).AutoPayPaymentMethodPage,
);
