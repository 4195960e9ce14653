import { useSyncExternalStore } from 'react';

const TICK_MS = 1000;

const listeners = new Set<() => void>();
let ticker: ReturnType<typeof setInterval> | undefined;
let now = Date.now();

function tick() {
  now = Date.now();
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  ticker ??= setInterval(tick, TICK_MS);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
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
