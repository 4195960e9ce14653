import { removeFromCart } from '@/foundation/analytics/insiderEvents';
import { uxCamRemoveFromCart } from '@/foundation/analytics/uxCamEvents';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { toDollars } from '@/foundation/money';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { ApiResponse } from '@/foundation/records/common';
import { removeStoredValues } from '@/foundation/storage/removers';
import { CartGetSaveForLaterAPIAction } from '@/state/actions/cart';
import type { AppDispatch } from '@/state/storeTypes';
import { APIService } from '../api/APIService';
import type { Step, Workers } from '../runner/worker';
import { storeCustomerSignIn } from '../session/storedSession';
import { personalisationEvent, reloadBadges } from './followUps';
import { load, placesOrder } from './traits';

const syncCart: Step<'API_CART'> = ({ result: { data }, dispatch }) => {
  const cart = data?.products?.map(({ product, quantity, totalPrice }) => ({
    productId: product?.sku,
    quantity,
    itemPrice: toDollars(totalPrice?.value),
  }));
  const value = data?.orderSummary?.totalPrice;
  return dispatch(personalisationEvent('Sync Cart', { value, currency: 'USD', cart }));
};

const reportRemoval: Step<'API_CART_REMOVE_PRODUCT'> = ({ payload: { productId } }) => {
  removeFromCart(productId, undefined, 0, 1, undefined);
  uxCamRemoveFromCart(productId, 1);
};

const personaliseRemoval: Step<'API_CART_REMOVE_PRODUCT'> = ({
  payload: { productId },
  dispatch,
}) => dispatch(personalisationEvent('Remove from Cart', { quantity: 1, productId, value: 0 }));

const personaliseCoupon: Step<'API_CART_APPLY_COUPON'> = ({ result: { data }, dispatch }) =>
  dispatch(
    personalisationEvent('Promo Code Entered', { code: data?.voucherCode?.[0]?.couponCode }),
  );

const reloadSavedForLater = ({ dispatch }: { dispatch: AppDispatch }) =>
  dispatch(CartGetSaveForLaterAPIAction());

/** An order can open an account. Its session is stored, its password is not. */
async function endGuestCheckout({ data }: ApiResponse<PlacedOrder>) {
  if (!data?.orderNumber) return;
  if (data.user) await storeCustomerSignIn(data.user);
  await removeStoredValues(['guestEmailCheckout']);
}

const cartCall = { failureEvent: 'cart_failed' } as const;
/** Changes go out one by one, so that no refusal is hidden and the last response is the newest cart. */
const cartChange = {
  ...cartCall,
  sharesLaneWith: 'API_CART_UPDATE',
  concurrency: () => 'queue' as const,
  rereads: [reloadBadges],
} as const;
const storeCredit = {
  ...cartChange,
  request: APIService.cartStoreCreditAPI,
  failureEvent: 'store_credit_cart_failed',
} as const;

export const cartWorkers = {
  API_CART: { ...cartCall, ...load, request: APIService.cartAPI, after: [syncCart] },
  API_CART_UPDATE: { ...cartChange, request: APIService.cartUpdateAPI },
  API_CART_REMOVE_PRODUCT: {
    ...cartChange,
    request: APIService.cartRemoveProductAPI,
    before: [reportRemoval, reloadSavedForLater, personaliseRemoval],
    after: [reloadBadges],
  },
  API_CART_UPDATE_SHIPPING_METHOD: {
    ...cartChange,
    request: APIService.cartUpdateShippingMethodAPI,
  },

  API_CART_APPLY_COUPON: {
    ...cartChange,
    request: APIService.cartApplyCouponAPI,
    after: [personaliseCoupon],
    failureEvent: 'apply_coupon_cart_failed',
  },
  API_CART_REMOVE_COUPON: {
    ...cartChange,
    request: APIService.cartRemoveCouponAPI,
    failureEvent: 'remove_coupon_cart_failed',
  },
  API_CART_STORE_CREDIT: storeCredit,

  API_CART_SAVE_FOR_LATER: {
    request: APIService.cartGetSaveForLaterAPI,
    ...load,
    about: (payload) => ({ pageIndex: payload?.pageIndex ?? 0 }),
  },
  API_MOVE_CART_FROM_SAVE_FOR_LATER: {
    ...cartChange,
    request: APIService.cartMoveToCartFromSaveForLaterAPI,
    before: [reloadSavedForLater],
    rereads: [reloadBadges, reloadSavedForLater],
    unconfirmed: AlertMessage.CartUnconfirmed,
  },
  API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: {
    ...cartChange,
    request: APIService.cartMoveToWishlistFromSaveForLaterAPI,
    before: [reloadSavedForLater],
    rereads: [reloadBadges, reloadSavedForLater],
    unconfirmed: AlertMessage.WishlistUnconfirmed,
    after: [reloadBadges],
  },

  API_CART_ADDRESS: { ...cartCall, ...load, request: APIService.cartAddressListAPI },
  API_GUEST_CHECKOUT_EMAIL: { ...cartCall, request: APIService.guestEmailCheckout },
  SAVE_GIFT_MESSAGE: {
    request: APIService.SaveGiftMessageAPI,
    failsWith: 'envelope',
  },
  API_CART_PLACE_ORDER: {
    ...placesOrder,
    request: APIService.cartPlaceOrderAPI,
    stores: endGuestCheckout,
    after: [reloadBadges],
  },

  GET_AUCTION_CART_LIST: {
    ...load,
    request: APIService.getAuctionCartList,
    failsWith: 'bareError',
    failureEvent: 'cart_failed',
  },
  API_CART_STORE_CREDIT_FOR_ZA: storeCredit,
  API_AUCTION_CART_PLACE_ORDER: { ...placesOrder, request: APIService.auctionCartPlaceOrderAPI },
} satisfies Partial<Workers>;
