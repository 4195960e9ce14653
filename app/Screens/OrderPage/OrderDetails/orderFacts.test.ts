import { addressLines, paymentBrand, summaryRows } from './orderFacts';

it.each([
  ['12 Oak Lane, null, Austin', '12 Oak Lane, Austin'],
  ['3 Cronulla Street, Austin,', '3 Cronulla Street, Austin'],
  ['null,Austin', 'Austin'],
])('shows the street "%s" as "%s"', (street, shown) => {
  expect(addressLines({ street, street2: null, country: 'USA' })).toEqual([shown, 'USA']);
});

it.each([
  [{ storeCreditUsed: '0', Discount: '0.00' }, []],
  [{ storeCreditUsed: '0.00', Discount: '5.00' }, ['Discount']],
  [{ storeCreditUsed: '10.00' }, ['Store Credit Used']],
  [undefined, []],
])('adds to the summary of %j the rows %j', (summary, labels) => {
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
