import { matches, phoneDigits, required, sameAs } from '@/components/fields/checks';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { nameField } from '@/components/fields/nameField';
import {
  NEW_PASSWORD_INPUT,
  passwordChecks,
  validPassword,
} from '@/components/fields/passwordRules';
import type { FieldRules } from '@/components/fields/useForm';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { Regex } from '@/foundation/validation/regex';

/** What was typed is found again after going back. */
export const REGISTRATION_DRAFT = 'registration';

type Name = 'firstName' | 'lastName' | 'email' | 'phoneNumber' | 'password' | 'confirmPassword';

export function registerFields({ register }: Dictionary): Record<Name, FieldRules<Name>> {
  const { validation } = register;
  return {
    firstName: {
      ...nameField(register.firstName, 'given-name', validation.emptyFirstName),
      placeholder: `${register.firstName}*`,
    },
    lastName: {
      ...nameField(register.lastName, 'family-name', validation.emptyLastName),
      placeholder: `${register.lastName}*`,
    },
    email: {
      label: register.emailAddress,
      placeholder: `${register.emailAddress}*`,
      input: EMAIL_INPUT,
      liveChecks: [matches(Regex.emailRegexNoWhiteSpace, validation.invalidEmail)],
      checks: [required(validation.emptyEmail), matches(Regex.regexEmail, validation.invalidEmail)],
    },
    phoneNumber: {
      label: register.phoneNumber,
      input: { keyboardType: 'number-pad', autoComplete: 'tel-national' },
      format: phoneDigits,
      liveChecks: [matches(Regex.regexPhoneTenDigit, validation.shortPhoneNumber)],
      checks: [matches(Regex.regexPhoneTenDigit, validation.invalidPhoneNumber)],
    },
    password: {
      label: register.password,
      input: NEW_PASSWORD_INPUT,
      password: true,
      liveChecks: passwordChecks,
      checks: [...passwordChecks, validPassword(validation.invalidPassword)],
    },
    confirmPassword: {
      label: register.confirmPassword,
      input: NEW_PASSWORD_INPUT,
      password: true,
      checks: [sameAs('password', validation.differentPasswords)],
    },
  };
}
