import { getRandomValues } from 'expo-crypto';

/** A random version-4 UUID. Built by hand, because browsers offer theirs only over HTTPS. */
export function newUuid() {
  const bytes = Array.from(getRandomValues(new Uint8Array(16)), (byte, index) => {
    if (index === 6) return (byte & 0x0f) | 0x40;
    if (index === 8) return (byte & 0x3f) | 0x80;
    return byte;
  });
  const digits = bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
