/*
 * Compares the cipher with texts that OpenSSL wrote, in both directions, and checks that foreign
 * or damaged texts throw.
 */
import { decrypt, encrypt } from './saltedCipher';

const passphrase = 'localShopStoragePassphrase000000';

// printf %s TEXT | openssl enc -aes-256-cbc -md md5 -a -A -pass pass:PASSPHRASE
describe.each([
  [
    '"jane@example.com"',
    passphrase,
    'U2FsdGVkX1+yyEN6C7hV7OlkyPb+jqWI5waQfohTiT6zGOXIyVpxJ8/6dY2EUT9X',
  ],
  [
    '"Grüße 💎 aus Köln"',
    passphrase,
    'U2FsdGVkX19U2JbVj5kLrx3Rw/kAQM7yqr9thff5IaJzbiTzQPttQVgBIxcy5O11',
  ],
  [
    '"14 characters."',
    passphrase,
    'U2FsdGVkX181xkxi+JtNIS2CDSmhsjW4iDcL7vcceIpeupuA1jgbzk6u4d4+N3su',
  ],
  ['""', passphrase, 'U2FsdGVkX1+g4DOk0JcpWNqwyz+2omsGv3o0vsgaAuQ='],
  ['"x"', 'Schlüssel', 'U2FsdGVkX1+u06WryJ7MlZhlDN60FXBSd+znr9qNQvE='],
])('%s', (text, phrase, fromOpenssl) => {
  // The 14 characters and their quotes fill a block of 16 bytes, so padding adds a whole second
  // block.
  test('is read from what OpenSSL wrote', () => {
    expect(decrypt(fromOpenssl, phrase)).toBe(text);
  });

  test('is written exactly as OpenSSL wrote it with the same salt', () => {
    // Bytes 0 to 7 are the header and 8 to 15 the salt, without which the same text could not be
    // produced again.
    const salt = Uint8Array.from(Buffer.from(fromOpenssl, 'base64').subarray(8, 16));

    expect(encrypt(text, phrase, salt)).toBe(fromOpenssl);
  });
});

// The rows fail at different steps: the cut one leaves 11 bytes after header and salt, which is no
// multiple of 16.
test.each([
  ['another passphrase', 'U2FsdGVkX1+u06WryJ7MlZhlDN60FXBSd+znr9qNQvE='],
  ['another header', 'V2FsdGVkX1+g4DOk0JcpWNqwyz+2omsGv3o0vsgaAuQ='],
  ['a cut block', 'U2FsdGVkX1+g4DOk0JcpWNqwyz+2omsGv3o0'],
  ['invalid UTF-8', 'U2FsdGVkX1/NgfHmga0Ofnr6VLzP6QP9siD1EGr5Z9E='],
  ['no Base64', '{"plain":true}'],
])('a text with %s is refused', (_, stored) => {
  expect(() => decrypt(stored, passphrase)).toThrow();
});
