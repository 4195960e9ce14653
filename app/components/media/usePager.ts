import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture, type PanGestureConfig } from 'react-native-gesture-handler';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { itemIndexOf, pageAfterSwipe, withinPages, type Pages } from './paging';
import { isScrolling, SCROLL_REST_MS } from './scrollRest';

const easing = Easing.out(Easing.cubic);

interface PagerOptions {
  pages: Pages;
  swipeable: boolean;
  turnEvery?: number;
  /** Asked before each turn. */
  isInUse: () => boolean;
  turnDuration: number;
  onIndexChange?: (index: number) => void;
}

/** The page on show, and the `position` that glides to it or follows a finger, counted in pages. */
export function usePager({
  pages,
  swipeable,
  turnEvery,
  isInUse,
  turnDuration,
  onIndexChange,
}: PagerOptions) {
  const [wanted, setWanted] = useState(0);
  const [held, setHeld] = useState(false);
  const page = withinPages(wanted, pages);
  const position = useSharedValue(0);
  const width = useSharedValue(1);

  function turnTo(target: number) {
    const next = withinPages(target, pages);
    setHeld(false);
    setWanted(next);
    if (next !== page) onIndexChange?.(itemIndexOf(next, pages));
  }

  useEffect(() => {
    if (held) return;
    // The pages in between are not built, so there would be nothing to glide over.
    const far = Math.abs(position.get() - page) >= 2;
    position.set(far ? page : withTiming(page, { duration: turnDuration, easing }));
  }, [page, held, position, turnDuration]);

  const turnOn = useEffectEvent(() => turnTo(page + 1));
  const mustWait = useEffectEvent(() => isScrolling() || isInUse());
  useEffect(() => {
    if (turnEvery === undefined || held) return;
    let timer: ReturnType<typeof setTimeout>;
    function turnIn(pause: number) {
      timer = setTimeout(() => (mustWait() ? turnIn(SCROLL_REST_MS) : turnOn()), pause);
    }
    turnIn(turnEvery);
    return () => clearTimeout(timer);
  }, [page, held, turnEvery]);

  const swipe = usePanGesture({
    enabled: swipeable,
    // Lets a browser scroll the page. Given to the detector, it is lost whenever the gesture changes.
    touchAction: 'pan-y',
    activeOffsetX: [-10, 10],
    failOffsetY: [-15, 15],
    onActivate: () => {
      'worklet';
      scheduleOnRN(setHeld, true);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      position.set(withinPages(page - translationX / width.get(), pages));
    },
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      const across = -width.get();
      scheduleOnRN(turnTo, pageAfterSwipe(page, translationX / across, velocityX / across, pages));
    },
  } as PanGestureConfig);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => width.set(nativeEvent.layout.width || 1);

  return { page, position, swipe, turnTo, onLayout };
}
