import { failureOf, LOCALE, type Listening, type SpeechListener } from './speechListener';

/** As much of the Web Speech API as is used here. TypeScript does not describe it. */
interface BrowserRecognition {
  lang: string;
  start: () => void;
  stop: () => void;
  abort: () => void;
  onresult?: (event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void;
  onerror?: (event: { error: string }) => void;
  onnomatch?: () => void;
  onspeechend?: () => void;
  onend?: () => void;
}

type Browser = Partial<
  Record<'SpeechRecognition' | 'webkitSpeechRecognition', new () => BrowserRecognition>
>;

/** Recognises one utterance. The browser asks for the microphone by itself. */
export function recognise(given: SpeechListener): Listening {
  const { SpeechRecognition, webkitSpeechRecognition } = globalThis as Browser;
  const Recognition = SpeechRecognition ?? webkitSpeechRecognition;
  if (!Recognition) {
    given.onFailure('unavailable');
    return { stop() {}, cancel() {} };
  }

  let listener: SpeechListener | undefined = given;
  const recognition = new Recognition();

  function stop() {
    recognition.stop();
    listener?.onQuiet();
  }

  function cancel() {
    listener = undefined;
    recognition.abort();
  }

  recognition.lang = LOCALE;
  recognition.onspeechend = stop;
  recognition.onresult = ({ results }) => listener?.onResult(results[0]?.[0]?.transcript ?? '');
  recognition.onnomatch = () => listener?.onFailure('nothingHeard');
  recognition.onerror = ({ error }) => listener?.onFailure(failureOf(error));
  recognition.onend = () => listener?.onQuiet();
  try {
    recognition.start();
  } catch {
    given.onFailure('unavailable');
  }
  return { stop, cancel };
}
