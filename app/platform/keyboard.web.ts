/* A browser makes room for its keyboard by itself. These views ignore the props that ask for it. */
import { useEffect, type ReactNode } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';

export const KeyboardAvoidingView = View;
export const KeyboardAwareScrollView = ScrollView;
export const PageScrollView = ScrollView;
export const ShrinkingScrollView = ScrollView;
export const KeyboardStickyView = View;

export const isFieldInUse = () => document.activeElement?.matches('input, textarea') === true;

export const useIsKeyboardUp = () => false;
export const useKeyboardHeight = () => 0;

/** Room above it, for the field that an error belongs to. */
export const useReveal = () => (view: ViewInstance | null) => {
  const element = view as unknown as HTMLElement | null;
  if (!element) return;
  element.style.scrollMarginTop = '96px';
  element.scrollIntoView({ block: 'nearest' });
};

/** Room for a field's floating label and for an error under it. */
const FIELD_MARGIN = '28px';

/** Browsers scroll to a field when it takes the focus, which is before the keyboard shrinks the window. */
function revealFocusedField() {
  const field = document.activeElement;
  if (!(field instanceof HTMLElement) || !field.matches('input, textarea')) return;
  field.style.scrollMargin = FIELD_MARGIN;
  field.scrollIntoView({ block: 'nearest' });
}

export function KeyboardProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener('resize', revealFocusedField);
    return () => window.removeEventListener('resize', revealFocusedField);
  }, []);
  return children;
}
