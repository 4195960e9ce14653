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

/** Phones do so by themselves when a finger taps a selected text. */
export const dropSelection: (input: TextInputInstance | null) => void = () => {};
