import { act } from '@testing-library/react-native';
import type { SubtitleTrack, VideoPlayerStatus } from 'expo-video';
import { useEffect, useState } from 'react';

type Listener = (event: { status: VideoPlayerStatus; isPlaying: boolean }) => void;

/** A player that loads, ends, fails or is interrupted only when a test says so. */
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

  play = () => this.setPlaying(true);
  pause = () => this.setPlaying(false);
  replay = () => void (this.replays += 1);

  addListener(event: string, listener: Listener) {
    const subscription = { event, listener };
    this.listeners.add(subscription);
    return { remove: () => this.listeners.delete(subscription) };
  }

  load = () => this.emit('statusChange', 'readyToPlay');
  fail = () => this.emit('statusChange', 'error');
  end = () => this.emit('playToEnd', 'idle');
  /** The system pauses it, as for a call. */
  interrupt = () => act(async () => this.setPlaying(false));
  /** It waits for data, for so short a time that the app hears of it afterwards. */
  stall = () =>
    act(async () => {
      this.setPlaying(false);
      this.setPlaying(true);
    });

  private setPlaying(isPlaying: boolean) {
    if (isPlaying === this.playing) return;
    this.playing = isPlaying;
    // Reported late, as on a phone.
    const event = { status: this.status, isPlaying };
    queueMicrotask(() => this.hearing('playingChange').forEach(({ listener }) => listener(event)));
  }

  findSubtitles(tracks: SubtitleTrack[]) {
    this.availableSubtitleTracks = tracks;
    return this.emit('availableSubtitleTracksChange', this.status);
  }

  private async emit(name: string, status: VideoPlayerStatus) {
    this.status = status;
    const event = { status, isPlaying: this.playing };
    await act(async () => this.hearing(name).forEach(({ listener }) => listener(event)));
  }

  private hearing = (name: string) => [...this.listeners].filter(({ event }) => event === name);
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
