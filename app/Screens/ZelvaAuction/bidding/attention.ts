/* Whoever answers rivals by tapping on, on any auction, doesn't read meanwhile what has changed. */
import { REST_MS } from '@/foundation/reactionTimes';

/** Within this time after the last bid, the result of the auction is there. */
const RESULT_MS = 5000;

/** When the shopper last pressed to bid. */
let pressedAt = -Infinity;
/** When they were last told what a bid has come to. */
let answeredAt = -Infinity;

export const noteBid = () => void (pressedAt = performance.now());
export const noteOutcome = () => void (answeredAt = performance.now());

export const msSinceBid = () => performance.now() - pressedAt;
const msSinceNews = () => Math.min(msSinceBid(), performance.now() - answeredAt);

export const isTappingOn = () => msSinceNews() < REST_MS;

/** Whether the shopper may still be tapping on although the auction has ended: its result comes later. */
export const hasJustBid = () => msSinceNews() < RESULT_MS;
