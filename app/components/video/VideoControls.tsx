import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { RetryButton } from '@/components/buttons/RetryButton';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { PlaybackState } from './usePlayback';

const BUTTONS = {
  playing: { icon: 'pause', label: 'Pause' },
  paused: { icon: 'play', label: 'Play' },
  ended: { icon: 'refresh', label: 'Replay' },
} as const;

interface VideoControlsProps {
  state: PlaybackState;
  onAct: () => void;
  canRetry: boolean;
  hasFaded?: boolean;
}

/** What lies over the middle of the picture. */
export function VideoControls({ state, onAct, canRetry, hasFaded }: VideoControlsProps) {
  if (state === 'loading') {
    return (
      <View accessible role="progressbar" aria-label="Loading" style={styles.cover}>
        <ActivityIndicator aria-hidden size="large" color={color.inverse} />
      </View>
    );
  }
  if (state === 'failed') {
    return (
      <View style={[styles.cover, styles.failure]}>
        <AnnouncedText variant="bodyStrong" tone="inverse" align="center">
          {"We couldn't play this video."}
        </AnnouncedText>
        {canRetry && <RetryButton variant="quiet" size="small" icon="refresh" onPress={onAct} />}
      </View>
    );
  }

  const { icon, label } = BUTTONS[state];
  return (
    <Touchable label={label} style={styles.cover} onPress={onAct}>
      <Animated.View style={[styles.disc, { opacity: hasFaded ? 0 : 1 }, glide('opacity')]}>
        <Icon name={icon} size={28} tone="inverse" filled={icon !== 'refresh'} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  failure: { gap: space.md, padding: space.lg, backgroundColor: color.stage },
  disc: { padding: space.lg, borderRadius: radius.pill, backgroundColor: color.scrim },
});
