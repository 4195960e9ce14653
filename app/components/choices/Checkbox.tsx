import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';
import { Choice } from './Choice';

interface CheckboxProps {
  isChecked: boolean;
  onPress: () => void;
  /** Shown unless there is a `labelComponent`; always the name for screen readers. */
  label: string;
  labelComponent?: ReactNode;
  labelStyles?: StyleProp<TextStyle>;
}

/** Only the box takes a tap, so its label may hold links. */
export function Checkbox({
  isChecked,
  onPress,
  label,
  labelComponent,
  labelStyles,
}: CheckboxProps) {
  return (
    <View style={styles.row}>
      <Choice kind="checkbox" markOnly label={label} checked={isChecked} onPress={onPress} />
      <View style={styles.label}>
        {labelComponent ?? (
          <Text aria-hidden variant="caption" style={labelStyles}>
            {label}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs },
  label: { flex: 1, paddingVertical: 9 },
});
