import { memo, useRef } from 'react';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { LIVE_STREAM_URL } from './liveStream';

/** The channel in a 16:9 box. It starts muted. */
export const LiveTvPlayerModal = memo(function Player() {
  const { navigate } = useNavigate();
  // Full screen comes with sound, unless the shopper has turned it off here.
  const wasMutedByShopper = useRef(false);

  return (
    <VideoPlayer
      playURL={LIVE_STREAM_URL}
      isLive
      onMuteStatusChange={(muted) => {
        wasMutedByShopper.current = muted;
      }}
      onPressFullScreen={() =>
        navigate('FullScreenLiveTV', { checkVideoMuteStatus: wasMutedByShopper.current })
      }
    />
  );
});
