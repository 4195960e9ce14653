/* Whoever answers rivals by tapping on, on any auction, doesn't read meanwhile what has changed. */
import { LOOKED_MS, REST_MS } from '@/foundation/reactionTimes';

/** Within this time after the last bid, the result of the auction is there. */
const RESULT_MS = 5000;

/** When the shopper last pressed to bid. */
let pressedAt = -Infinity;
/** When they last did so, or were told what a bid has come to. */
let busyAt = -Infinity;

export const noteBid = () => void (pressedAt = busyAt = performance.now());
export const noteOutcome = () => void (busyAt = performance.now());

/** Whether they have had time to look at what the last press has brought. */
export const hasLooked = () => performance.now() - pressedAt >= LOOKED_MS;

export const isTappingOn = () => performance.now() - busyAt < REST_MS;

/** Whether the shopper may still be tapping on although the auction has ended: its result comes later. */
export const hasJustBid = () => performance.now() - busyAt < RESULT_MS;
