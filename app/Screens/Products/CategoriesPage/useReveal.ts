import { useRef } from 'react';
import type { LayoutRectangle, ScrollViewInstance, ScrollViewProps } from 'react-native';

/** Scrolls just far enough to show what has opened below the fold, but never past its top. */
export function useReveal() {
  const ref = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const viewHeight = useRef(0);

  const watching: ScrollViewProps = {
    scrollEventThrottle: 100,
    onScroll: ({ nativeEvent }) => void (offset.current = nativeEvent.contentOffset.y),
    onLayout: ({ nativeEvent }) => void (viewHeight.current = nativeEvent.layout.height),
  };

  function reveal({ y, height }: LayoutRectangle) {
    const wanted = Math.min(y, y + height - viewHeight.current);
    if (wanted > offset.current || y < offset.current)
      ref.current?.scrollTo({ y: Math.max(0, wanted) });
  }

  return { scrollProps: { ref, ...watching }, reveal };
}
