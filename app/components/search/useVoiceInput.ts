import { useRef, useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showSnackbar } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { listenToSpeech } from '@/platform/speech/speech';
import type { Listening, SpeechFailure } from '@/platform/speech/speechListener';

const FAILURE_TEXTS: Record<SpeechFailure, string> = {
  refused: 'To search by voice, please allow the microphone in your settings.',
  nothingHeard: "Sorry, we didn't catch that. Please try again.",
  unavailable: "Voice search isn't available right now. Please type your search.",
};

/** Speech to text for a search bar. It tells the shopper of failures and ends with the screen's focus. */
export function useVoiceInput(onResult: (text: string) => void) {
  const [isRecording, setIsRecording] = useState(false);
  const listening = useRef<Listening>(undefined);
  const latestOnResult = useLatest(onResult);

  const cancel = () => listening.current?.cancel();
  useOnFocus(() => cancel);

  function start() {
    cancel();
    setIsRecording(true);
    listening.current = listenToSpeech({
      onQuiet: () => setIsRecording(false),
      onResult(text) {
        cancel();
        latestOnResult.current(text);
      },
      onFailure(failure) {
        setIsRecording(false);
        showSnackbar(FAILURE_TEXTS[failure], { length: 'long' });
      },
    });
  }

  return { isRecording, start, stop: () => listening.current?.stop(), cancel };
}

export type VoiceInput = ReturnType<typeof useVoiceInput>;
