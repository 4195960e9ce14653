import type { FlashListRef } from '@shopify/flash-list';

type ScrollingList = Pick<
  FlashListRef<unknown>,
  'getScrollableNode' | 'getAbsoluteLastScrollOffset'
>;

/** Call it when a list is on show again. A phone's lists always know how far they are scrolled. */
export const catchUpWithScroll: (list: ScrollingList | null) => void = () => {};

/**
 * A mouse's wheel scrolls the page also beside its column and over its bars, and dragging pulls a row that
 * goes on to the side, until the returned function is called.
 */
export const scrollByMouse: () => () => void = () => () => {};
