import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { TapRules } from '@/components/basics/taps';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { size, space } from '@/foundation/theme/tokens';
import { ChoiceMark, type ChoiceMarkProps } from './ChoiceMark';

interface ChoiceProps extends ChoiceMarkProps, Pick<TapRules, 'unasked'> {
  label: string;
  /** A second, quieter line. */
  detail?: string;
  /** A red line at the end. */
  warning?: string;
  /** At the right end: a count, a price. */
  trailing?: ReactNode;
  /** The label is for screen readers only. */
  markOnly?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A radio button or a check box with its label, pressed as one row. */
export function Choice({
  kind,
  checked,
  label,
  detail,
  warning,
  trailing,
  markOnly = false,
  unasked,
  disabled = false,
  style,
  onPress,
}: ChoiceProps) {
  return (
    <Touchable
      role={kind}
      aria-checked={checked}
      label={markOnly ? label : undefined}
      unasked={unasked}
      disabled={disabled}
      hitSlop={markOnly ? space.xs : undefined}
      style={[markOnly ? styles.mark : styles.row, disabled && styles.disabled, style]}
      onPress={() => onPress()}
    >
      <ChoiceMark kind={kind} checked={checked} />
      {!markOnly && (
        <View style={styles.words}>
          <Text variant={checked && kind === 'radio' ? 'bodyStrong' : 'body'}>{label}</Text>
          {detail ? (
            <Text variant="caption" tone="secondary">
              {detail}
            </Text>
          ) : null}
          {warning ? (
            <Text variant="caption" tone="danger">
              {warning}
            </Text>
          ) : null}
        </View>
      )}
      {trailing}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingVertical: space.sm,
  },
  // The touch area reaches into the margin, so that the mark lines up with the page.
  mark: { padding: space.sm, marginLeft: -space.sm },
  words: { flexGrow: 1, flexShrink: 1 },
  disabled: { opacity: 0.4 },
});
