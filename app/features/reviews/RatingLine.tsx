import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ProductRating } from '@/components/content/ProductRating';
import { space } from '@/foundation/theme/tokens';

interface RatingLineProps {
  productRating?: number;
  totalReview: number;
  /** What is counted. `one` also follows a 0. */
  words?: { one: string; many: string };
}

const REVIEWS = { one: 'Review', many: 'Reviews' };

/** Small stars and a count, for under a product's name. */
export function RatingLine({ productRating, totalReview, words = REVIEWS }: RatingLineProps) {
  return (
    <View style={styles.line}>
      <ProductRating rating={productRating} size={14} gap={space.xxs} />
      <Text variant="caption" tone="secondary">
        {`${totalReview} ${totalReview > 1 ? words.many : words.one}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
