import { StyleSheet } from 'react-native';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { Ground } from './CarouselScrollIndicator';

export const MOST_CARDS = 8;

/** On a coloured ground a card brings its own white. */
export const cardStyle = (ground: Ground) => [styles.card, ground !== 'page' && styles.boxed];

const styles = StyleSheet.create({
  // On every phone the third card peeks in, which tells that the row can be swiped.
  card: { width: 144, borderRadius: radius.lg },
  boxed: { padding: space.sm, backgroundColor: color.surface },
});
