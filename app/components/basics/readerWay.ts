/* The places where a screen reader has been, to lead it back there, and where it is to go. */
import type { HostInstance } from 'react-native';
import { moveFocus } from '@/platform/focus';
import { readerPlace, takeScreenReaderFocus } from '@/platform/screenReader';
import { latestPress } from './taps';

type Control = ReturnType<typeof latestPress.control>;

/** What had opened the sheet or menu in which a control was pressed last. */
const openers = new WeakMap<NonNullable<Control>, Control>();

latestPress.subscribe(() => {
  const pressed = latestPress.control();
  if (pressed) openers.delete(pressed);
  readerPlace.set(null);
});

/** Call it when a sheet or menu has closed that the `opener` had opened. */
export function noteClosed(opener: Control) {
  const pressed = latestPress.control();
  if (pressed && pressed !== opener) openers.set(pressed, opener);
}

/**
 * Remembers where the screen reader is. The returned function finds that place again. What was pressed last is
 * a good guess only if that press leads away: otherwise, the finger may have moved on since.
 */
export function notePlace(isByPress = true) {
  const place = readerPlace.get();
  const pressed = isByPress ? latestPress.control() : undefined;
  return () => {
    if (place?.isConnected) return place;
    const control = (pressed && openers.get(pressed)) ?? pressed;
    return control?.mountedView() ?? null;
  };
}

/** For a press that scrolls to a heading: the keyboard's focus and the screen reader go there, too. */
export function leadTo(heading: HostInstance | null) {
  moveFocus(heading);
  takeScreenReaderFocus(heading);
}
