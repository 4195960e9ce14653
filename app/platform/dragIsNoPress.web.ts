import type { PointerEvent } from 'react';

type Start = Pick<PointerEvent<HTMLElement>, 'clientX' | 'clientY' | 'currentTarget'>;

const DRAG_DISTANCE = 10;

/** A mouse drag ends in a click on whatever it began on. This swallows that click. */
export const dragIsNoPress = {
  onPointerDown({ clientX, clientY, currentTarget: view }: Start) {
    const swallowAfterDrag = (click: MouseEvent) => {
      const distance = Math.hypot(click.clientX - clientX, click.clientY - clientY);
      if (distance > DRAG_DISTANCE) click.stopPropagation();
    };
    const pointer = new AbortController();
    const { signal } = pointer;
    // The click follows the pointer's end at once, if it comes at all.
    const stopWatching = () => setTimeout(() => pointer.abort());

    view.addEventListener('click', swallowAfterDrag, { capture: true, signal });
    window.addEventListener('pointerup', stopWatching, { signal });
    window.addEventListener('pointercancel', stopWatching, { signal });
  },
};
