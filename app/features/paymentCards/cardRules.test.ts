import { brandOfNumber, cardProblem, isRefusedBrand, yearsFrom } from './cardRules';

beforeAll(() => jest.useFakeTimers({ now: new Date(2027, 5, 15) }));
afterAll(() => jest.useRealTimers());

it.each([
  ['4111-1111', 'visa', false],
  ['2221 00', 'mastercard', false],
  ['37', 'american-express', false],
  ['6011', 'discover', false],
  ['3530', undefined, true],
  ['3', undefined, false],
  ['', undefined, false],
])('takes "%s" for %s', (number, brand, isRefused) => {
  expect([brandOfNumber(number), isRefusedBrand(number)]).toEqual([brand, isRefused]);
});

const CARD = { cardName: 'A', cardNumber: '41', type: 'visa', month: '06', year: '2027', cvv: '1' };

it.each([
  [{}, undefined],
  [{ year: yearsFrom(2027).at(-1) }, undefined],
  [{ month: '05' }, 'Invalid Expiry Date'],
  [{ cardName: '', cvv: '' }, 'CardName is not allowed to be empty'],
  [{ type: '', month: '' }, 'CardType is not allowed to be empty'],
  [{ month: '', cvv: '' }, 'month is not allowed to be empty'],
  [{ month: '05', cvv: '' }, 'cvv is not allowed to be empty'],
])('finds in a card with %j: %s', (changes, problem) => {
  expect(cardProblem({ ...CARD, ...(changes as object) })).toBe(problem);
});
