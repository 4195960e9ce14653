/* A field for an e-mail address or a phone number. */
import { Regex } from '@/foundation/validation/regex';
import { type Check, phoneDigits, where } from './checks';

const PHONE_NUMBER = /^\s*(\+?1[\s.-]*)?\(?\d{3}\)?[\s.-]*\d{3}[\s.-]*\d{4}\s*$/;

/** Phones fill in their own number as "(512) 555-0177". */
export const phoneOrEmail = (text: string) =>
  PHONE_NUMBER.test(text) ? phoneDigits(text) : text.trim();

export const isNumeric = (text: string) => text.trim() !== '' && !Number.isNaN(Number(text));

export const contactChecks = (messages: {
  invalidPhone: string;
  invalidEmail: string;
}): Check[] => [
  where(isNumeric, Regex.regexPhoneTenDigit, messages.invalidPhone),
  where((text) => !isNumeric(text), Regex.regexEmail, messages.invalidEmail),
];
