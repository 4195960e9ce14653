/*
 * Reads a contact as a phone number or as an e-mail address, decided by whether Number accepts it,
 * so each text is held against one of the two patterns and passes the other entry untested.
 */
import type { Check } from '@/components/fields/checks';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

/** Whatever reads as one number, also with a sign or blanks around it. */
const isMeantAsPhone = (text: string) => !Number.isNaN(Number(text));

export const contactChecks = ({ validation }: Dictionary['liveTV']): Check[] => [
  { passes: (text) => text !== '', message: validation.emptyEmail },
  {
    // Number('') is 0, so an empty text is tested here too.
    passes: (text) => !isMeantAsPhone(text) || Regex.regexPhoneTenDigit.test(text),
    message: validation.invalidPhone,
  },
  {
    passes: (text) => isMeantAsPhone(text) || Regex.regexEmail.test(text),
    message: validation.invalidEmail,
  },
];
