import { BackHandler } from 'react-native';

/** Takes the back key away from everyone who asked before, until the returned function is called. */
export function captureBackKey(onPress: () => void) {
  const key = BackHandler.addEventListener('hardwareBackPress', () => {
    onPress();
    return true;
  });
  return () => key.remove();
}

/** For a page that a browser's Escape key leaves, until the returned function is called. */
export const onEscape: (onPress: () => void) => () => void = () => () => {};
