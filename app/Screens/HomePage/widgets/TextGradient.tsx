import NativeMaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType, PropsWithChildren, ReactElement } from 'react';
import { Text, type TextProps } from '@/components/basics/Text';

// The package's own types build on one that React Native no longer has.
const MaskedView = NativeMaskedView as unknown as ComponentType<
  PropsWithChildren<{ maskElement: ReactElement }>
>;

export interface TextGradientProps extends TextProps {
  /** From left to right. */
  colors: readonly [string, string, ...string[]];
}

/** A text whose letters are filled with a gradient. */
export function TextGradient({ colors, ...text }: TextGradientProps) {
  return (
    <MaskedView maskElement={<Text {...text} aria-hidden />}>
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
        {/* Unseen: it gives the gradient its size, and screen readers the words. */}
        <Text {...text} style={[text.style, { opacity: 0 }]} />
      </LinearGradient>
    </MaskedView>
  );
}
