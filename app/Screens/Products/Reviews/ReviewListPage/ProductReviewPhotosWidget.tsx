/*
 * Shows the photos from a set of reviews as a strip under a heading, or nothing at all when there
 * are none.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ReviewPhotos } from '@/features/reviews/ReviewPhotos';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { YotPoReviewPhoto } from '@/foundation/records/reviews';
import { space } from '@/foundation/theme/tokens';

export function ProductReviewPhotosWidget({ media }: { media: readonly YotPoReviewPhoto[] }) {
  // The hook has to run before the early return, because React needs the same hooks in the same
  // order on every render.
  const { reviewsWithPhotos } = useLocalization().localize.reviewRating;
  if (media.length === 0) return null;
  return (
    <View style={styles.photos}>
      <Text role="heading" variant="subtitle">
        {reviewsWithPhotos}
      </Text>
      <ReviewPhotos form="strip" photos={media} />
    </View>
  );
}

const styles = StyleSheet.create({ photos: { gap: space.md } });
