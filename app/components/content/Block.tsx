import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';

interface BlockProps extends Pick<ViewProps, 'style' | 'children'> {
  title: string;
  /** At the right end of the title. */
  aside?: ReactNode;
}

/** A titled section of a page, which gives it its margins. */
export function Block({ title, aside, style, children }: BlockProps) {
  return (
    <View role="group" aria-label={title} style={[styles.block, style]}>
      <View style={styles.titleRow}>
        <Text role="heading" variant="subtitle" style={styles.title}>
          {title}
        </Text>
        {aside ? <Text tone="secondary">{aside}</Text> : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.md },
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: space.md },
  title: { flex: 1 },
});
