import type { Ref } from 'react';

export interface LoadRequest {
  url: string;
  /** False for what loads in a frame of the page. */
  isTopFrame: boolean;
}

export interface WebViewHandle {
  goBack(): void;
  reload(): void;
}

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
  onLoadingChange?: (isLoading: boolean) => void;
  ref?: Ref<WebViewHandle>;
}
