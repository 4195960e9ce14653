/*
 * Measures and scrolls a product page. The scroll view must be given scrollView and viewportProps,
 * and its inner view content, because toSizes and reveal measure positions against that view and
 * do nothing until it is mounted. Both then go through scrollTo, as toTop does.
 */
import { useRef } from 'react';
import {
  useWindowDimensions,
  type ScrollViewInstance,
  type ScrollViewProps,
  type ViewInstance,
} from 'react-native';
import { useIsScrolledPast } from '@/foundation/hooks/useIsScrolledPast';
import { space } from '@/foundation/theme/tokens';

export type Scrolling = ReturnType<typeof useScrolling>['scroll'];

/** The sizes lie under the pictures on a phone and beside them on a tablet, so they are measured. */
export function useScrolling() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const sizeRow = useRef<ViewInstance>(null);
  const details = useIsScrolledPast(content);
  // Kept in a ref so that scrolling doesn't redraw the page. The handlers below write it, and
  // reveal reads it.
  const viewport = useRef({ offset: 0, height: 0 });
  const { height } = useWindowDimensions();

  const scrollTo = (y: number) =>
    scrollView.current?.scrollTo({ y: Math.max(y, 0), animated: true });

  function toSizes() {
    if (!content.current) return;
    // Leaves a third of the window above the sizes. In a window 900 high, a row at 700 scrolls to
    // 400, and a row at 200 gives -100, which scrollTo raises to 0.
    sizeRow.current?.measureLayout(content.current, (_, top) => scrollTo(top - height / 3));
  }

  /** Scrolls down just far enough for the view's lower edge to show. */
  function reveal(view: ViewInstance) {
    if (!content.current) return;
    view.measureLayout(content.current, (_, top, _width, viewHeight) => {
      // A view at 900, 100 high, in a viewport of 600 needs 400 plus the margin. A page already
      // scrolled that far stays put, so this never scrolls up.
      const offset = top + viewHeight + space.lg - viewport.current.height;
      if (offset > viewport.current.offset) scrollTo(offset);
    });
  }

  const viewportProps: Pick<ScrollViewProps, 'onLayout' | 'onScroll' | 'scrollEventThrottle'> = {
    onLayout: ({ nativeEvent }) => {
      viewport.current.height = nativeEvent.layout.height;
    },
    onScroll: (event) => {
      viewport.current.offset = event.nativeEvent.contentOffset.y;
      details.onScroll?.(event);
    },
    scrollEventThrottle: 100,
  };

  const scroll = { toTop: () => scrollTo(0), toSizes, reveal };
  return { scrollView, viewportProps, content, details, sizeRow, scroll };
}
