import { useNavigation } from '@react-navigation/native';
import { type EffectCallback, useEffect, useEffectEvent } from 'react';

/**
 * Runs `effect` each time the screen comes to the front, and its clean-up when the screen is
 * covered or closed. Unlike `useFocusEffect` it does not run again when `effect` changes.
 */
export function useOnFocus(effect: EffectCallback) {
  const navigation = useNavigation();
  const run = useEffectEvent(effect);

  useEffect(() => {
    let visit: { cleanUp: ReturnType<EffectCallback> } | undefined;
    const enter = () => {
      if (!visit) visit = { cleanUp: run() };
    };
    const leave = () => {
      visit?.cleanUp?.();
      visit = undefined;
    };

    if (navigation.isFocused()) enter();
    const stops = [navigation.addListener('focus', enter), navigation.addListener('blur', leave)];
    return () => {
      stops.forEach((stop) => stop());
      leave();
    };
  }, [navigation]);
}
