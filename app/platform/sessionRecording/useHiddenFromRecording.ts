import { useLayoutEffect } from 'react';
import { sessionRecording } from './sessionRecording';

let mounted = 0;

/** Hides the whole screen, and the touches on it, from session recording while this is mounted. */
export function useHiddenFromRecording() {
  useLayoutEffect(() => {
    mounted += 1;
    if (mounted === 1) sessionRecording.occludeSensitiveScreen(true, true);
    return () => {
      mounted -= 1;
      if (mounted === 0) sessionRecording.occludeSensitiveScreen(false, false);
    };
  }, []);
}
