/*
 * The latest bid on each auction, whichever screen has sent it and by whichever client. It no longer
 * counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';
import { noteOutcome } from './attention';
import { expectedRise, type Bid, type BidVerdict } from './bidRules';
import type { Viewer } from './useViewer';

interface LatestBid {
  bid: Bid;
  state: 'underWay' | 'accepted' | 'over';
}

/** By auction. */
const latest = new Map<string, LatestBid>();
const listeners = createListeners();

function note(bid: Bid, state: LatestBid['state']) {
  latest.set(bid.lot.auctionId, { bid, state });
  listeners.notify();
}

/** At a sign-out: the next customer knows nothing of them. */
export function forgetBids() {
  latest.clear();
  listeners.notify();
}

const isLatest = (bid: Bid) => latest.get(bid.lot.auctionId)?.bid === bid;

function underWay(auctionId: string, price: number) {
  const { bid, state } = latest.get(auctionId) ?? {};
  const isPassed = bid && price > Math.max(bid.amount, bid.standing.currentBid);
  return state === 'underWay' && !isPassed ? bid : undefined;
}

/** Whether somebody who taps on would bid against themselves. The news of their lead may still be on its way. */
export function isRepeated({ lot, standing, isTappedOn }: Bid, viewer: Viewer) {
  const { bid, state } = latest.get(lot.auctionId) ?? {};
  const leadsUnseen = state === 'accepted' && standing.currentBid < (bid?.amount ?? 0);
  return isTappedOn && (leadsUnseen || standing.leader === viewer.customerNo);
}

/** Whether the shopper knows what they would bid, or nearly so. */
export function isKnown({ lot, standing, amount, known }: Bid) {
  if (known === undefined) return false;
  const lastBid = latest.get(lot.auctionId)?.bid.amount ?? 0;
  return amount <= Math.max(known, lastBid) + expectedRise(standing);
}

/** How the bid was placed whose response the auction's controls wait for. */
export const usePendingBid = (auctionId: string, price: number) =>
  useSyncExternalStore(listeners.subscribe, () => underWay(auctionId, price)?.method);

/**
 * Sends a bid unless another one is under way. Resolves with nothing if it doesn't, or if a later bid
 * has been sent meanwhile.
 */
export async function sendAlone(bid: Bid, send: () => Promise<BidVerdict | undefined>) {
  if (underWay(bid.lot.auctionId, bid.standing.currentBid)) return undefined;
  note(bid, 'underWay');
  let verdict: BidVerdict | undefined;
  try {
    verdict = await send();
    return isLatest(bid) ? verdict : undefined;
  } finally {
    if (isLatest(bid)) note(bid, verdict?.kind === 'accepted' ? 'accepted' : 'over');
    noteOutcome();
  }
}
