import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { TextStore } from './keyValueStore';

/** The keychain on iOS, the keystore on Android. */
export const secureStore: TextStore = {
  read: (key) => getItemAsync(key),
  write: (key, text) => setItemAsync(key, text),
  async remove(keys) {
    await Promise.all(keys.map((key) => deleteItemAsync(key)));
  },
};
