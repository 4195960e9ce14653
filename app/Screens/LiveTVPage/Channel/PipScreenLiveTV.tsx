/*
 * Plays the live stream in a page of its own, with `usePlayback` deciding when the video is
 * mounted and which controls are needed.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { usePlayback } from '@/components/video/usePlayback';
import { VideoControls } from '@/components/video/VideoControls';
import { LIVE_STREAM_URL } from '@/features/onAir/liveStream';
import { color, space } from '@/foundation/theme/tokens';
import { isAndroid } from '@/platform/device';
import { Video } from '@/platform/video/Video';

/** The muted stream alone. It has controls only to start a stream that has stopped. */
export function PipScreenLiveTV() {
  // A new `attempt` changes the key below, so React replaces the video instead of reusing a
  // stopped one. `videoProps` is spread last and would win over the properties set before it.
  // Controls also show in states such as loading, since the test is for anything but `playing`.
  const { state, act, attempt, isAttached, videoProps } = usePlayback(LIVE_STREAM_URL, {
    isLive: true,
  });
  return (
    <SafeAreaView style={styles.stage}>
      <View style={styles.picture}>
        {isAttached && (
          <Video
            key={attempt}
            url={LIVE_STREAM_URL}
            muted
            subtitles={isAndroid ? 'en' : undefined}
            {...videoProps}
          />
        )}
        {state !== 'playing' && <VideoControls state={state} onAct={act} canRetry />}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'center', backgroundColor: color.stage },
  picture: { height: '95%', marginHorizontal: space.xs },
});
