/* The lines of a bill, in the cart, at the checkout and in a placed order. */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space, type Tone } from '@/foundation/theme/tokens';

export interface AmountRow {
  label: string;
  amount: string;
}

export function AmountRows({ rows }: { rows: AmountRow[] }) {
  return (
    <View style={styles.rows}>
      {rows.map(({ label, amount }) => (
        <View key={label} style={styles.row}>
          <Text tone="secondary" style={styles.label}>
            {label}
          </Text>
          <Text tabular>{amount}</Text>
        </View>
      ))}
    </View>
  );
}

interface TotalRowProps extends AmountRow {
  tone?: Tone;
  /** A small line under the label. */
  note?: string;
  noteTone?: Tone;
}

export function TotalRow({ label, amount, tone, note, noteTone = 'secondary' }: TotalRowProps) {
  return (
    <View>
      <View style={styles.row}>
        <Text variant="subtitle" tone={tone} style={styles.label}>
          {label}
        </Text>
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
});
