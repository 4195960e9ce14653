import type { Clock as ShopClock } from '../../shop/core/clock.ts';

interface Timer {
  id: number;
  time: number;
  interval?: number;
  action: () => void;
  /** Doesn't count the time in which the phone sleeps. */
  sleeps?: boolean;
}

export const FRAME = 16;

export type Clock = ReturnType<typeof createClock>;

/**
 * The simulated time of the phone and its shop. It moves only while a journey waits, and jumps from timer
 * to timer, so an hour passes at once and a busy machine changes nothing. `settle` resolves once
 * nothing but time can bring a response.
 */
export function createClock(shopClock: ShopClock, settle: () => Promise<void>) {
  const start = shopClock.now();
  let time = start;
  let lastId = 0;
  const timers = new Map<number, Timer>();

  function add(action: () => void, delay: number, more: Partial<Timer> = {}) {
    lastId += 1;
    timers.set(lastId, { id: lastId, time: time + delay, action, ...more });
    return lastId;
  }

  function next() {
    let first: Timer | undefined;
    for (const timer of timers.values()) if (!first || timer.time < first.time) first = timer;
    return first;
  }

  function moveTo(next: number) {
    shopClock.advance(next - time);
    time = next;
  }

  /** Runs everything that falls due within this time. */
  async function advance(duration: number) {
    const end = time + duration;
    for (;;) {
      await settle();
      const timer = next();
      if (!timer || timer.time > end) break;
      moveTo(Math.max(time, timer.time));
      if (timer.interval) timer.time = time + timer.interval;
      else timers.delete(timer.id);
      timer.action();
    }
    moveTo(end);
  }

  return {
    now: () => time,
    sinceStart: () => time - start,
    after: (delay: number, action: () => void, more?: Pick<Timer, 'sleeps'>) =>
      add(action, Math.max(delay, 1), more),
    every: (interval: number, action: () => void) =>
      add(action, Math.max(interval, FRAME), { interval: Math.max(interval, FRAME) }),
    cancel: (id = 0) => void timers.delete(id),
    cancelAll: () => timers.clear(),
    advance,
    /** Time passes while the phone sleeps. What falls due in it happens once it is awake. */
    sleep(duration: number) {
      for (const timer of timers.values()) if (timer.sleeps) timer.time += duration;
      moveTo(time + duration);
    },
  };
}
