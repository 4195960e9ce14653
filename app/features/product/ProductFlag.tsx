import { StyleSheet, View } from 'react-native';
import { Tag } from '@/components/content/Tag';
import { radius, space } from '@/foundation/theme/tokens';
import { badgeOf, type Flagged } from './productFacts';

interface ProductFlagProps {
  product: Flagged;
  /** For a picture that reaches the screen's edges. Otherwise it is flush with a rounded corner. */
  inset?: boolean;
}

/** Lies in a picture's corner: "Clearance", else the product's badge, else nothing. */
export function ProductFlag({ product, inset }: ProductFlagProps) {
  const isClearance = product.isClearance === true;
  const title = isClearance ? 'Clearance' : badgeOf(product);
  if (title === undefined) return null;
  return (
    <View style={[styles.place, inset && styles.inset]}>
      <Tag
        title={title}
        look={isClearance ? 'live' : 'ink'}
        style={[styles.flag, !inset && styles.flush]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // A row, in which the flag shrinks on a small picture.
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  inset: { top: space.lg, left: space.lg },
  flag: { flexShrink: 1, maxWidth: 122 },
  // There it covers the least and leaves room for the heart.
  flush: {
    paddingHorizontal: 6,
    paddingVertical: space.xxs + 1,
    borderRadius: 0,
    borderTopLeftRadius: radius.lg,
    borderBottomRightRadius: radius.md,
  },
});
