import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { FieldError } from '@/components/fields/FieldError';
import { SwipeRow } from '@/features/carousels/SwipeRow';
import { space } from '@/foundation/theme/tokens';

interface ChipRowProps {
  title?: string | null;
  /** The name of the chosen chip. */
  chosen?: string;
  error?: string;
  /** At the end of the title's line. */
  trailing?: ReactNode;
  /** The side margins: 0 inside a sheet, which has its own. */
  horizontal?: number;
  children: ReactNode;
}

/** "Size: 7" over a line of chips that scrolls sideways. */
export function ChipRow({
  title,
  chosen,
  error,
  trailing,
  horizontal = space.lg,
  children,
}: ChipRowProps) {
  const margins = { paddingHorizontal: horizontal };
  return (
    <View role="radiogroup" aria-label={title ?? undefined}>
      <View style={[styles.titleLine, margins]}>
        <Text tone="secondary" style={styles.title}>
          {title && chosen ? `${title}: ` : title}
          <Text variant="bodyStrong" tone="ink">
            {chosen}
          </Text>
        </Text>
        {trailing}
      </View>
      <SwipeRow contentContainerStyle={[styles.chips, margins]}>{children}</SwipeRow>
      {error ? (
        <View style={[styles.error, margins]}>
          <FieldError error={error} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  title: { flex: 1 },
  // The bells stand out above the chips and beside the last one.
  chips: { gap: 10, paddingTop: space.sm, paddingRight: space.lg, alignItems: 'center' },
  error: { paddingTop: space.sm },
});
