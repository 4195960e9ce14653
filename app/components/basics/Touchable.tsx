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
import { markTapAsPurchase, shouldDropPress } from './tapGuard';
import { useJustAppeared } from './useJustAppeared';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /** The name for screen readers, where the text inside doesn't say it. */
  label?: string;
  /** `dim` suits texts and icons, `sink` buttons and cards, `highlight` rows. */
  feedback?: keyof typeof pressedStyles;
  /** Buys, bids or pays: takes no press in its first second if it has appeared under the finger. */
  spendsMoney?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<ViewInstance>;
}

/** Everything that can be pressed: a button, unless `role` says otherwise. */
export function Touchable({ spendsMoney, ...props }: TouchableProps) {
  return spendsMoney ? <PurchaseTouchable {...props} /> : <PlainTouchable {...props} />;
}

function PlainTouchable({ label, feedback = 'dim', style, onPress, ...props }: TouchableProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [style, pressed && pressedStyles[feedback]]}
      onPress={(event) => shouldDropPress() || onPress?.(event)}
      {...props}
    />
  );
}

function PurchaseTouchable({ ref, disabled, onPress, ...props }: TouchableProps) {
  const view = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => view.current!);
  const justAppeared = useJustAppeared(view);

  return (
    <PlainTouchable
      ref={view}
      disabled={disabled || justAppeared}
      onPress={(event) => {
        markTapAsPurchase();
        onPress?.(event);
      }}
      {...props}
    />
  );
}

const pressedStyles = StyleSheet.create({
  dim: { opacity: 0.55 },
  sink: { opacity: 0.85, transform: [{ scale: 0.985 }] },
  highlight: { backgroundColor: color.fill },
  none: {},
});
