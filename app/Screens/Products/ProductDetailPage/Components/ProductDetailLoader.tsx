import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Overlay } from '@/components/overlays/Overlay';
import { color } from '@/foundation/theme/tokens';

/** Veils the page, and holds the back key, while another product opens over it. */
export function ProductDetailLoader({ visible }: { visible: boolean }) {
  if (!visible) return null;
  return (
    <Overlay kind="loader">
      <View accessible role="progressbar" aria-label="Loading" style={styles.veil}>
        <ActivityIndicator aria-hidden size="large" color={color.accent} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: color.glass },
});
