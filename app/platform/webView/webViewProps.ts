import type { Ref } from 'react';

/** A page that stays silent for longer counts as failed. */
export const LOADING_LIMIT_MS = 30_000;

export interface LoadRequest {
  url: string;
  /** False for what loads in a frame of the page. */
  isTopFrame: boolean;
}

export interface WebViewHandle {
  goBack(): void;
}

/** How far the newest page is: its server may still be silent, or has begun to respond. */
export type LoadStep = 'requested' | 'responding' | 'loaded' | 'failed';

export interface WebViewProps {
  url: string;
  /** The view's name for screen readers. */
  title: string;
  /** Runs in each page twice: before its content is read, and after it has loaded. */
  script?: string;
  /** Lets videos start by themselves, inside the page, and swipes move through the history. */
  playsMedia?: boolean;
  /** Asked before a link is followed. A link that opens a window loads in this view. */
  shouldLoad?: (request: LoadRequest) => boolean;
  /** May be told the same address more than once. */
  onAddressChange?: (url: string) => void;
  /** The view draws neither a loader nor a failure. Android does not tell that a link is followed. */
  onStep: (step: LoadStep) => void;
  ref?: Ref<WebViewHandle>;
}
