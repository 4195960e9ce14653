import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { color, radius } from '@/foundation/theme/tokens';

export const INDICATOR_HEIGHT = 4;
const TRACK_WIDTH = 54;
const THUMB_PERCENT = 35;

/** Where the thumb's left edge stands on the track, in whole percent. */
export function thumbPosition(offset: number, overflow: number) {
  'worklet';
  const share = Math.min(Math.max(offset / overflow, 0), 1);
  return Math.round(share * (100 - THUMB_PERCENT)) || 0;
}

/** The track has to stand out from what the row lies on. */
const LOOKS = {
  page: { track: color.line, thumb: color.ink },
  tint: { track: color.surface, thumb: color.ink },
  dark: { track: color.veil, thumb: color.inverse },
};

export type Ground = keyof typeof LOOKS;

interface Props {
  offset: SharedValue<number>;
  /** By how much the row is wider than its window. */
  overflow: number;
  ground: Ground;
}

export function CarouselScrollIndicator({ offset, overflow, ground }: Props) {
  const { track, thumb } = LOOKS[ground];
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: (thumbPosition(offset.get(), overflow) / 100) * TRACK_WIDTH }],
  }));

  return (
    <View testID="scroll-indicator" style={[styles.track, { backgroundColor: track }]}>
      <Animated.View style={[styles.thumb, { backgroundColor: thumb }, position]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: TRACK_WIDTH, alignSelf: 'center', borderRadius: radius.pill },
  thumb: { width: `${THUMB_PERCENT}%`, height: INDICATOR_HEIGHT, borderRadius: radius.pill },
});
