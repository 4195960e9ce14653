// The format of `openssl enc -aes-256-cbc -md md5 -a -A`, which existing installations have stored.
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const HEADER = 'Salted__';
export const SALT_LENGTH = 8;

const toBytes = (binary: string) => Uint8Array.from(binary, (byte) => byte.charCodeAt(0));
const toBinary = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');

/** Key and IV as OpenSSL's EVP_BytesToKey derives them with MD5 and one iteration. */
function cipherFor(passphrase: string, salt: Uint8Array) {
  const seed = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(seed);
  const second = md5(concatBytes(first, seed));
  const third = md5(concatBytes(second, seed));
  return cbc(concatBytes(first, second), third);
}

export function encrypt(text: string, passphrase: string, salt: Uint8Array): string {
  const ciphertext = cipherFor(passphrase, salt).encrypt(utf8ToBytes(text));
  return btoa(HEADER + toBinary(salt) + toBinary(ciphertext));
}

/** Throws on a text of another format, and on one that the passphrase does not open. */
export function decrypt(stored: string, passphrase: string): string {
  const binary = atob(stored);
  if (!binary.startsWith(HEADER)) throw new Error('Not a salted ciphertext.');
  const bytes = toBytes(binary.slice(HEADER.length));
  const cipher = cipherFor(passphrase, bytes.slice(0, SALT_LENGTH));
  return new TextDecoder('utf-8', { fatal: true }).decode(cipher.decrypt(bytes.slice(SALT_LENGTH)));
}
