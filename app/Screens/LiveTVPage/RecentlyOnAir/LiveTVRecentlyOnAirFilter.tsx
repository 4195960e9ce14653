/*
 * Offers the periods as a row of radio chips and keeps no state of its own: the caller passes the
 * selected entry and hears of each tap, including one on the chip already selected.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/components/choices/Chip';
import {
  recentlyOnAirFilterData,
  type RecentlyOnAirFilter,
} from '@/foundation/constants/recentlyOnAir';
import { space } from '@/foundation/theme/tokens';

interface FilterProps {
  selectedItem: RecentlyOnAirFilter;
  onPressRecentlyOnAirFilter: (entry: RecentlyOnAirFilter) => void;
}

/**
 * Compares ids and not objects, so an equal copy of an entry, such as a route may carry, is
 * selected as well.
 */
export function LiveTVRecentlyOnAirFilter({
  selectedItem,
  onPressRecentlyOnAirFilter,
}: FilterProps) {
  return (
    <View role="radiogroup" aria-label="Period" style={styles.pills}>
      {recentlyOnAirFilterData.map((entry) => (
        <Chip
          key={entry.id}
          role="radio"
          title={entry.text}
          selected={entry.id === selectedItem.id}
          style={styles.pill}
          onPress={() => onPressRecentlyOnAirFilter(entry)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', gap: space.sm, marginHorizontal: space.lg },
  pill: { flex: 1 },
});
