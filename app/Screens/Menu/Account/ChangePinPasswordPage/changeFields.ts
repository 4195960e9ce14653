import { type Check, matches, sameAs } from '@/components/fields/checks';
import { allowedSigns, NEW_PASSWORD_INPUT } from '@/components/fields/passwordRules';
import type { FieldRules } from '@/components/fields/useForm';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

/** Spelled as in the dictionary's keys. */
export type Mode = 'Password' | 'Pin';

type Name = 'oldPassword' | 'newPassword' | 'confirmPassword';

const MODES = {
  Password: { pattern: Regex.regexPassword, input: NEW_PASSWORD_INPUT, checks: [allowedSigns] },
  Pin: { pattern: Regex.regexPinFourDigit, input: { maxLength: 4 }, checks: [] },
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
  const { pattern, input, checks: liveChecks } = MODES[mode];

  const checksOf = (field: 'Current' | 'New' | 'Confirm'): Check[] => [
    { passes: (text) => text !== '', message: validation[`empty${field}${mode}`] },
    matches(pattern, validation[`invalid${field}${mode}`]),
  ];

  return {
    oldPassword: {
      label: texts[`existing${named}`],
      input: { maxLength: 50, autoComplete: 'current-password', onChangeText: onExistingTyped },
      checks: checksOf('Current'),
    },
    newPassword: {
      label: texts[`new${named}`],
      input,
      liveChecks,
      checks: [...liveChecks, ...checksOf('New')],
    },
    confirmPassword: {
      label: texts[`confirm${named}`],
      input,
      checks: [...checksOf('Confirm'), sameAs('newPassword', validation[`mismatch${mode}`])],
    },
  };
}
