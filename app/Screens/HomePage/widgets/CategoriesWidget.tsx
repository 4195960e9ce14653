/*
 * Shows a swipeable strip of category cards, closed by one more card that asks for all of them.
 * While the categories are undefined a skeleton takes the place of the strip; an empty array
 * counts as arrived and leaves just the closing card. Taps go to the parent, which receives the
 * whole category record.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { List } from '@/components/content/List';
import { Picture } from '@/components/media/Picture';
import { SwipeRow } from '@/features/carousels/SwipeRow';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { color, radius, space } from '@/foundation/theme/tokens';
import { CATEGORY_SIZE, HomeLoaderCartegory } from './HomeLoader';

interface CategoriesWidgetProps {
  /**
   * Null or undefined gives the localized heading; an empty string is kept as it is.
   */
  title?: string | null;
  /** Until they arrive, the strip keeps their place. */
  categories: CategoryNode[] | undefined;
  onPressCategoryCard: (category: CategoryNode) => void;
  onPressCategoryViewAll: () => void;
}

export function CategoriesWidget({
  title,
  categories,
  onPressCategoryCard,
  onPressCategoryViewAll,
}: CategoriesWidgetProps) {
  const { localize } = useLocalization();
  return (
    <TitledSection title={title ?? localize.home.categories}>
      {categories ? (
        <SwipeRow>
          <List>
            {categories.map((item, index) => (
              <CategoryCard key={index} item={item} onPress={() => onPressCategoryCard(item)} />
            ))}
            <CategoryCard onPress={() => onPressCategoryViewAll()} />
          </List>
        </SwipeRow>
      ) : (
        <HomeLoaderCartegory />
      )}
    </TitledSection>
  );
}

/** Without an item it is the "View All" card. */
function CategoryCard({ item, onPress }: { item?: CategoryNode; onPress: () => void }) {
  // Picture and label are decided apart. A category that has a name but no image shows the grid
  // icon above its own name, so the icon alone does not mark the closing card.
  const { localize } = useLocalization();
  return (
    <Touchable feedback="sink" style={styles.card} onPress={onPress}>
      {item?.image ? (
        <Picture uri={item.image} width={CATEGORY_SIZE} radius={radius.pill} />
      ) : (
        <View style={styles.viewAll}>
          <Icon name="grid" tone="accent" />
        </View>
      )}
      <Text variant="caption" align="center" numberOfLines={2}>
        {item?.name || localize.home.viewAll}
      </Text>
    </Touchable>
  );
}

/**
 * The tinted circle sets just its height and takes its width from the card. Both come from
 * CATEGORY_SIZE, which the skeleton uses too, so change the size there and not here.
 */
const styles = StyleSheet.create({
  card: { width: CATEGORY_SIZE, gap: space.xs },
  viewAll: {
    height: CATEGORY_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: color.accentTint,
  },
});
