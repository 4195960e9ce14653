/*
 * Feeds response bodies to `refusalOf` and checks which count as refusals and what text they give.
 */
import { AlertMessage } from './constants/alertMessages';
import { refusalOf } from './refusal';

// In the rows with a truthy code, each source of text fails in turn, until only the general text
// is left.
test.each([
  [{ errorCode: null, message: 'Added to cart' }, undefined],
  [{ errorCode: '', data: { errorMessage: 'Ignored' } }, undefined],
  [undefined, undefined],
  [{ errorCode: 'E1', message: 'Sold out', data: { errorMessage: 'Other' } }, 'Sold out'],
  [{ errorCode: 'E1', message: null, data: { errorMessage: 'Declined' } }, 'Declined'],
  [{ errorCode: 'E1', message: ' ', data: { message: 'Too late' } }, 'Too late'],
  [{ errorCode: 409, message: { code: 7 }, data: null }, AlertMessage.ServiceOff],
])('the refusal in %j is %j', (body, refusal) => {
  expect(refusalOf(body)).toBe(refusal);
});
