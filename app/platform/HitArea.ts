import type { ReactNode } from 'react';
import type { PressableProps } from 'react-native';

interface HitAreaProps {
  slop: PressableProps['hitSlop'];
}

/** Makes `hitSlop` hold in the browser too, inside the control. A phone needs no help. */
export const HitArea: (props: HitAreaProps) => ReactNode = () => null;
