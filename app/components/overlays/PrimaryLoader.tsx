import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';
import { Overlay } from './Overlay';

/** A shorter wait is best ended by its outcome alone. */
const SPOKEN_AFTER_MS = 2000;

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
          {/* Another wait counts anew: its outcome may be here at once. */}
          <Wait key={message} message={message} />
          {onStopWaiting && <Button title="Stop Waiting" variant="link" onPress={onStopWaiting} />}
        </View>
      </View>
    </Overlay>
  );
}

function Wait({ message }: Pick<PrimaryLoaderProps, 'message'>) {
  const label = message ?? 'Loading';
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), SPOKEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  useAnnouncement(isLong ? label : undefined);

  return (
    <View accessible role="progressbar" aria-label={label} style={styles.wait}>
      <ActivityIndicator aria-hidden size="large" color={color.accent} />
      {message && (
        <Text aria-hidden align="center">
          {message}
        </Text>
      )}
    </View>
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
