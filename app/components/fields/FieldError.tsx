import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { Icon } from '@/components/basics/Icon';
import { space } from '@/foundation/theme/tokens';
import { isFieldInUse, useReveal } from '@/platform/keyboard';

/** What is wrong with the control above it; nothing while nothing is. */
export function FieldError({ error, id }: { error?: string | null; id?: string }) {
  const row = useRef<ViewInstance>(null);
  const reveal = useReveal();

  // A failed check leads to its field instead. A refusal may appear beyond the edge.
  const onRefused = useEffectEvent(() => {
    if (!isFieldInUse()) reveal(row.current);
  });
  useEffect(() => {
    if (error) onRefused();
  }, [error]);

  if (!error) return null;
  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <View style={styles.mark}>
        <Icon name="alert" size={14} tone="danger" />
      </View>
      <AnnouncedText id={id} variant="caption" tone="danger" style={styles.text}>
        {error}
      </AnnouncedText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xs },
  mark: { paddingTop: 1.5 },
  text: { flex: 1 },
});
