/*
 * Draws the mark of a sign-in provider as a vector picture. The provider's name picks ready-made
 * shapes, and the `Svg` around them scales them from a square of 24 units to the wanted size.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';
import { color } from '@/foundation/theme/tokens';

const MARKS = {
  Google: (
    <G fill="none" strokeWidth={4}>
      <Path stroke="#EA4335" d="M17.5 6.2A8 8 0 0 0 4.85 8.4" />
      <Path stroke="#FBBC05" d="M4.85 8.4a8 8 0 0 0 0 7.2" />
      <Path stroke="#34A853" d="M4.85 15.6a8 8 0 0 0 12.4 2.45" />
      <Path stroke="#4285F4" d="M17.25 18.05A8 8 0 0 0 20 12.2h-8" />
    </G>
  ),
  Facebook: (
    <G>
      <Circle cx={12} cy={12} r={10.5} fill="#1877F2" />
      <Path
        fill={color.inverse}
        d="M10.4 22.4V15H7.7v-3h2.7V9.7c0-2.6 1.5-4.1 4-4.1l2.3.2v2.6h-1.3c-1.3 0-1.7.8-1.7 1.6v2h2.9l-.5 3h-2.4v7.4a10.5 10.5 0 0 1-3.3 0Z"
      />
    </G>
  ),
  Apple: (
    <Path
      fill={color.ink}
      d="M12.2 7.7c1 0 2-1 3.7-1 1.5 0 2.9.7 3.8 2-3 1.9-2.5 6.1.5 7.4-.9 2.5-2.8 5.6-4.8 5.6-1.3 0-1.7-.8-3.2-.8s-2 .8-3.2.8c-2.4 0-5.2-4.7-5.2-8.9 0-3.9 2.4-6.1 4.9-6.1 1.5 0 2.6 1 3.5 1ZM12 6.4c-.2-2.2 1.7-4.3 3.9-4.5.2 2.3-1.7 4.6-3.9 4.5Z"
    />
  ),
};

interface SignInMarkProps {
  provider: keyof typeof MARKS;
  size?: number;
}

export function SignInMark({ provider, size = 24 }: SignInMarkProps) {
  // Screen readers skip the mark, so the control around it has to name the provider. At a size of
  // 48 everything doubles: a stroke of 4 units becomes 8 wide.
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      {MARKS[provider]}
    </Svg>
  );
}
