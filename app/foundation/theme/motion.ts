import { cubicBezier, type CSSAnimationKeyframes } from 'react-native-reanimated';

/* Styles for Reanimated's `Animated.View`. They run off the JavaScript thread everywhere. */

const settle = cubicBezier(0.2, 0.8, 0.2, 1);

export const duration = { brisk: 160, calm: 240, stately: 380 } as const;

const ENTRANCES = {
  fade: { from: { opacity: 0 } },
  pop: { from: { opacity: 0, transform: [{ scale: 0.95 }] } },
  rise: { from: { opacity: 0, transform: [{ translateY: 16 }] } },
  drop: { from: { opacity: 0, transform: [{ translateY: -16 }] } },
  slideUp: { from: { transform: [{ translateY: '100%' }] } },
  beat: { '50%': { transform: [{ scale: 1.08 }] } },
} satisfies Record<string, CSSAnimationKeyframes>;

/** Plays once, when the view appears. */
export const entrance = (name: keyof typeof ENTRANCES, ms: number = duration.calm) => ({
  animationName: ENTRANCES[name],
  animationDuration: ms,
  animationTimingFunction: settle,
});

/** Changes of these style properties glide instead of jumping. */
export const glide = <Property extends string>(...properties: Property[]) => ({
  transitionProperty: properties,
  transitionDuration: duration.brisk,
  transitionTimingFunction: settle,
});

export const pulse = {
  animationName: { to: { opacity: 0.45 } },
  animationDuration: 800,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;
