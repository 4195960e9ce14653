/*
 * Checks what the picture-in-picture page plays on Android, and that a running stream shows no
 * buttons.
 */
import { screen } from '@testing-library/react-native';
import type { SubtitleTrack } from 'expo-video';
import { videoPlayer } from '@/testing/facilities/video';
import { openApp } from '@/testing/openApp';

test('on Android it plays the DASH stream, muted and with English subtitles', async () => {
  await openApp({ at: ['PipScreenLiveTV'] });
  const player = videoPlayer();
  // Spanish comes first, so a player that simply took the first track would fail the check for
  // English.
  await player.findSubtitles([{ language: 'es' }, { language: 'en' }] as SubtitleTrack[]);
  await player.load();

  expect(player).toMatchObject({ muted: true, playing: true, subtitleTrack: { language: 'en' } });
  expect(player.url).toMatch(/\/Content\/DASH_DASH\/Live\/channel\(ott\)\/master\.mpd$/);
  expect(screen.queryByRole('button')).toBeNull();
});
