import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';

const DOT_SIZE = 6;

interface PageDotsProps extends Pick<ViewProps, 'style'> {
  count: number;
  index: number;
  /** Screen readers can't swipe pages; they turn them here. */
  onTurn?: (step: 1 | -1) => void;
}

export function PageDots({ count, index, onTurn, style }: PageDotsProps) {
  if (count < 2) return null;
  return (
    <View
      accessible
      role="slider"
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={index + 1}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        onTurn?.(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      aria-label={`Page ${index + 1} of ${count}`}
      style={[styles.row, style]}
    >
      {Array.from({ length: count }, (_, page) => (
        <Animated.View
          key={page}
          style={[styles.dot, page === index && styles.current, glide('width', 'backgroundColor')]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: space.xs, pointerEvents: 'none' },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: radius.pill,
    backgroundColor: color.lineStrong,
  },
  current: { width: 3 * DOT_SIZE, backgroundColor: color.accentSoft },
});
