import { useLayoutEffect } from 'react';
import { sessionRecording } from './sessionRecording';

/** A page that has been left can still be read while it slides away. */
const LEAVING_MS = 500;

let mounted = 0;

function showUnlessHiddenAgain() {
  if (mounted === 0) sessionRecording.occludeSensitiveScreen(false, false);
}

/** Hides the whole screen, and the touches on it, from session recording while a secret shows. */
export function useHiddenFromRecording(showsSecret: boolean) {
  useLayoutEffect(() => {
    if (!showsSecret) return;
    mounted += 1;
    if (mounted === 1) sessionRecording.occludeSensitiveScreen(true, true);
    return () => {
      mounted -= 1;
      setTimeout(showUnlessHiddenAgain, LEAVING_MS);
    };
  }, [showsSecret]);
}
