import AsyncStorage from '@react-native-async-storage/async-storage';

/** A place that keeps texts under keys. Every call may fail. */
export interface TextStore {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(keys: readonly string[]): Promise<void>;
}

/** What a full device has refused to store. Without the session in it, no request would succeed. */
const refused = new Map<string, string | null>();

async function change(keys: readonly string[], text: string | null, stored: Promise<void>) {
  try {
    await stored;
    keys.forEach((key) => refused.delete(key));
  } catch (error) {
    keys.forEach((key) => refused.set(key, text));
    throw error;
  }
}

/** A change that fails holds all the same, until the app ends. */
export const keyValueStore: TextStore = {
  async read(key) {
    const text = refused.get(key);
    return text === undefined ? AsyncStorage.getItem(key) : text;
  },
  write: (key, text) => change([key], text, AsyncStorage.setItem(key, text)),
  remove: (keys) => change(keys, null, AsyncStorage.multiRemove(keys)),
};
