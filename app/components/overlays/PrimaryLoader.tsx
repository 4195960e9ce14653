import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';
import { Overlay } from './Overlay';

interface PrimaryLoaderProps {
  visible: boolean;
  /** What the shopper is waiting for, if that can take a while. */
  message?: string;
  /** For a wait that may never end. The back key calls it too. */
  onStopWaiting?: () => void;
}

/** Blocks the screen and the back key. Bind it to the `pending` of a request, never to a slice. */
export function PrimaryLoader({ visible, message, onStopWaiting }: PrimaryLoaderProps) {
  if (!visible) return null;
  return (
    <Overlay kind="loader" onBack={onStopWaiting}>
      <View style={styles.backdrop}>
        <View style={styles.box}>
          <View accessible role="progressbar" aria-label={message ?? 'Loading'} style={styles.wait}>
            <ActivityIndicator aria-hidden size="large" color={color.accent} />
            {message && (
              <Text aria-hidden align="center">
                {message}
              </Text>
            )}
          </View>
          {onStopWaiting && <Button title="Stop Waiting" variant="link" onPress={onStopWaiting} />}
        </View>
      </View>
    </Overlay>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  backdrop: { flex: 1, ...centred, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  wait: { gap: space.md, ...centred },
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
