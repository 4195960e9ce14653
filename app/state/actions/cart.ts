import { clear, load } from '../actionRecords';

export const CartAPIAction = load('API_CART');
export const CartAPIDataClearAction = clear('API_CART');
export const CartUpdateAPIAction = load('API_CART_UPDATE');
export const CartRemoveProductAPIAction = load('API_CART_REMOVE_PRODUCT');
export const CartUpdateShippingMethodAPIAction = load('API_CART_UPDATE_SHIPPING_METHOD');
export const CartUpdateShippingMethodDataClearAction = clear('API_CART_UPDATE_SHIPPING_METHOD');

export const CartApplyCouponAPIAction = load('API_CART_APPLY_COUPON');
export const CartApplyCouponDataClearAction = clear('API_CART_APPLY_COUPON');
export const CartRemoveCouponAPIAction = load('API_CART_REMOVE_COUPON');
export const CartRemoveCouponDataClearAction = clear('API_CART_REMOVE_COUPON');
export const CartStoreCreditAPIAction = load('API_CART_STORE_CREDIT');
export const CartStoreCreditDataClearAction = clear('API_CART_STORE_CREDIT');

export const CartGetSaveForLaterAPIAction = load('API_CART_SAVE_FOR_LATER');
export const CartMoveToCartFromSaveForLaterAPIAction = load('API_MOVE_CART_FROM_SAVE_FOR_LATER');
export const CartMoveToWishlistFromSaveForLaterAPIAction = load(
  'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER',
);

export const CartAddressListAPIAction = load('API_CART_ADDRESS');
export const GuestEmailCheckoutAPIAction = load('API_GUEST_CHECKOUT_EMAIL');
export const GuestEmailCheckoutDataClearAction = clear('API_GUEST_CHECKOUT_EMAIL');
export const saveGiftMessageAction = load('SAVE_GIFT_MESSAGE');
export const saveGiftMessageClearAction = clear('SAVE_GIFT_MESSAGE');
export const CartPlaceOrderAPIAction = load('API_CART_PLACE_ORDER');
export const CartPlaceOrderDataClearAction = clear('API_CART_PLACE_ORDER');

export const GetAuctionCartlist = load('GET_AUCTION_CART_LIST');
export const CartStoreCreditAPIActionForZA = load('API_CART_STORE_CREDIT_FOR_ZA');
export const CartStoreCreditDataClearActionForZA = clear('API_CART_STORE_CREDIT_FOR_ZA');
export const AuctionCartPlaceOrderAPIAction = load('API_AUCTION_CART_PLACE_ORDER');
export const AuctionCartPlaceOrderDataClearAction = clear('API_AUCTION_CART_PLACE_ORDER');
