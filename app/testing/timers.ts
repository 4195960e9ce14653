/** Turns the clock by hand (`jest.advanceTimersByTimeAsync`) while the shop goes on answering. */
export const freezeTimers = () =>
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'],
  });

// Shorter timers are the frames of animations, which must not be left waiting for one.
const SHORTEST_DELAY_MS = 100;

/** Returns the way to cancel the delays set from now on: a late snackbar must not reach the next test. */
export function watchDelays() {
  const original = globalThis.setTimeout;
  const timers: ReturnType<typeof setTimeout>[] = [];

  globalThis.setTimeout = new Proxy(original, {
    apply(target, _this, args: Parameters<typeof setTimeout>) {
      const timer = target(...args);
      if ((args[1] ?? 0) >= SHORTEST_DELAY_MS) timers.push(timer);
      return timer;
    },
  });

  return () => {
    globalThis.setTimeout = original;
    timers.forEach((timer) => clearTimeout(timer));
  };
}
