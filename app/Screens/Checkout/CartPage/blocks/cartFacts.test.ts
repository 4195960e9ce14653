/*
 * Pins down how cart figures are read from responses and from typed text: the amount due, the
 * summary rows, the delivery choice and the store credit. The carts hold just the fields that each
 * helper reads.
 */
import type { CartData } from '@/foundation/records/cart';
import {
  amountDueOf,
  deliveryChoiceOf,
  hasStoreCredit,
  readCreditAmount,
  summaryRowsOf,
  todaysPaymentOf,
} from './cartFacts';

// Only an explicit false makes a cart mixed, so an undefined flag beside a true one keeps the
// shorter note.
test.each([
  [[false], '$99.00', undefined],
  [[true, undefined], '$24.99', '(1st EMI + S&H + Taxes)'],
  [[true, false], '$24.99', '(Sub total non SV + 1st EMI + S&H + Taxes)'],
])('with instalment lines %j, %s is due', (flags, amount, note) => {
  const cart = {
    products: flags.map((isSvEntry) => ({ isSvEntry })),
    orderSummary: { formattedTotalPrice: '$99.00', fullPayableAmount: '24.99' },
  } as CartData;
  expect(amountDueOf(cart)).toBe(amount);
  expect(todaysPaymentOf(cart)?.note).toBe(note);
});

// The second case drops every row: two hidden zero values, a null amount, and `constructor`, which
// must not match an inherited property.
test.each([
  [
    { 'S&H': '$0.00', Discount: '-$5.00', storeCreditUsed: '12.50', SubTotal: '$9.00' },
    ['Shipping & Handling $0.00', 'Discount -$5.00', 'Store Credit Used $12.50', 'Subtotal $9.00'],
  ],
  [{ Discount: '$0.00', storeCreditUsed: '0', Tax: null, constructor: '$1.00' }, []],
])('the summary %j has the rows %j', (summary, rows) => {
  const shown = summaryRowsOf(summary as object).map(({ label, amount }) => `${label} ${amount}`);
  expect(shown).toEqual(rows);
});

// Mode 'a' is in both `us` and `ca`, and the later list wins. `toBe` checks that it is that very
// array.
test('the delivery modes on offer are those beside the last match', () => {
  const mode = (id: string) => ({ id, name: id, description: null });
  const shippingData = { us: [mode('a')], ca: [mode('a'), mode('b')], uk: [mode('c')] };
  expect(deliveryChoiceOf({ deliveryMode: 'a', shippingData })?.modes).toBe(shippingData.ca);
  expect(deliveryChoiceOf({ deliveryMode: 'z', shippingData })).toBeUndefined();
});

test.each([
  ['$0.99', false],
  [undefined, false],
  ['$1.00', true],
  ['$1,000.00', true],
])('a balance of %j can be spent: %j', (storeCredit, canBeSpent) => {
  expect(hasStoreCredit({ storeCredit })).toBe(canBeSpent);
});

// A comma before three digits separates thousands, so '$ 1,250.00' gives 1250, while the one in
// '12,50' becomes a decimal point. A third decimal is rejected, not rounded.
test.each([
  ['0', 0],
  [' 12.50 ', 12.5],
  ['.5', 0.5],
  ['', undefined],
  ['.', undefined],
  ['1.2.3', undefined],
  ['-5', undefined],
  ['1e3', undefined],
  ['$12.50', 12.5],
  ['12,50', 12.5],
  ['$ 1,250.00', 1250],
  ['12.505', undefined],
])('the typed credit %j is %j', (typed, amount) => {
  expect(readCreditAmount(typed)).toBe(amount);
});
