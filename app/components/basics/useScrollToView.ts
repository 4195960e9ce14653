import { useRef } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';
import type { ScreenScroller } from './Screen';

/**
 * For a page whose footer asks for something further up. `content` contains the whole page, and
 * nothing happens while there is no `target`.
 */
export function useScrollToView() {
  const scroller = useRef<ScreenScroller>(null);
  const content = useRef<ViewInstance>(null);
  const target = useRef<ViewInstance>(null);
  const { height } = useWindowDimensions();

  function scrollToView() {
    if (!content.current) return;
    target.current?.measureLayout(content.current, (_, top) =>
      scroller.current?.scrollTo({ y: Math.max(top - height / 3, 0), animated: true }),
    );
  }

  return { scroller, content, target, scrollToView };
}
