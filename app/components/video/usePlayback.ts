import { useEffect, useRef, useState } from 'react';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { useAppState } from '@/foundation/hooks/useAppState';
import type { VideoHandle } from '@/platform/video/videoProps';

export const LOADING_LIMIT_MS = 30_000;

export type PlaybackState = 'loading' | 'playing' | 'paused' | 'ended' | 'failed';

/** What a video is doing. It rests while its screen is covered or the app is not active. */
export function usePlayback(url: string | undefined) {
  const video = useRef<VideoHandle>(null);
  const [state, setState] = useState<PlaybackState>('loading');
  const [attempt, setAttempt] = useState(0);
  const isInFront = useIsInFront();
  const appState = useAppState();
  const isWatched = isInFront && (appState ?? 'active') === 'active';

  // Coming back to the screen resumes, also after a pause.
  if (!isInFront && state === 'paused') setState('playing');

  useEffect(() => {
    if (state !== 'loading' || !isWatched) return;
    const limit = setTimeout(() => setState('failed'), LOADING_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [state, isWatched]);

  /** Pauses, resumes, replays or tries again: whichever the state calls for. */
  function act() {
    if (state === 'ended') video.current?.replay();
    if (state === 'failed') setAttempt(attempt + 1);
    setState(state === 'playing' ? 'paused' : state === 'failed' ? 'loading' : 'playing');
  }

  return {
    state: url ? state : 'failed',
    act,
    attempt,
    videoProps: {
      ref: video,
      paused: !isWatched || (state !== 'playing' && state !== 'loading'),
      onLoad: () => setState((now) => (now === 'loading' ? 'playing' : now)),
      onEnd: () => setState((now) => (now === 'playing' ? 'ended' : now)),
      onFailure: () => setState('failed'),
    },
  } as const;
}
