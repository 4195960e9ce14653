import type { Rejection } from '../actionRecords';
import { answerOf, empty, KEPT, tableSlice } from '../tableSlice';

const noFailure = empty<Rejection['error']>();
const error = 'error';

export const ZAModuleReducer = tableSlice(
  {
    error: noFailure,
    onLoad: false,
    productList: answerOf<'ZA_PRODUCT_LIST_METHOD'>(),
    productListError: noFailure,
    onSearchLoad: false,
    searchProductList: answerOf<'ZA_PRODUCT_SEARCH_LIST_METHOD'>(),
    searchProductListError: noFailure,
    onBannerLoad: false,
    plpBanner: answerOf<'ZA_PLP_BANNER_METHOD'>(),
    onDetailLoad: false,
    productDetail: answerOf<'ZA_PRODUCT_DETAIL_METHOD'>(),
    onDetailHistoryLoad: false,
    productDetailHistory: answerOf<'ZA_PRODUCT_DETAIL_BID_HISTORY'>(),

    bidLoader: false,
    bidNowData: answerOf<'ZA_BID_NOW_METHOD'>(),
    maxBidData: answerOf<'ZA_MAX_BID_METHOD'>(),
    onBuyItNowLoad: false,
    buyItNowData: answerOf<'ZA_BUY_NOW_METHOD'>(),
    buyItNowError: noFailure,
    onWatchListLoad: false,
    watchListItems: answerOf<'ZA_WATCHLIST_METHOD'>(),
    onLoadFavouritesProductList: false,
    favouritesProductList: answerOf<'ZA_FAVOURITES_PRODUCT_LIST_METHOD'>(),
  },
  {
    ZA_PRODUCT_LIST_METHOD: {
      flag: 'onLoad',
      answer: 'productList',
      error: 'productListError',
      ERROR: { productList: null },
    },
    ZA_PRODUCT_SEARCH_LIST_METHOD: {
      flag: 'onSearchLoad',
      answer: 'searchProductList',
      error: 'searchProductListError',
      CLEAR: { searchProductListError: null },
    },
    ZA_PLP_BANNER_METHOD: { flag: 'onBannerLoad', answer: 'plpBanner', error },
    ZA_PRODUCT_DETAIL_METHOD: {
      flag: 'onDetailLoad',
      answer: 'productDetail',
      error,
      CLEAR: { productDetailHistory: null },
    },
    ZA_PRODUCT_DETAIL_BID_HISTORY: {
      flag: 'onDetailHistoryLoad',
      answer: 'productDetailHistory',
      error,
    },

    ZA_BID_NOW_METHOD: { flag: 'bidLoader', answer: 'bidNowData', error },
    ZA_MAX_BID_METHOD: { flag: 'bidLoader', answer: 'maxBidData', error },
    ZA_BUY_NOW_METHOD: {
      flag: 'onBuyItNowLoad',
      answer: 'buyItNowData',
      error: 'buyItNowError',
      CLEAR: { buyItNowError: null },
    },
    ZA_WATCHLIST_METHOD: { flag: 'onWatchListLoad', answer: 'watchListItems', error },
    ZA_FAVOURITES_PRODUCT_LIST_METHOD: {
      flag: 'onLoadFavouritesProductList',
      answer: 'favouritesProductList',
      error,
    },
  },
);

export const BidHistoryReducer = tableSlice(
  { onLoad: false, result: answerOf<'BID_HISTORY_METHOD'>() },
  { BID_HISTORY_METHOD: { flag: 'onLoad', answer: 'result' } },
);

const autoPay = { flag: 'onLoad', shared: 'result', CLEAR: { result: KEPT } } as const;

export const AutoPayReducer = tableSlice(
  {
    onLoad: false,
    result: empty<unknown>(),
    autoPayStatusData: answerOf<'API_GET_AUTOPAY_STATUS'>(),
    autoPayEnableDisableData: answerOf<'API_AUTOPAY_STATUS_ENABLE_UPDATE'>(),
    autoPayBidCountData: answerOf<'API_GET_AUTOPAY_COUNT'>(),
    autoPaySlotsBannerData: answerOf<'API_GET_AUTOPAY_BANNER_SLOT'>(),
  },
  {
    API_GET_AUTOPAY_STATUS: { ...autoPay, answer: 'autoPayStatusData' },
    API_AUTOPAY_STATUS_ENABLE_UPDATE: { ...autoPay, answer: 'autoPayEnableDisableData' },
    API_GET_AUTOPAY_COUNT: { ...autoPay, answer: 'autoPayBidCountData' },
    API_GET_AUTOPAY_BANNER_SLOT: { ...autoPay, answer: 'autoPaySlotsBannerData' },
  },
);
