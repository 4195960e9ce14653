/* Whoever answers rivals by tapping on, on any auction, doesn't read meanwhile what has changed. */
import { REST_MS } from '@/foundation/reactionTimes';

/** Within this time after the last bid, the result of the auction is there. */
const RESULT_MS = 5000;

let busyAt = -Infinity;

/** The shopper has pressed to bid, or is told what a bid has come to. */
export const noteBid = () => void (busyAt = performance.now());

export const isTappingOn = () => performance.now() - busyAt < REST_MS;

/** Whether the shopper may still be tapping on although the auction has ended: its result comes later. */
export const hasJustBid = () => performance.now() - busyAt < RESULT_MS;
