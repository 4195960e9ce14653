/*
 * Pins the order of the search: a usable `message` wins over the texts in `data`, and null, blank
 * or non-text values are passed over.
 */
import { messageOf } from './messageOf';

test.each([
  [{ message: 'Sold out', data: { errorMessage: 'Other' } }, 'Sold out'],
  [{ message: null, data: { errorMessage: 'Declined' } }, 'Declined'],
  [{ message: ' ', data: { message: 'Too late' } }, 'Too late'],
  [{ status: { message: 'Too short' } }, 'Too short'],
  [{ message: { code: 7 }, data: null }, undefined],
  [undefined, undefined],
])('the text in %j is %j', (body, text) => {
  expect(messageOf(body)).toBe(text);
});
