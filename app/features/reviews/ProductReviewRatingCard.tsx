import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ProductRating } from '@/components/content/ProductRating';
import type { YotPoReview } from '@/foundation/records/reviews';
import { space } from '@/foundation/theme/tokens';
import { FeedbackCard } from './FeedbackCard';
import { photosOf } from './feedbackFacts';
import { ReviewPhotos } from './ReviewPhotos';
import type { ReviewVoting } from './useVotes';
import { VoteRow } from './VoteRow';

export function ProductReviewRatingCard({
  review,
  pendingVotes,
  onPressReviewVoteUp,
  onPressReviewVoteDown,
}: ReviewVoting & { review: YotPoReview }) {
  return (
    <FeedbackCard author={review.user?.display_name} writtenAt={review.created_at}>
      <View style={styles.opinion}>
        <View style={styles.stars}>
          <ProductRating rating={review.score} size={16} gap={space.xxs} />
        </View>
        {review.title ? <Text variant="bodyStrong">{review.title}</Text> : null}
        {review.content ? <Text>{review.content}</Text> : null}
      </View>
      <ReviewPhotos form="thumbnails" photos={photosOf([review])} />
      <VoteRow
        entry={review}
        pending={pendingVotes?.get(review.id)}
        onVoteUp={onPressReviewVoteUp}
        onVoteDown={onPressReviewVoteDown}
      />
    </FeedbackCard>
  );
}

const styles = StyleSheet.create({
  opinion: { gap: space.xs },
  stars: { marginBottom: space.xs },
});
