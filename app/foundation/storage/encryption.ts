/*
 * Turns a value into encrypted JSON text and back; the salt travels inside the text.
 */
import { getRandomValues } from 'expo-crypto';
import { setting } from '@/foundation/settings';
import { decrypt, encrypt, SALT_LENGTH } from './saltedCipher';

/**
 * Read while the module loads, so a build without this setting fails at import.
 */
const passphrase = setting('MARVIX_STORAGE_PASSPHRASE');

export function encryptData(value: unknown): string {
  const salt = getRandomValues(new Uint8Array(SALT_LENGTH));
  return encrypt(JSON.stringify(value), passphrase, salt);
}

/** Throws when the text cannot be read back. */
export function decryptData(stored: string): unknown {
  return JSON.parse(decrypt(stored, passphrase));
}
