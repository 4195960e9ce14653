/*
 * Shows the first few recently aired items under a choice of period. One hook holds the items, the
 * filter and the loading phase; its result goes to the cards, and parts of it drive the Fast Buy
 * sheets and the back-in-stock notice. When the item on air changes or goes, the list is reloaded.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FailedState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { gridStyles, ListSkeleton, PHONE_COLUMNS } from '@/features/product/productGrid';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { RecentlyOnAirParams } from '@/foundation/navigation/params/liveTv';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import { space } from '@/foundation/theme/tokens';
import { ListEntry } from './cards';
import { LiveTVRecentlyOnAirFilter } from './LiveTVRecentlyOnAirFilter';
import { useRecentlyOnAir } from './useRecentlyOnAir';

const ITEMS_SHOWN = 4;

interface WidgetProps extends RecentlyOnAirParams {
  itemOnAir: string | undefined;
}

/** The block at the foot of the Live TV page. `filter` is that of the page's route. */
export function LiveTVRecentlyOnAirWidget({ filter, itemOnAir }: WidgetProps) {
  const { recentlyOnAir } = useLocalization().localize.recentlyOnAir;
  const recent = useRecentlyOnAir({
    routeFilter: filter,
    newestOnly: true,
    fromScreen: 'RecentlyOnAirPLP',
  });
  useOnLeftAir(itemOnAir, recent.reload);
  // Two columns give 50%. The const assertion keeps the template type that a percentage width
  // needs; a plain string would not type-check.
  const width = `${100 / useColumns(PHONE_COLUMNS.list)}%` as const;

  return (
    <View testID="recently-on-air" style={styles.block}>
      <Text role="heading" variant="section" style={styles.inset}>
        {recentlyOnAir}
      </Text>
      <LiveTVRecentlyOnAirFilter
        selectedItem={recent.filter}
        onPressRecentlyOnAirFilter={recent.chooseFilter}
      />
      <View>
        {recent.phase === 'loading' && <ListSkeleton layout="list" />}
        {recent.phase === 'failed' && <FailedState onRetry={recent.reload} />}
        <View style={[gridStyles.grid, styles.cards]}>
          <List>
            {recent.items.slice(0, ITEMS_SHOWN).map((item, position, items) => (
              <View
                key={keyOf(item, position, items)}
                style={[gridStyles.cell, styles.cell, { width }]}
              >
                <ListEntry item={item} place={position} layout="list" recent={recent} />
              </View>
            ))}
          </List>
        </View>
        <Button
          title={`View All ${recent.filter.text}`}
          variant="quiet"
          iconEnd="chevronRight"
          style={styles.inset}
          onPress={recent.viewAll}
        />
      </View>
      <FastBuySheets {...recent.fastBuy} />
      <BackInStockNotice {...recent.backInStock} />
    </View>
  );
}

/** An item keeps its card, and with it the focus, when others go before it. It can have aired twice. */
function keyOf({ stockCode }: RecentlyOnAirItem, position: number, items: RecentlyOnAirItem[]) {
  // Counts the same code after this position, so items put in front change no key behind them. A,
  // B, A gives A 1, B 0, A 0; another A in front becomes A 2 and the rest keep theirs.
  const later = items.slice(position + 1).filter((other) => other.stockCode === stockCode);
  return `${stockCode} ${later.length}`;
}

/**
 * Calls the listener when a known item gives way to another or to none; going from none to an item
 * is no departure.
 */
function useOnLeftAir(item: string | undefined, listener: () => void) {
  const before = useRef(item);
  // Runs the listener of the latest render without making it a dependency, so a new function alone
  // does not start the effect.
  const onLeft = useEffectEvent(listener);
  useEffect(() => {
    if (before.current !== undefined && before.current !== item) onLeft();
    // Comes after the comparison, which needs the previous item.
    before.current = item;
  }, [item]);
}

/**
 * Cells do not grow, so a last row that is not full keeps its column width.
 */
const styles = StyleSheet.create({
  block: { gap: space.md, paddingTop: space.lg },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexGrow: 0 },
  inset: { marginHorizontal: space.lg },
});
