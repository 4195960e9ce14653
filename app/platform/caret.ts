import type { TextInputInstance, TextInputProps } from 'react-native';

interface CaretKeeper {
  /** For an input: if its text comes back formatted, the caret stays between the same characters. */
  onChange: TextInputProps['onChange'];
  /**
   * Runs the action once the text may be formatted. Dictation and some keyboards replace their words
   * as they grow, and would add to them instead.
   */
  whenComposed: (action: () => void) => void;
}

/** Phones keep the caret by themselves, and don't tell which words may still grow. */
export const useCaretKeeper = (): CaretKeeper => ({
  onChange: undefined,
  whenComposed: (action) => action(),
});

type OnPress = TextInputProps['onPress'];

/** An input's `onPress`, which runs once the press has moved the caret, by its name on this system. */
export const pressProps = (onPress: OnPress): TextInputProps => ({ onPress });

export const selectAll = (input: TextInputInstance | null, text: string) =>
  input?.setSelection(0, text.length);
