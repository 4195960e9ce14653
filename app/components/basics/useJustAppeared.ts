import { useLayoutEffect, useState, type RefObject } from 'react';
import type { ViewInstance } from 'react-native';
import { guardedTap, isUnderFinger, onGuardChange } from './tapGuard';

const FIRST_SECOND_MS = 1000;

/** True for a second after the view was mounted or uncovered in the place of the last tap. */
export function useJustAppeared(view: RefObject<ViewInstance | null>) {
  const [justAppeared, setJustAppeared] = useState(false);

  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;

    // Unlike `measureInWindow`, this gives the place where a sliding sheet will come to rest.
    const check = () =>
      view.current?.measure((_x, _y, width, height, left, top) => {
        if (!isUnderFinger(left, top, width, height)) return;
        setJustAppeared(true);
        clearTimeout(timer);
        timer = setTimeout(() => setJustAppeared(false), FIRST_SECOND_MS);
      });

    check();
    const unsubscribe = onGuardChange(() => guardedTap() && check());
    return () => {
      unsubscribe();
      clearTimeout(timer);
      setJustAppeared(false);
    };
  }, [view]);

  return justAppeared;
}
