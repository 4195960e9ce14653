import { Regex } from '@/foundation/validation/regex';

/** What the first and the last name of a new account accept. */
export const nameInput = (autoComplete: 'given-name' | 'family-name') => ({
  input: { autoCapitalize: 'words' as const, autoCorrect: false, autoComplete },
  format: (text: string) => text.replace(Regex.onlyAlphabet, ''),
});
