/*
 * Draws the bar with the layout switch, the sort action and the filter action. It holds no state:
 * the layout and the filter flags come from the parent, and each press is handed back to it, so
 * the bar changes when the parent passes new props.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { KeepClear } from '@/components/overlays/KeepClear';
import type { Layout } from '@/features/product/productGrid';
import { ListAction } from '@/features/sortAndFilter/ListAction';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, space } from '@/foundation/theme/tokens';

interface ActionBarProps {
  layout: Layout;
  isFiltered: boolean;
  /**
   * When false, the filter action is disabled. Sorting has no such flag and can be pressed at any
   * time.
   */
  hasFilters: boolean;
  onChangeLayout: (layout: Layout) => void;
  onPressSort: () => void;
  onPressFilter: () => void;
}

export function ActionBar({
  layout,
  isFiltered,
  hasFilters,
  onChangeLayout,
  onPressSort,
  onPressFilter,
}: ActionBarProps) {
  const texts = useLocalization().localize.fPCProductList;
  // The icon shows the layout in use, while the label and the press stand for the other one. In a
  // grid, the button reads "Show as list" and hands over 'list'.
  const otherLayout = layout === 'grid' ? 'list' : 'grid';

  return (
    <View style={styles.bar}>
      <IconButton
        icon={layout}
        size={20}
        label={`Show as ${otherLayout}`}
        style={styles.layout}
        onPress={() => onChangeLayout(otherLayout)}
      />
      <View style={styles.divider} />
      <ListAction icon="sort" title={texts.sort} onPress={onPressSort} />
      <View style={styles.divider} />
      <ListAction
        icon="filter"
        title={texts.filter}
        isApplied={isFiltered}
        disabled={!hasFilters}
        onPress={onPressFilter}
      />
      <KeepClear />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: color.line,
    backgroundColor: color.surface,
  },
  layout: { width: 72 },
  divider: { width: 1, height: space.xl, backgroundColor: color.line },
});
