/*
 * Plays the live stream in the full-screen player. It starts muted unless checkVideoMuteStatus is
 * exactly false, so a missing value means muted.
 */
import { FullScreenPlayerModule } from '@/components/video/FullScreenPlayerModule';
import { LIVE_STREAM_URL } from '@/features/onAir/liveStream';
import type { ScreenProps } from '@/foundation/navigation/routes';

export function FullScreenLiveTV({ params }: ScreenProps<'FullScreenLiveTV'>) {
  const startsMuted = params.checkVideoMuteStatus !== false;
  return <FullScreenPlayerModule playURL={LIVE_STREAM_URL} isLive startsMuted={startsMuted} />;
}
