import type { ViewInstance } from 'react-native';

type DelayClicks = (
  view: ViewInstance | null | undefined,
  ms: number,
  isEnabled: () => boolean,
) => () => void;

/** Makes browser automation wait with its next click. Returns a function that cancels the delay. */
export const delayClicks: DelayClicks = () => () => {};
