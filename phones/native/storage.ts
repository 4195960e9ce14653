/* What the app keeps on the phone. It outlasts the app's process. */
import type { Device } from './device.ts';
import { expoModule } from './expoObjects.ts';

type Callback = (errors: { message: string }[] | null, result?: unknown) => void;

/** The module behind AsyncStorage. */
export function createKeyValueStore(device: Device) {
  const { stored, complain } = device;
  const answer = (callback: Callback, result?: unknown) =>
    void Promise.resolve().then(() => callback(null, result));

  return {
    multiGet(keys: string[], callback: Callback) {
      const found = keys.map((key) => [key, stored.get(key) ?? null]);
      answer(callback, found);
    },
    multiSet(pairs: [string, unknown][], callback: Callback) {
      if (device.isFull) return callback([{ message: 'database or disk is full' }]);
      for (const [key, value] of pairs) {
        if (typeof value === 'string') stored.set(key, value);
        else complain(`AsyncStorage takes only text, not ${value} for "${key}"`);
      }
      answer(callback);
    },
    multiRemove(keys: string[], callback: Callback) {
      keys.forEach((key) => stored.delete(key));
      answer(callback);
    },
    getAllKeys: (callback: Callback) => answer(callback, [...stored.keys()]),
  };
}

/** The keychain on iOS, the keystore on Android. */
export const createSecureStore = ({ secrets, complain }: Device) =>
  expoModule({
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    async setValueWithKeyAsync(value: unknown, key: string) {
      if (!/^[\w.-]+$/.test(key)) complain(`The secure store refuses the key "${key}"`);
      if (typeof value === 'string') secrets.set(key, value);
      else complain(`The secure store takes only text, not ${value} for "${key}"`);
    },
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  });
