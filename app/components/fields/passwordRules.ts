/* What every form that sets a password asks of it. */
import { Regex } from '@/foundation/validation/regex';
import { atMost, type Check } from './checks';

const SHORTEST = 8;
const LONGEST = 12;

/** `name` is the rule's entry in the dictionary. */
export const PASSWORD_RULES = [
  {
    name: 'characters',
    count: `${SHORTEST}-${LONGEST}`,
    isMet: (text) => text.length >= SHORTEST && text.length <= LONGEST,
  },
  { name: 'upperCase', count: '1', isMet: (text) => Regex.regexPasswordHasUpperCase.test(text) },
  { name: 'lowerCase', count: '1', isMet: (text) => Regex.regexPasswordHasLowerCase.test(text) },
  { name: 'number', count: '1', isMet: (text) => Regex.regexPasswordHasNumber.test(text) },
] as const satisfies { name: string; count: string; isMet: (text: string) => boolean }[];

/** For a new password and its confirmation. */
export const NEW_PASSWORD_INPUT = {
  autoComplete: 'new-password',
  // Without them, iPhones suggest a password that is too long.
  passwordRules: `minlength: ${SHORTEST}; maxlength: ${LONGEST}; required: lower; required: upper; required: digit; allowed: [@$!%*#?&];`,
} as const;

/** What can be wrong with a password that is still being typed. */
export const passwordChecks: Check[] = [
  atMost(LONGEST),
  {
    passes: (text) => /^[a-z\d@$!%*#?&]*$/i.test(text),
    message: 'Use only letters, numbers and the signs @ $ ! % * # ? &',
  },
];

export const validPassword = (message: string): Check => ({
  passes: (text) => Regex.regexPassword.test(text),
  message,
});
