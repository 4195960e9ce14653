/* Views that scroll. */
import type { View } from './views.ts';

type Send = (view: View, event: string, detail?: object) => void;

const PAGE = { width: 390, height: 600 };
/** Lists know their own length. */
const ENDLESS = { width: 390, height: 100_000 };

export function createScrolling(send: Send) {
  const offsets = new Map<number, number>();

  function scrollTo(view: View, offset: number) {
    const y = Math.max(offset, 0);
    offsets.set(view.tag, y);
    const contentOffset = { x: 0, y };
    send(view, 'topScroll', { contentOffset, layoutMeasurement: PAGE, contentSize: ENDLESS });
  }

  /** What React Native asks of them. */
  const commands: Record<string, (view: View, details: unknown[]) => void> = {
    scrollTo: (view, [, y]) => scrollTo(view, Number(y)),
    scrollToEnd: (view) => scrollTo(view, ENDLESS.height),
  };

  return {
    commands,
    /** By a finger, upwards if the distance is negative. */
    drag(view: View, distance: number) {
      send(view, 'topScrollBeginDrag');
      scrollTo(view, (offsets.get(view.tag) ?? 0) + distance);
      send(view, 'topScrollEndDrag');
    },
  };
}
