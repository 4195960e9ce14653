/*
 * Draws one category of the grid as a picture with its name, and passes the whole category to
 * `onPress`. It keeps no state: `isSelected` comes from the grid and adds a frame, a link-coloured
 * name and a pointer.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { color, radius, space } from '@/foundation/theme/tokens';
import { childrenOf } from './categoryNodes';

interface CategoriesListCardProps {
  category: CategoryNode;
  isSelected: boolean;
  onPress: (category: CategoryNode) => void;
}

export function CategoriesListCard({ category, isSelected, onPress }: CategoriesListCardProps) {
  // Only a category with children reports itself as expanded or collapsed. A leaf passes
  // undefined, as a press on it unfolds nothing.
  return (
    <Touchable
      feedback="sink"
      aria-expanded={childrenOf(category).length > 0 ? isSelected : undefined}
      style={styles.card}
      onPress={() => onPress(category)}
    >
      <Picture uri={category.image} radius={radius.lg}>
        {isSelected && <View style={styles.frame} />}
      </Picture>
      <Text variant="captionStrong" tone={isSelected ? 'link' : 'ink'} numberOfLines={1}>
        {category.name}
      </Text>
      <View style={[styles.pointer, isSelected && styles.pointerShown]} />
    </Touchable>
  );
}

/**
 * Borders of 6 around an empty box, without the bottom one, make a triangle 12 wide and 6 high
 * that points down. It is drawn transparent when not selected, so selecting a card doesn't move
 * anything.
 */
const POINTER = 6;

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.sm, paddingBottom: space.sm },
  frame: { flex: 1, borderWidth: 1.5, borderColor: color.link, borderRadius: radius.lg },
  pointer: {
    marginTop: -space.xs,
    borderWidth: POINTER,
    borderBottomWidth: 0,
    borderColor: 'transparent',
  },
  pointerShown: { borderTopColor: color.link },
});
