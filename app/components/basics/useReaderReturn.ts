import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { notePlace } from './readerWay';
import { latestPress } from './taps';

/** Leads a screen reader that comes back to a page to where it was, or to what has been pressed last. */
export function useReaderReturn() {
  const navigation = useNavigation();
  const visit = useRef<{ pressed: unknown; findPlace: ReturnType<typeof notePlace> }>(undefined);

  useOnFocus(() => {
    const last = visit.current;
    // Whoever has pressed a tab is there already.
    const isLost = () => {
      const pressed = latestPress.control();
      return navigation.isFocused() && (pressed === last?.pressed || !pressed?.mountedView());
    };
    if (last) takeScreenReaderFocus(last.findPlace(), isLost);
    return () => {
      visit.current = { pressed: latestPress.control(), findPlace: notePlace() };
    };
  });
}
