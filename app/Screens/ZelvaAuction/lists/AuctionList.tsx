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
import { Platform, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { FailedState } from '@/components/content/EmptyState';
import { LongList } from '@/components/content/LongList';
import { PositionPill, usePillWhileScrolling } from '@/components/content/PositionPill';
import { AuctionTabStrip } from '@/features/auctionHeader/AuctionTabButtonWidget';
import type { AuctionTab } from '@/features/auctionHeader/auctionTabs';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import type { AuctionItem } from '@/foundation/records/auction';
import { countOf, joinPresent } from '@/foundation/text';
import { shadow, space } from '@/foundation/theme/tokens';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { AuctionCardHost } from '../cards/AuctionCardHost';
import { AuctionListSkeleton } from './AuctionListSkeleton';
import { AuctionPagination, PageStepper } from './AuctionPagination';
import { LiveTabs } from './LiveTabs';
import { LogInState } from './LogInState';
import type { NumberedPages, PageContent, Paged } from './useNumberedPages';

const NO_ROWS: never[] = [];

export interface AuctionListProps {
  list: Omit<NumberedPages<Paged, PageContent<AuctionItem>>, 'show' | 'refresh'>;
  onRefresh: () => void;
  Card: ComponentType<{ item: AuctionItem }>;
  tabs: readonly AuctionTab[];
  /** These stay at the top once the strip has scrolled away. */
  pinnedTabs?: readonly AuctionTab[];
  /** Above the tabs. */
  banners?: ReactNode;
  /** Between the tabs and the rows. */
  controls?: ReactNode;
  empty: ReactElement;
  /** Under the pager. */
  footer?: ReactNode;
  /** Where the rows stand among those of all pages, for the position pill. */
  place?: { rowsBefore: number; total: number };
}

/**
 * One page of live auction cards under the customer's tabs. The controls around the rows
 * stay usable while those load, change or fail.
 */
export function AuctionList(props: AuctionListProps) {
  const { list, Card, tabs, pinnedTabs, banners, controls, place } = props;
  const { content } = list;
  const rows = content?.rows ?? NO_ROWS;
  const scroller = useRef<FlashListRef<AuctionItem>>(null);
  const columns = useColumns(1);
  const tabsOffset = useRef(0);
  const [isPastTabs, setIsPastTabs] = useState(false);
  const pill = usePillWhileScrolling();
  const pages = { currentPage: list.query.page, onPageChange: list.showPage };
  useSpokenChanges(spokenPlace(props), { when: content && list.edition });

  function backToTabs(animated: boolean) {
    if (isPastTabs) scroller.current?.scrollToOffset({ offset: tabsOffset.current, animated });
  }

  const onNewEdition = useEffectEvent(() => backToTabs(false));
  useEffect(() => onNewEdition(), [list.edition]);

  function inPlaceOfRows() {
    if (list.lacksCustomer) return <LogInState />;
    if (content) return props.empty;
    return list.hasFailed ? <FailedState onRetry={list.reload} /> : <AuctionListSkeleton />;
  }

  return (
    <AuctionCardHost requestedAt={list.requestedAt}>
      <View style={styles.area}>
        <LongList
          ref={scroller}
          testID="auction-list"
          data={rows}
          extraData={list.isChanging}
          numColumns={columns}
          renderItem={({ item }) => (
            <View style={list.isChanging ? styles.outdated : styles.current}>
              <Card item={item} />
            </View>
          )}
          renderScrollComponent={AboveKeyboard}
          ListHeaderComponent={
            <>
              <View
                onLayout={({ nativeEvent }) => (tabsOffset.current = nativeEvent.layout.height)}
              >
                {banners}
              </View>
              <LiveTabs tabs={tabs} rows={rows} />
              <View style={styles.controls}>
                {controls}
                {content && <PageStepper {...pages} totalPages={content.totalPages} />}
              </View>
            </>
          }
          ListEmptyComponent={inPlaceOfRows()}
          ListFooterComponent={
            content && (
              <View style={place && styles.underPill}>
                {rows.length > 0 && (
                  <AuctionPagination {...pages} totalPages={content.totalPages} />
                )}
                {props.footer}
              </View>
            )
          }
          refreshing={list.isRefreshing}
          onRefresh={props.onRefresh}
          keyboardShouldPersistTaps="always"
          keyboardDismissMode={CLOSES_KEYBOARD}
          showsVerticalScrollIndicator={false}
          {...pill.listProps}
          onScroll={(event) => {
            setIsPastTabs(event.nativeEvent.contentOffset.y > tabsOffset.current + 1);
            pill.listProps.onScroll(event);
          }}
        />
        {pinnedTabs && isPastTabs && <AuctionTabStrip data={pinnedTabs} style={styles.pinned} />}
        {place && pill.isShown && isPastTabs && rows.length > 0 && (
          <PositionPill
            seen={place.rowsBefore + Math.min(pill.seen, rows.length)}
            total={place.total}
            onPress={() => backToTabs(true)}
          />
        )}
      </View>
    </AuctionCardHost>
  );
}

function spokenPlace({ list: { content, query }, place }: AuctionListProps) {
  if (!content?.rows.length) return undefined;
  const { totalPages } = content;
  const page = totalPages > 1 ? `Page ${query.page + 1} of ${totalPages}` : undefined;
  return joinPresent([place && countOf(place.total, 'auction'), page], ', ');
}

function AboveKeyboard(props: ScrollViewProps) {
  return (
    <KeyboardAwareScrollView
      bottomOffset={space.xl}
      {...props}
      style={[props.style, CLEAR_OF_PINNED_TABS]}
    />
  );
}

/** A browser would take its own scrolling to a bid field for a drag, and close the keyboard at once. */
const CLOSES_KEYBOARD = Platform.OS === 'web' ? 'none' : 'on-drag';

/** In a browser, a control that gets the focus is scrolled to below the pinned tabs. */
const CLEAR_OF_PINNED_TABS: object = { scrollPaddingTop: 64 };

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  controls: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingTop: space.xs,
  },
  current: { flexGrow: 1 },
  /** The rows of the earlier page, sort or filter, until the new ones are there. */
  outdated: { flexGrow: 1, opacity: 0.4, pointerEvents: 'none' },
  pinned: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingBottom: space.xs,
    ...shadow.card,
  },
  underPill: { paddingBottom: space.huge },
});
