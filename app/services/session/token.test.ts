import { expiresSoon } from './token';

const NOW_S = 1_800_000_000;
// The name makes the encoding use the URL-safe letters and lack its padding.
const token = (claims: object) =>
  `h.${Buffer.from(JSON.stringify({ name: 'Zoë ???>>>~~~', ...claims })).toString('base64url')}.s`;

it.each([
  ['300 seconds ahead', token({ exp: NOW_S + 300 }), true],
  ['301 seconds ahead', token({ exp: NOW_S + 301 }), false],
  ['expired, behind "Bearer "', `Bearer ${token({ exp: NOW_S - 1 })}`, true],
  ['without an expiry', token({}), false],
  ['without a second part', 'garbled', false],
  ['that is not Base64', 'a.***.c', false],
  ['that is not JSON', 'a.bm9wZQ.c', false],
  ['that is absent', undefined, false],
])('a token %s', (_name, text, expected) => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW_S * 1000 + 999);

  expect(expiresSoon(text)).toBe(expected);
});
