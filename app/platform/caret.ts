import type { TextInputProps } from 'react-native';

/**
 * For an input's `onChange`: if the text comes back formatted, the caret stays between the same
 * characters. Phones see to that by themselves.
 */
export const useCaretKeeper = (): TextInputProps['onChange'] => undefined;
