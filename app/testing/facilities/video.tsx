import { act } from '@testing-library/react-native';
import type { SubtitleTrack, VideoPlayerStatus } from 'expo-video';
import { useEffect, useState } from 'react';

type Listener = (event: { status: VideoPlayerStatus }) => void;

/** A player that loads, ends or fails only when a test says so. */
class Player {
  status: VideoPlayerStatus = 'loading';
  muted = false;
  playing = false;
  replays = 0;
  availableSubtitleTracks: SubtitleTrack[] = [];
  subtitleTrack: SubtitleTrack | null = null;
  private listeners = new Set<{ event: string; listener: Listener }>();

  readonly url: string;
  constructor(url: string) {
    this.url = url;
  }

  play = () => void (this.playing = true);
  pause = () => void (this.playing = false);
  replay = () => void (this.replays += 1);

  addListener(event: string, listener: Listener) {
    const subscription = { event, listener };
    this.listeners.add(subscription);
    return { remove: () => this.listeners.delete(subscription) };
  }

  load = () => this.emit('statusChange', 'readyToPlay');
  fail = () => this.emit('statusChange', 'error');
  end = () => this.emit('playToEnd', 'idle');

  findSubtitles(tracks: SubtitleTrack[]) {
    this.availableSubtitleTracks = tracks;
    return this.emit('availableSubtitleTracksChange', this.status);
  }

  private async emit(name: string, status: VideoPlayerStatus) {
    this.status = status;
    const hearing = [...this.listeners].filter(({ event }) => event === name);
    await act(async () => hearing.forEach(({ listener }) => listener({ status })));
  }
}

const mounted = new Set<Player>();

function useVideoPlayer(url: string, setUp: (player: Player) => void) {
  const [player] = useState(() => {
    const created = new Player(url);
    setUp(created);
    return created;
  });
  useEffect(() => {
    mounted.add(player);
    return () => void mounted.delete(player);
  }, [player]);
  return player;
}

export const videoSdk = { useVideoPlayer, VideoView: () => null };

/** The player that was mounted last. */
export function videoPlayer() {
  const player = [...mounted].at(-1);
  if (!player) throw new Error('No video is on show.');
  return player;
}
