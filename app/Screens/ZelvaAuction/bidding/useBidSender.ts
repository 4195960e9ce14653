import {
  useBidAuctionMutation,
  useMaxBidAuctionMutation,
} from '@/services/auctionCache/auctionApi';
import { reportIfAccepted } from '@/services/workers/auctions';
import {
  ZABidNowAction,
  ZABidNowClearAction,
  ZAMaxBidAction,
  ZAMaxBidClearAction,
} from '@/state/actions/auctions';
import { useAppDispatch } from '@/state/hooks';
import { useIsCachedPage } from '../usesRequestCache';
import { bidRequest, maxBidRequest, verdictOf, verdictWithout, type Bid } from './bidRules';
import type { Viewer } from './useViewer';

const NO_STATE = { selectFromResult: () => ({}) };

/**
 * Sends a bid. Unlike `useRequest` it resolves with the verdict even after its screen has closed. There is
 * none if a sign-out, which tells by itself, has cut the request off.
 */
export function useBidSender() {
  const isCached = useIsCachedPage();
  const dispatch = useAppDispatch();
  const [postBid] = useBidAuctionMutation(NO_STATE);
  const [postMaxBid] = useMaxBidAuctionMutation(NO_STATE);

  async function throughWorkers(bid: Bid, viewer: Viewer) {
    const outcome = await (bid.method === 'bid'
      ? dispatch(ZABidNowAction(bidRequest(bid, viewer)))
      : dispatch(ZAMaxBidAction(maxBidRequest(bid, viewer))));
    dispatch(bid.method === 'bid' ? ZABidNowClearAction() : ZAMaxBidClearAction());
    if (outcome.kind === 'dropped') return undefined;
    if ('result' in outcome && outcome.result) return verdictOf(outcome.result, bid.amount);
    return verdictWithout('message' in outcome ? outcome : undefined);
  }

  async function throughCache(bid: Bid, viewer: Viewer) {
    const { data: result, error } = await (bid.method === 'bid'
      ? postBid(bidRequest(bid, viewer))
      : postMaxBid(maxBidRequest(bid, viewer)));
    const { problem } = Object(error);
    if (error && !problem) return undefined;
    if (!result) return verdictWithout(problem);
    reportIfAccepted(result.data ?? {}, bid.method === 'bid' ? 'bid' : 'max_bid', bid.amount);
    return verdictOf(result, bid.amount);
  }

  return isCached ? throughCache : throughWorkers;
}
