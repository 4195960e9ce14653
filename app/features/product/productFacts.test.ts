/*
 * Pins down the texts that productFacts derives from loosely filled records, where undefined means
 * that there is nothing to show. Its tables feed in numbers, ready texts and missing values,
 * because records may bring an amount or a saving in any of these forms.
 */
import {
  badgeOf,
  detailedSavingOf,
  instalmentsText,
  listedSavingOf,
  priceText,
  retailValueOf,
  wasPriceOf,
} from './productFacts';

// The retail value is the price text less its first character, so 19.5 gives "$19.50" and then
// "19.50".
test.each([
  [19.5, '$19.50', '19.50'],
  ['$1,299.00', '$1,299.00', '1,299.00'],
  [0, undefined, undefined],
  [-5, undefined, undefined],
  ['soon', undefined, undefined],
  [null, undefined, undefined],
])('the amount %p reads %p as a price and %p as a retail value', (amount, price, retailValue) => {
  expect(priceText(amount)).toBe(price);
  expect(retailValueOf({ price: { original: amount } })).toBe(retailValue);
});

test('only a clearance item has a was-price, with or without a current price', () => {
  // The current price of 0 must not matter: wasPriceOf reads just the flag and preSaleValue.
  const price = { current: 0, sale: { preSaleValue: 79.9 } };
  expect(wasPriceOf({ price, isClearance: true })).toBe('$79.90');
  expect(wasPriceOf({ price, isClearance: false })).toBeUndefined();
  expect(wasPriceOf({ price: { current: 5 }, isClearance: true })).toBeUndefined();
});

test.each([
  [35, '35%', undefined],
  ['35%', undefined, '35%'],
  [0, undefined, undefined],
  ['', undefined, undefined],
])('a saving of %p reads %p on a card and %p on the page', (savedPercentage, card, page) => {
  // Both readers share one field and go by its type: Number('35%') is NaN, so a card shows nothing
  // for it.
  const product = { price: { sale: { savedPercentage } } };
  expect([listedSavingOf(product), detailedSavingOf(product)]).toEqual([card, page]);
});

// A missing status counts as valid; false withdraws the offer.
test.each([
  [{ count: 4, price: 17.5 }, '4 X $17.50*'],
  [{ count: 3, price: '$20.00', status: true }, '3 X $20.00*'],
  [{ count: 3, price: 20, status: false }, undefined],
  [{ count: 0, price: 20 }, undefined],
  [undefined, undefined],
])('the instalment offer %j reads %p', (offer, text) => {
  expect(instalmentsText(offer)).toBe(text);
});

test('"Null" and an empty text are no badge', () => {
  const badges = ['New', 'Null', '', null].map((badge) => badgeOf({ badge }));
  expect(badges).toEqual(['New', undefined, undefined, undefined]);
});
