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
import { silent, snackbar, toastAndSnackbar } from '../runner/notices';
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
  tell: snackbar,
};

export const productWorkers = {
  API_PRODUCT_CATEGORY: { ...catalogue, ask: APIService.productCategories },
  API_PRODUCT_LIST: {
    ...catalogue,
    ask: APIService.productList,
    tellFail: snackbar,
    tell: snackbar,
  },
  SUGGEST_SEARCH: { ...catalogue, ask: APIService.suggestSearchAPI },
  API_PRODUCT_DETAIL: {
    ...catalogue,
    ask: APIService.productDetail,
    before: [({ result }) => reportViewedItem('FPC', result.data)],
    tell: toastAndSnackbar,
  },
  API_BMSM_PRODUCT_DETAIL: {
    ...catalogue,
    ask: APIService.productDetail,
    clearsBeforeFailure: [ProductDetailBMSMDataClearAction],
    tell: toastAndSnackbar,
  },
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: {
    ...catalogue,
    ask: APIService.productListDiscountExtra,
    tellFail: silent,
    tell: silent,
  },
  API_PRODUCT_NOTIFYME: { ask: APIService.notifyProduct, tell: snackbar },

  API_GET_WISHLIST: { ask: APIService.productGetWishlistAPI },
  API_PRODUCT_ADDTOWISHLIST: {
    ...heart,
    ask: APIService.productAddToWishlistAPI,
    after: [reloadBadges, reportFavourite],
  },
  API_PRODUCT_REMOVE_WISHLIST: {
    ...heart,
    ask: APIService.productRemoveToWishlistAPI,
    after: [reloadBadges],
  },
  API_PRODUCT_MOVETOCART: {
    ask: APIService.productMoveToCart,
    about: ({ productId }) => ({ productCode: productId }),
    before: [reportMovedToCart],
    after: [reloadBadges],
    failureEvent: 'add_to_cart_failed',
    tell: snackbar,
  },
  API_PRODUCT_ADDTOCART: {
    ask: APIService.productAddToCart,
    before: [({ payload, dispatch }) => reportAddedToCart(payload, dispatch)],
    after: [reloadBadges],
    failureEvent: 'add_to_cart_failed',
    tell: snackbar,
  },

  API_FAST_BUY_STATUS: { ask: APIService.fastBuyStatusAPI, tell: snackbar },
  API_FAST_BUY_ENABLE: { ask: APIService.fastBuyEnableAPI, tell: snackbar },
  API_FAST_BUY_PLACE_ORDER: {
    ...placesOrder,
    ask: APIService.fastBuyPlaceOrderAPI,
    clearsBeforeFailure: [FastBuyPlaceOrderClearAction, FastBuyStatusGetClearAction],
    tellFail: silent,
  },
} satisfies Partial<Workers>;
