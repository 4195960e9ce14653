import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { color, radius, shadow } from '@/foundation/theme/tokens';
import { Overlay } from './Overlay';

/** Blocks the screen and the back key. Bind it to the `pending` of a request, never to a slice. */
export function PrimaryLoader({ visible }: { visible: boolean }) {
  if (!visible) return null;
  return (
    <Overlay kind="loader">
      <View accessible role="progressbar" aria-label="Loading" style={styles.backdrop}>
        <View aria-hidden style={styles.box}>
          <ActivityIndicator size="large" color={color.accent} />
        </View>
      </View>
    </Overlay>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  backdrop: { flex: 1, ...centred, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  box: {
    width: 100,
    height: 100,
    ...centred,
    ...shadow.floating,
    borderRadius: radius.xl,
    backgroundColor: color.surface,
  },
});
