import {
  capitalizeAndRemoveSpaces,
  capitalizeFirstLetter,
  cleanHTML,
  countOf,
  FormatPaymentCardNumber,
} from './text';

test.each([
  ['a&nbsp;b', 'ab'],
  ['<p class="x">\n &nbsp;</p><p>Gold</p>', '<p>Gold</p>'],
  ['<div><p> <b></b> </p></div>', ''],
  ['<P></p><br/><pre></p>', '<P></p><br/><pre></p>'],
  [undefined, ''],
])('%p is cleaned to %p', (html, cleaned) => {
  expect(cleanHTML(html)).toBe(cleaned);
});

test.each([
  ['4111 1111 1111 1234', '**** **** **** 1234'],
  ['378282246310005', '**** **** **** 005'],
  ['4111', '**** **** ****'],
  ['', ''],
])('the card number %p shows as %p', (cardNumber, masked) => {
  expect(FormatPaymentCardNumber(cardNumber)).toBe(masked);
});

test('capitals', () => {
  expect(['american-eXpress', ''].map(capitalizeFirstLetter)).toEqual(['American-eXpress', '']);
  expect(capitalizeAndRemoveSpaces(' Rings &\tBands')).toBe('RINGS&BANDS');
});

test('counts', () => {
  expect([0, 1, '1', 12, 1234567].map((count) => countOf(count, 'Bid'))).toEqual([
    '0 Bids',
    '1 Bid',
    '1 Bid',
    '12 Bids',
    '1,234,567 Bids',
  ]);
});
