import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';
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

function Row({ index, ref, ...props }: ViewProps & { index: number; ref?: Ref<ViewInstance> }) {
  const view = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => view.current!);
  useLayoutEffect(() => markAsListItem(view.current, index), [index]);
  return <View ref={view} {...props} />;
}
