export type SpeechFailure = 'refused' | 'nothingHeard' | 'unavailable';

export interface SpeechListener {
  /** The likeliest words; empty when the recogniser has none to offer. */
  onResult: (text: string) => void;
  /** The microphone is off. A result may still follow. */
  onQuiet: () => void;
  onFailure: (failure: SpeechFailure) => void;
}

export interface Listening {
  /** What has been said so far is still recognised. */
  stop: () => void;
  /** The listener hears nothing more. */
  cancel: () => void;
}

export const LOCALE = 'en-US';

/** Phones and browsers name their errors alike. */
export function failureOf(error: string): SpeechFailure {
  if (error === 'not-allowed') return 'refused';
  return error === 'no-speech' || error === 'speech-timeout' ? 'nothingHeard' : 'unavailable';
}
