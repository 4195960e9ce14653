/*
 * Draws a page of recently aired items under a header with a filter and, for the last 24 hours, a
 * show picker with a layout switch. One `useRecentlyOnAir` call supplies the filter, slots, items,
 * phase and actions, and its result is handed down whole as `recent`, so header, list and sheets
 * work on the same state. The layout is held in the page because the header changes it while the
 * list draws it. `Items` then turns the phase into a failure, a skeleton, an empty state or the
 * list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen, useColumns } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { LongList } from '@/components/content/LongList';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import {
  gridStyles,
  ListSkeleton,
  PHONE_COLUMNS,
  type Layout,
} from '@/features/product/productGrid';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { ListEntry } from './cards';
import { LiveTVRecentlyOnAirFilter } from './LiveTVRecentlyOnAirFilter';
import { TwentyFourHourFilterGridList } from './TwentyFourHourFilterGridList';
import { useRecentlyOnAir, type RecentlyOnAir } from './useRecentlyOnAir';

/** What the channel has shown: its last 25 items, or the last 24 hours show by show. */
export function RecentlyOnAirPage({ params }: ScreenProps<'RecentlyOnAir'>) {
  const { recentlyOnAir } = useLocalization().localize.recentlyOnAir;
  const { goBack } = useNavigate();
  const recent = useRecentlyOnAir({ routeFilter: params.filter, fromScreen: 'RecentlyOnAir' });
  // Decides two things: whether the header has the show picker, and when `useLayout` goes back to
  // the list.
  const isByShow = recent.filter.id === 'last24Hours';
  const [layout, setLayout] = useLayout(isByShow);

  const header = (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget title={recentlyOnAir} search wishlist cart onPressBack={goBack} />
      <View style={styles.controls}>
        <LiveTVRecentlyOnAirFilter
          selectedItem={recent.filter}
          onPressRecentlyOnAirFilter={recent.chooseFilter}
        />
        {isByShow && (
          <TwentyFourHourFilterGridList
            slots={recent.slots}
            position={recent.position}
            layout={layout}
            onPickSlot={recent.pickSlot}
            onChangeLayout={setLayout}
          />
        )}
      </View>
    </>
  );

  // The Fast Buy sheets and the stock notice are siblings of the list, so they stay mounted when
  // `Items` swaps its list for a skeleton or an empty state.
  return (
    <Screen header={header}>
      <View style={styles.area}>
        <Items recent={recent} layout={layout} />
      </View>
      <FastBuySheets {...recent.fastBuy} />
      <BackInStockNotice {...recent.backInStock} />
    </Screen>
  );
}

/** The shows always start as a list. The last 25 items have no switch, and keep what was chosen. */
function useLayout(isByShow: boolean) {
  const [layout, setLayout] = useState<Layout>('list');
  // Holds the value of the previous render, so that a change of filter can be told from any other
  // render.
  const [wasByShow, setWasByShow] = useState(isByShow);
  // State is set during render on purpose: React renders again at once, before children are drawn
  // with the old layout. `setWasByShow` has to come with it, since the condition would otherwise
  // stay true and render without end. Example: grid is chosen by show, then the last 25 items are
  // opened, and the grid stays; going back by show turns `wasByShow` from false to true and the
  // layout to the list.
  if (isByShow !== wasByShow) {
    setWasByShow(isByShow);
    if (isByShow) setLayout('list');
  }
  return [layout, setLayout] as const;
}

function Items({ recent, layout }: { recent: RecentlyOnAir; layout: Layout }) {
  const { noProduct } = useLocalization().localize.fPCProductList.message;
  const { navigate } = useNavigate();
  // Hooks have to run before the early returns below, or their order would differ between phases.
  const columns = useColumns(PHONE_COLUMNS[layout]);

  // Failure and loading are checked before the length, so that an empty `items` in either phase is
  // not announced as having no products.
  if (recent.phase === 'failed') return <FailedState onRetry={recent.reload} />;
  if (recent.phase === 'loading') {
    return (
      <>
        <Text variant="caption" tone="secondary" align="center" style={styles.waiting}>
          Stay tuned, Products are coming soon!
        </Text>
        <ListSkeleton layout={layout} />
      </>
    );
  }
  if (recent.items.length === 0) {
    return (
      <EmptyState icon="tv" title={noProduct}>
        <Button title="Watch Live TV" onPress={() => navigate('LiveTVShow')} />
      </EmptyState>
    );
  }
  // The key also holds the layout, so a switch between list and grid mounts a new list with its
  // own column count. Without a slot at `position` the label part is simply "undefined", which
  // stays the same across reloads. Only `isProduct === false` makes a banner type, the same test
  // that `ListEntry` uses to choose what it draws.
  return (
    <LongList
      // Another show starts at its top; a reload of the same one stays where it is.
      key={`${layout} ${recent.slots[recent.position]?.label}`}
      testID="recent-items"
      data={recent.items}
      numColumns={columns}
      getItemType={(item) => (item.isProduct === false ? 'banner' : 'product')}
      renderItem={({ item, index }) => (
        <View style={gridStyles.cell}>
          <ListEntry item={item} place={index} layout={layout} recent={recent} />
        </View>
      )}
      contentContainerStyle={gridStyles.grid}
      showsVerticalScrollIndicator={false}
    />
  );
}

const styles = StyleSheet.create({
  controls: { gap: space.sm, paddingTop: space.xs, paddingBottom: space.md },
  area: { flex: 1, overflow: 'hidden' },
  waiting: { paddingBottom: space.sm },
});
