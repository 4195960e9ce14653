import { holdBrowserBack } from './browserBack';

export function onEscape(onPress: () => void) {
  const listener = ({ key }: KeyboardEvent) => key === 'Escape' && onPress();
  // Not captured, so that whatever covers the page comes first.
  window.addEventListener('keydown', listener);
  return () => window.removeEventListener('keydown', listener);
}

/** In a browser both Escape and Back stand for the back key. */
export function captureBackKey(onPress: () => void) {
  const listener = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopImmediatePropagation();
    // The menu closes when the key comes up, which is after `onPress` has given the key back.
    window.addEventListener('keyup', (up) => up.stopPropagation(), { capture: true, once: true });
    onPress();
  };
  window.addEventListener('keydown', listener, { capture: true });
  const releaseBack = holdBrowserBack(onPress);
  return () => {
    window.removeEventListener('keydown', listener, { capture: true });
    releaseBack();
  };
}
