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

export const isWithinReach = (view: Element) =>
  view.checkVisibility() && !view.closest('[inert], [aria-hidden=true]');

const scrolls = (view: Element) =>
  view.scrollHeight > view.clientHeight && getComputedStyle(view).overflowY === 'auto';

/** What scrolls on the page in front, unless `from` lies in it. */
export function scrollAreaBeside(from: Element) {
  const page = from.closest('[role=dialog], [role=menu]') ?? document.body;
  const areas = Array.from(page.querySelectorAll<HTMLElement>('*')).filter(
    (view) => scrolls(view) && isWithinReach(view),
  );
  return areas.some((area) => area.contains(from)) ? undefined : areas[0];
}

export function scrollFromBeside() {
  const turn = ({ target, deltaY, ctrlKey }: WheelEvent) => {
    if (ctrlKey || !(target instanceof Element)) return;
    scrollAreaBeside(target)?.scrollBy(0, deltaY);
  };
  window.addEventListener('wheel', turn, { passive: true });
  return () => window.removeEventListener('wheel', turn);
}
