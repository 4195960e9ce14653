import type { FlashListRef } from '@shopify/flash-list';
import {
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
  type ReactNode,
} from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { FailedState } from '@/components/content/EmptyState';
import { LongList } from '@/components/content/LongList';
import { PositionPill } from '@/components/content/PositionPill';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { AuctionTabStrip } from '@/features/auctionHeader/AuctionTabButtonWidget';
import type { AuctionTab } from '@/features/auctionHeader/auctionTabs';
import type { AuctionItem } from '@/foundation/records/auction';
import { shadow, space } from '@/foundation/theme/tokens';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import type { BidTransport } from '../bidding/useBidSender';
import { AuctionCardHost } from '../cards/AuctionCardHost';
import { AuctionListSkeleton } from './AuctionListSkeleton';
import { AuctionPagination } from './AuctionPagination';
import { LiveTabs } from './LiveTabs';
import type { NumberedPages, PageContent, Paged } from './useNumberedPages';

const SEEN = { itemVisiblePercentThreshold: 60, minimumViewTime: 250 };

export interface AuctionListProps {
  list: Omit<NumberedPages<Paged, PageContent<AuctionItem>>, 'show' | 'refresh'>;
  onRefresh: () => void;
  Card: ComponentType<{ item: AuctionItem }>;
  transport: BidTransport;
  tabs: readonly AuctionTab[];
  /** These stay at the top once the strip has scrolled away. */
  pinnedTabs?: readonly AuctionTab[];
  /** Above the tabs. */
  banners?: ReactNode;
  /** The rows wait for the first banners, which would push them down. */
  awaitsBanners?: boolean;
  /** Between the tabs and the pager. */
  controls?: ReactNode;
  empty: ReactElement;
  /** Under the last pager. */
  footer?: ReactNode;
  /** The position pill, shown from this scroll offset on. It leads back to the tabs. */
  pill?: { fromOffset: number; rowsBefore: number; total: number };
}

/** One page of live auction cards, between two pagers and under the customer's tabs. */
export function AuctionList(props: AuctionListProps) {
  const { list, transport, awaitsBanners } = props;
  const { content } = list;

  function body() {
    if (!content && list.hasFailed) return <FailedState onRetry={list.reload} />;
    if (!content || awaitsBanners) return <AuctionListSkeleton />;
    return <LoadedList {...props} content={content} />;
  }

  return (
    <AuctionCardHost transport={transport} requestedAt={list.requestedAt}>
      <View style={styles.area}>{body()}</View>
      <PrimaryLoader visible={list.isChanging} />
    </AuctionCardHost>
  );
}

function AboveKeyboard(props: ScrollViewProps) {
  return <KeyboardAwareScrollView bottomOffset={space.xl} {...props} />;
}

function LoadedList(props: AuctionListProps & { content: PageContent<AuctionItem> }) {
  const { list, content, Card, transport, tabs, pinnedTabs, banners, controls, pill } = props;
  const { rows, totalPages } = content;
  const scroller = useRef<FlashListRef<AuctionItem>>(null);
  const columns = useColumns(1);
  const tabsOffset = useRef(0);
  const [isPastTabs, setIsPastTabs] = useState(false);
  const [showsPill, setShowsPill] = useState(false);
  const [seen, setSeen] = useState(0);
  const pillOffset = pill?.fromOffset ?? Infinity;

  function backToTabs(animated: boolean) {
    if (isPastTabs) scroller.current?.scrollToOffset({ offset: tabsOffset.current, animated });
  }

  const onNewEdition = useEffectEvent(() => backToTabs(false));
  useEffect(() => onNewEdition(), [list.edition]);

  const pager = rows.length > 0 && (
    <AuctionPagination
      currentPage={list.query.page}
      totalPages={totalPages}
      onPageChange={list.showPage}
    />
  );

  return (
    <>
      <LongList
        ref={scroller}
        testID="auction-list"
        data={rows}
        numColumns={columns}
        renderItem={({ item }) => <Card item={item} />}
        renderScrollComponent={AboveKeyboard}
        ListHeaderComponent={
          <>
            <View onLayout={({ nativeEvent }) => (tabsOffset.current = nativeEvent.layout.height)}>
              {banners}
            </View>
            <LiveTabs
              tabs={tabs}
              rows={rows}
              refreshesFor={transport === 'workers' ? 'anyone' : 'viewer'}
            />
            {controls}
            {pager}
          </>
        }
        ListEmptyComponent={props.empty}
        ListFooterComponent={
          <View style={pill && styles.underPill}>
            {pager}
            {props.footer}
          </View>
        }
        refreshing={list.isRefreshing}
        onRefresh={props.onRefresh}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          setIsPastTabs(contentOffset.y > tabsOffset.current + 1);
          setShowsPill(contentOffset.y >= pillOffset);
        }}
        viewabilityConfig={SEEN}
        onViewableItemsChanged={({ viewableItems }) => {
          const last = viewableItems.at(-1)?.index;
          if (typeof last === 'number') setSeen(last + 1);
        }}
      />
      {pinnedTabs && isPastTabs && <AuctionTabStrip data={pinnedTabs} style={styles.pinned} />}
      {pill && showsPill && isPastTabs && rows.length > 0 && (
        <PositionPill
          seen={pill.rowsBefore + Math.min(seen, rows.length)}
          total={pill.total}
          onPress={() => backToTabs(true)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  pinned: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingBottom: space.sm,
    ...shadow.card,
  },
  underPill: { paddingBottom: space.huge },
});
