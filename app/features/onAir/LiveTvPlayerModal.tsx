import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, size } from '@/foundation/theme/tokens';
import { LIVE_STREAM_URL } from './liveStream';

/** The channel in a 16:9 box. It starts muted. */
export const LiveTvPlayerModal = memo(function Player() {
  const { navigate } = useNavigate();
  // Full screen comes with sound, unless the shopper has turned it off here.
  const wasMutedByShopper = useRef(false);

  return (
    <View style={styles.stage}>
      <VideoPlayer
        playURL={LIVE_STREAM_URL}
        isLive
        style={styles.player}
        onMuteStatusChange={(muted) => {
          wasMutedByShopper.current = muted;
        }}
        onPressFullScreen={() =>
          navigate('FullScreenLiveTV', { checkVideoMuteStatus: wasMutedByShopper.current })
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  stage: { alignItems: 'center', backgroundColor: color.stage },
  // Any wider, and it would push the item on air out of a laptop's window.
  player: { maxWidth: size.column },
});
