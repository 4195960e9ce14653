import { useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';

/** Whether the page was last scrolled down, and not back to its top. */
export function useIsScrollingDown() {
  const offset = useRef(0);
  const [isScrollingDown, setIsScrollingDown] = useState(false);

  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { y } = nativeEvent.contentOffset;
    if (y !== offset.current) setIsScrollingDown(y > offset.current);
    offset.current = y;
  };

  return { isScrollingDown, onScroll };
}
