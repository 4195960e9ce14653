/* A field for an e-mail address or a phone number. */
import { Regex } from '@/foundation/validation/regex';
import { type Check, phoneDigits, where } from './checks';

/** Also a foreign one, so that the check calls it a wrong number and not a wrong address. */
export const isPhone = (text: string) => /^\+?\d+$/.test(text);

/** For a form's `read`, not its `format`: "13800138000" may become "13800138000@example.com". */
export function phoneOrEmail(text: string) {
  const phone = phoneDigits(text);
  return isPhone(phone) ? phone : text.trim();
}

export const contactChecks = (messages: {
  invalidPhone: string;
  invalidEmail: string;
}): Check[] => [
  where(isPhone, Regex.regexPhoneTenDigit, messages.invalidPhone),
  where((text) => !isPhone(text), Regex.regexEmail, messages.invalidEmail),
];
