import { act } from 'react';

type Listener = (event: unknown) => void;

const listeners = new Set<{ name: string; listener: Listener }>();
let state: 'idle' | 'listening' | 'recognising' = 'idle';
let microphone: 'granted' | 'refused' | 'broken' = 'granted';

function emit(name: string, event: unknown = null) {
  [...listeners].filter((each) => each.name === name).forEach(({ listener }) => listener(event));
}

function finish(name: string, event: unknown) {
  state = 'idle';
  emit(name, event);
  emit('end');
}

export const speechSdk = {
  ExpoSpeechRecognitionModule: {
    requestPermissionsAsync: async () => ({ granted: microphone !== 'refused' }),
    addListener(name: string, listener: Listener) {
      const entry = { name, listener };
      listeners.add(entry);
      return { remove: () => listeners.delete(entry) };
    },
    start() {
      if (microphone === 'broken') throw new Error('There is no recogniser on this phone.');
      state = 'listening';
      emit('start');
    },
    stop() {
      if (state === 'listening') state = 'recognising';
    },
    abort: () => finish('error', { error: 'aborted' }),
  },
};

export const isListening = () => state === 'listening';

/** The shopper falls silent and the recogniser answers. Nothing happens unless it was started. */
export async function say(...alternatives: string[]) {
  if (state === 'idle') return;
  await act(async () => {
    emit('speechend');
    finish('result', { results: alternatives.map((transcript) => ({ transcript })) });
  });
}

export async function failRecognition(error: 'no-speech' | 'network') {
  await act(async () => finish('error', { error }));
}

export function setMicrophone(condition: typeof microphone) {
  microphone = condition;
}

export function resetSpeech() {
  listeners.clear();
  state = 'idle';
  microphone = 'granted';
}
