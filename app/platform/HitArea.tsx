import type { ReactNode } from 'react';
import type { PressableProps } from 'react-native';

interface HitAreaProps {
  slop: PressableProps['hitSlop'];
}

/** Extends its parent's touch area in the browser, where `hitSlop` has no effect. */
export const HitArea: (props: HitAreaProps) => ReactNode = () => null;
