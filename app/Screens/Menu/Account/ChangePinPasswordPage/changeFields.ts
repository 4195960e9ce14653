import { atMost, matches, sameAs } from '@/components/fields/checks';
import { NEW_PASSWORD_INPUT, passwordChecks } from '@/components/fields/passwordRules';
import type { FieldRules } from '@/components/fields/useForm';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

/** Spelled as in the dictionary's keys. */
export type Mode = 'Password' | 'Pin';

type Name = 'oldPassword' | 'newPassword' | 'confirmPassword';

const MODES = {
  Password: { pattern: Regex.regexPassword, input: NEW_PASSWORD_INPUT, liveChecks: passwordChecks },
  Pin: { pattern: Regex.regexPinFourDigit, input: {}, liveChecks: [atMost(4, '4 digits')] },
};

/** What the customer types as the existing secret decides which kind is being changed. */
export const modeOf = (existing: string): Mode =>
  Regex.regexPinFourDigit.test(existing) ? 'Pin' : 'Password';

/** `typedMode` is undefined until the existing field is first edited: the labels then name both. */
export function changeFields(
  texts: Dictionary['changePinPassword'],
  typedMode: Mode | undefined,
  onExistingTyped: (text: string) => void,
): Record<Name, FieldRules<Name>> {
  const { validation } = texts;
  const mode = typedMode ?? 'Password';
  const named = typedMode ?? 'PasswordPin';
  const { pattern, input, liveChecks } = MODES[mode];

  return {
    oldPassword: {
      label: texts[`existing${named}`],
      input: { autoComplete: 'current-password', onChangeText: onExistingTyped },
      password: true,
    },
    newPassword: {
      label: texts[`new${named}`],
      input,
      password: true,
      liveChecks,
      checks: [...liveChecks, matches(pattern, validation[`invalidNew${mode}`])],
    },
    confirmPassword: {
      label: texts[`confirm${named}`],
      input,
      password: true,
      checks: [sameAs('newPassword', validation[`mismatch${mode}`])],
    },
  };
}
