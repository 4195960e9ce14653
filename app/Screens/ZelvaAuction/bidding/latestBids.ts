/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { msTappedOn, READ_MS } from '@/components/basics/atTouch';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidVerdict, Lot } from './bidRules';
import type { Viewer } from './useViewer';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
/** By auction: when the shopper last bid, or was told what a bid has come to. */
const busyAt = new Map<string, number>();
/** Whoever answers a rival expects a rise by a few steps. */
const EXPECTED_STEPS = 5;
const listeners = createListeners();

const latestOn = ({ auctionId }: Lot) => pending.get(auctionId) ?? placed.get(auctionId);

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/**
 * Whether somebody who taps on would bid against themselves: they lead, or haven't seen yet what the
 * last bid has come to.
 */
export function isRepeated(bid: Bid, viewer: Viewer) {
  const { lot, standing, method, amount, known } = bid;
  const last = latestOn(lot);
  const isMeant = known === undefined && (amount !== last?.amount || method !== last.method);
  const msSince = performance.now() - (busyAt.get(lot.auctionId) ?? -Infinity);
  const hasLooked = msSince >= READ_MS + msTappedOn();
  if (isMeant || hasLooked) return false;
  return standing.leader === viewer.customerNo || standing.currentBid < (last?.amount ?? 0);
}

/** Whether the shopper knows what they would bid, or nearly so. */
export function isKnown({ lot, standing, amount, known = amount }: Bid, viewer: Viewer) {
  const lastBid = latestOn(lot)?.amount ?? 0;
  const steps = standing.leader === viewer.customerNo ? 0 : EXPECTED_STEPS;
  return amount <= Math.max(known, lastBid) + steps * standing.increment;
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
  busyAt.set(auctionId, performance.now());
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
