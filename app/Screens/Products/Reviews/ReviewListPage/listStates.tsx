import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Spinner } from '@/components/content/Spinner';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import type { ReviewList } from './useReviewList';

const CARD_HEIGHT = 188;

/** Holds the place of the breakdown, the photos and the bar until the first answer. */
export function SummarySkeleton() {
  return (
    <View aria-hidden>
      <Skeleton style={styles.summary}>
        <Bone height={CARD_HEIGHT} />
        <Bone width="50%" />
      </Skeleton>
    </View>
  );
}

export function NoReviews({ list }: { list: ReviewList }) {
  const { noReview } = useLocalization().localize.reviewRating.message;
  if (list.hasFailed) return <FailedState onRetry={list.loadMore} />;
  if (!list.hasMore) return <EmptyState icon="star" title={noReview} />;
  return (
    <Skeleton style={styles.skeleton}>
      <Bone height={CARD_HEIGHT} />
      <Bone height={CARD_HEIGHT} />
      <Bone height={CARD_HEIGHT} />
    </Skeleton>
  );
}

export function EndOfReviews({ list }: { list: ReviewList }) {
  if (list.reviews.length === 0 || !list.hasMore) return null;
  if (!list.hasFailed) return <Spinner />;
  return (
    <View style={styles.failure}>
      <Text tone="secondary">{"We couldn't load more reviews."}</Text>
      <Button
        title="Try Again"
        variant="quiet"
        size="medium"
        icon="refresh"
        onPress={list.loadMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space.xl, paddingBottom: space.xl },
  skeleton: { gap: space.md },
  failure: { alignItems: 'center', gap: space.md, padding: space.md },
});
