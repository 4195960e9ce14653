import { useRef, useState, type RefObject } from 'react';
import type { ScrollViewProps, ViewInstance } from 'react-native';

/** Whether the view at `edge` has been scrolled off the top. `content` contains the whole page. */
export function useIsScrolledPast(content: RefObject<ViewInstance | null>) {
  const edge = useRef<ViewInstance>(null);
  const [isPast, setIsPast] = useState(false);

  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent: { contentOffset } }) => {
    if (!content.current) return;
    edge.current?.measureLayout(content.current, (_left, top, _width, height) =>
      setIsPast(contentOffset.y > top + height),
    );
  };

  return { edge, isPast, onScroll };
}
