import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';

export interface TitledSectionProps extends Pick<ViewProps, 'style' | 'children'> {
  title?: string | null;
  /** A quieter line under the title. */
  detail?: ReactNode;
  /** At the end of the title's row: a link or a count. */
  trailing?: ReactNode;
}

/** A stretch of a page under a heading. Only the heading has side margins. */
export function TitledSection({ title, detail, trailing, style, children }: TitledSectionProps) {
  return (
    <View style={[styles.section, style]}>
      {title || detail || trailing ? (
        <View style={styles.header}>
          <View style={styles.words}>
            {title ? (
              <Text role="heading" variant="section" numberOfLines={1}>
                {title}
              </Text>
            ) : null}
            {detail}
          </View>
          {trailing}
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.md },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.md, marginHorizontal: space.lg },
  words: { flex: 1 },
});
