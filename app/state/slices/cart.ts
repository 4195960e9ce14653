import type { Rejection } from '../actionRecords';
import type { Result } from '../requests';
import { answerOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const everyStatus = { status: 'status', statusOn: ['FAIL', 'ERROR'] } as const;
const answeredStatus = { status: 'status', statusOn: ['FAIL'], CLEAR: { status: null } } as const;

const placement = {
  answer: 'cartPlaceOrderResult',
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
    cartResult: answerOf<'API_CART'>(),
    onLoadUpdate: false,
    cartUpdateResult: answerOf<'API_CART_UPDATE'>(),
    onLoadRemoveProduct: false,
    cartRemoveProductResult: answerOf<'API_CART_REMOVE_PRODUCT'>(),
    onLoadUpdateShippingMethod: false,
    cartUpdateShippingMethodResult: answerOf<'API_CART_UPDATE_SHIPPING_METHOD'>(),

    onLoadApplyCoupon: false,
    cartApplyCouponResult: answerOf<'API_CART_APPLY_COUPON'>(),
    onLoadRemoveCoupon: false,
    cartRemoveCouponResult: answerOf<'API_CART_REMOVE_COUPON'>(),
    onLoadStoreCredit: false,
    cartStoreCreditResult: answerOf<'API_CART_STORE_CREDIT'>(),

    saveForLaterOnLoad: false,
    saveForLaterResult: answerOf<'API_CART_SAVE_FOR_LATER'>(),
    onLoadMoveToCartFromSaveForLater: false,
    cartMoveToCartFromSaveForLaterResult: answerOf<'API_MOVE_CART_FROM_SAVE_FOR_LATER'>(),
    onLoadMoveToWishlistFromSaveForLater: false,
    cartMoveToWishlistFromSaveForLaterResult: answerOf<'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER'>(),

    onLoadAddress: false,
    cartAddressResult: answerOf<'API_CART_ADDRESS'>(),
    onLoadGuestEmail: false,
    guestCheckoutData: answerOf<'API_GUEST_CHECKOUT_EMAIL'>(),
    onLoadPayMethod: false,
    defaultPayMethod: answerOf<'API_SET_DEFAULT_PAYMENTMETHOD'>(),
    onLoadEditSavePayMethod: false,
    editSavePayMethodData: answerOf<'API_EDIT_SAVED_PAYMENTMETHOD'>(),
    onLoadPlaceOrder: false,
    cartPlaceOrderResult: answerOf<'API_CART_PLACE_ORDER'>(),
    cartPlaceOrderError: noError,
  },
  {
    API_CART: { ...everyStatus, flag: 'onLoad', answer: 'cartResult' },
    API_CART_UPDATE: { ...everyStatus, flag: 'onLoadUpdate', answer: 'cartUpdateResult' },
    API_CART_REMOVE_PRODUCT: {
      ...everyStatus,
      flag: 'onLoadRemoveProduct',
      answer: 'cartRemoveProductResult',
    },
    API_CART_UPDATE_SHIPPING_METHOD: {
      ...everyStatus,
      flag: 'onLoadUpdateShippingMethod',
      answer: 'cartUpdateShippingMethodResult',
    },

    API_CART_APPLY_COUPON: {
      ...everyStatus,
      flag: 'onLoadApplyCoupon',
      answer: 'cartApplyCouponResult',
      CLEAR: { status: null },
    },
    API_CART_REMOVE_COUPON: {
      ...everyStatus,
      flag: 'onLoadRemoveCoupon',
      answer: 'cartRemoveCouponResult',
    },
    API_CART_STORE_CREDIT: {
      ...everyStatus,
      flag: 'onLoadStoreCredit',
      answer: 'cartStoreCreditResult',
    },

    API_CART_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'saveForLaterOnLoad',
      answer: 'saveForLaterResult',
      ERROR: { saveForLaterResult: null },
    },
    API_MOVE_CART_FROM_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'onLoadMoveToCartFromSaveForLater',
      answer: 'cartMoveToCartFromSaveForLaterResult',
    },
    API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: {
      ...everyStatus,
      flag: 'onLoadMoveToWishlistFromSaveForLater',
      answer: 'cartMoveToWishlistFromSaveForLaterResult',
    },

    API_CART_ADDRESS: { ...everyStatus, flag: 'onLoadAddress', answer: 'cartAddressResult' },
    API_GUEST_CHECKOUT_EMAIL: {
      ...answeredStatus,
      flag: 'onLoadGuestEmail',
      answer: 'guestCheckoutData',
      LOAD: { guestCheckoutData: KEPT },
    },
    API_SET_DEFAULT_PAYMENTMETHOD: {
      ...answeredStatus,
      flag: 'onLoadPayMethod',
      answer: 'defaultPayMethod',
      LOAD: { defaultPayMethod: KEPT },
    },
    API_EDIT_SAVED_PAYMENTMETHOD: {
      ...answeredStatus,
      flag: 'onLoadEditSavePayMethod',
      answer: 'editSavePayMethodData',
      LOAD: { editSavePayMethodData: KEPT },
    },
    API_CART_PLACE_ORDER: { ...everyStatus, ...placement, flag: 'onLoadPlaceOrder' },
  },
);

export const GetAuctionCartListReducer = tableSlice(
  {
    onLoad: false,
    result: answerOf<'GET_AUCTION_CART_LIST'>(),
    error: noError,
    status: noStatus,
    onLoadStoreCredit: false,
    cartStoreCreditResult: answerOf<'API_CART_STORE_CREDIT_FOR_ZA'>(),
    cartPlaceOrderLoad: false,
    cartPlaceOrderResult: empty<Result<'API_AUCTION_CART_PLACE_ORDER'> | Rejection>(),
    cartPlaceOrderError: noError,
  },
  {
    GET_AUCTION_CART_LIST: { flag: 'onLoad', answer: 'result', error: 'error' },
    API_CART_STORE_CREDIT_FOR_ZA: {
      ...everyStatus,
      flag: 'onLoadStoreCredit',
      answer: 'cartStoreCreditResult',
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
