/* On a phone the navigators hide and freeze covered screens themselves. */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

export const COVERING: NativeStackNavigationOptions = {};

export function FrozenWhenCovered({ children }: { children: ReactNode }) {
  return children;
}
