import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs `action` after `count` has risen, but waits while `isBusy`: once for all rises until then. */
export function useWhenIdle(isBusy: boolean, count: number, action: () => unknown) {
  const handled = useRef(0);
  const run = useEffectEvent(action);

  useEffect(() => {
    if (isBusy || handled.current === count) return;
    handled.current = count;
    run();
  }, [isBusy, count]);
}
