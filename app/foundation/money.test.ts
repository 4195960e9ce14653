/*
 * Checks how amounts in mixed forms are read into whole cents and written back as display text,
 * first one at a time, then added up, then as computed cents.
 */
import { formatCents, readCents, showAmount, sumCents, toDollars } from './money';

// The 1.005 row: times 100 it lands a hair under 100.5, and fixing six decimals restores the half,
// which rounds up to 101.
test.each([
  [19.99, 1999, '$19.99'],
  [19.5, 1950, '$19.50'],
  [1234567, 123456700, '$1,234,567'],
  ['1,234,567.5', 123456750, '$1,234,567.50'],
  [0.1 + 0.2 - 0.3, 0, '$0.00'],
  [-2.5, -250, '-$2.50'],
  [0, 0, '$0'],
  [1.005, 101, '$1.01'],
  ['59.98', 5998, '$59.98'],
  ['$19.99', 1999, '$19.99'],
  ['$$ 120', 12000, '$120'],
  ['1,299.00', 129900, '$1,299.00'],
  ['$.50', 50, '$0.50'],
  ['-$5.00', -500, '-$5.00'],
  ['$-5.00', -500, '-$5.00'],
  ['FREE', undefined, 'FREE'],
  ['$', undefined, ''],
  ['', undefined, ''],
  [NaN, undefined, ''],
  [null, undefined, ''],
  [undefined, undefined, ''],
])('%p is %p cents and shows as %p', (amount, cents, shown) => {
  expect(readCents(amount)).toBe(cents);
  expect(showAmount(amount)).toBe(shown);
});

test('amounts of every form add up without drift', () => {
  // 10 + 20 + 129900, while null and "FREE" add 0.
  expect(sumCents([0.1, '$0.20', '1,299.00', null, 'FREE'])).toBe(129930);
  expect(toDollars('$1,299.00')).toBe(1299);
});

test.each([
  [129950, '$1,299.50'],
  [1000 / 3, '$3.33'],
  [201 / 2, '$1.01'],
  [1290 * 0.35, '$4.52'],
  [-250, '-$2.50'],
  [-0.2, '$0.00'],
])('%p computed cents show as %p', (cents, shown) => {
  expect(formatCents(cents)).toBe(shown);
});
