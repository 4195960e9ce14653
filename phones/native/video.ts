import type { Device } from './device.ts';
import { expoModule, SharedObject, SharedRef } from './expoObjects.ts';

const LOADING_MS = 300;

export interface Player {
  playing: boolean;
  muted: boolean;
  released: boolean;
}

export function createVideo({ clock, network, players }: Device) {
  class VideoPlayer extends SharedObject implements Player {
    status = 'loading';
    playing = false;
    muted = false;
    availableSubtitleTracks = [];

    constructor(source?: { uri?: string }) {
      super();
      players.push(this);
      clock.after(LOADING_MS, () => void this.load(source?.uri));
    }

    private async load(url = '') {
      const response = await network.send({ method: 'GET', url, headers: {} });
      this.status = response && response.status < 400 ? 'readyToPlay' : 'error';
      this.emit('statusChange', { status: this.status });
    }

    play() {
      this.turn(true);
    }

    /** Also what the system does for a call, without the app's doing. */
    pause() {
      this.turn(false);
    }

    private turn(isPlaying: boolean) {
      if (isPlaying === this.playing) return;
      this.playing = isPlaying;
      clock.after(1, () => this.emit('playingChange', { isPlaying }));
    }

    replay() {}
  }

  return expoModule({ VideoPlayer, VideoThumbnail: SharedRef });
}
