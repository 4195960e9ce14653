import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { color } from '@/foundation/theme/tokens';
import { onEscape } from '@/platform/backKey';
import { lockLandscape, lockPortrait } from '@/platform/orientation';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

/** A whole screen for a video, in landscape. However it is left, the phone returns to portrait. */
export function FullScreenPlayerModule(
  video: Pick<VideoPlayerProps, 'playURL' | 'isLive' | 'startsMuted'>,
) {
  const { goBack } = useNavigate();

  useOnFocus(() => {
    lockLandscape();
    return () => lockPortrait();
  });
  useHardwareBack(goBack);
  useOnFocus(() => onEscape(goBack));

  return (
    <SafeAreaView style={styles.stage}>
      <VideoPlayer key={video.playURL} {...video} isFullOrientation onPressFullScreen={goBack} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ stage: { flex: 1, backgroundColor: color.stage } });
