import type {
  ProductDetailPayload,
  ProductIdPayload,
  ProductListPayload,
  WishlistPagePayload,
  WishlistChangePayload,
} from '@/foundation/payloads/catalogue';
import { pathSegment, withQuery } from '@/foundation/queries';
import type {
  CategoriesData,
  ProductListData,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import type { MessageData } from '@/foundation/records/common';
import type { HomeResources, HomeSection } from '@/foundation/records/home';
import type {
  MessageToHostRequest,
  LiveTvData,
  RecentlyOnAirHourSlot,
  RecentItemsData,
} from '@/foundation/records/liveTv';
import type { ProductDetailRecord, ProductSetDiscountData } from '@/foundation/records/product';
import type { WishlistAddData, WishlistData } from '@/foundation/records/wishlist';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { filled, whenSet, withEncodedQuery } from '../http/urls';

function productListPath({ page, link, search, sort, filter }: ProductListPayload) {
  const path = withQuery(APIPaths.PRODUCT_LIST, {
    page,
    link: whenSet(link),
    search: whenSet(search),
    sortBy: whenSet(sort),
    filter: whenSet(filter),
  });
  return filter !== undefined && !sort ? withQuery(path, { sortBy: 'relevance' }) : path;
}

/** JSON whose quotation marks are left unescaped, as the back end expects them. */
function quoted(text: string) {
  const content = JSON.stringify(text).slice(1, -1);
  return `"${content.replace(/[&#%+"\\]/g, encodeURIComponent).replaceAll("'", '%27')}"`;
}

function productDetailPath({ productID, selectedValues, isRefresh }: ProductDetailPayload) {
  const pairs = selectedValues?.map(([id, value]) => `${quoted(id)}:${quoted(value)}`).join(',');
  return withQuery(filled(APIPaths.PRODUCT_DETAIL, { id: productID }), {
    selectedValues: pairs ? `{${pairs}}` : undefined,
    refresh: whenSet(isRefresh === true),
  });
}

export const suggestionsPath = (keyword: string, { getProduct }: { getProduct: boolean }) =>
  withEncodedQuery(APIPaths.SUGGEST_SEARCH_API, { keyword, getProduct });

export const catalogueRequests = {
  homeAPI: () => Method.dataGet<HomeSection[]>(APIPaths.HOME_API),

  homeResourcesAPI: () => Method.dataGet<HomeResources>(APIPaths.HOME_RESOURCES_API),

  productCategories: () => Method.dataGet<CategoriesData>(APIPaths.PRODUCT_CATEGORY),

  productList: (list: ProductListPayload) => Method.dataGet<ProductListData>(productListPath(list)),

  productDetail: (product: ProductDetailPayload) =>
    Method.dataGet<ProductDetailRecord>(productDetailPath(product)),

  /** `productIds`: the skus of a set, joined by commas. */
  productListDiscountExtra: (productIds: string) =>
    Method.dataGet<ProductSetDiscountData>(
      withQuery(APIPaths.PRODUCTSET_DISCOUNT_EXTRAOFF_PERCENTAGE, { productIds }),
    ),

  notifyProduct: ({ productID }: ProductIdPayload) =>
    Method.dataPut<MessageData>(`${APIPaths.PRODUCT_NOTIFYME}/${pathSegment(productID)}`),

  suggestSearchAPI: (keyword: string) =>
    Method.dataGet<SuggestSearchResult>(suggestionsPath(keyword, { getProduct: true })),

  productGetWishlistAPI: ({ page, pageSize }: WishlistPagePayload) =>
    Method.dataGet<WishlistData>(withQuery(APIPaths.PRODUCT_GET_WISHLIST, { page, pageSize })),

  productAddToWishlistAPI: ({ productCode }: WishlistChangePayload) =>
    Method.dataPost<WishlistAddData>(APIPaths.PRODUCT_ADDTOWISHLIST, { productCode }),

  productRemoveToWishlistAPI: ({ productCode }: WishlistChangePayload) =>
    Method.dataPost(APIPaths.PRODUCT_REMOVE_WISHLIST, { productCode }),

  getLiveTvAuctionData: () => Method.dataGet<LiveTvData>(APIPaths.LIVE_TV_ON_AIR),

  twentyFourHoursProduct: () =>
    Method.dataGet<RecentlyOnAirHourSlot[]>(APIPaths.TWENTY_FOUR_HOURS_PRODUCT),

  twentyFourItemsProduct: () => Method.dataGet<RecentItemsData>(APIPaths.TWENTY_FOUR_ITEMS_PRODUCT),

  messageToHost: ({ userComments, customerEmailAddress }: MessageToHostRequest) =>
    Method.dataPost<MessageData>(APIPaths.MESSAGE_TO_HOST, { userComments, customerEmailAddress }),
};
