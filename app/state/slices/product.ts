import type { ResultStatus } from '@/foundation/resultEnvelope';
import type { Rejection } from '../actionRecords';
import type { FastBuyScreen } from '../actions/product';
import { answerOf, empty, noError, noStatus, tableSlice } from '../tableSlice';
import { addToCartRow } from './addToCartRow';

const usual = { flag: 'onLoad', shared: 'result' } as const;

export const ProductReducer = tableSlice(
  {
    onLoad: false,
    onCategoryLoad: false,
    onLoadBMSM: false,
    onLoadNotify: false,
    result: empty<unknown>(),

    categoriesData: answerOf<'API_PRODUCT_CATEGORY'>(),
    productListData: answerOf<'API_PRODUCT_LIST'>(),
    plpErrorData: noError,
    prodDetailsData: answerOf<'API_PRODUCT_DETAIL'>(),
    resultBMSM: answerOf<'API_BMSM_PRODUCT_DETAIL'>(),
    productDetailBMSMData: answerOf<'API_BMSM_PRODUCT_DETAIL'>(),
    discountExtraOffPercent: answerOf<'API_PRODUCT_DETAIL_DISCOUNT_EXTRA'>(),
    notifyProductData: answerOf<'API_PRODUCT_NOTIFYME'>(),
    twentyFourHoursProduct: answerOf<'API_TWENTY_FOUR_HOURS_PRODUCT'>(),
    twentyFourItemsProduct: answerOf<'API_TWENTY_FOUR_ITEMS_FROM_PRODUCT'>(),

    getWishlistData: answerOf<'API_GET_WISHLIST'>(),
    productaddWishlistData: answerOf<'API_PRODUCT_ADDTOWISHLIST'>(),
    removeWishlistData: answerOf<'API_PRODUCT_REMOVE_WISHLIST'>(),
    moveToCartFromWishlistData: answerOf<'API_PRODUCT_MOVETOCART'>(),
    moveToCartFromWishlistError: noError,
    addCartData: answerOf<'API_PRODUCT_ADDTOCART'>(),
    addCartDataError: empty<Rejection['error']>(),
    status: noStatus,

    fastBuyStatusData: answerOf<'API_FAST_BUY_STATUS'>(),
    fastBuyEnableDisableData: answerOf<'API_FAST_BUY_ENABLE'>(),
    fastBuyPlaceOrdereData: answerOf<'API_FAST_BUY_PLACE_ORDER'>(),
    screenType: empty<FastBuyScreen>(),
  },
  {
    API_PRODUCT_CATEGORY: { ...usual, flag: 'onCategoryLoad', answer: 'categoriesData' },
    API_PRODUCT_LIST: {
      ...usual,
      answer: 'productListData',
      error: 'plpErrorData',
      CLEAR: { plpErrorData: null },
    },
    API_PRODUCT_DETAIL: { ...usual, answer: 'prodDetailsData' },
    API_BMSM_PRODUCT_DETAIL: {
      flag: 'onLoadBMSM',
      shared: 'resultBMSM',
      answer: 'productDetailBMSMData',
    },
    API_PRODUCT_DETAIL_DISCOUNT_EXTRA: {
      answer: 'discountExtraOffPercent',
      ERROR: { discountExtraOffPercent: null },
    },
    API_PRODUCT_NOTIFYME: { ...usual, flag: 'onLoadNotify', answer: 'notifyProductData' },
    API_TWENTY_FOUR_HOURS_PRODUCT: {
      flag: 'onLoad',
      answer: 'twentyFourHoursProduct',
      ERROR: { twentyFourHoursProduct: null },
    },
    API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: {
      flag: 'onLoad',
      answer: 'twentyFourItemsProduct',
      ERROR: { twentyFourItemsProduct: null },
    },

    API_GET_WISHLIST: { ...usual, answer: 'getWishlistData' },
    API_PRODUCT_ADDTOWISHLIST: { ...usual, answer: 'productaddWishlistData' },
    API_PRODUCT_REMOVE_WISHLIST: { ...usual, answer: 'removeWishlistData' },
    API_PRODUCT_MOVETOCART: {
      ...usual,
      answer: 'moveToCartFromWishlistData',
      error: 'moveToCartFromWishlistError',
      LOAD: { moveToCartFromWishlistError: null },
      SUCCESS: { moveToCartFromWishlistError: null },
      FAIL: { moveToCartFromWishlistError: null },
      CLEAR: { moveToCartFromWishlistError: null },
    },
    API_PRODUCT_ADDTOCART: addToCartRow,

    API_FAST_BUY_STATUS: { ...usual, answer: 'fastBuyStatusData' },
    API_FAST_BUY_ENABLE: { ...usual, answer: 'fastBuyEnableDisableData' },
    API_FAST_BUY_PLACE_ORDER: { ...usual, answer: 'fastBuyPlaceOrdereData' },
  },
  {
    API_FAST_BUY_PLACE_SCREEN_TYPE_ORDER: ({ payload }) => ({ screenType: payload, onLoad: false }),
  },
);

const suggestions = {
  flag: 'onLoad',
  status: 'status',
  statusOn: ['FAIL', 'ERROR'],
  CLEAR: { status: null },
} as const;

export const SuggestSearchReducer = tableSlice(
  {
    onLoad: false,
    status: '' as ResultStatus | '' | null,
    searchResultData: answerOf<'SUGGEST_SEARCH'>(),
    auctionSearchResultData: answerOf<'AUCTION_SUGGEST_SEARCH'>(),
  },
  {
    SUGGEST_SEARCH: {
      ...suggestions,
      answer: 'searchResultData',
      ERROR: { searchResultData: null },
    },
    AUCTION_SUGGEST_SEARCH: {
      ...suggestions,
      answer: 'auctionSearchResultData',
      ERROR: { auctionSearchResultData: null },
    },
  },
);
