/*
 * Wraps `Pressable` so that a press passes through the tap rules before the caller's handler runs.
 * The rule props go to `useTapRules`, whose control gets each press with the handler as a
 * callback, and whose grey flag fades the view. The remaining props are spread after the defaults,
 * so a caller can replace `role`.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { color } from '@/foundation/theme/tokens';
import { HitArea } from '@/platform/HitArea';
import { useTapRules, type TapRules } from './taps';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'>, TapRules {
  /** The name for screen readers, where the text inside doesn't say it. */
  label?: string;
  /** `dim` suits texts and icons, `sink` buttons and cards, `highlight` rows. */
  feedback?: keyof typeof pressedStyles;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<ViewInstance>;
}

/** Everything that can be pressed: a button, unless `role` says otherwise. */
export function Touchable({
  label,
  feedback = 'dim',
  repeats,
  retries,
  actsOn,
  awaited,
  pays,
  unasked,
  style,
  ref,
  onPress,
  children,
  ...props
}: TouchableProps) {
  // The tap rules need the view even when the caller passes no `ref`, so the component keeps its
  // own and hands the same view on.
  const view = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => view.current!, []);
  const rules = { repeats, retries, actsOn, awaited, pays, unasked };
  const { control, isGreyed } = useTapRules(view, rules);

  return (
    <Pressable
      ref={view}
      role="button"
      aria-label={label}
      style={({ pressed }) => [
        style,
        pressed && pressedStyles[feedback],
        isGreyed && styles.greyed,
      ]}
      onPress={(event) => control.press(event, () => onPress?.(event))}
      {...props}
    >
      <HitArea slop={props.hitSlop} />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ greyed: { opacity: 0.35 } });

/**
 * The keys are the values that `feedback` accepts, and `none` leaves the look as it is.
 */
const pressedStyles = StyleSheet.create({
  dim: { opacity: 0.55 },
  sink: { opacity: 0.85, transform: [{ scale: 0.985 }] },
  highlight: { backgroundColor: color.fill },
  none: {},
});
