import { required } from './checks';

/** The first or the last name of an account. */
export const nameField = (
  label: string,
  autoComplete: 'given-name' | 'family-name',
  whenEmpty: string,
) => ({
  label,
  input: { autoCapitalize: 'words', autoCorrect: false, autoComplete } as const,
  checks: [required(whenEmpty)],
});
