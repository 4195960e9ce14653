import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { latestPress } from './taps';

/** Leads a screen reader that comes back to a page to what has been pressed there last. */
export function useReaderReturn() {
  const navigation = useNavigation();
  const opener = useRef<ReturnType<typeof latestPress.control>>(undefined);

  useOnFocus(() => {
    const control = opener.current;
    // Whoever has pressed a tab is there already.
    const isLost = () => {
      const pressed = latestPress.control();
      return navigation.isFocused() && (pressed === control || !pressed?.mountedView());
    };
    if (control) takeScreenReaderFocus(control.mountedView(), isLost);
    return () => {
      opener.current = latestPress.control();
    };
  });
}
