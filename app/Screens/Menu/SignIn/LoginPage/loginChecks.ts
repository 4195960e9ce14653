import { where } from '@/components/fields/checks';
import { contactChecks, isNumeric } from '@/components/fields/contactField';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

export const isDigits = (text: string) => Regex.onlyNumber.test(text);

/** "0xABCDef12" reads as a number, and is a password that registration accepts. */
const isMeantAsPin = (text: string) => isNumeric(text) && !/^\s*0x/i.test(text);

export const loginChecks = ({ login, register }: Dictionary) => ({
  identifierWhileTyping: [
    where(isDigits, Regex.regexPhoneTenDigit, register.validation.invalidPhoneNumber),
    where(
      (text) => !isDigits(text),
      Regex.emailRegexNoWhiteSpace,
      register.validation.invalidEmail,
    ),
  ],
  identifier: contactChecks(login.validation),
  secret: [where(isMeantAsPin, Regex.regexPinFourDigit, login.validation.invalidPin)],
});
