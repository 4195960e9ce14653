import { firstFailure } from '@/components/fields/checks';
import { acceptedBrand, brandOfNumber, expiryFields, expiryOf, yearsFrom } from './cardRules';

beforeAll(() => jest.useFakeTimers({ now: new Date(2027, 5, 15) }));
afterAll(() => jest.useRealTimers());

it.each([
  ['4111-1111', 'visa', true],
  ['2221 00', 'mastercard', true],
  ['37', 'american-express', true],
  ['6011', 'discover', true],
  ['3530', undefined, false],
  ['3', undefined, true],
  ['', undefined, true],
])('takes "%s" for %s', (number, brand, isAccepted) => {
  const passes = acceptedBrand.passes(number, {});
  expect([brandOfNumber(number), passes]).toEqual([brand, isAccepted]);
});

it.each([
  ['06', '2027', undefined],
  ['06', yearsFrom(2027).at(-1) ?? '', undefined],
  ['05', '2027', 'Invalid Expiry Date'],
  ['', '2027', undefined],
  ['05', '', 'Year is not allowed to be empty'],
])('finds in the expiry date %s/%s: %s', (month, year, problem) => {
  expect(firstFailure(expiryFields().year.checks, year, { month, year })).toBe(problem);
});

it.each([
  ['06', '2027', 'Expires 06/2027', false],
  [5, 27, 'Expired 05/2027', true],
  ['', null, undefined, undefined],
])('reads a saved expiry date of %p/%p as "%s"', (expiryMonth, expiryYear, text, hasPassed) => {
  const card = { expiryMonth, expiryYear } as Parameters<typeof expiryOf>[0];
  expect(expiryOf(card)).toEqual(text && { text, hasPassed });
});
