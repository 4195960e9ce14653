import { clear, load } from '../actionRecords';

export const ZAProductListAction = load('ZA_PRODUCT_LIST_METHOD');
export const ZAProductSearchListAction = load('ZA_PRODUCT_SEARCH_LIST_METHOD');
export const ZAProductSearchListClearAction = clear('ZA_PRODUCT_SEARCH_LIST_METHOD');
export const ZAPLPBannerAction = load('ZA_PLP_BANNER_METHOD');
export const ZAProductDetailAction = load('ZA_PRODUCT_DETAIL_METHOD');
export const ZAProductDetailClearAction = clear('ZA_PRODUCT_DETAIL_METHOD');
export const ZAProductDetailBidHistoryAction = load('ZA_PRODUCT_DETAIL_BID_HISTORY');

export const ZABidNowAction = load('ZA_BID_NOW_METHOD');
export const ZABidNowClearAction = clear('ZA_BID_NOW_METHOD');
export const ZAMaxBidAction = load('ZA_MAX_BID_METHOD');
export const ZAMaxBidClearAction = clear('ZA_MAX_BID_METHOD');
export const ZABuyItNowAction = load('ZA_BUY_NOW_METHOD');
export const ZABuyItNowClearAction = clear('ZA_BUY_NOW_METHOD');

export const ZAWatchListAction = load('ZA_WATCHLIST_METHOD');
export const ZAFavouritesProductListAction = load('ZA_FAVOURITES_PRODUCT_LIST_METHOD');
export const BidHistoryAction = load('BID_HISTORY_METHOD');

export const AutoPayGetStatusAction = load('API_GET_AUTOPAY_STATUS');
export const AutoPayGetStatusDataClearAction = clear('API_GET_AUTOPAY_STATUS');
export const AutoPayEnableDisableAction = load('API_AUTOPAY_STATUS_ENABLE_UPDATE');
export const AutoPayEnableDisableActionDataClearAction = clear('API_AUTOPAY_STATUS_ENABLE_UPDATE');
export const AutoPayGetBidCountAction = load('API_GET_AUTOPAY_COUNT');
export const AutoPayGetBidCountDataClearAction = clear('API_GET_AUTOPAY_COUNT');
export const AutoPayGetBannerSlotAction = load('API_GET_AUTOPAY_BANNER_SLOT');
export const AutoPayGetBannerSlotDataClearAction = clear('API_GET_AUTOPAY_BANNER_SLOT');
