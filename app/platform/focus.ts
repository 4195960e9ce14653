/* The focus of a hardware keyboard, which a phone looks after by itself. */
import type { ViewInstance } from 'react-native';

/** Moves the keyboard's focus to a control or heading. */
export const moveFocus: (control: ViewInstance | null) => void = () => {};

/** Whether a control has the focus again that it had only lost for a moment. */
export const isFocusReturning: () => boolean = () => false;

/** Whether the keyboard's focus is within the view. */
export const hasFocus: (view: ViewInstance | null) => boolean = () => false;

/** Calls the listener when the keyboard's focus goes from within the view to something else. */
export const watchFocusLeave: (
  view: ViewInstance | null,
  onLeave: () => void,
) => (() => void) | undefined = () => undefined;

/**
 * For something that covers the page: moves the keyboard's focus to its first control, or else to
 * the sheet or dialog that has just opened. The returned function gives the focus back to the control
 * that had it.
 */
export const takeFocus: (cover?: ViewInstance | null) => () => void = () => () => {};
