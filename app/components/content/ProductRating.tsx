import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Icon } from '@/components/basics/Icon';
import { ICON_PATHS } from '@/components/basics/iconPaths';
import { color } from '@/foundation/theme/tokens';

const STAR_PLACES = [0, 1, 2, 3, 4];
const ICON_BOX = 24;

interface ProductRatingProps {
  /** Out of five. A text counts as the number it begins with. */
  rating?: number | string | null;
  size?: number;
  gap?: number;
}

/** The whole stars are one drawing: every card of a long list has this row. */
export function ProductRating({ rating, size = 13.28, gap = 6 }: ProductRatingProps) {
  const stars = within(0, 5, parseFloat(String(rating)) || 0);
  const whole = Math.floor(stars);
  const step = size + gap;
  const width = STAR_PLACES.length * step - gap;

  return (
    <View
      accessible
      role="img"
      aria-label={`${Number(stars.toFixed(1))} out of 5 stars`}
      style={{ width, height: size }}
    >
      <Svg width={width} height={size} strokeWidth={1.9} strokeLinejoin="round" aria-hidden>
        {STAR_PLACES.map((place) => (
          <Path
            key={place}
            d={ICON_PATHS.star}
            transform={`translate(${place * step} 0) scale(${size / ICON_BOX})`}
            fill={place < whole ? color.gold : color.line}
            stroke={place < whole ? color.gold : color.line}
          />
        ))}
      </Svg>
      {stars > whole && <Gilding size={size} share={stars - whole} left={whole * step} />}
    </View>
  );
}

/** One star, gilded from the left for its `share` between 0 and 1. */
export function Star({ size, share }: { size: number; share: number }) {
  return (
    <View>
      <Icon name="star" size={size} filled color={share === 1 ? color.gold : color.line} />
      {share > 0 && share < 1 && <Gilding size={size} share={share} left={0} />}
    </View>
  );
}

function Gilding({ size, share, left }: { size: number; share: number; left: number }) {
  return (
    <View style={[styles.part, { left, width: size * share }]}>
      <Icon name="star" size={size} filled tone="gold" />
    </View>
  );
}

const within = (least: number, most: number, value: number) =>
  Math.min(most, Math.max(least, value));

const styles = StyleSheet.create({
  part: { position: 'absolute', top: 0, overflow: 'hidden' },
});
