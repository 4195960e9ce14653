import type { Ref } from 'react';

export interface VideoHandle {
  /** Plays from the beginning. */
  replay: () => void;
}

/**
 * The bare picture, fitted whole into its place, without controls. It starts by itself and never
 * goes on as picture in picture. Give it a new `key` for another `url`, or to try again.
 */
export interface VideoProps {
  /** A file or an HLS playlist; on Android also a DASH manifest. */
  url: string;
  muted: boolean;
  paused: boolean;
  /** Shows the stream's text track in this language, if it has one. Not in the browser. */
  subtitles?: string;
  onLoad: () => void;
  /** The system has paused it, for a call or another app's sound. Not in the browser. */
  onInterruption?: () => void;
  onEnd: () => void;
  onFailure: () => void;
  ref?: Ref<VideoHandle>;
}
