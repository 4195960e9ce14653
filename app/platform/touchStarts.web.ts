import type { ViewProps } from 'react-native';
import type { TouchStart } from './touchStarts';

/** Browser automation aims each click anew, wherever the last one was. */
const reachOf = (pointer?: string) => {
  if (pointer !== 'mouse') return 40;
  return navigator.webdriver ? -1 : 5;
};

/** From the pointer, because react-native-web's responders can miss a mouse after a touch. */
export const reportTouchStarts = (report: (start: TouchStart) => void): ViewProps => ({
  onPointerDown({ nativeEvent: { pageX, pageY, pointerType }, timeStamp }) {
    report({ x: pageX, y: pageY, at: timeStamp ?? NaN, reach: reachOf(pointerType) });
  },
});
