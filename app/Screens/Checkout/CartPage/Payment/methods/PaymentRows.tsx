import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Choice } from '@/components/choices/Choice';
import { Block } from '@/components/content/Block';
import { color, space } from '@/foundation/theme/tokens';

export interface PaymentRow {
  key: string;
  label: string;
  detail?: string;
  warning?: string;
  mark: ReactNode;
  checked: boolean;
  /** Its change is under way. */
  busy: boolean;
  onPress: () => void;
}

interface PaymentRowsProps {
  title: string;
  note?: string;
  rows: PaymentRow[];
  disabled: boolean;
}

/** A titled list of ways to pay. Draws nothing without rows. */
export function PaymentRows({ title, note, rows, disabled }: PaymentRowsProps) {
  if (rows.length === 0) return null;
  return (
    <Block title={title}>
      {note && <Text tone="secondary">{note}</Text>}
      <Card flush role="radiogroup">
        {rows.map(({ key, mark, busy, ...row }, index) => (
          <Choice
            key={key}
            {...row}
            kind="radio"
            disabled={disabled}
            trailing={busy ? <ActivityIndicator aria-hidden color={color.accent} /> : mark}
            style={[styles.row, index > 0 && styles.ruled]}
          />
        ))}
      </Card>
    </Block>
  );
}

const styles = StyleSheet.create({
  // Not dimmed while disabled, or the list would flash at every reload.
  row: { minHeight: 60, paddingHorizontal: space.lg, opacity: 1 },
  ruled: { borderTopWidth: 1, borderTopColor: color.line },
});
