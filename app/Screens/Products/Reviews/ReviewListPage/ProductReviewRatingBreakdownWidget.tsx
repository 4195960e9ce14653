/*
 * Draws the rating summary of a product: the average with its stars, one bar for each number of
 * stars, and a row that leads to rating the product. The figures arrive as a partial record, so
 * each is read leniently, and a part without its figure is either left out or counted as none.
 * Each bar's length is its count's share of the total number of reviews, worked out in the bar
 * component itself.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/content/ListRow';
import { ProductRating, Star } from '@/components/content/ProductRating';
import { averageText, countOf } from '@/features/reviews/feedbackFacts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { readNumber } from '@/foundation/numbers';
import type { ReviewBottomline } from '@/foundation/records/reviews';
import { color, radius, space } from '@/foundation/theme/tokens';

/**
 * Sets the order of the bars from top to bottom, and serves as the keys into the distribution.
 */
const STARS = [5, 4, 3, 2, 1];

interface BreakdownProps {
  /**
   * Any figure may be missing. Without a distribution the whole column of bars is left out.
   */
  bottomLine: Partial<ReviewBottomline>;
  onPressRateProduct: () => void;
}

export function ProductReviewRatingBreakdownWidget({
  bottomLine: { average_score, total_review, star_distribution: counts },
  onPressRateProduct,
}: BreakdownProps) {
  const texts = useLocalization().localize.reviewRating;
  // Stays undefined when there is no readable average, and then neither the figure nor the stars
  // are drawn. A test against undefined, not for truth, lets an average of 0 still show.
  const average = readNumber(average_score);
  const total = countOf(total_review);

  // A number of stars that the distribution lacks counts as 0. With { 5: 2 } and a total of 2, the
  // first bar is full and the other four are empty but still drawn.
  return (
    <Card flush>
      <View style={styles.top}>
        <View style={styles.average}>
          {average !== undefined && <Text variant="display">{averageText(average)}</Text>}
          {average !== undefined && <ProductRating rating={average} size={16} gap={space.xxs} />}
          <Text variant="caption" tone="secondary" align="center">
            {texts.verifiedRatings}
          </Text>
        </View>
        {counts && (
          <View style={styles.bars}>
            {STARS.map((stars) => (
              <StarBar key={stars} stars={stars} count={countOf(counts[stars])} total={total} />
            ))}
          </View>
        )}
      </View>
      <Divider />
      <ListRow
        icon="edit"
        title={texts.rateProduct}
        titleVariant="bodyStrong"
        onPress={onPressRateProduct}
      />
    </Card>
  );
}

function StarBar({ stars, count, total }: { stars: number; count: number; total: number }) {
  // With no reviews 0 / 0 would give NaN and an invalid width, so the share is set to 0. Otherwise
  // 2 of 8 reviews give 25, and a width of 25%.
  const percent = total > 0 ? (count / total) * 100 : 0;
  // The row is read out as one image, such as "4 star: 0", and not as separate numbers.
  return (
    <View accessible role="img" aria-label={`${stars} star: ${count}`} style={styles.bar}>
      <View style={styles.stars}>
        <Text variant="caption" tabular>
          {stars}
        </Text>
        <Star size={12} share={1} />
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
      <Text variant="caption" tone="secondary" align="right" tabular style={styles.count}>
        {count}
      </Text>
    </View>
  );
}

/**
 * The bars take 60% of the row and the average fills what is left. Within a bar the track takes
 * the free width and clips its fill, and the minimum width of the count helps the tracks to end at
 * the same place.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: space.lg, padding: space.lg },
  average: { flex: 1, alignItems: 'center', gap: space.xs },
  bars: {
    width: '60%',
    gap: space.xs,
    paddingLeft: space.lg,
    borderLeftWidth: 1,
    borderLeftColor: color.line,
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  stars: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  track: {
    flex: 1,
    height: 6,
    overflow: 'hidden',
    borderRadius: radius.pill,
    backgroundColor: color.line,
  },
  fill: { height: '100%', borderRadius: radius.pill, backgroundColor: color.ink },
  count: { minWidth: space.xl },
});
