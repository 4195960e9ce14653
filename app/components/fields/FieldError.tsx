import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { space } from '@/foundation/theme/tokens';
import { isFieldInUse, useReveal } from '@/platform/keyboard';
import { alertRole } from '@/platform/screenReader';
import { useFurtherTries } from './useFurtherTries';

interface FieldErrorProps {
  error?: string | null;
  id?: string;
  /** Spoken once that is over. */
  isTyping?: boolean;
}

/** What is wrong with the control above it; nothing while nothing is. */
export function FieldError({ error, id, isTyping = false }: FieldErrorProps) {
  const row = useRef<ViewInstance>(null);
  const reveal = useReveal();
  const tries = useFurtherTries(error);
  useAnnouncement(isTyping ? undefined : error, tries);

  // A failed check leads to its field instead. A refusal may appear beyond the edge.
  const onRefused = useEffectEvent(() => {
    if (!isFieldInUse()) reveal(row.current);
  });
  useEffect(() => {
    if (error) onRefused();
  }, [error, tries]);

  if (!error) return null;
  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <View style={styles.mark}>
        <Icon name="alert" size={14} tone="danger" />
      </View>
      <Text role={alertRole} id={id} variant="caption" tone="danger" style={styles.text}>
        {error}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xs },
  mark: { paddingTop: 1.5 },
  text: { flex: 1 },
});
