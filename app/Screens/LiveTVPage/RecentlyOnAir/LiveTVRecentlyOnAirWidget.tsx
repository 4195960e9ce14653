import { StyleSheet, View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FailedState } from '@/components/content/EmptyState';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { Fading } from '@/features/onAir/onAirParts';
import { gridStyles, ListSkeleton, PHONE_COLUMNS } from '@/features/product/productGrid';
import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type {
  LiveTvReturnParams,
  RecentlyOnAirParams,
} from '@/foundation/navigation/params/liveTv';
import { space } from '@/foundation/theme/tokens';
import { ListEntry } from './cards';
import { LiveTVRecentlyOnAirFilter } from './LiveTVRecentlyOnAirFilter';
import { useRecentlyOnAir } from './useRecentlyOnAir';

const ITEMS_SHOWN = 4;

const returnParams = (filter: RecentlyOnAirFilter): LiveTvReturnParams => ({
  product: { screenName: 'LiveTVShow', filter },
  login: { screenName: 'RecentlyOnAirPLP' },
  settings: { screenName: 'RecentlyOnAirPLP', filter },
  confirmation: { fromScreen: 'RecentlyOnAirPLP', filter },
});

/** The block at the foot of the Live TV page. `filter` is that of the page's route. */
export function LiveTVRecentlyOnAirWidget({ filter }: RecentlyOnAirParams) {
  const { recentlyOnAir } = useLocalization().localize.recentlyOnAir;
  const recent = useRecentlyOnAir({ routeFilter: filter, newestOnly: true, returnParams });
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
        <Fading isStale={recent.isStale} style={[gridStyles.grid, styles.cards]}>
          {recent.items.slice(0, ITEMS_SHOWN).map((item, position) => (
            <View key={position} style={[gridStyles.cell, styles.cell, { width }]}>
              <ListEntry item={item} layout="list" recent={recent} />
            </View>
          ))}
        </Fading>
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

const styles = StyleSheet.create({
  block: { gap: space.md, paddingTop: space.lg },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexGrow: 0 },
  inset: { marginHorizontal: space.lg },
});
