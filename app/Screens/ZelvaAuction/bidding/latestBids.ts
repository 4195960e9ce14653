/*
 * The latest bid on each auction, whichever screen has sent it and by whichever client. One is under way
 * at a time. It no longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';
import type { Bid } from './bidRules';

interface SentBid extends Bid {
  isPending: boolean;
}

const latestBids = new Map<string, SentBid>();
const listeners = createListeners();

function latestAt(price: number, auctionId: string) {
  const latest = latestBids.get(auctionId);
  return latest && price <= Math.max(latest.amount, latest.standing.currentBid)
    ? latest
    : undefined;
}

/** Whether no rival has passed the auction's latest bid. */
export const isUnanswered = (auctionId: string, price: number) =>
  latestAt(price, auctionId) !== undefined;

/** How the bid was placed whose response the auction's controls wait for. */
export const usePendingBid = (auctionId: string, price: number) =>
  useSyncExternalStore(listeners.subscribe, () => {
    const latest = latestAt(price, auctionId);
    return latest?.isPending ? latest.method : undefined;
  });

/**
 * Sends a bid unless another one is under way. Resolves with nothing if it doesn't, or if a later bid
 * has been sent meanwhile.
 */
export async function sendAlone<Result>(bid: Bid, send: () => Promise<Result>) {
  const { auctionId } = bid.lot;
  if (latestAt(bid.standing.currentBid, auctionId)?.isPending) return undefined;
  const sent = { ...bid, isPending: true };
  latestBids.set(auctionId, sent);
  listeners.notify();
  try {
    const result = await send();
    return latestBids.get(auctionId) === sent ? result : undefined;
  } finally {
    sent.isPending = false;
    listeners.notify();
  }
}
