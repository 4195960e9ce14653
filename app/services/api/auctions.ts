import type { AuctionDetailPayload, BidHistoryPayload } from '@/foundation/payloads/auctions';
import type { ListPayload, PagePayload } from '@/foundation/payloads/catalogue';
import { pathSegment, withQuery } from '@/foundation/queries';
import type {
  AuctionBannerSlot,
  AuctionCountsData,
  AuctionDetailData,
  AuctionListData,
  BidHistoryData,
  BidOutcome,
  BidRequest,
  BuyItNowRequest,
  FavouritesData,
  MaxBidRequest,
  WatchlistData,
} from '@/foundation/records/auction';
import type { SuggestSearchResult } from '@/foundation/records/catalogue';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { whenSet } from '../http/urls';
import { suggestionsPath } from './catalogue';

export const auctionListQuery = ({ page, filter, sort, search }: ListPayload) => ({
  page,
  pageSize: 60,
  isDeepLink: true,
  showBids: true,
  filter: whenSet(filter),
  sortBy: whenSet(sort),
  search: whenSet(search),
});

const favouritesQuery = ({ page, filter, sort }: ListPayload) => ({
  page,
  pageSize: 20,
  isDeepLink: true,
  showBids: true,
  sortBy: sort || 'SORT_BY_CLOSING_DATE_DESCENDING',
  filter: whenSet(filter),
});

export const auctionRequests = {
  ZAProductListAPI: (list: ListPayload) =>
    Method.dataGet<AuctionListData>(
      withQuery(APIPaths.ZA_PRODUCT_LIST_METHOD, auctionListQuery(list)),
    ),

  ZAProductDetailAPI: ({ productId }: AuctionDetailPayload) =>
    Method.dataGet<AuctionDetailData>(APIPaths.ZA_PRODUCT_DETAIL_METHOD + pathSegment(productId)),

  ZABidNowAPI: (bid: BidRequest) => Method.dataPost<BidOutcome>(APIPaths.ZA_BID_NOW_METHOD, bid),

  ZAMaxBidAPI: (bid: MaxBidRequest) => Method.dataPost<BidOutcome>(APIPaths.ZA_MAX_BID_METHOD, bid),

  ZABuyItNowAPI: (body: BuyItNowRequest) => Method.purchase(APIPaths.ZA_BUY_NOW_METHOD, body),

  ZAWatchlistAPI: ({ page }: PagePayload) =>
    Method.dataGet<WatchlistData>(withQuery(APIPaths.ZA_WATCHLIST_METHOD, { page, pageSize: 20 })),

  ZAFavouritesProductListAPI: (list: ListPayload) =>
    Method.dataGet<FavouritesData>(
      withQuery(APIPaths.ZA_FAVOURITES_PRODUCT_LIST_METHOD, favouritesQuery(list)),
    ),

  bidHistoryAPI: ({ page, perPageProduct, timeFilter, statusFilter }: BidHistoryPayload) =>
    Method.dataGet<BidHistoryData>(
      withQuery(APIPaths.ZA_BID_HISTORY_METHOD, { page, perPageProduct, timeFilter, statusFilter }),
    ),

  auctionSuggestSearchAPI: (keyword: string) =>
    Method.dataGet<SuggestSearchResult>(suggestionsPath(keyword, { getProduct: false })),

  getAutoPayBidCountAPI: () => Method.dataGet<AuctionCountsData>(APIPaths.AUTOPAY_COUNT_GET_METHOD),

  getAutoPayBannerSlotAPI: () =>
    Method.dataGet<AuctionBannerSlot[]>(APIPaths.AUTOPAY_BANNERS_SLOT_GET),
};
