/* What the shopper saw when they pressed: for press handlers, before their first `await`. */
import { useLayoutEffect, useRef } from 'react';
import { timeInView } from '@/foundation/timeInView';
import { pressUnderWay } from './taps';
import { useIsInFront } from './useIsInFront';

const VALUES_KEPT = 100;

/** By a finger, not a keyboard or screen reader. */
export const isPressByTouch = () => pressUnderWay()?.touch !== undefined;

/**
 * The returned function gives what was on show since so many milliseconds before the finger came down, the
 * first value first. Outside a press handler, it counts from now. `earlier` was there before the first one.
 */
export function useShownSince<Value>(value: Value, earlier = value) {
  const shown = useRef([{ value: earlier, since: -Infinity }]);

  // Under another page, nobody sees it change.
  const isInFront = useIsInFront();

  useLayoutEffect(() => {
    if (!isInFront || shown.current.at(-1)?.value === value) return;
    shown.current = [...shown.current, { value, since: timeInView() }].slice(-VALUES_KEPT);
  }, [value, isInFront]);

  return (msBefore: number) => {
    const moment = (pressUnderWay()?.at ?? Infinity) - msBefore;
    const first = shown.current.findLastIndex(({ since }) => since <= moment);
    return shown.current.slice(Math.max(0, first)).map((entry) => entry.value);
  };
}

/** The returned function gives the `value` that was on show when the finger came down, or before. */
export function useAtTouch<Value>(value: Value) {
  const shownSince = useShownSince(value);
  return (msBefore = 0) => shownSince(msBefore)[0]!;
}
