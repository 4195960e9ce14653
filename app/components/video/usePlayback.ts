import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { useAppState } from '@/foundation/hooks/useAppState';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { VideoHandle } from '@/platform/video/videoProps';

export const LOADING_LIMIT_MS = 30_000;

export type PlaybackState = 'loading' | 'playing' | 'paused' | 'ended' | 'failed';

interface PlaybackOptions {
  isLive?: boolean;
  /** The shopper has opened it to watch. Any other video waits where reduced motion is on. */
  isAskedFor?: boolean;
}

/**
 * What a video is doing. It pauses while its screen is covered or the app is not active. A live stream
 * is loaded again after a longer pause, because it would otherwise lag behind the show, or fail.
 */
export function usePlayback(
  url: string | undefined,
  { isLive = false, isAskedFor = false }: PlaybackOptions = {},
) {
  const waits = useReducedMotion() && !isAskedFor;
  const initialState = waits ? 'paused' : 'loading';
  const video = useRef<VideoHandle>(null);
  const [state, setState] = useState<PlaybackState | 'interrupted'>(initialState);
  const [attempt, setAttempt] = useState(0);
  const isInFront = useIsInFront();
  const appState = useAppState() ?? 'active';
  const isWatched = isInFront && appState === 'active';
  // On iOS the app is "inactive" behind the Control Centre or an alert, usually for seconds only.
  const isAttached = !isLive || (isInFront && appState !== 'background');

  if (!isAttached && state !== initialState) setState(initialState);
  else if (!isWatched && state === 'interrupted') setState('playing');
  // Coming back to the screen resumes, also after a pause.
  else if (!isInFront && state === 'paused' && !waits) setState('playing');

  useEffect(() => {
    if (state !== 'loading' || !isWatched) return;
    const limit = setTimeout(() => setState('failed'), LOADING_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [state, isWatched]);

  /** Pauses, resumes, replays or tries again: whichever the state calls for. */
  function act() {
    if (state === 'failed' || (isLive && state !== 'playing')) {
      setAttempt(attempt + 1);
      return setState('loading');
    }
    if (state === 'ended') video.current?.replay();
    setState(state === 'playing' ? 'paused' : 'playing');
  }

  // A lost connection is the usual cause of a failure.
  useOnWake(() => {
    if (state === 'failed') act();
  });

  return {
    state: !url ? 'failed' : state === 'interrupted' ? 'paused' : state,
    act,
    attempt,
    isAttached,
    videoProps: {
      ref: video,
      paused: !isWatched || (state !== 'playing' && state !== 'loading'),
      onLoad: () => setState((now) => (now === 'loading' ? 'playing' : now)),
      onInterruption: () => setState((now) => (now === 'playing' ? 'interrupted' : now)),
      onEnd: () => setState((now) => (now === 'playing' || now === 'interrupted' ? 'ended' : now)),
      onFailure: () => setState('failed'),
    },
  } as const;
}
