import type { Rejection } from '../actionRecords';
import type { Result } from '../requests';
import { resultOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const everyStatus = { status: 'status', statusOn: ['FAIL', 'ERROR'] } as const;
const failStatus = { status: 'status', statusOn: ['FAIL'], CLEAR: { status: null } } as const;

const placement = {
  result: 'cartPlaceOrderResult',
  error: 'cartPlaceOrderError',
  LOAD: { cartPlaceOrderError: null },
  SUCCESS: { cartPlaceOrderError: null },
  FAIL: { cartPlaceOrderError: null },
  CLEAR: { cartPlaceOrderError: null },
} as const;

export const CartReducer = tableSlice(
  {
    status: noStatus,
    onLoad: false,
    cartResult: resultOf<'API_CART'>(),
    onLoadUpdate: false,
    cartUpdateResult: resultOf<'API_CART_UPDATE'>(),
    onLoadRemoveProduct: false,
    cartRemoveProductResult: resultOf<'API_CART_REMOVE_PRODUCT'>(),
    onLoadUpdateShippingMethod: false,
    cartUpdateShippingMethodResult: resultOf<'API_CART_UPDATE_SHIPPING_METHOD'>(),

    onLoadApplyCoupon: false,
    cartApplyCouponResult: resultOf<'API_CART_APPLY_COUPON'>(),
    onLoadRemoveCoupon: false,
    cartRemoveCouponResult: resultOf<'API_CART_REMOVE_COUPON'>(),
    onLoadStoreCredit: false,
    cartStoreCreditResult: resultOf<'API_CART_STORE_CREDIT'>(),

    saveForLaterOnLoad: false,
    saveForLaterResult: resultOf<'API_CART_SAVE_FOR_LATER'>(),
    onLoadMoveToCartFromSaveForLater: false,
    cartMoveToCartFromSaveForLaterResult: resultOf<'API_MOVE_CART_FROM_SAVE_FOR_LATER'>(),
    onLoadMoveToWishlistFromSaveForLater: false,
    cartMoveToWishlistFromSaveForLaterResult: resultOf<'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER'>(),

    onLoadAddress: false,
    cartAddressResult: resultOf<'API_CART_ADDRESS'>(),
    onLoadGuestEmail: false,
    guestCheckoutData: resultOf<'API_GUEST_CHECKOUT_EMAIL'>(),
    onLoadPayMethod: false,
    defaultPayMethod: resultOf<'API_SET_DEFAULT_PAYMENTMETHOD'>(),
    onLoadEditSavePayMethod: false,
    editSavePayMethodData: resultOf<'API_EDIT_SAVED_PAYMENTMETHOD'>(),
    onLoadPlaceOrder: false,
    cartPlaceOrderResult: resultOf<'API_CART_PLACE_ORDER'>(),
    cartPlaceOrderError: noError,
  },
  {
    API_CART: { ...everyStatus, flag: 'onLoad', result: 'cartResult' },
    API_CART_UPDATE: { ...everyStatus, flag: 'onLoadUpdate', result: 'cartUpdateResult' },
    API_CART_REMOVE_PRODUCT: {
      ...everyStatus,
      flag: 'onLoadRemoveProduct',
      result: 'cartRemoveProductResult',
    },
    API_CART_UPDATE_SHIPPING_METHOD: {
      ...everyStatus,
      flag: 'onLoadUpdateShippingMethod',
      result: 'cartUpdateShippingMethodResult',
    },

    API_CART_APPLY_COUPON: {
      ...everyStatus,
      flag: 'onLoadApplyCoupon',
      result: 'cartApplyCouponResult',
      CLEAR: { status: null },
    },
    API_CART_REMOVE_COUPON: {
      ...everyStatus,
      flag: 'onLoadRemoveCoupon',
      result: 'cartRemoveCouponResult',
    },
    API_CART_STORE_CREDIT: {
      ...everyStatus,
      flag: 'onLoadStoreCredit',
      result: 'cartStoreCreditResult',
    },

    API_CART_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'saveForLaterOnLoad',
      result: 'saveForLaterResult',
      ERROR: { saveForLaterResult: null },
    },
    API_MOVE_CART_FROM_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'onLoadMoveToCartFromSaveForLater',
      result: 'cartMoveToCartFromSaveForLaterResult',
    },
    API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'onLoadMoveToWishlistFromSaveForLater',
      result: 'cartMoveToWishlistFromSaveForLaterResult',
    },

    API_CART_ADDRESS: { ...everyStatus, flag: 'onLoadAddress', result: 'cartAddressResult' },
    API_GUEST_CHECKOUT_EMAIL: {
      ...failStatus,
      flag: 'onLoadGuestEmail',
      result: 'guestCheckoutData',
      LOAD: { guestCheckoutData: KEPT },
    },
    API_SET_DEFAULT_PAYMENTMETHOD: {
      ...failStatus,
      flag: 'onLoadPayMethod',
      result: 'defaultPayMethod',
      LOAD: { defaultPayMethod: KEPT },
    },
    API_EDIT_SAVED_PAYMENTMETHOD: {
      ...failStatus,
      flag: 'onLoadEditSavePayMethod',
      result: 'editSavePayMethodData',
      LOAD: { editSavePayMethodData: KEPT },
    },
    API_CART_PLACE_ORDER: { ...everyStatus, ...placement, flag: 'onLoadPlaceOrder' },
  },
);

export const GetAuctionCartListReducer = tableSlice(
  {
    onLoad: false,
    result: resultOf<'GET_AUCTION_CART_LIST'>(),
    error: noError,
    status: noStatus,
    onLoadStoreCredit: false,
    cartStoreCreditResult: resultOf<'API_CART_STORE_CREDIT_FOR_ZA'>(),
    cartPlaceOrderLoad: false,
    cartPlaceOrderResult: empty<Result<'API_AUCTION_CART_PLACE_ORDER'> | Rejection>(),
    cartPlaceOrderError: noError,
  },
  {
    GET_AUCTION_CART_LIST: { flag: 'onLoad', result: 'result', error: 'error' },
    API_CART_STORE_CREDIT_FOR_ZA: {
      ...everyStatus,
      flag: 'onLoadStoreCredit',
      result: 'cartStoreCreditResult',
      ERROR: { error: null },
    },
    API_AUCTION_CART_PLACE_ORDER: {
      ...placement,
      flag: 'cartPlaceOrderLoad',
      FAIL: { cartPlaceOrderError: null, result: null },
      ERROR: ({ error }) => ({ cartPlaceOrderResult: error, error: null }),
    },
  },
);
