import { StyleSheet, View } from 'react-native';
import { ContinueShopping, EmptyState, FailedState } from '@/components/content/EmptyState';
import { ListEnd } from '@/components/content/ListEnd';
import { LongList } from '@/components/content/LongList';
import { PositionPill, usePillWhileScrolling } from '@/components/content/PositionPill';
import { Skeleton } from '@/components/content/Skeleton';
import type { OrderHistoryRow } from '@/foundation/records/orders';
import { space } from '@/foundation/theme/tokens';
import { OrderCard, OrderCardBones } from './OrderCard';
import type { OrderPages } from './useOrderHistory';

interface OrderListProps {
  list: OrderPages;
  onPressOrder: (row: OrderHistoryRow) => void;
}

export function OrderList({ list, onPressOrder }: OrderListProps) {
  const pill = usePillWhileScrolling();
  const { entries, loading, failed, retry } = list;

  if (!list.isLoaded)
    return failed ? <FailedState message={failed.reason} onRetry={retry} /> : <ListSkeleton />;
  if (entries.length === 0) {
    return (
      <EmptyState icon="box" title="No Order History in the date range provided">
        <ContinueShopping />
      </EmptyState>
    );
  }
  return (
    <>
      <LongList
        testID="order-list"
        data={entries}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <OrderCard order={item} onPress={() => onPressOrder(item)} />
          </View>
        )}
        ListFooterComponent={
          <ListEnd isLoading={loading?.kind === 'more'} onRetry={failed && retry} />
        }
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.5}
        onEndReached={list.loadMore}
        {...pill.listProps}
      />
      {pill.isShown && <PositionPill seen={pill.seen} total={list.total} />}
    </>
  );
}

function ListSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      {[0, 1, 2, 3].map((place) => (
        <View key={place} style={styles.cell}>
          <OrderCardBones />
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  cell: { paddingHorizontal: space.lg, paddingBottom: space.md },
  skeleton: { flex: 1, overflow: 'hidden' },
});
