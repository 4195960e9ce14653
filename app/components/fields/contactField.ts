/* A field for an e-mail address or a phone number. */
import { Regex } from '@/foundation/validation/regex';
import { type Check, phoneDigits, where } from './checks';

/** For a form's `read`, not its `format`: "13800138000" may become "13800138000@example.com". */
export function phoneOrEmail(text: string) {
  const phone = phoneDigits(text);
  return /^\+?\d+$/.test(phone) ? phone : text.trim();
}

export const isNumeric = (text: string) => text.trim() !== '' && !Number.isNaN(Number(text));

export const contactChecks = (messages: {
  invalidPhone: string;
  invalidEmail: string;
}): Check[] => [
  where(isNumeric, Regex.regexPhoneTenDigit, messages.invalidPhone),
  where((text) => !isNumeric(text), Regex.regexEmail, messages.invalidEmail),
];
