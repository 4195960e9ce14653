import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { useItemHint } from '@/components/basics/ItemGroup';
import { Text } from '@/components/basics/Text';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import {
  color,
  radius,
  size as sizes,
  space,
  type TextVariant,
  type Tone,
} from '@/foundation/theme/tokens';

interface Look {
  box: ViewStyle;
  tone: Tone;
  /** Without a box around the title. */
  isBare?: boolean;
}

const filled = (backgroundColor: string, tone: Tone = 'inverse'): Look => ({
  box: { backgroundColor },
  tone,
});

const outlined = (borderColor: string, tone: Tone): Look => ({
  box: { borderWidth: 1, borderColor, backgroundColor: color.surface },
  tone,
});

const bare = (tone: Tone): Look => ({ box: { paddingHorizontal: 0 }, tone, isBare: true });

const LOOKS = {
  primary: filled(color.ink),
  secondary: outlined(color.ink, 'ink'),
  quiet: outlined(color.line, 'ink'),
  soft: filled(color.accentTint, 'link'),
  accent: filled(color.accent),
  danger: filled(color.danger),
  /** As if disabled, for a button that works although there is nothing to confirm yet. */
  idle: filled(color.fill, 'secondary'),
  link: bare('link'),
  removal: bare('danger'),
} satisfies Record<string, Look>;

const lookOf = (look: Look, disabled: boolean | null) => {
  if (!disabled) return look;
  return look.isBare ? bare('secondary') : LOOKS.idle;
};

const SIZES = {
  large: { minHeight: 48, paddingHorizontal: space.lg, text: 'bodyStrong', icon: 20 },
  medium: { minHeight: 40, paddingHorizontal: space.lg, text: 'bodyStrong', icon: 18 },
  small: { minHeight: 32, paddingHorizontal: space.md, text: 'captionStrong', icon: 16 },
} satisfies Record<string, ViewStyle & { text: TextVariant; icon: number }>;

export interface ButtonProps extends Omit<TouchableProps, 'onPress'> {
  title: ReactNode;
  onPress?: () => void;
  variant?: keyof typeof LOOKS;
  size?: keyof typeof SIZES;
  icon?: IconName;
  iconEnd?: IconName;
  /** Shows a spinner, keeps its size and takes no further press. */
  busy?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** What it spends. Phones say it at once after the title, and browsers what `aria-describedby` names. */
  amount?: string;
}

/** Fills the width it is given. Children stand before the title, like a sign-in mark. */
export function Button({
  title,
  onPress,
  variant = 'primary',
  size = 'large',
  icon,
  iconEnd,
  busy = false,
  disabled = false,
  style,
  titleStyle,
  amount,
  accessibilityHint,
  children,
  ...props
}: ButtonProps) {
  const hint = useItemHint(accessibilityHint);
  const look = lookOf(LOOKS[variant], disabled);
  const { box, tone } = look;
  const { text, icon: iconSize, ...metrics } = SIZES[size];
  const unseen = busy && styles.unseen;
  const iconOf = (name: IconName | undefined) =>
    name && (
      <View style={unseen}>
        <Icon name={name} size={iconSize} tone={tone} />
      </View>
    );

  return (
    <Touchable
      feedback={look.isBare ? 'dim' : 'sink'}
      disabled={disabled || busy}
      aria-busy={busy}
      accessibilityHint={hint}
      hitSlop={Math.max(0, (sizes.touch - metrics.minHeight) / 2)}
      style={[styles.button, metrics, box, style]}
      // Android would say the amount alone without a label.
      label={amount && typeof title === 'string' ? title : undefined}
      accessibilityValue={amount ? { text: amount } : undefined}
      onPress={() => onPress?.()}
      {...props}
    >
      {children}
      {iconOf(icon)}
      <Text variant={text} tone={tone} align="center" style={[styles.title, titleStyle, unseen]}>
        {title}
      </Text>
      {iconOf(iconEnd)}
      {busy && (
        <ActivityIndicator aria-hidden color={color[tone]} style={StyleSheet.absoluteFill} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    paddingVertical: space.xs,
    borderRadius: radius.md,
  },
  title: { flexShrink: 1 },
  unseen: { opacity: 0 },
});
