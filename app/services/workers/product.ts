/*
 * Describes how catalogue, wishlist, cart and fast-buy requests are run, and the reports that go
 * with them. Cart additions report in `before` and reload the badges in `after`; their `rereads`
 * name the same reload. Wishlist changes and the fast-buy switch carry a recovery instead of an
 * `unconfirmed` text: it reads the current state and accepts it only if that state shows what the
 * request asked for.
 */
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { favorite } from '@/foundation/analytics/insiderEvents';
import { uxCamFavorite } from '@/foundation/analytics/uxCamEvents';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import type { WishlistChangePayload } from '@/foundation/payloads/catalogue';
import type { ApiResponse } from '@/foundation/records/common';
import type { HomeResources } from '@/foundation/records/home';
import { isWished } from '@/foundation/wishlist';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import {
  FastBuyPlaceOrderClearAction,
  FastBuyStatusGetAction,
  FastBuyStatusGetClearAction,
  ProductDetailBMSMDataClearAction,
} from '@/state/actions/product';
import { APIService } from '../api/APIService';
import type { Step, Workers } from '../runner/worker';
import {
  personalisationEvent,
  reloadBadges,
  reportAddedToCart,
  reportViewedItem,
} from './followUps';
import { catalogue, load, placesOrder, shownBy } from './traits';

const reportFavourite: Step<'API_PRODUCT_ADDTOWISHLIST'> = ({ payload, dispatch }) => {
  favorite(payload.productCode);
  uxCamFavorite(payload.productCode);
  return dispatch(personalisationEvent('Add to Wishlist', { productId: payload.productCode }));
};

const reportMovedToCart: Step<'API_PRODUCT_MOVETOCART'> = ({
  payload: { productId },
  dispatch,
}) => {
  // Only the product id is read from the payload, so a quantity of one is reported.
  // `reportAddedToCart` sends nothing to Firebase, hence the separate event below with the same id
  // and quantity.
  reportAddedToCart([{ productId, quantity: 1 }], dispatch);
  logCustomEvent(APPFirebaseEventNameKeys.addToCart, { item_id: productId, item_quantity: 1 });
};

/**
 * `listedAs` wins over `productCode` when both are given: code 'A' listed as 'B' is looked up as
 * 'B', and without `listedAs` as 'A'. The add check needs a truthy answer and the removal check
 * exactly false, so an undefined answer would confirm neither.
 */
const shows = (
  { data }: ApiResponse<HomeResources>,
  { productCode, listedAs = productCode }: WishlistChangePayload,
) => isWished(data.wishlist, listedAs);

/**
 * Spread into both wishlist changes so that they are described by the same two fields. `listedAs`
 * is passed on as sent, without the fallback used in `shows`.
 */
const heart = {
  about: ({ productCode, listedAs }: WishlistChangePayload) => ({ productCode, listedAs }),
};

/**
 * In the `recovers` checks a falsy result means that the reading does not show the change. A
 * fast-buy request sent with `enabled` true is confirmed by a reading of true, not by one of
 * false.
 */
export const productWorkers = {
  API_PRODUCT_CATEGORY: { ...catalogue, request: APIService.productCategories },
  API_PRODUCT_LIST: {
    ...catalogue,
    request: APIService.productList,
  },
  SUGGEST_SEARCH: { ...catalogue, request: APIService.suggestSearchAPI, isSilent: true },
  API_PRODUCT_DETAIL: {
    ...catalogue,
    request: APIService.productDetail,
    before: [({ result }) => reportViewedItem('FPC', result.data)],
  },
  API_BMSM_PRODUCT_DETAIL: {
    ...catalogue,
    request: APIService.productDetail,
    // The product id is the lane, so a request for product 7 and one for product 8 get different
    // lanes.
    lane: ({ productID }) => productID,
    clearsBeforeFailure: [ProductDetailBMSMDataClearAction],
  },
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: {
    isSilent: true,
    ...catalogue,
    request: APIService.productListDiscountExtra,
  },
  API_PRODUCT_NOTIFYME: { request: APIService.notifyProduct },

  API_GET_WISHLIST: { ...load, request: APIService.productGetWishlistAPI },
  API_PRODUCT_ADDTOWISHLIST: {
    ...heart,
    request: APIService.productAddToWishlistAPI,
    recovers: shownBy(
      HomeResourcesAPIAction,
      (current, sent) => shows(current, sent) && { ...current, data: current.data.wishlist },
    ),
    after: [reloadBadges, reportFavourite],
    rereads: [reloadBadges],
  },
  API_PRODUCT_REMOVE_WISHLIST: {
    ...heart,
    request: APIService.productRemoveToWishlistAPI,
    recovers: shownBy(
      HomeResourcesAPIAction,
      (current, sent) => shows(current, sent) === false && current,
    ),
    after: [reloadBadges],
    rereads: [reloadBadges],
  },
  API_PRODUCT_MOVETOCART: {
    request: APIService.productMoveToCart,
    // The id is renamed so that this move names its product under the same key as the wishlist
    // changes.
    about: ({ productId }) => ({ productCode: productId }),
    before: [reportMovedToCart],
    after: [reloadBadges],
    rereads: [reloadBadges],
    unconfirmed: AlertMessage.CartUnconfirmed,
    failureEvent: 'add_to_cart_failed',
  },
  API_PRODUCT_ADDTOCART: {
    request: APIService.productAddToCart,
    before: [({ payload, dispatch }) => reportAddedToCart(payload, dispatch)],
    after: [reloadBadges],
    rereads: [reloadBadges],
    unconfirmed: AlertMessage.CartUnconfirmed,
    failureEvent: 'add_to_cart_failed',
  },

  API_FAST_BUY_STATUS: { ...load, request: APIService.fastBuyStatusAPI },
  API_FAST_BUY_ENABLE: {
    request: APIService.fastBuyEnableAPI,
    recovers: shownBy(
      FastBuyStatusGetAction,
      (current, { enabled }) => current.data.enabled === enabled && current,
    ),
  },
  API_FAST_BUY_PLACE_ORDER: {
    ...placesOrder,
    request: APIService.fastBuyPlaceOrderAPI,
    clearsBeforeFailure: [FastBuyPlaceOrderClearAction, FastBuyStatusGetClearAction],
  },
} satisfies Partial<Workers>;
