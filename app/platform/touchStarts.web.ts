import type { ViewProps } from 'react-native';
import type { TouchStart } from './touchStarts';

/** From the pointer, because react-native-web's responders can miss a mouse after a touch. */
export const reportTouchStarts = (report: (start: TouchStart) => void): ViewProps => ({
  onPointerDown({ nativeEvent: { pageX, pageY, pointerType }, timeStamp }) {
    report({ x: pageX, y: pageY, at: timeStamp ?? NaN, byMouse: pointerType === 'mouse' });
  },
});
