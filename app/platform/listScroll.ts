import type { FlashListRef } from '@shopify/flash-list';

type ScrollingList = Pick<
  FlashListRef<unknown>,
  'getScrollableNode' | 'getAbsoluteLastScrollOffset'
>;

/** Call it when a list is on show again. A phone's lists always know how far they are scrolled. */
export const catchUpWithScroll: (list: ScrollingList | null) => void = () => {};

/** For the view around a list that is narrower than the page: a mouse's wheel scrolls the list there, too. */
export const scrollsFromBeside: object = {};
