import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the surrounding screen has the focus. Outside any screen, that is always so. */
export function useIsInFront() {
  const navigation = use(NavigationContext);

  function subscribe(onChange: () => void) {
    const stopFocus = navigation?.addListener('focus', onChange);
    const stopBlur = navigation?.addListener('blur', onChange);
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  }

  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
