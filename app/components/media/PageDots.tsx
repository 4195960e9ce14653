import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';

const LOOKS = {
  dots: {
    each: { width: 6, height: 6, backgroundColor: color.lineStrong },
    current: { width: 18, backgroundColor: color.accentSoft },
  },
  dashes: {
    each: { width: 17.33, height: 3, backgroundColor: color.line },
    current: { backgroundColor: color.ink },
  },
};

export type DotsLook = keyof typeof LOOKS;

interface PageDotsProps extends Pick<ViewProps, 'style'> {
  count: number;
  index: number;
  look?: DotsLook;
  /** Screen readers and keyboards can't swipe pages; they turn them here. */
  onTurn?: (step: 1 | -1) => void;
}

export function PageDots({ count, index, look = 'dots', onTurn, style }: PageDotsProps) {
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
      tabIndex={0}
      onKeyDown={({ nativeEvent: { key } }) => {
        if (key === 'ArrowRight') onTurn?.(1);
        if (key === 'ArrowLeft') onTurn?.(-1);
      }}
      aria-label={`Page ${index + 1} of ${count}`}
      style={[styles.row, style]}
    >
      {Array.from({ length: count }, (_, page) => (
        <Animated.View
          key={page}
          style={[
            styles.dot,
            LOOKS[look].each,
            page === index && LOOKS[look].current,
            glide('width', 'backgroundColor'),
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: space.xs,
    // For the ring around them while they have the keyboard's focus.
    padding: space.xs,
    margin: -space.xs,
    borderRadius: radius.pill,
    pointerEvents: 'none',
  },
  dot: { borderRadius: radius.pill },
});
