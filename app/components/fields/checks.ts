export type FormValues<Name extends string> = Record<Name, string>;

export interface Check<Name extends string = never> {
  passes: (text: string, values: FormValues<Name>) => boolean;
  message: string;
}

/** Blanks alone count as nothing. */
export const required = (message: string): Check => ({
  passes: (text) => text.trim() !== '',
  message,
});

/** Unlike `required`, it lets blanks pass. */
export const notEmpty = (message: string): Check => ({ passes: (text) => text !== '', message });

/** Lets an empty text pass: put `required` before it where one is needed. */
export const matches = (pattern: RegExp, message: string): Check => ({
  // Unlike `test`, `search` keeps no position in a global pattern.
  passes: (text) => text === '' || text.search(pattern) >= 0,
  message,
});

export const sameAs = <Name extends string>(other: Name, message: string): Check<Name> => ({
  passes: (text, values) => text === values[other],
  message,
});

export const digitsOnly = (text: string) => text.replace(/\D/g, '');

/** The ten digits of a North American number. A `maxLength` would cut "+1 (416) 555-0100" short. */
export const phoneDigits = (text: string) =>
  digitsOnly(text.replace(/^\s*\+1/, ''))
    .replace(/^1(?=\d{10})/, '')
    .slice(0, 10);

/** The message of the first check that fails. */
export function firstFailure<Name extends string>(
  checks: readonly Check<Name>[] | undefined,
  text: string,
  values: FormValues<Name>,
) {
  return checks?.find(({ passes }) => !passes(text, values))?.message;
}
