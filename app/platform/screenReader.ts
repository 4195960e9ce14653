/* Phones ignore roles such as "alert" and "dialog": their screen readers have to be called. */
import { AccessibilityInfo, type HostInstance } from 'react-native';
import { isIOS } from './device';

// A view that is still sliding in can't take the focus.
const ENTRANCE_MS = 300;

export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** For a text that is marked `aria-live`, which iOS ignores. */
export const announceChange = isIOS ? announce : () => {};

/** A `ref` that moves the screen reader to its view when that appears. */
export function takeScreenReaderFocus(view: HostInstance | null) {
  if (!view) return undefined;
  const timer = setTimeout(
    () => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
    ENTRANCE_MS,
  );
  return () => clearTimeout(timer);
}
