/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidVerdict } from './bidRules';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
const listeners = createListeners();

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/** Whether no rival has passed the shopper's last bid, nor has the shopper entered another amount. */
export function isUnanswered(auctionId: string, price: number, entered?: number) {
  const last = unlessPassed(price, placed.get(auctionId));
  return last !== undefined && (entered ?? last.amount) === last.amount;
}

/** How the bid was placed whose response the auction's controls wait for. */
export const usePendingBid = (auctionId: string, price: number) =>
  useSyncExternalStore(
    listeners.subscribe,
    () => unlessPassed(price, pending.get(auctionId))?.method,
  );

/**
 * Sends a bid unless another one is under way. Resolves with nothing if it doesn't, or if a later bid
 * has been sent meanwhile.
 */
export async function sendAlone(bid: Bid, send: () => Promise<BidVerdict | undefined>) {
  const { auctionId } = bid.lot;
  if (unlessPassed(bid.standing.currentBid, pending.get(auctionId))) return undefined;
  pending.set(auctionId, bid);
  listeners.notify();
  try {
    const verdict = await send();
    if (pending.get(auctionId) !== bid) return undefined;
    if (verdict?.kind === 'accepted' || verdict?.kind === 'failed') placed.set(auctionId, bid);
    return verdict;
  } finally {
    if (pending.get(auctionId) === bid) pending.delete(auctionId);
    listeners.notify();
  }
}
