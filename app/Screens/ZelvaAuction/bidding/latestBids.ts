/*
 * The latest bids on each auction, whichever screen has sent them and by whichever client. A bid no
 * longer counts once the price has passed it, even if its response hangs.
 */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';
import { isTappingOn, msToNotice } from './attention';
import type { Bid, BidVerdict, Lot } from './bidRules';
import type { Viewer } from './useViewer';

/** By auction: the one under way, and the last one that was or may have been placed. */
const pending = new Map<string, Bid>();
const placed = new Map<string, Bid>();
/** By auction: the last amount sent, and when that was or when the shopper was told what it has come to. */
const sent = new Map<string, { amount: number; at: number }>();
/** Whoever answers a rival expects a rise by a few steps. */
const EXPECTED_STEPS = 5;
const listeners = createListeners();

const unlessPassed = (price: number, bid?: Bid) =>
  bid && price <= Math.max(bid.amount, bid.standing.currentBid) ? bid : undefined;

/** Whether the shopper has seen what has come of their last bid. */
const hasSeenOutcome = ({ auctionId }: Lot) =>
  performance.now() - (sent.get(auctionId)?.at ?? -Infinity) >= msToNotice();

/**
 * Whether the shopper would bid against themselves: they lead or haven't seen yet what the last bid has come
 * to, and tap on, or have just begun to lead by a bid from elsewhere.
 */
export function isRepeated(bid: Bid, viewer: Viewer) {
  const { lot, standing, method, amount, known } = bid;
  if (standing.leader === viewer.customerNo && !isKnown(bid, viewer)) return true;
  const last = pending.get(lot.auctionId) ?? placed.get(lot.auctionId);
  const isMeant = known === undefined && (amount !== last?.amount || method !== last.method);
  if (isMeant || (!isTappingOn() && hasSeenOutcome(lot))) return false;
  return standing.leader === viewer.customerNo || standing.currentBid < (last?.amount ?? 0);
}

/** Whether the shopper knows what they would bid, or nearly so. */
export function isKnown(bid: Bid, viewer: Viewer) {
  const { lot, standing, amount, known, replacesShown } = bid;
  if (replacesShown) return false;
  if (known === undefined) return true;
  const lastBid = sent.get(lot.auctionId)?.amount ?? 0;
  const steps = standing.leader === viewer.customerNo ? 0 : EXPECTED_STEPS;
  const read = hasSeenOutcome(lot) ? known : 0;
  return amount <= Math.max(read, lastBid) + steps * standing.increment;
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
  const noteMoment = () => sent.set(auctionId, { amount: bid.amount, at: performance.now() });
  pending.set(auctionId, bid);
  noteMoment();
  listeners.notify();
  try {
    const verdict = await send();
    if (pending.get(auctionId) !== bid) return undefined;
    if (verdict?.kind === 'accepted' || verdict?.kind === 'failed') placed.set(auctionId, bid);
    return verdict;
  } finally {
    if (pending.get(auctionId) === bid) {
      pending.delete(auctionId);
      noteMoment();
    }
    listeners.notify();
  }
}
