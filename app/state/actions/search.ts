import { load, reset } from '../actionRecords';

export const SuggestSearchAPIAction = load('SUGGEST_SEARCH');
export const SuggestSearchResetAPIAction = reset('SUGGEST_SEARCH');
export const AuctionSuggestSearchAPIAction = load('AUCTION_SUGGEST_SEARCH');
export const AuctionSuggestSearchResetAPIAction = reset('AUCTION_SUGGEST_SEARCH');
