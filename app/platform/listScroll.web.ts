import type { WheelEvent } from 'react';
import type { catchUpWithScroll as Phone } from './listScroll';

/**
 * A list that is hidden before it has come to rest reads its offset as 0. It would then draw its first
 * rows, and none where it stands.
 */
export const catchUpWithScroll: typeof Phone = (list) => {
  const scroller: unknown = list?.getScrollableNode();
  if (!list || !(scroller instanceof HTMLElement)) return;
  requestAnimationFrame(() => {
    if (scroller.scrollTop !== list.getAbsoluteLastScrollOffset()) {
      scroller.dispatchEvent(new Event('scroll'));
    }
  });
};

export const scrolls = (view: Element) =>
  view.scrollHeight > view.clientHeight && getComputedStyle(view).overflowY === 'auto';

export const scrollsFromBeside = {
  onWheel({ target, currentTarget, deltaY }: WheelEvent) {
    if (target !== currentTarget) return;
    Array.from(currentTarget.querySelectorAll('*')).find(scrolls)?.scrollBy(0, deltaY);
  },
};
