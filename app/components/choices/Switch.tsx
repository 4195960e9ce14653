/*
 * Draws an on/off switch whose thumb slides while the track changes colour. The position comes
 * from `value` alone, so a press only asks for the opposite through `onChange`, and nothing moves
 * until the parent passes the new value back.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Touchable } from '@/components/basics/Touchable';
import { ColorCode } from '@/foundation/theme/colorCode';
import { glide } from '@/foundation/theme/motion';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';

const THUMB = 24;
/**
 * The track's width is worked out from this and `THUMB`: 24 + 20 plus the padding on both sides.
 * Moved by 20, the thumb therefore ends as far from the right edge as it began from the left.
 * Change the distance here, not in the styles.
 */
const TRAVEL = 20;

interface SwitchProps {
  /** The name for screen readers. */
  label: string;
  value: boolean;
  /**
   * Receives the wanted value, not the current one.
   */
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

export function Switch({ label, value, onChange, disabled = false }: SwitchProps) {
  const track = { backgroundColor: value ? ColorCode.enableToggle : color.lineStrong };
  const thumb = { transform: [{ translateX: value ? TRAVEL : 0 }] };
  return (
    <Touchable
      role="switch"
      label={label}
      aria-checked={value}
      // A response may turn it under the finger, and the tap would then undo that.
      actsOn={{ id: String(value) }}
      disabled={disabled}
      feedback="sink"
      hitSlop={space.sm}
      style={disabled && styles.disabled}
      onPress={() => onChange(!value)}
    >
      <Animated.View style={[styles.track, track, glide('backgroundColor')]}>
        <Animated.View style={[styles.thumb, thumb, glide('transform')]} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: { width: THUMB + TRAVEL + 2 * space.xxs, padding: space.xxs, borderRadius: radius.pill },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: radius.pill,
    backgroundColor: color.surface,
    ...shadow.card,
  },
  disabled: { opacity: 0.4 },
});
