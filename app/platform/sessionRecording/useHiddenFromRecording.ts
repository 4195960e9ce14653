import { useLayoutEffect } from 'react';
import { sessionRecording } from './sessionRecording';

let mounted = 0;

/** Hides the whole screen, and the touches on it, from session recording while a secret shows. */
export function useHiddenFromRecording(showsSecret: boolean) {
  useLayoutEffect(() => {
    if (!showsSecret) return;
    mounted += 1;
    if (mounted === 1) sessionRecording.occludeSensitiveScreen(true, true);
    return () => {
      mounted -= 1;
      if (mounted === 0) sessionRecording.occludeSensitiveScreen(false, false);
    };
  }, [showsSecret]);
}
