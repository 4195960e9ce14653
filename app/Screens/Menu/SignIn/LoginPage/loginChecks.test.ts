import { type Check, firstFailure } from '@/components/fields/checks';
import { dictionaries } from '@/foundation/localization/languages';
import { loginChecks } from './loginChecks';

const checks = loginChecks(dictionaries.en);
const complaint = (list: Check[], text: string) => firstFailure(list, text, {});

const EMAIL = 'Please enter a valid Email Address.';
const PHONE = 'Please enter a valid Phone Number.';
const PHONE_WHILE_TYPING = 'Please enter a valid phone number.';
const PIN = 'Please enter a valid Pin.';

test.each([
  ['ada@example.com', undefined, undefined],
  ['1234567890', undefined, undefined],
  ['123456789', PHONE_WHILE_TYPING, PHONE],
  ['123-456-7890', EMAIL, EMAIL],
  ['+442079460958', PHONE_WHILE_TYPING, PHONE],
  ['ada@example.c', undefined, EMAIL],
  [' ', EMAIL, EMAIL],
])('the identifier "%s"', (text, whileTyping, onSubmit) => {
  expect(complaint(checks.identifierWhileTyping, text)).toBe(whileTyping);
  expect(complaint(checks.identifier, text)).toBe(onSubmit);
});

test.each([
  ['1234', undefined],
  ['abc123', undefined],
  ['0xABCDef12', undefined],
  ['0Xabcdef12', undefined],
  ['12345', PIN],
  ['12345678', PIN],
  [' 1234', PIN],
  ['12.4', PIN],
])('the secret "%s"', (text, expected) => {
  expect(complaint(checks.secret, text)).toBe(expected);
});
