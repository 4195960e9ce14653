import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import { toDollars } from '@/foundation/money';
import type { BidOutcome } from '@/foundation/records/auction';
import type { Amount } from '@/foundation/records/common';
import { AutoPayGetStatusAction } from '@/state/actions/auctions';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { reportViewedItem } from './followUps';
import { catalogue, load, shownBy } from './traits';

/** A refused bid also comes back as HTTP 200. */
export function reportIfAccepted(outcome: BidOutcome, method: 'bid' | 'max_bid', amount: Amount) {
  if (outcome.status !== true) return;
  logCustomEvent(APPFirebaseEventNameKeys.zaBidSuccess, { method, value: toDollars(amount) });
}

const auction = { unwrapsError: true } as const;
const listing = { ...auction, ...catalogue };
const detail = { ...listing, request: APIService.ZAProductDetailAPI };

/** The screens show a bid's outcome in their own sheets. */
const bid = {
  ...auction,
  isSilent: true,
  lane: ({ auctionCode }: { auctionCode: string }) => auctionCode,
  about: ({ auctionCode }: { auctionCode: string }) => ({ auctionCode }),
};

const autoPay = { failsWith: 'envelope' } as const;

export const auctionWorkers = {
  ZA_PRODUCT_LIST_METHOD: { ...listing, request: APIService.ZAProductListAPI },
  ZA_PRODUCT_SEARCH_LIST_METHOD: { ...listing, request: APIService.ZAProductListAPI },
  ZA_PLP_BANNER_METHOD: { ...listing, request: APIService.getAutoPayBannerSlotAPI },
  AUCTION_SUGGEST_SEARCH: {
    ...catalogue,
    request: APIService.auctionSuggestSearchAPI,
    isSilent: true,
  },
  ZA_PRODUCT_DETAIL_METHOD: {
    ...detail,
    before: [({ result }) => reportViewedItem('ZA', result.data.data)],
  },
  /** Reloads an auction in the background. */
  ZA_PRODUCT_DETAIL_BID_HISTORY: {
    ...detail,
    isSilent: true,
    lane: ({ productId }) => productId,
  },

  ZA_BID_NOW_METHOD: {
    ...bid,
    request: APIService.ZABidNowAPI,
    before: [({ result, payload }) => reportIfAccepted(result.data, 'bid', payload.bidPrice)],
  },
  ZA_MAX_BID_METHOD: {
    ...bid,
    request: APIService.ZAMaxBidAPI,
    before: [
      ({ result, payload }) => reportIfAccepted(result.data, 'max_bid', payload.maxBidAmount),
    ],
  },
  ZA_BUY_NOW_METHOD: { ...auction, request: APIService.ZABuyItNowAPI },

  ZA_WATCHLIST_METHOD: { ...auction, ...load, request: APIService.ZAWatchlistAPI },
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: {
    ...auction,
    ...load,
    request: APIService.ZAFavouritesProductListAPI,
  },
  BID_HISTORY_METHOD: { ...load, request: APIService.bidHistoryAPI, failsWith: 'bareError' },

  API_GET_AUTOPAY_STATUS: { ...autoPay, ...load, request: APIService.getAutoPayStatusAPI },
  API_AUTOPAY_STATUS_ENABLE_UPDATE: {
    ...autoPay,
    request: APIService.autoPayStatusEnableDisableAPI,
    recovers: shownBy(
      AutoPayGetStatusAction,
      (current, { autoPayEnable }) => current.data.enable === autoPayEnable && current,
    ),
  },
  API_GET_AUTOPAY_COUNT: { ...autoPay, ...load, request: APIService.getAutoPayBidCountAPI },
  API_GET_AUTOPAY_BANNER_SLOT: {
    ...autoPay,
    ...catalogue,
    request: APIService.getAutoPayBannerSlotAPI,
  },
} satisfies Partial<Workers>;
