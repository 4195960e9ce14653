/*
 * Lets a sheet be pulled down by its handle: the touch handlers write the distance to a shared
 * value, and the animated style moves the sheet by it.
 */
import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { duration } from '@/foundation/theme/motion';

const CLOSING_DISTANCE = 80;

/** Gives a handle its touch properties, and the style that makes its sheet follow the finger. */
export function useDragToClose(onClose: () => void) {
  const startY = useRef(0);
  const pulled = useSharedValue(0);
  const following = useAnimatedStyle(() => ({ transform: [{ translateY: pulled.get() }] }));

  // Never negative, so an upward drag doesn't lift the sheet.
  const distance = ({ nativeEvent }: GestureResponderEvent) =>
    Math.max(0, nativeEvent.pageY - startY.current);
  const snapBack = () => pulled.set(withTiming(0, { duration: duration.brisk }));

  const handle: ViewProps = {
    onStartShouldSetResponder: () => true,
    // Keeps the gesture when another view asks for it midway.
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }) => {
      startY.current = nativeEvent.pageY;
    },
    onResponderMove: (event) => pulled.set(distance(event)),
    // The sheet springs back on release whether or not it closes. Exactly 80 doesn't close it.
    onResponderRelease: (event) => {
      snapBack();
      if (distance(event) > CLOSING_DISTANCE) onClose();
    },
    onResponderTerminate: snapBack,
  };

  return { handle, following };
}
