/*
 * Describes how the live TV requests are run. Adding to the cart sends its analytics in `before`
 * and reloads the badges in `after`, with the same reload listed under `rereads`. The fast-buy
 * order calls the same API function as API_FAST_BUY_PLACE_ORDER and names that family as the one
 * whose lane it shares.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { reloadBadges, reportAddedToCart } from './followUps';
import { catalogue, load, placesOrder } from './traits';

export const liveTvWorkers = {
  GET_LIVETV_AUCTION: { ...catalogue, request: APIService.getLiveTvAuctionData },
  MESSAGE_TO_HOST: {
    request: APIService.messageToHost,
    unconfirmed: AlertMessage.PostUnconfirmed,
    // `data` may be absent, and `message` is then undefined instead of the read throwing.
    adds: ({ data }) => ({ message: data?.message }),
  },

  API_TWENTY_FOUR_HOURS_PRODUCT: {
    ...catalogue,
    request: APIService.twentyFourHoursProduct,
  },
  API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: {
    ...catalogue,
    request: APIService.twentyFourItemsProduct,
  },
  API_LIVETV_ADDTOCART: {
    request: APIService.liveTVProductAddToCart,
    before: [({ payload, dispatch }) => reportAddedToCart(payload.products, dispatch)],
    after: [reloadBadges],
    rereads: [reloadBadges],
    unconfirmed: AlertMessage.CartUnconfirmed,
    failureEvent: 'add_to_cart_failed',
  },
  API_LIVETV_FASTBUY_STATUS: { ...load, request: APIService.fastBuyStatusAPI },
  API_LIVETV_FASTBUY_PLACEORDER: {
    ...placesOrder,
    request: APIService.fastBuyPlaceOrderAPI,
    sharesLaneWith: 'API_FAST_BUY_PLACE_ORDER',
  },
} satisfies Partial<Workers>;
