import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type TextInstance, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';

export interface BlockProps extends Pick<ViewProps, 'style' | 'children'> {
  /** Its title, for `leadTo`. */
  ref?: Ref<TextInstance>;
  title: string;
  /** At the right end of the title. */
  aside?: ReactNode;
}

/** A titled section of a page, which gives it its margins. */
export function Block({ ref, title, aside, style, children }: BlockProps) {
  return (
    <View role="group" aria-label={title} style={[styles.block, style]}>
      <View style={styles.titleRow}>
        <Text ref={ref} role="heading" variant="subtitle" style={styles.title}>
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
