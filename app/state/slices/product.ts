import type { ResultStatus } from '@/foundation/resultEnvelope';
import type { Rejection } from '../actionRecords';
import type { FastBuyScreen } from '../actions/product';
import { resultOf, empty, noError, noStatus, tableSlice } from '../tableSlice';
import { addToCartRow } from './addToCartRow';

const usual = { flag: 'onLoad', shared: 'result' } as const;

export const ProductReducer = tableSlice(
  {
    onLoad: false,
    onCategoryLoad: false,
    onLoadBMSM: false,
    onLoadNotify: false,
    result: empty<unknown>(),

    categoriesData: resultOf<'API_PRODUCT_CATEGORY'>(),
    productListData: resultOf<'API_PRODUCT_LIST'>(),
    plpErrorData: noError,
    prodDetailsData: resultOf<'API_PRODUCT_DETAIL'>(),
    resultBMSM: resultOf<'API_BMSM_PRODUCT_DETAIL'>(),
    productDetailBMSMData: resultOf<'API_BMSM_PRODUCT_DETAIL'>(),
    discountExtraOffPercent: resultOf<'API_PRODUCT_DETAIL_DISCOUNT_EXTRA'>(),
    notifyProductData: resultOf<'API_PRODUCT_NOTIFYME'>(),
    twentyFourHoursProduct: resultOf<'API_TWENTY_FOUR_HOURS_PRODUCT'>(),
    twentyFourItemsProduct: resultOf<'API_TWENTY_FOUR_ITEMS_FROM_PRODUCT'>(),

    getWishlistData: resultOf<'API_GET_WISHLIST'>(),
    productaddWishlistData: resultOf<'API_PRODUCT_ADDTOWISHLIST'>(),
    removeWishlistData: resultOf<'API_PRODUCT_REMOVE_WISHLIST'>(),
    moveToCartFromWishlistData: resultOf<'API_PRODUCT_MOVETOCART'>(),
    moveToCartFromWishlistError: noError,
    addCartData: resultOf<'API_PRODUCT_ADDTOCART'>(),
    addCartDataError: empty<Rejection['error']>(),
    status: noStatus,

    fastBuyStatusData: resultOf<'API_FAST_BUY_STATUS'>(),
    fastBuyEnableDisableData: resultOf<'API_FAST_BUY_ENABLE'>(),
    fastBuyPlaceOrdereData: resultOf<'API_FAST_BUY_PLACE_ORDER'>(),
    screenType: empty<FastBuyScreen>(),
  },
  {
    API_PRODUCT_CATEGORY: { ...usual, flag: 'onCategoryLoad', result: 'categoriesData' },
    API_PRODUCT_LIST: {
      ...usual,
      result: 'productListData',
      error: 'plpErrorData',
      CLEAR: { plpErrorData: null },
    },
    API_PRODUCT_DETAIL: { ...usual, result: 'prodDetailsData' },
    API_BMSM_PRODUCT_DETAIL: {
      flag: 'onLoadBMSM',
      shared: 'resultBMSM',
      result: 'productDetailBMSMData',
    },
    API_PRODUCT_DETAIL_DISCOUNT_EXTRA: {
      result: 'discountExtraOffPercent',
      ERROR: { discountExtraOffPercent: null },
    },
    API_PRODUCT_NOTIFYME: { ...usual, flag: 'onLoadNotify', result: 'notifyProductData' },
    API_TWENTY_FOUR_HOURS_PRODUCT: {
      flag: 'onLoad',
      result: 'twentyFourHoursProduct',
      ERROR: { twentyFourHoursProduct: null },
    },
    API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: {
      flag: 'onLoad',
      result: 'twentyFourItemsProduct',
      ERROR: { twentyFourItemsProduct: null },
    },

    API_GET_WISHLIST: { ...usual, result: 'getWishlistData' },
    API_PRODUCT_ADDTOWISHLIST: { ...usual, result: 'productaddWishlistData' },
    API_PRODUCT_REMOVE_WISHLIST: { ...usual, result: 'removeWishlistData' },
    API_PRODUCT_MOVETOCART: {
      ...usual,
      result: 'moveToCartFromWishlistData',
      error: 'moveToCartFromWishlistError',
      LOAD: { moveToCartFromWishlistError: null },
      SUCCESS: { moveToCartFromWishlistError: null },
      FAIL: { moveToCartFromWishlistError: null },
      CLEAR: { moveToCartFromWishlistError: null },
    },
    API_PRODUCT_ADDTOCART: addToCartRow,

    API_FAST_BUY_STATUS: { ...usual, result: 'fastBuyStatusData' },
    API_FAST_BUY_ENABLE: { ...usual, result: 'fastBuyEnableDisableData' },
    API_FAST_BUY_PLACE_ORDER: { ...usual, result: 'fastBuyPlaceOrdereData' },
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
    searchResultData: resultOf<'SUGGEST_SEARCH'>(),
    auctionSearchResultData: resultOf<'AUCTION_SUGGEST_SEARCH'>(),
  },
  {
    SUGGEST_SEARCH: {
      ...suggestions,
      result: 'searchResultData',
      ERROR: { searchResultData: null },
    },
    AUCTION_SUGGEST_SEARCH: {
      ...suggestions,
      result: 'auctionSearchResultData',
      ERROR: { auctionSearchResultData: null },
    },
  },
);
