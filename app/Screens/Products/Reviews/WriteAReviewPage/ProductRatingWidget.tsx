import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Star } from '@/components/content/ProductRating';
import { FieldError } from '@/components/fields/FieldError';
import { countOf } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';

const STARS = [1, 2, 3, 4, 5];
const STAR_SIZE = 36;

interface ProductRatingWidgetProps {
  title: string;
  /** 0 while none is chosen. */
  rating: number;
  error?: string;
  onRatingFinish: (rating: number) => void;
}

/** Five stars to choose from. To show a rating there is `ProductRating`. */
export function ProductRatingWidget({
  title,
  rating,
  error,
  onRatingFinish,
}: ProductRatingWidgetProps) {
  return (
    <View style={styles.widget}>
      <Text variant="subtitle">{title}</Text>
      <View role="radiogroup" aria-label={title} style={styles.stars}>
        {STARS.map((stars) => (
          <Touchable
            key={stars}
            role="radio"
            label={countOf(stars, 'star')}
            aria-checked={stars === rating}
            style={styles.star}
            onPress={() => onRatingFinish(stars)}
          >
            <Star size={STAR_SIZE} share={stars <= rating ? 1 : 0} />
          </Touchable>
        ))}
      </View>
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { gap: space.xs },
  // The touch areas reach into the margin, so that the first star lines up with the page.
  stars: { flexDirection: 'row', marginHorizontal: -space.sm },
  star: { paddingHorizontal: space.sm, paddingVertical: space.xs },
});
