import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native';
import { Text } from '@/components/basics/Text';
import { HelpButton } from '@/components/overlays/HelpButton';
import { KeepClear } from '@/components/overlays/KeepClear';
import { color, radius, space } from '@/foundation/theme/tokens';
import { FieldError } from './FieldError';

export const FIELD_HEIGHT = 52;
const LABEL_RISE = 9;
export const FIELD_INSET = 14;

/** What every kind of field may have around its box. */
export interface FieldProps {
  /** The label that floats on the border. */
  upperPlaceholder?: string;
  placeholder?: string;
  /** A heading above the field. */
  title?: string;
  error?: string | null;
  /** The error comes and goes with what is typed, so it is spoken only when the field is left. */
  isTyping?: boolean;
  /** Like an error, but without its mark and its border. */
  messageText?: string | null;
  information?: string | null;
  informationColor?: string;
  /** An explanation behind a help icon. */
  highlights?: string;
  style?: StyleProp<ViewStyle>;
}

interface FieldFrameProps extends FieldProps {
  focused: boolean;
  filled: boolean;
  greyed?: boolean;
  height?: number;
  boxRef?: Ref<ViewInstance>;
  /** The id of the text under the field, to which `describedBelow` refers. */
  textId?: string;
  /** Hangs from the box, over whatever follows the field. */
  hanging?: ReactNode;
  children: ReactNode;
}

/**
 * Tells screen readers what stands under the field, and whether its value is invalid. On phones, only the hint
 * has an effect.
 */
export const describedBelow = (id: string, { error, messageText, information }: FieldProps) => {
  const problem = error || messageText;
  const text = problem || information;
  return {
    // Or else browsers judge by themselves, and call a phone number no valid e-mail address.
    'aria-invalid': Boolean(problem),
    ...(text && { 'aria-describedby': id, accessibilityHint: text }),
  };
};

/** The look that all fields share: the box, its floating label and the lines under it. */
export function FieldFrame({
  upperPlaceholder,
  title,
  error,
  isTyping,
  messageText,
  information,
  informationColor = color.danger,
  highlights,
  style,
  focused,
  filled,
  greyed = false,
  height = FIELD_HEIGHT,
  boxRef,
  textId,
  hanging,
  children,
}: FieldFrameProps) {
  const hasError = Boolean(error);
  const raised = hanging ? styles.raised : undefined;
  const state = [greyed && styles.greyed, hasError && styles.wrong, focused && styles.focused];
  const labelTone = focused ? 'ink' : 'secondary';

  return (
    <View style={[styles.field, raised, style]}>
      {title ? (
        <Text variant="bodyStrong" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <View style={[styles.row, raised]}>
        <View ref={boxRef} style={[styles.box, { height }, state]}>
          {children}
          {focused ? <KeepClear yields /> : null}
        </View>
        {highlights ? <HelpButton text={highlights} /> : null}
        {upperPlaceholder && (focused || filled || hasError) ? (
          <View aria-hidden style={styles.label}>
            <View style={[styles.borderGap, greyed && styles.greyed]} />
            <Text variant="caption" tone={hasError ? 'danger' : labelTone} numberOfLines={1}>
              {upperPlaceholder}
            </Text>
          </View>
        ) : null}
        {hanging ? <View style={styles.hanging}>{hanging}</View> : null}
      </View>
      <FieldError id={textId} error={error} isTyping={isTyping} />
      {messageText ? (
        <Text id={error ? undefined : textId} variant="caption" tone="danger">
          {messageText}
        </Text>
      ) : null}
      {information ? (
        <Text
          id={error || messageText ? undefined : textId}
          variant="caption"
          style={{ color: informationColor }}
        >
          {information}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  raised: { zIndex: 10 },
  title: { marginBottom: space.xs },
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: color.lineStrong,
    borderRadius: radius.md,
    backgroundColor: color.surface,
  },
  greyed: { backgroundColor: color.fill, borderColor: color.line },
  wrong: { borderColor: color.danger },
  focused: { borderColor: color.ink },
  label: {
    position: 'absolute',
    top: -LABEL_RISE,
    left: FIELD_INSET + 1 - space.xs,
    maxWidth: '85%',
    paddingHorizontal: space.xs,
    pointerEvents: 'none',
  },
  // Hides the border alone, so that the label suits a page of any colour.
  borderGap: {
    position: 'absolute',
    top: LABEL_RISE - 0.5,
    left: 0,
    right: 0,
    height: 2,
    backgroundColor: color.surface,
  },
  hanging: { position: 'absolute', top: '100%', left: 0, right: 0, paddingTop: space.xs },
});
