/*
 * Whoever answers rivals by tapping on doesn't read meanwhile what has changed. They look up when they rest,
 * or pause at a message.
 */
import { timeInView } from '@/foundation/timeInView';

/** Whoever looks has read what is new after this time. */
const READ_MS = 700;
const REST_MS = 1500;
/** After this time, even whoever taps on, or has just entered another amount, has noticed what is new. */
const NOTICED_MS = 2000;
/** Within this time after the last bid, the result of the auction is there. */
const RESULT_MS = 5000;

/** When the shopper last pressed to bid, or was told what a bid has come to, on any auction. */
let busyAt = -Infinity;
/** With which controls they last did so. */
let busyWith: unknown;
/** How long they then have to pause until they have looked. */
let pause = REST_MS;

export function noteBid(controls = busyWith) {
  busyAt = performance.now();
  busyWith = controls;
  pause = REST_MS;
}

/** Call it when a press has brought only a message. */
export const noteMessage = () => void (pause = READ_MS);

/** Whoever has been told something since they bid has looked up already. */
export function noteOutcome() {
  if (pause === REST_MS) noteBid();
}

export const isTappingOn = () => performance.now() - busyAt < pause;

export const isTappingOnWith = (controls: unknown) => controls === busyWith && isTappingOn();

/** Whether the shopper may still be tapping on although the auction has ended: its result comes later. */
export const hasJustBid = () => performance.now() - busyAt < RESULT_MS;

/** For how long an amount must have been on show for the shopper to have read it. */
export const msToRead = (hasEntered: boolean) =>
  hasEntered || isTappingOn() ? NOTICED_MS : READ_MS;

/** Whether nothing that has come since can have been noticed yet. */
export const isRecent = (typedAt: number) => timeInView() < typedAt + NOTICED_MS;
