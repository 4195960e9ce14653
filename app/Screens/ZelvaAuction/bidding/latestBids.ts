/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { msSinceRest } from '@/components/basics/taps';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidVerdict } from './bidRules';
import type { Viewer } from './useViewer';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
/** By auction. A maximum is no price yet. */
const prices = new Map<string, number>();
/** By auction: when the shopper last tried to bid, or was told what a bid has come to. */
const busyAt = new Map<string, number>();
const listeners = createListeners();

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/** The price that the shopper has last tried to bid, or 0. */
export const latestPriceBid = (auctionId: string) => prices.get(auctionId) ?? 0;

/**
 * Whether somebody who taps on would bid against themselves: they lead, or haven't seen yet what the
 * last bid has come to.
 */
export function isRepeated({ lot: { auctionId }, standing, method, entered }: Bid, viewer: Viewer) {
  const last = pending.get(auctionId) ?? placed.get(auctionId);
  const isTappingOn = performance.now() < (busyAt.get(auctionId) ?? -Infinity) + msSinceRest();
  busyAt.set(auctionId, performance.now());
  const isMeant = entered !== undefined && (entered !== last?.amount || method !== last.method);
  if (!isTappingOn || isMeant) return false;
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
  if (bid.method === 'bid') prices.set(auctionId, bid.amount);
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
