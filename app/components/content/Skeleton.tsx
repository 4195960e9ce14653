import { View, type DimensionValue, type ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { pulse } from '@/foundation/theme/motion';
import { color, radius as radii } from '@/foundation/theme/tokens';

/** The shape of what is loading, made of `Bone`s. It breathes as one and is announced once. */
export function Skeleton({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const still = useReducedMotion();
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label="Loading"
      style={[style, !still && pulse]}
    >
      {children}
    </Animated.View>
  );
}

interface BoneProps extends Pick<ViewProps, 'style'> {
  width?: DimensionValue;
  /** Without it or an `aspectRatio`, a line of text. */
  height?: number;
  aspectRatio?: number;
  radius?: number;
}

export function Bone({ width, height, aspectRatio, radius, style }: BoneProps) {
  const isLine = height === undefined && aspectRatio === undefined;
  const shape = isLine
    ? { width, height: 12, borderRadius: radius ?? radii.sm }
    : { width, height, aspectRatio, borderRadius: radius ?? radii.lg };
  return <View style={[{ backgroundColor: color.line }, shape, style]} />;
}
