import type { ViewInstance } from 'react-native';

type DelayClicks = (
  view: ViewInstance | null | undefined,
  ms: number,
  isEnabled: () => boolean,
) => () => void;

/** Has tools that drive a browser wait with a click. Returns the way to cancel. */
export const delayClicks: DelayClicks = () => () => {};
