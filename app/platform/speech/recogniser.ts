import { ExpoSpeechRecognitionModule as phone } from 'expo-speech-recognition';
import { failureOf, LOCALE, type Listening, type SpeechListener } from './speechListener';

/** Recognises one utterance, after asking for the microphone if it has to. */
export function recognise({ onResult, onQuiet, onFailure }: SpeechListener): Listening {
  let stage: 'asking' | 'starting' | 'running' | 'over' = 'asking';
  let subscriptions: { remove: () => void }[] = [];

  function close() {
    stage = 'over';
    subscriptions.forEach((subscription) => subscription.remove());
  }

  function end(tell: () => void) {
    if (stage === 'over') return;
    close();
    tell();
  }

  function stop() {
    if (stage === 'asking') close();
    if (stage !== 'over') phone.stop();
    onQuiet();
  }

  function cancel() {
    const hasStarted = stage === 'starting' || stage === 'running';
    close();
    if (hasStarted) phone.abort();
  }

  // All utterances share these events: the abort and the end of the last one may still arrive.
  const subscribe = () => [
    phone.addListener('start', () => void (stage = 'running')),
    phone.addListener('speechend', stop),
    phone.addListener('result', ({ results }) => onResult(results[0]?.transcript ?? '')),
    phone.addListener('nomatch', () => end(() => onFailure('nothingHeard'))),
    phone.addListener('error', ({ error }) => {
      if (error !== 'aborted') end(() => onFailure(failureOf(error)));
    }),
    phone.addListener('end', () => {
      if (stage === 'running') end(onQuiet);
    }),
  ];

  async function start() {
    const { granted } = await phone.requestPermissionsAsync();
    if (!granted) end(() => onFailure('refused'));
    if (stage === 'over') return;
    stage = 'starting';
    subscriptions = subscribe();
    phone.start({ lang: LOCALE, interimResults: false, iosTaskHint: 'search' });
  }

  start().catch(() => end(() => onFailure('unavailable')));
  return { stop, cancel };
}
