import { StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { YotPoReview, YotPoReviewPhoto } from '@/foundation/records/reviews';
import { space } from '@/foundation/theme/tokens';
import { FeedbackBlock } from './FeedbackBlock';
import { averageText } from './feedbackFacts';
import { ProductReviewRatingCard } from './ProductReviewRatingCard';
import { ReviewPhotos } from './ReviewPhotos';
import type { ReviewVoting } from './useVotes';

export interface ProductReviewRatingWidgetProps extends ReviewVoting {
  reviews?: readonly YotPoReview[];
  reviewsMedia?: readonly YotPoReviewPhoto[];
  /** Absent while the service has not answered: the product is then not rated at all. */
  totalReview?: number;
  productRating?: number;
  onPressProductRate: () => void;
  onPressProductReviewRatingViewAll: () => void;
}

/** The average, the reviewers' photos and the first review. `useProductFeedback` feeds it. */
export function ProductReviewRatingWidget({
  reviews,
  reviewsMedia = [],
  totalReview,
  productRating,
  onPressProductRate,
  onPressProductReviewRatingViewAll,
  ...voting
}: ProductReviewRatingWidgetProps) {
  const texts = useLocalization().localize.reviewRating;
  const first = reviews?.[0];

  return (
    <FeedbackBlock
      title={texts.ratingReview}
      viewAll={reviews && { title: texts.viewAll, onPress: onPressProductReviewRatingViewAll }}
    >
      <Card tinted style={styles.panel}>
        {totalReview !== undefined && (
          <Text variant="headline">{`${averageText(productRating ?? 0)}/5`}</Text>
        )}
        <Text tone="secondary" style={styles.caption}>
          {totalReview === undefined ? texts.rateProduct : texts.overallRating}
        </Text>
        <Button title={texts.rate} variant="secondary" size="medium" onPress={onPressProductRate} />
      </Card>
      <ReviewPhotos form="strip" photos={reviewsMedia} />
      {first && (
        <>
          <Text variant="bodyStrong" style={styles.total}>
            {`${texts.customerReviews} (${totalReview ?? reviews.length})`}
          </Text>
          <ProductReviewRatingCard review={first} {...voting} />
        </>
      )}
    </FeedbackBlock>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'center' },
  caption: { flex: 1 },
  total: { marginTop: space.xs },
});
