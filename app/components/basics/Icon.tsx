import Svg, { Path } from 'react-native-svg';
import { color as palette, type Tone } from '@/foundation/theme/tokens';
import { ICON_PATHS, type IconName } from './iconPaths';

export interface IconProps {
  name: IconName;
  size?: number;
  tone?: Tone;
  /** For the rare colour that is no tone. */
  color?: string;
  /** For shapes that are one closed outline: heart, star, play, bolt, bell, bookmark, home. */
  filled?: boolean;
  strokeWidth?: number;
}

/** Decoration only: the control around an icon carries the name. */
export function Icon({
  name,
  size = 24,
  tone = 'ink',
  color: given,
  filled = false,
  strokeWidth,
}: IconProps) {
  // Not as defaults above: React Compiler skips a component whose defaults are computed.
  const color = given ?? palette[tone];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={{ flexShrink: 0 }} aria-hidden>
      <Path
        d={ICON_PATHS[name]}
        fill={filled ? color : 'none'}
        stroke={color}
        strokeWidth={strokeWidth ?? (size < 20 ? 1.9 : 1.6)}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
