import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { space } from '@/foundation/theme/tokens';

/** What is wrong with the control above it; nothing while nothing is. */
export function FieldError({ error, id }: { error?: string | null; id?: string }) {
  useAnnouncement(error);
  if (!error) return null;
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        <Icon name="alert" size={14} tone="danger" />
      </View>
      <Text id={id} role="alert" variant="caption" tone="danger" style={styles.text}>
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
