import { correctClock } from '@/foundation/clock';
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

it('a token lasts as long as the back end says, on a phone whose clock is ahead', () => {
  const phone = (NOW_S + 3600) * 1000;
  jest.spyOn(Date, 'now').mockReturnValue(phone);
  expect(expiresSoon(token({ exp: NOW_S + 1800 }))).toBe(true);

  correctClock(new Date(NOW_S * 1000).toUTCString(), phone);
  expect(expiresSoon(token({ exp: NOW_S + 1800 }))).toBe(false);
});
