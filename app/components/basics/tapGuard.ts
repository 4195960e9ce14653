/*
 * When a sheet or loader comes or goes, the second half of a double tap would land on whatever is
 * there by then: the backdrop, or a button that buys. Such taps are told by their place and time,
 * and only their press is dropped, so drags and taps elsewhere are never lost.
 */
import type { GestureResponderEvent } from 'react-native';
import { createListeners } from '@/foundation/listeners';

const DOUBLE_TAP_MS = 300;
export const NEAR = 40;

/** A touch that has led to no press by then was a drag, or hit nothing. */
const LONGEST_TAP_MS = 1000;

export interface Tap {
  x: number;
  y: number;
  byMouse: boolean;
  /** Further taps in its place prolong the guard, so that a run of them buys once. */
  spentMoney?: boolean;
}

let lastTap: Tap | undefined;
let tapBefore: Tap | undefined;
let guarded: Tap | undefined;
let guardTimer: ReturnType<typeof setTimeout> | undefined;
let dropPressUntil = 0;
const listeners = createListeners();

export const latestTap = () => lastTap;

export const guardedTap = () => guarded;

export const onGuardChange = listeners.subscribe;

function guard(tap: Tap | undefined) {
  clearTimeout(guardTimer);
  guarded = tap;
  if (tap) guardTimer = setTimeout(() => guard(undefined), DOUBLE_TAP_MS);
  listeners.notify();
}

/** Call it when what lies under the finger has changed. */
export const guardLastTap = () => guard(lastTap);

const isNear = (tap: Tap, x: number, y: number, width = 0, height = 0) =>
  tap.x >= x - NEAR && tap.x <= x + width + NEAR && tap.y >= y - NEAR && tap.y <= y + height + NEAR;

export const isUnderFinger = (x: number, y: number, width: number, height: number) =>
  lastTap !== undefined && isNear(lastTap, x, y, width, height);

/** For the root view's `onStartShouldSetResponderCapture`: sees every touch and claims none. */
export function watchTouch({ nativeEvent }: GestureResponderEvent) {
  const { pageX: x, pageY: y } = nativeEvent;
  const isSecondTap = guarded !== undefined && isNear(guarded, x, y);
  dropPressUntil = isSecondTap ? Date.now() + LONGEST_TAP_MS : 0;
  tapBefore = lastTap;

  if (!isSecondTap) {
    lastTap = { x, y, byMouse: 'type' in nativeEvent && nativeEvent.type === 'mousedown' };
  } else if (guarded?.spentMoney) {
    guard(guarded);
  }
  return false;
}

/** For a view on which touches do nothing, and so cause no change to guard against. */
export function forgetTouch() {
  lastTap = tapBefore;
  return false;
}

export function markTapAsPurchase() {
  if (lastTap) lastTap = { ...lastTap, spentMoney: true };
}

/** Asked once for each press. */
export function shouldDropPress() {
  const shouldDrop = Date.now() < dropPressUntil;
  dropPressUntil = 0;
  return shouldDrop;
}
