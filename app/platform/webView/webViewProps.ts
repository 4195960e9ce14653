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

/** The progress of the current page. It is `responding` once data has begun to arrive. */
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
  /** In a browser, a page whose server lets nobody read it can lead anywhere unseen. */
  onUnknownAddress?: () => void;
  /** The caller draws the loader and the failure. Android reports no `requested` for a followed link. */
  onStep: (step: LoadStep) => void;
  ref?: Ref<WebViewHandle>;
}
