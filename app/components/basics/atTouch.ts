/* What the shopper saw when they pressed: for press handlers, before their first `await`. */
import { useLayoutEffect, useRef } from 'react';
import { timeInView } from '@/foundation/timeInView';
import { pressUnderWay } from './taps';
import { useIsInFront } from './useIsInFront';

const VALUES_KEPT = 100;

/** By a finger, not a keyboard or screen reader. */
export const isPressByTouch = () => pressUnderWay()?.touch !== undefined;

/**
 * The returned function gives the `value` that was displayed when the finger came down, or so many
 * milliseconds before. Outside a press handler it gives the latest one. What is shown first counts as
 * known, unless `earlier` is given for the time before.
 */
export function useAtTouch<Value>(value: Value, earlier?: Value) {
  const shown = useRef([{ value: earlier ?? value, since: -Infinity }]);

  // Under another page, nobody sees it change.
  const isInFront = useIsInFront();

  useLayoutEffect(() => {
    if (!isInFront || shown.current.at(-1)?.value === value) return;
    shown.current = [...shown.current, { value, since: timeInView() }].slice(-VALUES_KEPT);
  }, [value, isInFront]);

  return (msBefore = 0) => {
    const moment = timeInView(pressUnderWay()?.at ?? Infinity) - msBefore;
    return (shown.current.findLast(({ since }) => since <= moment) ?? shown.current[0]!).value;
  };
}
