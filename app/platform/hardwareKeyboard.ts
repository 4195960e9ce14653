/* A phone looks after the focus and the keys of a hardware keyboard by itself. */
import type { ViewInstance } from 'react-native';

/** Lets the usual keys press every kind of control, until the returned function is called. */
export const pressControlsByKey = () => () => {};

/**
 * For something that covers the page: moves the keyboard's focus to its first control, or else to
 * the sheet or dialog that has just opened. The returned function gives the focus back to the control
 * that had it.
 */
export const takeFocus: (cover?: ViewInstance | null) => () => void = () => () => {};
