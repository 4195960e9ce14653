import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { color } from '@/foundation/theme/tokens';

const STAR_NUMBERS = [1, 2, 3, 4, 5];

interface ProductRatingProps {
  /** Out of five. A text counts as the number it begins with. */
  rating?: number | string | null;
  size?: number;
  gap?: number;
}

export function ProductRating({ rating, size = 13.28, gap = 6 }: ProductRatingProps) {
  const stars = within(0, 5, parseFloat(String(rating)) || 0);
  return (
    <View
      accessible
      role="img"
      aria-label={`${Number(stars.toFixed(1))} out of 5 stars`}
      style={[styles.row, { gap }]}
    >
      {STAR_NUMBERS.map((number) => (
        <Star key={number} size={size} share={within(0, 1, stars - number + 1)} />
      ))}
    </View>
  );
}

/** One star, gilded from the left for its `share` between 0 and 1. */
export function Star({ size, share }: { size: number; share: number }) {
  return (
    <View>
      <Icon name="star" size={size} filled color={share === 1 ? color.gold : color.line} />
      {share > 0 && share < 1 && (
        <View style={[styles.part, { width: size * share }]}>
          <Icon name="star" size={size} filled tone="gold" />
        </View>
      )}
    </View>
  );
}

const within = (least: number, most: number, value: number) =>
  Math.min(most, Math.max(least, value));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  part: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
});
