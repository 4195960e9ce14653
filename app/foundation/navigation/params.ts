/* What each screen is opened with. A screen's record serves every route that shows it. */

export type NoParams = Record<string, never>;

export type LoginParams = {
  /** The protected page that sent the guest here. */
  page?: PageAfterLogin;
  clickIcon?: 'fromWishlist';
};

export type PageAfterLogin =
  | 'AuctionCart'
  | 'ZAAuctionsBidHistoryPage'
  | 'ZAAuctionsFavouritePage'
  | 'ZAAuctionsWatchListPage';

export type ResetPasswordParams = { Token: string; email?: string; isPin?: string };

export type StaticWebParams = {
  title?: string;
  link?: string;
  fromScreen?: 'LIVETV';
  email?: string;
};

export type ProductListParams = {
  title?: string;
  link?: string;
  url?: string;
  search?: string;
  isDeepLink?: boolean;
};

export type ProductDetailParams = { sku: string; title?: string };

export type CartParams = { cartType?: 'fpc' | 'auction'; screen?: string };

export type WishlistParams = { cartType?: CartParams['cartType']; screen?: string };

export type OrderHistoryParams = { orderTab?: 1 | 2 };

export type OrderDetailsParams = { id?: string };

export type RecentlyOnAirFilter = {
  id: 'last25Items' | 'last24Hours';
  text: string;
  link: string;
  selected: boolean;
};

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
