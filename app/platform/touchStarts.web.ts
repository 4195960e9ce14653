import type { ViewProps } from 'react-native';
import type { TouchStart } from './touchStarts';

/** From the pointer, because react-native-web's responders can miss a mouse after a touch. */
export const reportTouchStarts = (report: (start: TouchStart) => void): ViewProps => ({
  onPointerDown({ nativeEvent: { pageX, pageY, pointerType }, timeStamp }) {
    const reach = pointerType === 'mouse' ? 5 : 40;
    report({ x: pageX, y: pageY, at: timeStamp ?? NaN, reach });
  },
});
