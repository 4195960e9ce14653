/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { isPressByTouch, msTappedOn, READ_MS } from '@/components/basics/atTouch';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidVerdict } from './bidRules';
import type { Viewer } from './useViewer';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
/** By auction: when the shopper last bid, or was told what a bid has come to. */
const busyAt = new Map<string, number>();
/** By auction: the amount that the shopper last bid or was told, and from when on they know it. */
const toldAmounts = new Map<string, { amount: number; from: number }>();
/** Whoever taps on has noticed by then what a message says. */
const NOTICED_MS = 2000;
/** Whoever taps on expects a rise by a few steps. */
const EXPECTED_STEPS = 5;
const listeners = createListeners();

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/**
 * Whether somebody who taps on would bid against themselves: they lead, or haven't seen yet what the
 * last bid has come to.
 */
export function isRepeated(bid: Bid, viewer: Viewer) {
  const { lot, standing, method, amount, known } = bid;
  const last = pending.get(lot.auctionId) ?? placed.get(lot.auctionId);
  const isMeant = known === undefined && (amount !== last?.amount || method !== last.method);
  const msSince = performance.now() - (busyAt.get(lot.auctionId) ?? -Infinity);
  const hasLooked = msSince >= READ_MS + msTappedOn();
  if (isMeant || hasLooked) return false;
  return standing.leader === viewer.customerNo || standing.currentBid < (last?.amount ?? 0);
}

/** Whether the shopper knows what they would bid. If not, tell them: a later press then bids it. */
export function isKnown({ lot: { auctionId }, standing, amount, known = amount }: Bid) {
  const isByTouch = isPressByTouch();
  const now = performance.now();
  const told = toldAmounts.get(auctionId) ?? { amount: 0, from: now };
  const rise = isByTouch ? EXPECTED_STEPS * standing.increment : 0;
  if (amount <= Math.max(known, told.from <= now ? told.amount : 0) + rise) return true;
  if (amount > told.amount + rise) {
    toldAmounts.set(auctionId, { amount, from: isByTouch ? now + NOTICED_MS : now });
  }
  return false;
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
  toldAmounts.set(auctionId, { amount: bid.amount, from: -Infinity });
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
