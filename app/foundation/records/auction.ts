import type {
  Amount,
  ApiResponse,
  FilterGroup,
  SortOption,
  ProductSpecificationGroup,
  SwatchImages,
} from './common';

interface AuctionProgress {
  /** Milliseconds since 1970. */
  endDate: number;
  startPrice: number;
  incrementAmount: number;
  /** `count` and `bidCount` are both the bids so far. */
  count: number;
  bidCount: number;
  /** The leader's customer number. */
  bestBidCustomer: string;
  /** The leader's display name, later the winner's. */
  name: string;
  /** A customer number, once decided. */
  winner: string | null;
  /** "FAILED" when it ended without a sale. */
  status: string;
}

export interface AuctionMaxBid {
  /** The leader's display name. */
  customer: string | null;
  customerNo: string | null;
  /** In the detail the current bid; among favourites the viewer's own ceiling. */
  maxbidAmount: number;
}

/** A row of a list. Favourites carry their pictures as `SwatchImages`. */
export interface AuctionItem<Images extends string[] | SwatchImages = string[] | SwatchImages> {
  /** The auction's id, which also names its live channel. */
  productId: string;
  sku: string;
  name: string;
  images: Images;
  badge: string;
  /** "0" means none. */
  availableSize: string;
  /** Not shipped to Canada. */
  isLSP: boolean;
  /** A `savedPercentage` of "%" means none. */
  price: { original: Amount; sale: { savedPercentage: string } };
  auction: AuctionProgress & {
    currentBid: number;
    /** From here on: watch list and favourites only, as the asking customer sees them. */
    outBid?: boolean;
    yourBid?: number;
    maxbid?: boolean;
    maxbidAmount?: number;
  };
  maxBid: AuctionMaxBid;
}

/** A row of the watch list or the favourites, with the customer's own standing filled in. */
export type AuctionWatchListEntry<
  Images extends string[] | SwatchImages = string[] | SwatchImages,
> = AuctionItem<Images>;

export type AuctionFilterGroup = FilterGroup;

export interface AuctionListQuery {
  /** From 0. */
  page?: number;
  pageSize?: number;
  isDeepLink?: boolean;
  showBids?: boolean;
  filter?: string;
  sortBy?: string;
  search?: string;
}

export interface AuctionListData {
  products: AuctionItem<string[]>[];
  sort: SortOption[];
  /** The groups come inside one more list. */
  filter: [AuctionFilterGroup[]];
  totalProduct: number;
  totalPages: number;
}

export interface AuctionBannerLink {
  image: string;
  /** A filter text, or a web address whose query is one. */
  link: string;
  title: string;
}

export type AuctionBannerSlot =
  | { type: 'list'; aspectRatio: number; data: AuctionBannerLink }
  | { type: 'grid'; aspectRatio: number; data: AuctionBannerLink[] }
  | { type: 'enable' | 'disable'; aspectRatio: number; data: { image: string } };

export interface AuctionBidRow {
  name: string;
  amount: Amount;
  date: string;
}

export interface AuctionItemDetail {
  /** The rows' `productId`. */
  auctionCode: string;
  sku: string;
  name: string;
  link: string;
  quantity: number;
  images: SwatchImages;
  badge: string;
  isVideo: boolean;
  video: string;
  availableSize: string;
  isLSP: boolean;
  price: { original: Amount; current: Amount; sale: { savedPercentage: string } };
  buyitnowprice: number;
  /** Pieces left for "Buy Now". */
  unscheduledCount: number;
  description: string;
  features: ProductSpecificationGroup[];
  bidHistory: AuctionBidRow[];
  auction: AuctionProgress & {
    /** The best bid so far. */
    autoBid: Amount;
    /** The time to pay by, ISO 8601, once won. */
    expirationTime: string | null;
  };
  maxBid: AuctionMaxBid;
}

export interface AuctionDetailData {
  isCanadianResident: boolean;
  data: AuctionItemDetail;
}

export interface BidRequest {
  customerName: string;
  bidPrice: Amount;
  stockcode: string;
  auctionCode: string;
  customer: string;
}

export interface MaxBidRequest {
  customerName: string;
  maxBid: true;
  stockcode: string;
  maxBidAmount: number;
  auctionCode: string;
  customer: string;
}

export interface BuyItNowRequest {
  customerName: string;
  stockCode: string;
  auctionCode: string;
  bidPrice: number;
}

export interface BidOutcome {
  /** True when the bid was taken. */
  status: boolean;
  /** 1 and 2: try again with `amount`. 3 and 5: raise the bid, with `bidData`. */
  code?: number;
  message: string;
  amount?: number;
  currentBid?: number;
  /** Two one-tap bids and the lowest maximum bid. */
  bidData?: { bid1: number; bid2: number; maxBid2: number };
}

/** A refused bid is answered with HTTP 200 too. */
export interface BidResult extends ApiResponse<BidOutcome> {
  message: string;
}

export interface WatchlistData {
  watchlist: AuctionWatchListEntry<string[]>[];
  totalPages: number;
}

export interface FavouritesData {
  products: AuctionWatchListEntry<SwatchImages>[];
  totalPages: number;
}

export interface BidHistoryRow {
  image: string[];
  sku: string;
  name: string;
  auctionCode: string;
  endDate: string;
  timezone: string;
  bidPrice: Amount;
  /** Anything but "Won" is lost. */
  bidStatus: string;
  /** "PAY", "Order Created" or "Expired" for a won auction. */
  orderStatus: string;
  isBuyNow?: boolean;
  expirationTime?: string;
}

export interface BidHistoryData {
  totalPages: number;
  bidHistory: BidHistoryRow[];
}

export interface AuctionCountsData {
  isCanadianResident: boolean;
  customer: {
    auctionWonCount: number;
    watchListCount: number;
    personalFavoritesCount: number;
    autoPayEnable: boolean;
  };
}

export interface AuctionLiveUpdate {
  _id: string;
  bestBid: {
    amount: number;
    /** A customer number. */
    customer: string;
    customerName: string;
    winner: boolean;
    maxBid: boolean;
    maxBidAmount: number;
  };
  incrementAmount: number;
  bidsCount: number;
  status: string;
}

export interface AuctionLiveMessage {
  auction: AuctionLiveUpdate[];
}
