import type { TextInputInstance, TextInputProps } from 'react-native';

/**
 * For an input's `onChange`: if the text comes back formatted, the caret stays between the same
 * characters. Phones see to that by themselves.
 */
export const useCaretKeeper = (): TextInputProps['onChange'] => undefined;

type OnPress = TextInputProps['onPress'];

/** An input's `onPress`, which runs once the press has moved the caret, by its name on this system. */
export const pressProps = (onPress: OnPress): TextInputProps => ({ onPress });

export const selectAll = (input: TextInputInstance | null, text: string) =>
  input?.setSelection(0, text.length);
