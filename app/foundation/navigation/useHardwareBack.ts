import { useEffect, useRef } from 'react';
import { BackHandler, Platform } from 'react-native';
import { useOnFocus } from './useOnFocus';

/**
 * Takes the phone's back key while the screen is in front.
 * The press is consumed unless `onBack` returns false.
 */
export function useHardwareBack(onBack: () => boolean | void) {
  // The last listener to subscribe is asked first: subscribing anew would jump ahead of a sheet.
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });

  useOnFocus(() => {
    if (Platform.OS !== 'android') return;
    const key = BackHandler.addEventListener('hardwareBackPress', () => latest.current() !== false);
    return () => key.remove();
  });
}
