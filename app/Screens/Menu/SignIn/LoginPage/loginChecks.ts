import { where } from '@/components/fields/checks';
import { contactChecks, isPhone } from '@/components/fields/contactField';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

const isMeantAsPin = (text: string) => /^[\d\s.]+$/.test(text);

export const loginChecks = ({ login, register }: Dictionary) => ({
  identifierWhileTyping: [
    where(isPhone, Regex.regexPhoneTenDigit, register.validation.invalidPhoneNumber),
    where((text) => !isPhone(text), Regex.emailRegexNoWhiteSpace, register.validation.invalidEmail),
  ],
  identifier: contactChecks(login.validation),
  secret: [where(isMeantAsPin, Regex.regexPinFourDigit, login.validation.invalidPin)],
});
