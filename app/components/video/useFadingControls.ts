import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';
import { isPressByTouch } from '@/components/basics/atTouch';
import { useIsScreenReaderOn } from '@/platform/screenReader';

const FADE_AFTER_MS = 4500;

/**
 * The controls over a playing video fade, and a tap then only brings them back. A mouse or a
 * keyboard does so on its way to a control. A phone's screen reader wouldn't find what has faded.
 */
export function useFadingControls(isPlaying: boolean) {
  const isScreenReaderOn = useIsScreenReaderOn();
  const fades = isPlaying && !isScreenReaderOn;
  const [hasFaded, setHasFaded] = useState(false);
  // A click can come before the render that the mouse's movement has called for.
  const isShown = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function setShown(shown: boolean) {
    clearTimeout(timer.current);
    isShown.current = shown;
    setHasFaded(!shown);
    if (shown && fades) timer.current = setTimeout(() => setShown(false), FADE_AFTER_MS);
  }
  const show = () => setShown(true);

  const onChange = useEffectEvent(show);
  useEffect(() => {
    onChange();
    return () => clearTimeout(timer.current);
  }, [fades]);

  const wakers: ViewProps = {
    onPointerMove: ({ nativeEvent }) => {
      if (nativeEvent.pointerType === 'mouse') show();
    },
    onKeyDown: show,
    onKeyUp: show,
  };

  /** For the press of every control. */
  const unlessFaded = (act: () => void) => () => {
    const wasKnown = isShown.current || !isPressByTouch();
    show();
    if (wasKnown) act();
  };

  return { hasFaded, wakers, unlessFaded };
}
