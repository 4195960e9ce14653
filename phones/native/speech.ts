/* The module that turns speech into text. */
import type { Device } from './device.ts';
import { expoModule, NativeModule } from './expoObjects.ts';

export interface Recogniser {
  /** The shopper says this and falls silent. */
  hear(transcript: string): void;
  fail(error: 'no-speech' | 'network'): void;
}

const STARTING_MS = 100;

export function createSpeech(device: Device) {
  const { system, clock, shopper } = device;
  const events = new NativeModule();

  function end() {
    device.recogniser = undefined;
    events.emit('end', null);
  }

  function fail(error: string) {
    // Android has two events for it.
    if (error === 'no-speech' && system === 'android') events.emit('nomatch', null);
    events.emit('error', { error, message: error });
    end();
  }

  function listen() {
    events.emit('start', null);
    device.recogniser = {
      hear(transcript) {
        // iOS doesn't tell when the shopper falls silent.
        if (system === 'android') events.emit('speechend', null);
        events.emit('result', { results: [{ transcript }], isFinal: true });
        end();
      },
      fail,
    };
  }

  return expoModule(
    Object.assign(events, {
      async requestPermissionsAsync() {
        const granted = (await shopper.ask('microphone')) === 'allow';
        return { granted, status: granted ? 'granted' : 'denied' };
      },
      start: () => void clock.after(STARTING_MS, listen),
      stop: () => void clock.after(STARTING_MS, () => device.recogniser && end()),
      abort: () => void clock.after(1, () => fail('aborted')),
    }),
  );
}
