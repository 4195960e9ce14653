/*
 * Adds the auction endpoints to the shared RTK Query cache and exports their generated hooks. Each
 * endpoint describes a request as a verb and path, `backendBaseQuery` sends it, and some responses
 * are then reshaped for the screens. Because the endpoints live in `queryApi`, the reset at
 * sign-out clears them too and makes mounted queries ask again.
 */
import type { ListPayload } from '@/foundation/payloads/catalogue';
import type {
  AuctionBannerSlot,
  AuctionListData,
  AuctionListQuery,
  BidRequest,
  BidResult,
  MaxBidRequest,
} from '@/foundation/records/auction';
import type { SuggestSearchResult } from '@/foundation/records/catalogue';
import type { ApiResponse } from '@/foundation/records/common';
import { auctionListQuery } from '../api/auctions';
import { suggestionsPath } from '../api/catalogue';
import { APIPaths } from '../http/APIPaths';
import { withEncodedQuery } from '../http/urls';
import { queryApi } from './queryApi';

/**
 * Carries the back end's `totalProduct` under the name `totalProducts`.
 */
export interface AuctionListResult extends Omit<AuctionListData, 'totalProduct'> {
  totalProducts: number;
}

export interface ZABannersResult {
  banners?: Extract<AuctionBannerSlot, { type: 'list' }>;
  categories?: Extract<AuctionBannerSlot, { type: 'grid' }>;
}

/**
 * `as const` keeps the verb as the literal `'GET'` instead of widening it to `string`.
 */
const get = (path: string) => ({ verb: 'GET', path }) as const;
/**
 * Turns a response without `data` into an error before any `transformResponse` runs; those below
 * read straight into `data` and would throw on null.
 */
const getData = (path: string) => ({ ...get(path), needsData: true });
/**
 * Takes the path first and returns the function that RTK Query calls with the mutation's argument,
 * which becomes the body.
 */
const post = (path: string) => (body: unknown) => ({ verb: 'POST', path, body }) as const;

export const auctionApi = queryApi.injectEndpoints({
  endpoints: (build) => ({
    getZAPRoducts: build.query<AuctionListResult, AuctionListQuery>({
      query: ({ filter, sortBy, search, page, pageSize, showBids, isDeepLink }) =>
        getData(
          withEncodedQuery(APIPaths.ZA_PRODUCT_LIST_METHOD, {
            filter,
            sortBy,
            search,
            page,
            pageSize,
            showBids,
            isDeepLink,
          }),
        ),
      transformResponse: ({ data }: ApiResponse<AuctionListData>) => {
        const { products, sort, filter, totalProduct, totalPages } = data;
        return { products, sort, filter, totalProducts: totalProduct, totalPages };
      },
    }),

    getZABanners: build.query<ZABannersResult, void>({
      query: () => getData(APIPaths.AUTOPAY_BANNERS_SLOT_GET),
      // Takes the first slot of each type and ignores the others; a type that does not occur
      // leaves its field undefined.
      transformResponse: ({ data }: ApiResponse<AuctionBannerSlot[]>) => ({
        banners: data.find((banner) => banner.type === 'list'),
        categories: data.find((banner) => banner.type === 'grid'),
      }),
    }),

    bidAuction: build.mutation<BidResult, BidRequest>({ query: post(APIPaths.ZA_BID_NOW_METHOD) }),

    maxBidAuction: build.mutation<BidResult, MaxBidRequest>({
      query: post(APIPaths.ZA_MAX_BID_METHOD),
    }),

    auctionSuggestSearch: build.query<ApiResponse<SuggestSearchResult>, { keyword: string }>({
      // Uses the plain `get`, so a suggestion response without `data` still counts as a success.
      query: ({ keyword }) => get(suggestionsPath(keyword, { getProduct: false })),
    }),

    ZAProductSearchList: build.query<ApiResponse<AuctionListData>, ListPayload>({
      // Reads the same path as `getZAPRoducts` but keeps the response whole, so its readers find
      // `totalProduct` inside `data`. The two are cached separately.
      query: (list) =>
        getData(withEncodedQuery(APIPaths.ZA_PRODUCT_LIST_METHOD, auctionListQuery(list))),
    }),
  }),
});

/**
 * RTK Query derives these hook names from the endpoint names, so renaming an endpoint renames its
 * hook.
 */
export const {
  useGetZAPRoductsQuery,
  useLazyGetZAPRoductsQuery,
  useGetZABannersQuery,
  useBidAuctionMutation,
  useMaxBidAuctionMutation,
  useAuctionSuggestSearchQuery,
  useLazyZAProductSearchListQuery,
  usePrefetch,
} = auctionApi;
