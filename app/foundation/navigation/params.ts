/* What each screen is opened with. A screen's record serves every route that shows it. */
import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';
import type { CartData } from '@/foundation/records/cart';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { ApiResponse, SwatchImages } from '@/foundation/records/common';
import type { YotPoQuestionList, YotPoReview } from '@/foundation/records/reviews';

export type NoParams = Record<string, never>;

/** Who sent the guest to sign in, which decides where the sign-in page leads. */
export type LoginParams = ExpressPaypalParams & {
  /** The protected page that sent the guest here. */
  page?: PageAfterLogin;
  clickIcon?: 'fromWishlist';
  /** A product list, with `productPLPCatg`, or an auction's page, with `auctionCode`. */
  clickfromPLP?: 'fromPLP' | 'ZAPDP';
  productPLPCatg?: ProductListParams & { page?: number };
  auctionCode?: string;
  fromPageBack?: 'FPCProductDetail';
  guestFromCart?: 'GuestCart';
  /** The guest's cart holds products: the page offers to check out without an account. */
  isGuestCartAvailable?: boolean;
  cartType?: CartParams['cartType'];
  screen?: 'Cart';
  /** The recently-on-air page, or its widget on the live TV tab. */
  screenName?: 'RecentlyOnAir' | 'RecentlyOnAirPLP';
  filter?: RecentlyOnAirFilter;
};

export type PageAfterLogin =
  | 'AuctionCart'
  | 'ZAAuctionsBidHistoryPage'
  | 'ZAAuctionsFavouritePage'
  | 'ZAAuctionsWatchListPage';

export type RegisterParams = { clickfromPDP?: 'ZAPDP'; auctionCode?: string };

export type ResetPasswordParams = { Token: string; email?: string; isPin?: string };

export type StaticWebParams = {
  title?: string;
  link?: string;
  screen?: string;
  fromScreen?: 'LIVETV';
  email?: string;
};

export type ProductListParams = {
  title?: string;
  link?: string;
  url?: string;
  search?: string;
  isDeepLink?: boolean;
  /** The route that opened the list. */
  screen?: string;
  /** These parameters are the product page's, handed back: the list stays what it was. */
  isFromPDP?: boolean;
};

/** All but `sku` tell the page the way back. A list's own parameters are handed back to it. */
export type ProductDetailParams = ProductListParams & {
  sku: string;
  cartType?: CartParams['cartType'];
  screenName?: 'LiveTVShow' | 'RecentlyOnAir' | 'ProductList';
  filter?: RecentlyOnAirFilter;
  /** Of the product page whose recommendation was opened. */
  previousTitle?: string;
  previousSku?: string;
};

export type FullScreenVideoParams = { video?: string };

/** A product's record, an auction's, or an order's line, whose `images` is one address. */
export type ReviewedProduct = {
  sku?: string;
  name?: string;
  link?: string;
  images?: SwatchImages | string;
};

export type ReviewScreenParams = {
  /** `reviews` is absent while the opening page has had no answer, and empty if there are none. */
  ProductReviewRating: { sku?: string; product?: ReviewedProduct; reviews?: YotPoReview[] };
  ProductQuestionAnswer: {
    sku?: string;
    product?: ReviewedProduct;
    questionAnswers?: YotPoQuestionList;
  };
  WriteAReview: { productSKU?: string; product?: ReviewedProduct };
};

export type CartParams = { cartType?: 'fpc' | 'auction'; screen?: string };

/** A PayPal payment that was approved in the cart. */
export type ExpressPaypalParams = {
  expressPaypal?: boolean;
  paypaltoken?: string;
  paypalorderId?: string;
};

export type PaymentOrderParams = ExpressPaypalParams & {
  cartType?: CartParams['cartType'];
  screen?: string;
  /** The cart of a guest who has just given an e-mail address. */
  cartGuestData?: ApiResponse<CartData>;
  guestEmail?: string;
};

export type OrderConfirmationParams = {
  order?: PlacedOrder;
  /** Where a Fast Buy began. An order from the checkout has none. */
  fromScreen?: 'PDP' | 'LIVETV' | 'HOME' | 'RecentlyOnAir' | 'RecentlyOnAirPLP';
  isLiveTVEntry?: boolean;
  isFastBuyOrder?: boolean;
  filter?: RecentlyOnAirFilter;
};

/** The recently-on-air list that the settings lead back to. */
export type FastBuyParams = Pick<LoginParams, 'screenName' | 'filter'>;

export type WishlistParams = { cartType?: CartParams['cartType']; screen?: string };

export type OrderHistoryParams = { orderTab?: 1 | 2 };

export type OrderDetailsParams = { id?: string };

export type RecentlyOnAirParams = { filter?: RecentlyOnAirFilter };

export type LiveTvReturnParams = { openPopup?: 'open'; email?: string };

export type LiveStreamingParams = { title?: string; link?: string };

export type AuctionHomeParams = { title?: string; link?: string };

export type AuctionListParams = {
  title?: string;
  link?: string;
  search?: string;
  /** Like `category`: key=value pairs joined by colons. */
  filter?: string;
  category?: string;
  isDeepLink?: boolean;
};

export type AuctionDetailParams = { auctionZAId: string; title?: string; isGoBack?: boolean };
