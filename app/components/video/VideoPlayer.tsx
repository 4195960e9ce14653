import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconButton } from '@/components/basics/IconButton';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';
import { Video } from '@/platform/video/Video';
import { useFadingControls } from './useFadingControls';
import { usePlayback } from './usePlayback';
import { VideoControls } from './VideoControls';

export interface VideoPlayerProps extends Pick<ViewProps, 'style'> {
  /** Give the player a new `key` with another address. */
  playURL?: string;
  isLive?: boolean;
  /** It fills the screen, and its button leaves it. Otherwise it is a 16:9 box. */
  isFullOrientation?: boolean;
  /** Without it there is no such button. */
  onPressFullScreen?: () => void;
  startsMuted?: boolean;
  onMuteStatusChange?: (muted: boolean) => void;
}

/** A video or a live stream, with its controls. */
export function VideoPlayer({
  playURL,
  isLive,
  isFullOrientation = false,
  onPressFullScreen,
  startsMuted = true,
  onMuteStatusChange,
  style,
}: VideoPlayerProps) {
  const { state, act, attempt, isAttached, videoProps } = usePlayback(playURL, {
    isLive,
    isAskedFor: isFullOrientation,
  });
  const { hasFaded, wakers, unlessFaded } = useFadingControls(state === 'playing');
  const [muted, setMuted] = useState(startsMuted);

  function toggleSound() {
    setMuted(!muted);
    onMuteStatusChange?.(!muted);
  }

  return (
    <View style={[styles.player, isFullOrientation ? styles.full : styles.box, style]} {...wakers}>
      {playURL && isAttached ? (
        <Video key={attempt} url={playURL} muted={muted} {...videoProps} />
      ) : null}
      <VideoControls
        state={state}
        hasFaded={hasFaded}
        canRetry={Boolean(playURL)}
        onAct={unlessFaded(act)}
      />
      <Animated.View
        style={[
          styles.bar,
          { padding: isFullOrientation ? space.lg : space.sm, opacity: hasFaded ? 0 : 1 },
          glide('opacity'),
        ]}
      >
        {onPressFullScreen && (
          <IconButton
            icon={isFullOrientation ? 'shrink' : 'expand'}
            label={isFullOrientation ? 'Leave full screen' : 'Full screen'}
            {...overPicture}
            onPress={unlessFaded(onPressFullScreen)}
          />
        )}
        <IconButton
          icon={muted ? 'volumeOff' : 'volume'}
          label={muted ? 'Turn sound on' : 'Turn sound off'}
          {...overPicture}
          onPress={unlessFaded(toggleSound)}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { overflow: 'hidden', backgroundColor: color.stage },
  box: { width: '100%', aspectRatio: 16 / 9 },
  full: { flex: 1 },
  bar: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
  button: { borderRadius: radius.pill, backgroundColor: color.scrim },
});

const overPicture = { tone: 'inverse', size: 20, style: styles.button } as const;
