import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { Layout } from '@/features/product/productGrid';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';

interface ActionBarProps {
  layout: Layout;
  isFiltered: boolean;
  onChangeLayout: (layout: Layout) => void;
  onPressSort: () => void;
  onPressFilter: () => void;
}

export function ActionBar({
  layout,
  isFiltered,
  onChangeLayout,
  onPressSort,
  onPressFilter,
}: ActionBarProps) {
  const texts = useLocalization().localize.fPCProductList;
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
      <Action icon="sort" title={texts.sort} onPress={onPressSort} />
      <View style={styles.divider} />
      <Action icon="filter" title={texts.filter} isApplied={isFiltered} onPress={onPressFilter} />
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  title: string;
  isApplied?: boolean;
  onPress: () => void;
}

function Action({ icon, title, isApplied = false, onPress }: ActionProps) {
  return (
    <Touchable
      label={isApplied ? `${title}, applied` : title}
      style={styles.action}
      onPress={() => onPress()}
    >
      <Icon name={icon} size={20} />
      <Text variant="bodyStrong">{title}</Text>
      {isApplied && <View style={styles.dot} />}
    </Touchable>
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
  action: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
  },
  dot: { width: 6, height: 6, borderRadius: radius.pill, backgroundColor: color.accent },
});
