import { useSyncExternalStore } from 'react';
import { createListeners } from '../listeners';

const TICK_MS = 1000;

const listeners = createListeners();
let ticker: ReturnType<typeof setInterval> | undefined;
let now = Date.now();

function tick() {
  now = Date.now();
  listeners.notify();
}

function subscribe(listener: () => void) {
  const unsubscribe = listeners.subscribe(listener);
  ticker ??= setInterval(tick, TICK_MS);
  return () => {
    unsubscribe();
    if (!listeners.isEmpty()) return;
    clearInterval(ticker);
    ticker = undefined;
  };
}

/** While nobody listened the ticker stood still, so its last reading may be old. */
function readClock() {
  if (ticker === undefined && Math.abs(Date.now() - now) >= TICK_MS) now = Date.now();
  return now;
}

/** The clock in milliseconds, read anew every second. All countdowns share it and turn together. */
export const useNow = () => useSyncExternalStore(subscribe, readClock);

/** Whether the clock has passed a time. Unlike `useNow`, it renders only when that changes. */
export const useIsPast = (time: number) =>
  useSyncExternalStore(subscribe, () => readClock() > time);
