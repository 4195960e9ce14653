import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { PlaybackState } from './usePlayback';

const FADE_AFTER_MS = 4500;

const BUTTONS = {
  playing: { icon: 'pause', label: 'Pause' },
  paused: { icon: 'play', label: 'Play' },
  ended: { icon: 'refresh', label: 'Replay' },
} as const;

interface VideoControlsProps {
  state: PlaybackState;
  onAct: () => void;
  canRetry: boolean;
}

/** What lies over the middle of the picture. */
export function VideoControls({ state, onAct, canRetry }: VideoControlsProps) {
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
        {canRetry && (
          <Button title="Try Again" variant="quiet" size="small" icon="refresh" onPress={onAct} />
        )}
      </View>
    );
  }
  return <PlayButton key={state} state={state} onAct={onAct} />;
}

/** Fades while the video plays; the first tap after that only brings it back. */
function PlayButton({ state, onAct }: { state: keyof typeof BUTTONS; onAct: () => void }) {
  const [hasFaded, setHasFaded] = useState(false);
  const { icon, label } = BUTTONS[state];

  useEffect(() => {
    if (state !== 'playing' || hasFaded) return;
    const fading = setTimeout(() => setHasFaded(true), FADE_AFTER_MS);
    return () => clearTimeout(fading);
  }, [state, hasFaded]);

  return (
    <Touchable
      label={hasFaded ? 'Show controls' : label}
      style={styles.cover}
      onPress={() => (hasFaded ? setHasFaded(false) : onAct())}
    >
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
