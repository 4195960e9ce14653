import { createContext, use, type Ref } from 'react';
import {
  StyleSheet,
  Text as NativeText,
  type TextInstance,
  type TextProps as NativeTextProps,
} from 'react-native';
import { color, textStyle, type TextVariant, type Tone } from '@/foundation/theme/tokens';

export interface TextProps extends NativeTextProps {
  ref?: Ref<TextInstance>;
  variant?: TextVariant;
  tone?: Tone;
  align?: 'left' | 'center' | 'right';
  /** Struck through, like a former price. */
  struck?: boolean;
  /** Digits of equal width, so that a countdown or a live price doesn't jitter. */
  tabular?: boolean;
  /** Of a heading: 1 is the page's title, which `PageTitle` is. */
  level?: 1 | 2 | 3;
}

const InsideText = createContext(false);

/** All text of the client. Inside another text it inherits whatever it doesn't set. */
export function Text({
  variant,
  tone,
  align,
  struck,
  tabular,
  level = 2,
  style,
  ...props
}: TextProps) {
  const nested = use(InsideText);
  return (
    <InsideText value>
      <NativeText
        allowFontScaling={false}
        aria-level={props.role === 'heading' ? level : undefined}
        style={[
          styles.text,
          (variant || !nested) && textStyle[variant ?? 'body'],
          (tone || !nested) && { color: color[tone ?? 'ink'] },
          align && { textAlign: align },
          struck && { textDecorationLine: 'line-through' },
          tabular && { fontVariant: ['tabular-nums'] },
          style,
        ]}
        {...props}
      />
    </InsideText>
  );
}

// Without this a browser lets a long word, such as an e-mail address, push out of its row.
const styles = StyleSheet.create({ text: { minWidth: 0 } });
