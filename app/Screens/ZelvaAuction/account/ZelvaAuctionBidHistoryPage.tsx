import { useEffect, useRef } from 'react';
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewInstance,
} from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AuctionTabButtonWidget } from '@/features/auctionHeader/AuctionTabButtonWidget';
import { tabsWithout } from '@/features/auctionHeader/auctionTabs';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { ListSkeleton } from '@/features/product/productGrid';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { AuctionPagination } from '../lists/AuctionPagination';
import { LogInState } from '../lists/LogInState';
import { AuctionSearchBarWidget } from '../search/AuctionSearchBarWidget';
import { BidHistoryProductCard } from './BidHistoryProductCard';
import { isTicked, proceedLabel } from './bidHistoryRules';
import { useBidHistory } from './useBidHistory';

const TABS = tabsWithout('Bid History');

/** The customer's ended auctions. Wins that are still to be paid can be ticked and paid together. */
export function ZelvaAuctionBidHistoryPage() {
  const { goBack } = useNavigate();
  const history = useBidHistory();
  const { list, selection } = history;
  const scroller = useRef<ScrollViewInstance>(null);

  useEffect(() => {
    scroller.current?.scrollTo({ y: 0, animated: true });
  }, [list.edition]);

  return (
    <Screen
      header={
        <>
          <ProductHeaderWidget title="Bid History" wishlist cart onPressBack={goBack} />
          <AuctionSearchBarWidget />
        </>
      }
      footer={
        list.content &&
        list.content.rows.length > 0 && (
          <View style={styles.footer}>
            <Text variant="title" tabular style={styles.total}>
              {showAmount(history.total)}
            </Text>
            <Button
              title={proceedLabel(selection.length)}
              disabled={selection.length === 0}
              style={styles.proceed}
              onPress={history.proceed}
            />
          </View>
        )
      }
    >
      <ScrollView
        ref={scroller}
        testID="bid-history"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl refreshing={list.isRefreshing} onRefresh={history.refresh} />
        }
      >
        <AuctionTabButtonWidget data={TABS} />
        <HistoryRows history={history} />
      </ScrollView>
    </Screen>
  );
}

function HistoryRows({ history }: { history: ReturnType<typeof useBidHistory> }) {
  const { push, showAllAuctions } = useAuctionNavigation();
  const { list, selection } = history;

  if (list.lacksCustomer) return <LogInState />;
  if (!list.content && list.hasFailed) return <FailedState onRetry={list.reload} />;
  if (!list.content) {
    return (
      <View style={styles.skeleton}>
        <ListSkeleton layout="list" />
      </View>
    );
  }

  const { rows, totalPages } = list.content;
  if (rows.length === 0) {
    return (
      <EmptyState icon="history" title="No bid history available">
        <Button title="Bid Now" onPress={showAllAuctions} />
      </EmptyState>
    );
  }

  const pager = (
    <AuctionPagination
      currentPage={list.query.page}
      totalPages={totalPages}
      onPageChange={list.showPage}
    />
  );
  return (
    <>
      {pager}
      <Text variant="bodyStrong" style={styles.count}>{`${selection.length} selected`}</Text>
      <View style={list.isChanging && styles.outdated}>
        <List>
          {rows.map((row) => (
            <BidHistoryProductCard
              key={`${row.auctionCode} ${row.sku}`}
              product={row}
              isActive={isTicked(selection, row)}
              onPressProduct={({ auctionCode }) =>
                push('ZAAuctionsPDP', { auctionZAId: auctionCode })
              }
              onPressSelectProduct={history.toggleProductSelection}
            />
          ))}
        </List>
      </View>
      {pager}
    </>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  total: { flex: 1 },
  proceed: { flex: 2 },
  skeleton: { paddingTop: space.lg },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
  count: { paddingHorizontal: space.lg, paddingVertical: space.sm },
});
