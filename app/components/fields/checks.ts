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

/** Set limits with this, never with a `maxLength`, which cuts what is typed without a word. */
export const atMost = (length: number, what = `${length} characters`): Check => ({
  passes: (text) => text.length <= length,
  message: `At most ${what}`,
});

/** Lets an empty text pass: put `required` before it where one is needed. */
export const matches = (pattern: RegExp, message: string): Check => ({
  // Unlike `test`, `search` keeps no position in a global pattern.
  passes: (text) => text === '' || text.search(pattern) >= 0,
  message,
});

/** `matches` for only those texts to which it applies. */
export const where = (
  applies: (text: string) => boolean,
  pattern: RegExp,
  message: string,
): Check => ({
  passes: (text) => text === '' || !applies(text) || pattern.test(text),
  message,
});

export const sameAs = <Name extends string>(other: Name, message: string): Check<Name> => ({
  passes: (text, values) => text === values[other],
  message,
});

export const digitsOnly = (text: string) => text.replace(/\D/g, '');

/**
 * Address books fill in "+1 (512) 555-0177" with invisible marks. Only a North American number loses
 * its country code, also with a digit too many: others keep theirs, and fail the check.
 */
export const phoneDigits = (text: string) =>
  text.replace(/[^\p{L}\p{N}+@]/gu, '').replace(/^\+1(?=\d{10})|^1(?=\d{10}$)/, '');

/** The message of the first check that fails. */
export function firstFailure<Name extends string>(
  checks: readonly Check<Name>[] | undefined,
  text: string,
  values: FormValues<Name>,
) {
  return checks?.find(({ passes }) => !passes(text, values))?.message;
}
