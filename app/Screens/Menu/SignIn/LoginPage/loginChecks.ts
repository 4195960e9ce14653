import { type Check, phoneDigits } from '@/components/fields/checks';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

const PHONE_NUMBER = /^\s*(\+?1[\s.-]*)?\(?\d{3}\)?[\s.-]*\d{3}[\s.-]*\d{4}\s*$/;

/** Phones fill in their own number as "(512) 555-0177". */
export const phoneOrEmail = (text: string) => (PHONE_NUMBER.test(text) ? phoneDigits(text) : text);

export const isDigits = (text: string) => Regex.onlyNumber.test(text);

const isNumeric = (text: string) => text.trim() !== '' && !Number.isNaN(Number(text));

/** "0xABCDef12" reads as a number, and is a password that registration accepts. */
const isMeantAsPin = (text: string) => isNumeric(text) && !/^\s*0x/i.test(text);

const where = (applies: (text: string) => boolean, pattern: RegExp, message: string): Check => ({
  passes: (text) => text === '' || !applies(text) || pattern.test(text),
  message,
});

export const loginChecks = ({ login, register }: Dictionary) => ({
  identifierWhileTyping: [
    where(isDigits, Regex.regexPhoneTenDigit, register.validation.invalidPhoneNumber),
    where(
      (text) => !isDigits(text),
      Regex.emailRegexNoWhiteSpace,
      register.validation.invalidEmail,
    ),
  ],
  identifier: [
    where(isNumeric, Regex.regexPhoneTenDigit, login.validation.invalidPhone),
    where((text) => !isNumeric(text), Regex.regexEmail, login.validation.invalidEmail),
  ],
  secret: [where(isMeantAsPin, Regex.regexPinFourDigit, login.validation.invalidPin)],
});
