import { useSyncExternalStore } from 'react';
import { currentTime } from '../clock';
import { createListeners } from '../listeners';

const TICK_MS = 1000;

const listeners = createListeners();
let ticker: ReturnType<typeof setInterval> | undefined;
let now = currentTime();

function tick() {
  now = currentTime();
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
  if (ticker === undefined && Math.abs(currentTime() - now) >= TICK_MS) now = currentTime();
  return now;
}

/** The back end's time in milliseconds, updated every second. All countdowns share one timer. */
export const useNow = () => useSyncExternalStore(subscribe, readClock);

/** Whether the clock has passed a time. Unlike `useNow`, it renders only when that changes. */
export const useIsPast = (time: number) =>
  useSyncExternalStore(subscribe, () => readClock() > time);
