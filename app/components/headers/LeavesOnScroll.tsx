import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

export interface ScrollProps {
  /** How far the page has scrolled. Without it the bar stays where it is. */
  scrollY?: SharedValue<number>;
}

interface Props extends ScrollProps {
  /** The offset at which the bar has left. */
  by: number;
  rises?: number;
  fades?: boolean;
  children: ReactNode;
}

/** Lets a bar at the top of a page make way as the page scrolls. */
export function LeavesOnScroll({ scrollY, ...props }: Props) {
  return scrollY ? <Leaving scrollY={scrollY} {...props} /> : props.children;
}

function Leaving({ scrollY, by, rises = 0, fades, children }: Props & Required<ScrollProps>) {
  const style = useAnimatedStyle(() => {
    const share = Math.min(Math.max(scrollY.get() / by, 0), 1);
    return { opacity: fades ? 1 - share : 1, transform: [{ translateY: -rises * share }] };
  });
  return <Animated.View style={style}>{children}</Animated.View>;
}
