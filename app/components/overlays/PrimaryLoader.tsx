import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';
import { Overlay } from './Overlay';

interface PrimaryLoaderProps {
  visible: boolean;
  /** What the shopper is waiting for, if that can take a while. */
  message?: string;
}

/** Blocks the screen and the back key. Bind it to the `pending` of a request, never to a slice. */
export function PrimaryLoader({ visible, message }: PrimaryLoaderProps) {
  if (!visible) return null;
  return (
    <Overlay kind="loader">
      <View accessible role="progressbar" aria-label={message ?? 'Loading'} style={styles.backdrop}>
        <View aria-hidden style={styles.box}>
          <ActivityIndicator size="large" color={color.accent} />
          {message && <Text align="center">{message}</Text>}
        </View>
      </View>
    </Overlay>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  backdrop: { flex: 1, ...centred, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  box: {
    minWidth: 100,
    minHeight: 100,
    gap: space.md,
    padding: space.lg,
    ...centred,
    ...shadow.floating,
    borderRadius: radius.xl,
    backgroundColor: color.surface,
  },
});
