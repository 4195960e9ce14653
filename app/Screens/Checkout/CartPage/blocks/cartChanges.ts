import type { Family } from '@/state/actionTypes';

/**
 * The requests that change a cart, its total or its addresses. They continue when their page is
 * left, and a cart that is loaded meanwhile can lack the change.
 */
export const CART_CHANGES: Family[] = [
  'API_PRODUCT_ADDTOCART',
  'API_LIVETV_ADDTOCART',
  'API_PRODUCT_MOVETOCART',
  'API_MOVE_CART_FROM_SAVE_FOR_LATER',
  'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER',
  'API_CART_UPDATE',
  'API_CART_REMOVE_PRODUCT',
  'API_CART_UPDATE_SHIPPING_METHOD',
  'API_CART_APPLY_COUPON',
  'API_CART_REMOVE_COUPON',
  'API_CART_STORE_CREDIT',
  'API_CART_STORE_CREDIT_FOR_ZA',
  'SAVE_GIFT_MESSAGE',
  'ADD_NEW_ADDRESS',
  'EDIT_ADDRESS',
  'DELETE_ADDRESS',
  'API_SET_DEFAULT_ADDRESS',
  'ADD_PAYMENT_CARD',
  'DELETE_SAVED_PAYMENT_METHOD',
  'API_SET_DEFAULT_PAYMENTMETHOD',
  'API_CART_PLACE_ORDER',
  'API_AUCTION_CART_PLACE_ORDER',
];
