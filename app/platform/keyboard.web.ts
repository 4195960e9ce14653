/* A browser makes room for its keyboard by itself. These views ignore the props that ask for it. */
import type { ReactNode } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';

export const KeyboardAvoidingView = View;
export const KeyboardAwareScrollView = ScrollView;
export const ShrinkingScrollView = ScrollView;
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;
export const KeyboardStickyView = View;

export const useIsKeyboardUp = () => false;
export const useKeyboardHeight = () => 0;

export const useReveal = () => (view: ViewInstance | null) =>
  (view as unknown as Element | null)?.scrollIntoView({ block: 'nearest' });
