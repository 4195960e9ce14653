/*
 * Whoever answers rivals by tapping on doesn't read meanwhile what has changed. They look up when they rest,
 * or pause at a message. After two seconds of messages, even the quickest have noticed them.
 */
import { isPressByTouch } from '@/components/basics/atTouch';

/** Whoever looks has read what is new after this time. */
const READ_MS = 700;
const REST_MS = 1500;
const NOTICED_MS = 2000;

/** When a touch last was to bid, on any auction. */
let touchedAt = -Infinity;
/** Since when such touches have brought nothing but messages. */
let toldAt: number | undefined;

/** For use in a press handler, as the next one. Keys are pressed by whoever has listened or looked. */
export function isTappingOn() {
  if (!isPressByTouch()) return false;
  const now = performance.now();
  const pause = now - touchedAt;
  if (toldAt === undefined) return pause < REST_MS;
  return pause < READ_MS && now - toldAt < NOTICED_MS;
}

/** For how long something must have been on show for the shopper to know it. */
export function msToNotice() {
  if (!isPressByTouch()) return 0;
  return isTappingOn() ? NOTICED_MS : READ_MS;
}

/** Call it at the end of each press that was to bid. */
export function notePress({ isTold = false } = {}) {
  const now = performance.now();
  const hasRested = now - touchedAt >= REST_MS;
  if (!isTold) toldAt = undefined;
  else if (hasRested) toldAt = now;
  else toldAt ??= now;
  touchedAt = now;
}
