import type { FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '@/components/content/LongList';
import { PositionPill, usePillWhileScrolling } from '@/components/content/PositionPill';
import { space } from '@/foundation/theme/tokens';

interface FeedbackListProps<Entry> {
  entries: readonly Entry[];
  /** Of all pages. */
  total: number;
  renderEntry: (entry: Entry) => ReactElement;
  header?: ReactElement;
  /** In place of the entries. */
  empty: ReactElement;
  footer?: ReactElement;
  onEndReached?: () => void;
}

/** The list of reviews or of questions, with a pill that tells how far the shopper has read. */
export function FeedbackList<Entry>({
  entries,
  total,
  renderEntry,
  header,
  empty,
  footer,
  onEndReached,
}: FeedbackListProps<Entry>) {
  const list = useRef<FlashListRef<Entry>>(null);
  const pill = usePillWhileScrolling();

  return (
    <>
      <LongList
        ref={list}
        testID="feedback-list"
        data={entries}
        renderItem={({ item }) => <View style={styles.entry}>{renderEntry(item)}</View>}
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        ListFooterComponent={footer}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.2}
        onEndReached={onEndReached}
        {...pill.listProps}
      />
      {pill.isShown && entries.length > 0 && (
        <PositionPill
          seen={Math.min(pill.seen, entries.length)}
          total={total}
          onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The last entry can be scrolled clear of the pill.
  content: { paddingHorizontal: space.lg, paddingTop: space.sm, paddingBottom: space.huge },
  entry: { paddingBottom: space.md },
});
