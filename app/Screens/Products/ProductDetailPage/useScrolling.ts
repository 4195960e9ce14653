import { useRef } from 'react';
import { useWindowDimensions, type ScrollViewInstance, type ViewInstance } from 'react-native';

export type Scrolling = ReturnType<typeof useScrolling>['scroll'];

/** The sizes lie under the pictures on a phone and beside them on a tablet, so they are measured. */
export function useScrolling() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const sizeRow = useRef<ViewInstance>(null);
  const { height } = useWindowDimensions();

  const scrollTo = (y: number) =>
    scrollView.current?.scrollTo({ y: Math.max(y, 0), animated: true });

  function toSizes() {
    if (!content.current) return;
    sizeRow.current?.measureLayout(content.current, (_, top) => scrollTo(top - height / 3));
  }

  return { scrollView, content, sizeRow, scroll: { toTop: () => scrollTo(0), toSizes } };
}
