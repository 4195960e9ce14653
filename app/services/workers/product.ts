import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { favorite } from '@/foundation/analytics/insiderEvents';
import { uxCamFavorite } from '@/foundation/analytics/uxCamEvents';
import { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import type { WishlistRemovalPayload } from '@/foundation/payloads/catalogue';
import {
  FastBuyPlaceOrderClearAction,
  FastBuyStatusGetClearAction,
  ProductDetailBMSMDataClearAction,
} from '@/state/actions/product';
import { APIService } from '../api/APIService';
import { silent, snackbar } from '../runner/notices';
import type { Step, Workers } from '../runner/worker';
import {
  personalisationEvent,
  reloadBadges,
  reportAddedToCart,
  reportViewedItem,
} from './followUps';
import { catalogue, placesOrder } from './traits';

const reportFavourite: Step<'API_PRODUCT_ADDTOWISHLIST'> = ({ payload, dispatch }) => {
  favorite(payload.productCode);
  uxCamFavorite(payload.productCode);
  return dispatch(personalisationEvent('Add to Wishlist', { productId: payload.productCode }));
};

const reportMovedToCart: Step<'API_PRODUCT_MOVETOCART'> = ({
  payload: { productId },
  dispatch,
}) => {
  reportAddedToCart([{ productId, quantity: 1 }], dispatch);
  logCustomEvent(APPFirebaseEventNameKeys.addToCart, { item_id: productId, item_quantity: 1 });
};

const heart = {
  about: ({ productCode, listedAs }: WishlistRemovalPayload) => ({ productCode, listedAs }),
  notify: snackbar,
};

export const productWorkers = {
  API_PRODUCT_CATEGORY: { ...catalogue, request: APIService.productCategories },
  API_PRODUCT_LIST: {
    ...catalogue,
    request: APIService.productList,
    notifyFail: snackbar,
    notify: snackbar,
  },
  SUGGEST_SEARCH: { ...catalogue, request: APIService.suggestSearchAPI },
  API_PRODUCT_DETAIL: {
    ...catalogue,
    request: APIService.productDetail,
    before: [({ result }) => reportViewedItem('FPC', result.data)],
    notify: snackbar,
  },
  API_BMSM_PRODUCT_DETAIL: {
    ...catalogue,
    request: APIService.productDetail,
    clearsBeforeFailure: [ProductDetailBMSMDataClearAction],
    notify: snackbar,
  },
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: {
    ...catalogue,
    request: APIService.productListDiscountExtra,
    notifyFail: silent,
    notify: silent,
  },
  API_PRODUCT_NOTIFYME: { request: APIService.notifyProduct, notify: snackbar },

  API_GET_WISHLIST: { request: APIService.productGetWishlistAPI },
  API_PRODUCT_ADDTOWISHLIST: {
    ...heart,
    request: APIService.productAddToWishlistAPI,
    after: [reloadBadges, reportFavourite],
  },
  API_PRODUCT_REMOVE_WISHLIST: {
    ...heart,
    request: APIService.productRemoveToWishlistAPI,
    after: [reloadBadges],
  },
  API_PRODUCT_MOVETOCART: {
    request: APIService.productMoveToCart,
    about: ({ productId }) => ({ productCode: productId }),
    before: [reportMovedToCart],
    after: [reloadBadges],
    failureEvent: 'add_to_cart_failed',
    notify: snackbar,
  },
  API_PRODUCT_ADDTOCART: {
    request: APIService.productAddToCart,
    before: [({ payload, dispatch }) => reportAddedToCart(payload, dispatch)],
    after: [reloadBadges],
    failureEvent: 'add_to_cart_failed',
    notify: snackbar,
  },

  API_FAST_BUY_STATUS: { request: APIService.fastBuyStatusAPI, notify: snackbar },
  API_FAST_BUY_ENABLE: { request: APIService.fastBuyEnableAPI, notify: snackbar },
  API_FAST_BUY_PLACE_ORDER: {
    ...placesOrder,
    request: APIService.fastBuyPlaceOrderAPI,
    clearsBeforeFailure: [FastBuyPlaceOrderClearAction, FastBuyStatusGetClearAction],
  },
} satisfies Partial<Workers>;
