import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture, type PanGestureConfig } from 'react-native-gesture-handler';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { itemIndexOf, pageAfterSwipe, withinPages, type Pages } from './paging';

const easing = Easing.out(Easing.cubic);

interface PagerOptions {
  pages: Pages;
  swipeable: boolean;
  turnEvery?: number;
  turnDuration: number;
  onIndexChange?: (index: number) => void;
}

/**
 * The page on show, and the two shifts that add up to it, counted in pages. `stepped` changes at
 * once and is left to a transition, which costs no script; `swiped` follows a finger, then settles.
 */
export function usePager({
  pages,
  swipeable,
  turnEvery,
  turnDuration,
  onIndexChange,
}: PagerOptions) {
  const [wanted, setWanted] = useState(0);
  const [stepped, setStepped] = useState(0);
  const [held, setHeld] = useState(false);
  const page = withinPages(wanted, pages);
  const swiped = useSharedValue(0);
  const width = useSharedValue(1);

  function settleOn(next: number) {
    setHeld(false);
    setWanted(next);
    if (next !== page) onIndexChange?.(itemIndexOf(next, pages));
  }

  function turnTo(target: number) {
    const next = withinPages(target, pages);
    if (Math.abs(next - page) === 1) setStepped(stepped + next - page);
    settleOn(next);
  }

  const rest = page - stepped;
  useEffect(() => {
    if (held || swiped.get() === rest) return;
    // The pages in between are not built, so there would be nothing to glide over.
    const far = Math.abs(swiped.get() - rest) >= 2;
    swiped.set(far ? rest : withTiming(rest, { duration: turnDuration, easing }));
  }, [rest, held, swiped, turnDuration]);

  const turnOn = useEffectEvent(() => turnTo(page + 1));
  useEffect(() => {
    if (turnEvery === undefined || held) return;
    const timer = setTimeout(turnOn, turnEvery);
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
      swiped.set(withinPages(page - translationX / width.get(), pages) - stepped);
    },
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      const across = -width.get();
      scheduleOnRN(
        settleOn,
        pageAfterSwipe(page, translationX / across, velocityX / across, pages),
      );
    },
  } as PanGestureConfig);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => width.set(nativeEvent.layout.width || 1);

  return { page, stepped, swiped, swipe, turnTo, onLayout };
}
