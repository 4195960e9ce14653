/*
 * Draws one line of a checklist, a mark beside a text, and colours both by a single flag that the
 * caller works out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { color, radius } from '@/foundation/theme/tokens';

/** One rule of a password, ticked off once it is met. */
export function HintBox({ enable = false, children }: { enable?: boolean; children: ReactNode }) {
  // Screen readers get the row as one checkbox, disabled and out of the tab order, since no press
  // can change it.
  return (
    <View
      accessible
      role="checkbox"
      aria-checked={enable}
      aria-disabled
      tabIndex={-1}
      style={styles.row}
    >
      <View style={styles.mark}>
        {enable ? (
          <Icon name="check" size={14} tone="success" strokeWidth={2.6} />
        ) : (
          <View style={styles.bullet} />
        )}
      </View>
      <Text variant="caption" tone={enable ? 'success' : 'secondary'} style={styles.rule}>
        {children}
      </Text>
    </View>
  );
}

/**
 * The mark's column is as wide as the check icon, so the text stays put when the bullet gives way
 * to it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  mark: { width: 14, alignItems: 'center' },
  bullet: { width: 5, height: 5, borderRadius: radius.pill, backgroundColor: color.muted },
  rule: { flexShrink: 1 },
});
