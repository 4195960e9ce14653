/*
 * Pairs contact texts with the message expected from the first failing check: none for a full
 * address or ten digits, the phone message for other number-like or blank text, the email message
 * otherwise.
 */
import { firstFailure } from '@/components/fields/checks';
import { dictionaries } from '@/foundation/localization/languages';
import { contactChecks } from './questionForm';

const { invalidEmail, invalidPhone } = dictionaries.en.login.validation;

it.each([
  ['ada@example.com', undefined],
  ['5125550100', undefined],
  ['ada@example', invalidEmail],
  ['512-555-0100', invalidEmail],
  ['512555010', invalidPhone],
  ['51255501000', invalidPhone],
  ['+5125550100', invalidPhone],
  [' 1.5e3 ', invalidPhone],
  ['  ', invalidPhone],
])('answers %p with %p', (text, message) => {
  expect(firstFailure(contactChecks(dictionaries.en), text, {})).toBe(message);
});
