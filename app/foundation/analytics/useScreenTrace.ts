import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { AppState } from 'react-native';
import { reportScreenTime, startFirebaseTrace, stopFirebaseTrace } from './traces';

let endRunningTrace: (() => void) | undefined;

/** Returns the way to end the trace. Only its first call counts, so it never ends a later one. */
function beginTrace(name: string) {
  endRunningTrace?.();
  const startedAt = Date.now();
  const end = () => {
    if (endRunningTrace !== end) return;
    endRunningTrace = undefined;
    stopFirebaseTrace();
    reportScreenTime(name, Date.now() - startedAt);
  };
  endRunningTrace = end;
  startFirebaseTrace(name);
  return end;
}

/**
 * Traces a screen from the moment it comes to the front until it leaves it, the app goes to the
 * background, or the returned function says that its content has arrived.
 */
export function useScreenTrace(name: string) {
  const endTrace = useRef<() => void>(undefined);

  useFocusEffect(
    useCallback(() => {
      const end = beginTrace(name);
      endTrace.current = end;
      const appState = AppState.addEventListener('change', (state) => {
        if (state === 'background') end();
      });
      return () => {
        appState.remove();
        end();
      };
    }, [name]),
  );

  return () => endTrace.current?.();
}
