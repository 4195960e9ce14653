/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { REST_MS } from '@/components/basics/taps';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidVerdict } from './bidRules';
import type { Viewer } from './useViewer';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
/** By auction: when the shopper last tried to bid, or was told what a bid has come to. */
const busyAt = new Map<string, number>();
const listeners = createListeners();

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/**
 * Whether somebody who taps on would bid against themselves: they lead, or haven't seen yet what the
 * last bid has come to.
 */
export function isRepeated({ lot: { auctionId }, standing, entered }: Bid, viewer: Viewer) {
  const last = pending.get(auctionId) ?? placed.get(auctionId);
  const isTappingOn = performance.now() < (busyAt.get(auctionId) ?? -Infinity) + REST_MS;
  busyAt.set(auctionId, performance.now());
  if (!isTappingOn || (entered !== undefined && entered !== last?.amount)) return false;
  return standing.leader === viewer.customerNo || standing.currentBid < (last?.amount ?? 0);
}

/** Call it once the auction's record has told what a bid without a response has come to. */
export function forgetBid(bid: Bid) {
  if (placed.get(bid.lot.auctionId) === bid) placed.delete(bid.lot.auctionId);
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
    busyAt.set(auctionId, performance.now());
    listeners.notify();
  }
}
