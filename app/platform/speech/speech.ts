import { recognise } from './recogniser';
import type { Listening, SpeechListener } from './speechListener';

let cancelCurrent: (() => void) | undefined;

/** There is one recogniser: whoever asks takes it from the listener before, and no one else. */
export function listenToSpeech(listener: SpeechListener): Listening {
  cancelCurrent?.();
  const listening = recognise(listener);

  function cancel() {
    if (cancelCurrent !== cancel) return;
    cancelCurrent = undefined;
    listening.cancel();
    listener.onQuiet();
  }

  cancelCurrent = cancel;
  return { cancel, stop: () => void (cancelCurrent === cancel && listening.stop()) };
}
