import { Text } from '@/components/basics/Text';
import type { TextGradientProps } from './TextGradient';

/** A browser can cut the text out of its background. */
export function TextGradient({ colors, style, ...text }: TextGradientProps) {
  const cutOut = {
    color: 'transparent',
    backgroundImage: `linear-gradient(to right, ${colors.join(', ')})`,
    backgroundClip: 'text',
  };
  return <Text {...text} style={[style, cutOut]} />;
}
