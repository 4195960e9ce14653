import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { ListEnd } from '@/components/content/ListEnd';
import { Bone, Skeleton } from '@/components/content/Skeleton';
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

/** `children` are the way onward if there are none. */
export function NoReviews({ list, children }: { list: ReviewList; children: ReactNode }) {
  const { noReview } = useLocalization().localize.reviewRating.message;
  if (list.hasFailed) return <FailedState onRetry={list.loadMore} />;
  if (!list.hasMore) {
    return (
      <EmptyState icon="star" title={noReview}>
        {children}
      </EmptyState>
    );
  }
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
  return (
    <ListEnd isLoading={!list.hasFailed} onRetry={list.hasFailed ? list.loadMore : undefined} />
  );
}

const styles = StyleSheet.create({
  summary: { gap: space.xl, paddingBottom: space.xl },
  skeleton: { gap: space.md },
});
