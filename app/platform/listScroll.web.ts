import { dragIsNoPress } from './dragIsNoPress.web';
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
  for (let view = from; view !== page && view.parentElement; view = view.parentElement) {
    if (scrolls(view)) return undefined;
  }
  return Array.from(page.querySelectorAll<HTMLElement>('*')).find(
    (view) => scrolls(view) && isWithinReach(view),
  );
}

const turnBeside = ({ target, deltaY, ctrlKey }: WheelEvent) => {
  if (ctrlKey || !(target instanceof Element)) return;
  scrollAreaBeside(target)?.scrollBy(0, deltaY);
};

const scrollsSideways = (view: Element) =>
  view.scrollWidth > view.clientWidth && getComputedStyle(view).overflowX === 'auto';

/** A mouse pulls along a row that goes on to the side, as a finger does. */
function pullRow({ target, pointerType, button, clientX, clientY }: PointerEvent) {
  if (pointerType !== 'mouse' || button !== 0) return;
  let row = target instanceof HTMLElement ? target : null;
  while (row && !scrollsSideways(row)) row = row.parentElement;
  if (!row) return;

  const start = row.scrollLeft + clientX;
  const pointer = new AbortController();
  const { signal } = pointer;
  const pull = (move: PointerEvent) => {
    // Nothing tells the end of a drag on the scroll bar.
    if (move.buttons === 0) pointer.abort();
    else row.scrollLeft = start - move.clientX;
  };
  const keep = (event: Event) => event.preventDefault();

  dragIsNoPress.onPointerDown({ clientX, clientY, currentTarget: row });
  window.addEventListener('pointermove', pull, { signal });
  // The browser would select texts, or carry a picture away.
  window.addEventListener('selectstart', keep, { signal });
  window.addEventListener('dragstart', keep, { signal });
}

export function scrollByMouse() {
  window.addEventListener('wheel', turnBeside, { passive: true });
  window.addEventListener('pointerdown', pullRow);
  return () => {
    window.removeEventListener('wheel', turnBeside);
    window.removeEventListener('pointerdown', pullRow);
  };
}
