/*
 * Defines the ways in which an entry can be kept, each a store paired with an encoding to text and
 * back. `createEntry` encodes before a write, decodes after a read and takes a decoded null for no
 * value.
 */
import { keyValueStore, type TextStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { decryptData, encryptData } from './encryption';

/** Where an entry is kept, and as what text. `decode` may throw. */
export interface Form {
  store: TextStore;
  encode(value: unknown): string;
  decode(text: string): unknown;
}

const held = new Map<string, string>();

const memoryStore: TextStore = {
  read: async (key) => held.get(key) ?? null,
  write: async (key, text) => void held.set(key, text),
  remove: async (keys) => keys.forEach((key) => held.delete(key)),
};

/** The secure store, which takes over what earlier versions left in the key-value store. */
const adoptingSecureStore: TextStore = {
  async read(key) {
    // The secure store comes first, so an older text cannot replace a newer one.
    const current = await secureStore.read(key);
    if (current !== null) return current;
    const former = await keyValueStore.read(key);
    // A move that fails is tried again at the next read.
    if (former !== null) await adoptingSecureStore.write(key, former).catch(() => {});
    return former;
  },
  async write(key, text) {
    await secureStore.write(key, text);
    // Only after the secure write has succeeded, or a failure would lose the sole copy.
    await keyValueStore.remove([key]);
  },
  async remove(keys) {
    // From both, or a text left behind would be adopted at the next read.
    await Promise.all([secureStore.remove(keys), keyValueStore.remove(keys)]);
  },
};

export const json: Form = {
  store: keyValueStore,
  encode: (value) => JSON.stringify(value),
  decode: (text) => JSON.parse(text),
};

export const plain: Form = {
  store: keyValueStore,
  encode: String,
  decode: (text) => (text === 'null' ? null : text),
};

export const encrypted: Form = { store: keyValueStore, encode: encryptData, decode: decryptData };

export const encryptedAsMember = (name: string): Form => ({
  store: keyValueStore,
  encode: (value) => encryptData({ [name]: value }),
  // `Object` lets a bare value or null through without an error: '42' has no such member and gives
  // undefined.
  decode: (text) => Object(decryptData(text))[name],
});

export const credential: Form = { store: secureStore, encode: String, decode: (text) => text };

/**
 * `store` has to follow the spread, or the one from `json` would win.
 */
export const jsonCredential: Form = { ...json, store: adoptingSecureStore };

export const memory: Form = { ...json, store: memoryStore };
