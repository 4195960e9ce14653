import { Regex } from '@/foundation/validation/regex';
import { type Check, required } from './checks';

const lettersOnly: Check = {
  passes: (text) => text.search(Regex.onlyAlphabet) < 0,
  message: 'Use only letters',
};

/** The first or the last name of a new account. */
export const nameField = (
  label: string,
  autoComplete: 'given-name' | 'family-name',
  whenEmpty: string,
) => ({
  label,
  input: { autoCapitalize: 'words', autoCorrect: false, autoComplete } as const,
  liveChecks: [lettersOnly],
  checks: [required(whenEmpty), lettersOnly],
});
