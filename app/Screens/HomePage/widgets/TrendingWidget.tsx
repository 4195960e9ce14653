/*
 * Shows trending items as tiles with a picture, a name and an arrow, laid out by Grid. The whole
 * tile is one touch target and hands its item to the parent.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { TrendingItem } from '@/foundation/records/home';
import { color, radius, space } from '@/foundation/theme/tokens';
import { Grid } from './Grid';

/**
 * Fills whole rows on both kinds of device: four rows of two on a phone, two rows of four on a
 * tablet.
 */
const MOST_TILES = 8;

interface TrendingWidgetProps {
  title?: string | null;
  products: TrendingItem[];
  onPressTredningProductCard: (item: TrendingItem) => void;
}

export function TrendingWidget({
  title,
  products,
  onPressTredningProductCard,
}: TrendingWidgetProps) {
  const { localize } = useLocalization();
  // A shorter list is shown whole, and an empty one gives a grid without rows under the title.
  return (
    <TitledSection title={title ?? localize.home.trendingNowAtMarvix}>
      <Grid
        items={products.slice(0, MOST_TILES)}
        columns={2}
        gap={space.sm}
        renderItem={(item) => (
          <Touchable
            feedback="sink"
            style={styles.tile}
            onPress={() => onPressTredningProductCard(item)}
          >
            <Picture uri={item.image} width={50} fit="contain" radius={radius.md} />
            <Text variant="captionStrong" numberOfLines={2} style={styles.name}>
              {item.name}
            </Text>
            <Icon name="chevronRight" size={14} tone="muted" />
          </Touchable>
        )}
      />
    </TitledSection>
  );
}

/**
 * The name takes the width left between picture and arrow, so a long one wraps and is then cut,
 * and the arrow stays at the right edge.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 6,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  name: { flex: 1, marginLeft: space.sm },
});
