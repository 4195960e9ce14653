import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/content/Spinner';
import { color } from '@/foundation/theme/tokens';

export function BusyPage() {
  return (
    <View testID="busy-page" style={styles.page}>
      <Spinner fill />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.surface },
});
