import { decryptData, encryptData } from '@/foundation/storage/encryption';
import { keyValueStore, type TextStore } from './keyValueStore';

const apart = (key: string) => `credential:${key}`;

/** Browsers have no keychain, so credentials get the next best: the encryption of personal values. */
export const secureStore: TextStore = {
  async read(key) {
    const stored = await keyValueStore.read(apart(key));
    return stored === null ? null : String(decryptData(stored));
  },
  write: (key, text) => keyValueStore.write(apart(key), encryptData(text)),
  remove: (keys) => keyValueStore.remove(keys.map(apart)),
};
