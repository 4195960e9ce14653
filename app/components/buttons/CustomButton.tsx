import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorCode } from '@/foundation/theme/colorCode';
import { Button } from './Button';

const DISABLED_FILL = '#C9C9C9';
const LIGHT_TITLE = '#646464';
const GLOW = { boxShadow: `0 5px 12px -5px ${ColorCode.shadowColor057BF599}` };

interface CustomButtonProps extends Pick<ViewStyle, 'alignItems' | 'justifyContent'> {
  title: string;
  onPress?: () => void;
  btnSm?: boolean;
  btnLight?: boolean;
  color?: string;
  textColor?: string;
  outline?: boolean;
  disabled?: boolean;
  /** The radius of the corners. */
  border?: number;
  icon?: ReactNode;
  iconLeft?: number;
  iconRight?: number;
  style?: StyleProp<ViewStyle>;
}

function coloursOf({ color, textColor, btnLight, disabled, outline }: CustomButtonProps) {
  const own = color ?? ColorCode.primary;
  if (outline) {
    return { box: { backgroundColor: 'transparent', borderWidth: 1, borderColor: own }, text: own };
  }
  const text = textColor ?? (btnLight ? LIGHT_TITLE : ColorCode.white);
  if (disabled) return { box: { backgroundColor: DISABLED_FILL }, text };
  if (btnLight) return { box: { backgroundColor: ColorCode.light }, text };
  return { box: { backgroundColor: own, ...(color ? undefined : GLOW) }, text };
}

/** A button whose colours, corners and icon are the caller's. */
export function CustomButton(props: CustomButtonProps) {
  const { title, onPress, btnSm, disabled, border, icon, iconLeft, iconRight, style } = props;
  const { alignItems = 'center', justifyContent = 'center' } = props;
  const { box, text } = coloursOf(props);
  const layout: ViewStyle = {
    minHeight: btnSm ? 40 : 50,
    paddingHorizontal: 20,
    flexDirection: 'column',
    alignItems,
    justifyContent,
  };

  return (
    <Button
      title={title}
      titleStyle={{ color: text }}
      disabled={disabled}
      style={[layout, box, border !== undefined && { borderRadius: border }, style]}
      onPress={onPress}
    >
      {icon ? (
        <View
          style={{
            position: 'absolute',
            left: iconLeft || undefined,
            right: iconRight || undefined,
          }}
        >
          {icon}
        </View>
      ) : null}
    </Button>
  );
}
