import type { BidHistoryRow } from '@/foundation/records/auction';
import type { CartParams } from './cart';

export type AuctionHomeParams = { title?: string; link?: string };

export type AuctionListParams = {
  title?: string;
  link?: string;
  search?: string;
  /** Like `category`: key=value pairs joined by colons. */
  filter?: string;
  category?: string;
  isDeepLink?: boolean;
  /** "Cart" makes the back arrow return there, with `cartType`. */
  screen?: string;
  cartType?: CartParams['cartType'];
};

/** Of the watch list and the favourites. */
export type AuctionAccountListParams = {
  title?: string;
  /** A category's name. Only the favourites can be narrowed to it. */
  searchValue?: string;
};

export type AuctionDetailParams = {
  auctionZAId?: string;
  title?: string;
  isGoBack?: boolean;
  /** "Cart" makes the back arrow return there, with `cartType`. */
  screen?: string;
  cartType?: CartParams['cartType'];
  /** "CartPage" hides the search bar. */
  isFrom?: string;
};

/** Opens "PaymentOrder" for one won auction, or for the rows ticked in the bid history. */
export type AuctionPayNowParams =
  | { cartType: 'auction'; screen: 'ZelvaAuction'; sku: string }
  | { cartType: 'auction'; screen: 'ZelvaAuctionBidHistoryPage'; selectedData: BidHistoryRow[] };
