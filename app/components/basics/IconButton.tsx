/*
 * Draws an icon centred in a square of the theme's touch size and makes the whole square pressable
 * through `Touchable`. The icon's default size drops from 24 to 20 when a disc lies behind it, and
 * a disabled button shows it in the muted tone.
 */
import { StyleSheet, View } from 'react-native';
import { color, radius, shadow, size as sizes } from '@/foundation/theme/tokens';
import { Icon, type IconProps } from './Icon';
import { useItemHint } from './ItemGroup';
import { Touchable, type TouchableProps } from './Touchable';

export interface IconButtonProps
  extends TouchableProps, Pick<IconProps, 'tone' | 'color' | 'filled' | 'size'> {
  icon: IconProps['name'];
  /**
   * Required here, though `Touchable` leaves it optional, because an icon holds no text that could
   * name the button.
   */
  label: string;
  /** A disc behind the icon: `glass` over pictures, `fill` on a plain page. */
  disc?: keyof typeof discs;
}

/** An icon in a finger-sized square. Children lie over it, as a count does. */
export function IconButton({
  icon,
  tone,
  color: tint,
  filled,
  disc,
  size = disc ? 20 : 24,
  style,
  accessibilityHint,
  children,
  ...props
}: IconButtonProps) {
  const hint = useItemHint(accessibilityHint);
  return (
    <Touchable accessibilityHint={hint} style={[styles.target, style]} {...props}>
      <View style={disc && [styles.disc, discs[disc]]}>
        <Icon
          name={icon}
          size={size}
          tone={props.disabled ? 'muted' : tone}
          color={tint}
          filled={filled}
        />
      </View>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: {
    width: sizes.touch,
    height: sizes.touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { padding: 8, borderRadius: radius.pill },
});

/**
 * With the disc's padding of 8 on each side, the default icon of 20 gives a disc 36 across.
 */
const discs = StyleSheet.create({
  glass: { backgroundColor: color.glass, ...shadow.card },
  fill: { backgroundColor: color.fill },
});
