/*
 * Stacks the live player, a button for the live shop and two tiles for items shown earlier. The
 * button leaves its tap to the parent, whereas the tiles log their own events and navigate from
 * here, both to the same screen but with different filters.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys as Events } from '@/foundation/constants/analyticsNames';
import {
  type RecentlyOnAirFilter,
  recentlyOnAirFilterData,
} from '@/foundation/constants/recentlyOnAir';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space } from '@/foundation/theme/tokens';
import { LIVE_TILE_HEIGHT } from './HomeLoader';
import { LivePlayer } from './lazyWidgets';

/** The ways into the television channel: what is on now, and what the shopper has missed. */
export function LiveTvSection({ onPressShopLiveTV }: { onPressShopLiveTV: () => void }) {
  const { localize } = useLocalization();
  return (
    <View style={styles.section}>
      <LivePlayer />
      <Button title={localize.home.shopLiveTv} icon="live" onPress={onPressShopLiveTV} />
      <MissedAuctionGrid />
    </View>
  );
}

function MissedAuctionGrid() {
  const { home } = useLocalization().localize;
  const { navigate } = useNavigate();
  // Taken by position: the first filter has to be the one for 25 items and the second the one for
  // 24 hours. If their order changed in the constants, each tile would open the other's list.
  const [last25Items, last24Hours] = recentlyOnAirFilterData;

  // Shared by both tiles. The event is logged before the navigation, and the filter travels as a
  // route parameter.
  function open(filter: RecentlyOnAirFilter, event: string) {
    logCustomEvent(event);
    navigate('RecentlyOnAir', { filter });
  }

  // The 25 and 24 in the titles are written out here and not read from the filters, so a changed
  // filter needs a changed title too.
  return (
    <View style={styles.tiles}>
      <MissedAuction
        subtitle={home.shopLast}
        title={`25 ${home.items}`}
        icon="bag"
        onPress={() => open(last25Items, Events.liveTVShopLast25ItemsButtonTapped)}
      />
      <MissedAuction
        subtitle={home.shopLast}
        title={`24 ${home.hours}`}
        icon="history"
        onPress={() => open(last24Hours, Events.liveTVShop24HoursItemsButtonTapped)}
      />
    </View>
  );
}

interface MissedAuctionProps {
  title: string;
  /**
   * Drawn above the title, so that the two read as one phrase: first the shopLast text, then for
   * example 25 and the word for items.
   */
  subtitle: string;
  icon: IconName;
  onPress: () => void;
}

function MissedAuction({ title, subtitle, icon, onPress }: MissedAuctionProps) {
  return (
    <Touchable feedback="sink" style={styles.tile} onPress={onPress}>
      <View>
        <Text variant="caption" tone="secondary">
          {subtitle}
        </Text>
        <Text variant="subtitle">{title}</Text>
      </View>
      <Icon name={icon} tone="accent" />
    </Touchable>
  );
}

/**
 * The two tiles share the width equally. Their height is fixed by the constant that the
 * placeholder uses, so longer texts do not make them grow.
 */
const styles = StyleSheet.create({
  section: { gap: space.md, marginHorizontal: space.lg },
  tiles: { flexDirection: 'row', gap: space.md },
  tile: {
    flex: 1,
    height: LIVE_TILE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
    borderRadius: radius.lg,
    backgroundColor: color.accentTint,
  },
});
