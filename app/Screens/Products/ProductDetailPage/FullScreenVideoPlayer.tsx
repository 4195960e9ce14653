/*
 * Hands the video address from the route to the full-screen player, which does everything else.
 */
import { FullScreenPlayerModule } from '@/components/video/FullScreenPlayerModule';
import type { ScreenProps } from '@/foundation/navigation/routes';

export function FullScreenVideoPlayer({ params }: ScreenProps<'FullScreenVideoPlayer'>) {
  return <FullScreenPlayerModule playURL={params.video} />;
}
