import { APIService } from '../api/APIService';
import { silent, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { reloadBadges, reportAddedToCart } from './followUps';
import { catalogue, placesOrder } from './traits';

export const liveTvWorkers = {
  GET_LIVETV_AUCTION: { ...catalogue, ask: APIService.getLiveTvAuctionData },
  MESSAGE_TO_HOST: {
    ask: APIService.messageToHost,
    adds: ({ data }) => ({ message: data?.message }),
    tell: snackbar,
  },

  API_TWENTY_FOUR_HOURS_PRODUCT: {
    ...catalogue,
    ask: APIService.twentyFourHoursProduct,
    tell: snackbar,
  },
  API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: {
    ...catalogue,
    ask: APIService.twentyFourItemsProduct,
    tell: snackbar,
  },
  API_LIVETV_ADDTOCART: {
    ask: APIService.liveTVProductAddToCart,
    before: [({ payload, dispatch }) => reportAddedToCart(payload.products, dispatch)],
    after: [reloadBadges],
    failureEvent: 'add_to_cart_failed',
    tell: snackbar,
  },
  API_LIVETV_FASTBUY_STATUS: { ask: APIService.fastBuyStatusAPI, tell: snackbar },
  API_LIVETV_FASTBUY_PLACEORDER: {
    ...placesOrder,
    ask: APIService.fastBuyPlaceOrderAPI,
    tellFail: silent,
  },
} satisfies Partial<Workers>;
