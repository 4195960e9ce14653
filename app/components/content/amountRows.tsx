/* The lines of a bill, in the cart, at the checkout and in a placed order. */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { space, type Tone } from '@/foundation/theme/tokens';

export interface AmountRow {
  label: string;
  amount: string;
  /** Shown as negative, whichever sign the amount has. */
  isDiscount?: boolean;
}

export function AmountRows({ rows }: { rows: AmountRow[] }) {
  return (
    <View style={styles.rows}>
      {rows.map(({ label, amount, isDiscount }, index) => (
        <View key={index} style={styles.row}>
          <Text tone="secondary" style={styles.label}>
            {label}
          </Text>
          <Text tabular tone={isDiscount ? 'success' : undefined}>
            {isDiscount ? `-${amount.replace(/^-/, '')}` : amount}
          </Text>
        </View>
      ))}
    </View>
  );
}

interface TotalRowProps extends AmountRow {
  tone?: Tone;
  /** After the label, so that the amount stays in its column. */
  icon?: IconName;
  /** A small line under the label. */
  note?: string;
  noteTone?: Tone;
}

export function TotalRow({
  label,
  amount,
  tone,
  icon,
  note,
  noteTone = 'secondary',
}: TotalRowProps) {
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.title}>
          <Text variant="subtitle" tone={tone}>
            {label}
          </Text>
          {icon && <Icon name={icon} size={18} tone="secondary" />}
        </View>
        <Text variant="price" tone={tone}>
          {amount}
        </Text>
      </View>
      {note ? (
        <Text variant="caption" tone={noteTone}>
          {note}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.sm },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space.md },
  label: { flex: 1 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
