import {
  FlashList,
  useFlashListContext,
  type FlashListProps,
  type FlashListRef,
} from '@shopify/flash-list';
import { useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { View, type ViewInstance, type ViewProps, type ViewStyle } from 'react-native';
import { markAsListItem } from '@/platform/listRoles';
import { catchUpWithScroll } from '@/platform/listScroll';

/** Our lists grow at the end or are replaced, and a new first row should come into view. */
const NO_ANCHOR = { disabled: true };

interface LongListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** A list that recycles its rows. */
export function LongList<Item>({ ref, ...props }: LongListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current!);
  // Runs again each time that its page is uncovered.
  useLayoutEffect(() => catchUpWithScroll(list.current), []);

  return (
    <FlashList
      ref={list}
      maintainVisibleContentPosition={NO_ANCHOR}
      CellRendererComponent={Row}
      {...props}
    />
  );
}

interface RowProps extends ViewProps {
  index: number;
  style: ViewStyle;
  ref?: Ref<ViewInstance>;
}

function Row({ index, ref, ...props }: RowProps) {
  const view = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => view.current!);
  useLayoutEffect(() => markAsListItem(view.current, index), [index]);
  useMeasuredAnew(index, props.style.minHeight);
  return <View ref={view} {...props} />;
}

/**
 * In columns, FlashList stretches entries to the tallest beside them. When that shrinks, it lets the others
 * go and measures them, but ignores one that is as tall as before: the next row would then cover it.
 */
function useMeasuredAnew(index: number, minHeight: ViewStyle['minHeight']) {
  const list = useFlashListContext();
  const earlier = useRef({ index, minHeight });
  useLayoutEffect(() => {
    const wasStretched = earlier.current.index === index && earlier.current.minHeight;
    earlier.current = { index, minHeight };
    if (!wasStretched || minHeight !== 0) return;
    const layout = list?.getRef()?.getLayout(index);
    if (layout) layout.isHeightMeasured = false;
    list?.layout();
  }, [list, index, minHeight]);
}
