import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { IconButton } from '@/components/basics/IconButton';
import { color, radius } from '@/foundation/theme/tokens';
import type { VoiceInput } from './useVoiceInput';

const ICON = 20;
const DISC_DELAYS_MS = [0, 400, 800];

const closingIn = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 2 }] },
    to: { opacity: 0.4, transform: [{ scale: 1 }] },
  },
  animationDuration: 2000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
} as const;

/** The microphone. While it records, green discs close in on it and a press stops it. */
export function VoiceButton({ voice }: { voice: VoiceInput }) {
  const still = useReducedMotion();
  const { isRecording } = voice;
  return (
    <IconButton
      icon="mic"
      size={ICON}
      tone={isRecording ? 'ink' : 'secondary'}
      label={isRecording ? 'Stop listening' : 'Search by voice'}
      onPress={isRecording ? voice.stop : voice.start}
    >
      {isRecording && !still && (
        <View style={styles.discs}>
          {DISC_DELAYS_MS.map((animationDelay) => (
            <Animated.View
              key={animationDelay}
              style={[styles.disc, { ...closingIn, animationDelay }]}
            />
          ))}
        </View>
      )}
    </IconButton>
  );
}

const styles = StyleSheet.create({
  discs: { position: 'absolute', width: ICON, height: ICON },
  disc: {
    position: 'absolute',
    inset: 0,
    opacity: 0,
    borderRadius: radius.pill,
    backgroundColor: color.success,
  },
});
