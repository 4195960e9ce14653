/*
 * Checks, as two tables of cases, which tab the navigation parameters open and how the time left
 * to pay is written.
 */
import type { CartParams } from '@/foundation/navigation/params/cart';
import type { AuctionCartLine } from '@/foundation/records/cart';
import { tabFor, timeLeftToPay } from './cartRules';

// An explicit `cartType` wins: 'ProductDetail' alone would open 'auction', but not together with
// 'fpc'.
test.each<[CartParams, string]>([
  [{}, 'fpc'],
  [{ screen: 'Home' }, 'fpc'],
  [{ screen: 'auction' }, 'auction'],
  [{ screen: 'ProductDetail', cartType: 'fpc' }, 'fpc'],
  [{ screen: 'ProductDetail', cartType: 'auction' }, 'auction'],
  [{ screen: 'PaymentOrder' }, 'auction'],
])('%j opens the tab %s', (params, tab) => {
  expect(tabFor(params)).toBe(tab);
});

// The first deadline is 7509.9 seconds after noon, floored to 7509; the third floors to 0 and
// gives no text.
test.each([
  ['2027-03-09T14:05:09.900Z', '02H : 05M : 09S'],
  ['2027-03-13T16:00:00Z', '100H : 00M : 00S'],
  ['2027-03-09T12:00:00.900Z', undefined],
  ['2027-03-09T11:00:00Z', undefined],
  ['soon', undefined],
  [undefined, undefined],
])('at noon, a deadline of %s leaves %s', (expirationTime, text) => {
  const line = { product: { expirationTime } } as AuctionCartLine;
  // Months count from 0 in `Date.UTC`, so 2 is March.
  expect(timeLeftToPay(line, Date.UTC(2027, 2, 9, 12))).toBe(text);
});
