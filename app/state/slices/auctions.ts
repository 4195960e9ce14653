import type { Rejection } from '../actionRecords';
import { resultOf, empty, KEPT, tableSlice } from '../tableSlice';

const noFailure = empty<Rejection['error']>();
const error = 'error';

export const ZAModuleReducer = tableSlice(
  {
    error: noFailure,
    onLoad: false,
    productList: resultOf<'ZA_PRODUCT_LIST_METHOD'>(),
    productListError: noFailure,
    onSearchLoad: false,
    searchProductList: resultOf<'ZA_PRODUCT_SEARCH_LIST_METHOD'>(),
    searchProductListError: noFailure,
    onBannerLoad: false,
    plpBanner: resultOf<'ZA_PLP_BANNER_METHOD'>(),
    onDetailLoad: false,
    productDetail: resultOf<'ZA_PRODUCT_DETAIL_METHOD'>(),
    onDetailHistoryLoad: false,
    productDetailHistory: resultOf<'ZA_PRODUCT_DETAIL_BID_HISTORY'>(),

    bidLoader: false,
    bidNowData: resultOf<'ZA_BID_NOW_METHOD'>(),
    maxBidData: resultOf<'ZA_MAX_BID_METHOD'>(),
    onBuyItNowLoad: false,
    buyItNowData: resultOf<'ZA_BUY_NOW_METHOD'>(),
    buyItNowError: noFailure,
    onWatchListLoad: false,
    watchListItems: resultOf<'ZA_WATCHLIST_METHOD'>(),
    onLoadFavouritesProductList: false,
    favouritesProductList: resultOf<'ZA_FAVOURITES_PRODUCT_LIST_METHOD'>(),
  },
  {
    ZA_PRODUCT_LIST_METHOD: {
      flag: 'onLoad',
      result: 'productList',
      error: 'productListError',
      ERROR: { productList: null },
    },
    ZA_PRODUCT_SEARCH_LIST_METHOD: {
      flag: 'onSearchLoad',
      result: 'searchProductList',
      error: 'searchProductListError',
      CLEAR: { searchProductListError: null },
    },
    ZA_PLP_BANNER_METHOD: { flag: 'onBannerLoad', result: 'plpBanner', error },
    ZA_PRODUCT_DETAIL_METHOD: {
      flag: 'onDetailLoad',
      result: 'productDetail',
      error,
      CLEAR: { productDetailHistory: null },
    },
    ZA_PRODUCT_DETAIL_BID_HISTORY: {
      flag: 'onDetailHistoryLoad',
      result: 'productDetailHistory',
      error,
    },

    ZA_BID_NOW_METHOD: { flag: 'bidLoader', result: 'bidNowData', error },
    ZA_MAX_BID_METHOD: { flag: 'bidLoader', result: 'maxBidData', error },
    ZA_BUY_NOW_METHOD: {
      flag: 'onBuyItNowLoad',
      result: 'buyItNowData',
      error: 'buyItNowError',
      CLEAR: { buyItNowError: null },
    },
    ZA_WATCHLIST_METHOD: { flag: 'onWatchListLoad', result: 'watchListItems', error },
    ZA_FAVOURITES_PRODUCT_LIST_METHOD: {
      flag: 'onLoadFavouritesProductList',
      result: 'favouritesProductList',
      error,
    },
  },
);

export const BidHistoryReducer = tableSlice(
  { onLoad: false, result: resultOf<'BID_HISTORY_METHOD'>() },
  { BID_HISTORY_METHOD: { flag: 'onLoad', result: 'result' } },
);

const autoPay = { flag: 'onLoad', shared: 'result', CLEAR: { result: KEPT } } as const;

export const AutoPayReducer = tableSlice(
  {
    onLoad: false,
    result: empty<unknown>(),
    autoPayStatusData: resultOf<'API_GET_AUTOPAY_STATUS'>(),
    autoPayEnableDisableData: resultOf<'API_AUTOPAY_STATUS_ENABLE_UPDATE'>(),
    autoPayBidCountData: resultOf<'API_GET_AUTOPAY_COUNT'>(),
    autoPaySlotsBannerData: resultOf<'API_GET_AUTOPAY_BANNER_SLOT'>(),
  },
  {
    API_GET_AUTOPAY_STATUS: { ...autoPay, result: 'autoPayStatusData' },
    API_AUTOPAY_STATUS_ENABLE_UPDATE: { ...autoPay, result: 'autoPayEnableDisableData' },
    API_GET_AUTOPAY_COUNT: { ...autoPay, result: 'autoPayBidCountData' },
    API_GET_AUTOPAY_BANNER_SLOT: { ...autoPay, result: 'autoPaySlotsBannerData' },
  },
);
