/* Keeps content clear of the on-screen keyboard. */
import { TextInput } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';

export { PageScrollView, ShrinkingScrollView, useReveal } from './scrollViews';

export const isFieldInUse = () => Boolean(TextInput.State.currentlyFocusedInput());

export const useIsKeyboardUp = () => useKeyboardState(({ isVisible }) => isVisible);

export const useKeyboardHeight = () =>
  useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
