import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';

/** Our lists grow at the end or are replaced, and a new first row should come into view. */
const NO_ANCHOR = { disabled: true };

interface LongListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** A list that recycles its rows. */
export function LongList<Item>(props: LongListProps<Item>) {
  return <FlashList maintainVisibleContentPosition={NO_ANCHOR} {...props} />;
}
