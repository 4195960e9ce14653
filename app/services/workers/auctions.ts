import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import { toDollars } from '@/foundation/money';
import type { BidOutcome } from '@/foundation/records/auction';
import type { Amount } from '@/foundation/records/common';
import { APIService } from '../api/APIService';
import { silent, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { reportViewedItem } from './followUps';
import { catalogue, neverTwice } from './traits';

/** A refused bid is answered with HTTP 200 too. */
function reportIfAccepted(outcome: BidOutcome, method: 'bid' | 'max_bid', amount: Amount) {
  if (outcome.status !== true) return;
  logCustomEvent(APPFirebaseEventNameKeys.zaBidSuccess, { method, value: toDollars(amount) });
}

const auction = { unwrapsError: true, tellFail: silent, tell: snackbar } as const;
const listing = { ...auction, ...catalogue };

/** Bids are answered by the screens, in sheets of their own. */
const bid = {
  ...auction,
  tell: silent,
  lane: ({ auctionCode }: { auctionCode: string }) => auctionCode,
  about: ({ auctionCode }: { auctionCode: string }) => ({ auctionCode }),
};

const autoPay = { failsWith: 'the envelope', tellFail: silent, tell: silent } as const;

export const auctionWorkers = {
  ZA_PRODUCT_LIST_METHOD: { ...listing, ask: APIService.ZAProductListAPI },
  ZA_PRODUCT_SEARCH_LIST_METHOD: { ...listing, ask: APIService.ZAProductListAPI },
  ZA_PLP_BANNER_METHOD: { ...listing, ask: APIService.getAutoPayBannerSlotAPI },
  AUCTION_SUGGEST_SEARCH: { ...catalogue, ask: APIService.auctionSuggestSearchAPI },
  ZA_PRODUCT_DETAIL_METHOD: {
    ...listing,
    ask: APIService.ZAProductDetailAPI,
    before: [({ result }) => reportViewedItem('ZA', result.data.data)],
  },
  ZA_PRODUCT_DETAIL_BID_HISTORY: { ...listing, ask: APIService.ZAProductDetailAPI },

  ZA_BID_NOW_METHOD: {
    ...bid,
    ask: APIService.ZABidNowAPI,
    before: [({ result, payload }) => reportIfAccepted(result.data, 'bid', payload.bidPrice)],
  },
  ZA_MAX_BID_METHOD: {
    ...bid,
    ask: APIService.ZAMaxBidAPI,
    before: [
      ({ result, payload }) => reportIfAccepted(result.data, 'max_bid', payload.maxBidAmount),
    ],
  },
  ZA_BUY_NOW_METHOD: { ...auction, ...neverTwice, ask: APIService.ZABuyItNowAPI, tell: silent },

  ZA_WATCHLIST_METHOD: { ...auction, ask: APIService.ZAWatchlistAPI },
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: { ...auction, ask: APIService.ZAFavouritesProductListAPI },
  BID_HISTORY_METHOD: { ask: APIService.bidHistoryAPI, failsWith: 'a bare ERROR' },

  API_GET_AUTOPAY_STATUS: { ...autoPay, ask: APIService.getAutoPayStatusAPI },
  API_AUTOPAY_STATUS_ENABLE_UPDATE: { ...autoPay, ask: APIService.autoPayStatusEnableDisableAPI },
  API_GET_AUTOPAY_COUNT: { ...autoPay, ask: APIService.getAutoPayBidCountAPI },
  API_GET_AUTOPAY_BANNER_SLOT: {
    ...autoPay,
    ...catalogue,
    ask: APIService.getAutoPayBannerSlotAPI,
  },
} satisfies Partial<Workers>;
