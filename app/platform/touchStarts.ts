import type { ViewProps } from 'react-native';

export interface TouchStart {
  x: number;
  y: number;
  /** Comparable to `performance.now()` on most platforms. */
  at: number;
  /** How far away another touch is still in the same place. */
  reach: number;
}

/** Properties for the root view, which then sees every touch and claims none. */
export const reportTouchStarts = (report: (start: TouchStart) => void): ViewProps => ({
  onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY, timestamp } }) {
    report({ x: pageX, y: pageY, at: timestamp, reach: 40 });
    return false;
  },
});
