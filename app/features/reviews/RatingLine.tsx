import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ProductRating } from '@/components/content/ProductRating';
import { countOf } from '@/foundation/text';
import { space, textStyle } from '@/foundation/theme/tokens';

interface RatingLineProps {
  productRating?: number;
  /** Until it is known, the line only keeps its place. */
  totalReview?: number;
  /** What is counted, in the singular. */
  counted?: string;
}

/** Small stars and a count, for under a product's name. */
export function RatingLine({ productRating, totalReview, counted = 'Review' }: RatingLineProps) {
  if (totalReview === undefined) return <View style={styles.line} />;
  return (
    <View style={styles.line}>
      <ProductRating rating={productRating} size={14} gap={space.xxs} />
      <Text variant="caption" tone="secondary">
        {countOf(totalReview, counted)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: textStyle.caption.lineHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
  },
});
