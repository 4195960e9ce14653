import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { color, space } from '@/foundation/theme/tokens';

interface SectionProps {
  title?: string;
  /** No padding, for rows that bring their own. */
  flush?: boolean;
  children: ReactNode;
}

/** A block of the order page, under a hairline. */
export function Section({ title, flush = false, children }: SectionProps) {
  return (
    <View style={[styles.section, !flush && styles.padded]}>
      {title ? (
        <Text role="heading" variant="subtitle">
          {title}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

/** Two things at the ends of one line. */
export function Spread({ children }: { children: ReactNode }) {
  return <View style={styles.spread}>{children}</View>;
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 1, borderTopColor: color.line },
  padded: { padding: space.lg, gap: space.sm },
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.md,
  },
});
