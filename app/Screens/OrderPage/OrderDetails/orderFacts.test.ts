/*
 * Checks how raw order fields become display lines: addresses, the optional summary rows and the
 * payment brand.
 */
import { addressLines, paymentBrand, summaryRows } from './orderFacts';

// In the first case "null, " is cut out before the town is split off. "Cronulla" contains the
// letters "null" but must survive, as only the whole word is removed.
it.each([
  ['12 Oak Lane, null, Austin, TX 78704', 'USA', ['12 Oak Lane', 'Austin, TX 78704']],
  ['12 Oak Lane, Apt 7, Austin, TX 78704', 'US', ['12 Oak Lane, Apt 7', 'Austin, TX 78704']],
  [
    '8 Elm Street, Toronto, ON M5V 2T6',
    'Canada',
    ['8 Elm Street', 'Toronto, ON M5V 2T6', 'Canada'],
  ],
  ['3 Cronulla Street, Austin,', 'United States', ['3 Cronulla Street, Austin']],
  ['null,Austin', undefined, ['Austin']],
])('shows the address "%s" in %s as %j', (street, country, lines) => {
  expect(addressLines({ street, street2: null, country })).toEqual(lines);
});

it.each([
  [{ storeCreditUsed: '0', Discount: '0.00' }, []],
  [{ storeCreditUsed: '0.00', Discount: '5.00' }, ['Discount']],
  [{ storeCreditUsed: '10.00' }, ['Store Credit Used']],
  [undefined, []],
])('adds to the summary of %j the rows %j', (summary, labels) => {
  // Skips the three fixed rows, subtotal, shipping and tax, which are there even without a
  // summary.
  expect(
    summaryRows(summary)
      .slice(3)
      .map(({ label }) => label),
  ).toEqual(labels);
});

it.each([
  ['PayPal', 'PayPal'],
  ['CreditCard', 'Visa'],
])('marks a payment by %s as %s', (paymentType, brand) => {
  expect(paymentBrand({ paymentType, creditCardType: 'Visa', lastCardDigit: '4242' })).toBe(brand);
});
