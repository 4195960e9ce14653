import { atMost } from '@/components/fields/checks';
import {
  NEW_PASSWORD_INPUT,
  PASSWORD_RULES,
  passwordChecks,
} from '@/components/fields/passwordRules';
import type { Dictionary } from '@/foundation/localization/dictionary';

/** What differs between resetting a password and resetting a PIN. */
export const resetModes = ({ forgotPassword, changePinPassword, register }: Dictionary) => ({
  password: {
    heading: forgotPassword.resetPassword,
    lead: forgotPassword.setNewPassword,
    newLabel: forgotPassword.newPassword,
    confirmLabel: forgotPassword.confirmPassword,
    buttonTitle: changePinPassword.buttonTitleChangePassword,
    mismatch: register.validation.matchPassword,
    input: NEW_PASSWORD_INPUT,
    checks: passwordChecks,
    canBeSent: (text: string) => PASSWORD_RULES.every(({ isMet }) => isMet(text)),
  },
  pin: {
    heading: forgotPassword.resetPin,
    lead: forgotPassword.setNewPin,
    newLabel: forgotPassword.newPin,
    confirmLabel: forgotPassword.confirmPin,
    buttonTitle: changePinPassword.buttonTitleChangePin,
    mismatch: changePinPassword.validation.mismatchPin,
    input: { keyboardType: 'number-pad' } as const,
    checks: [atMost(4, '4 digits')],
    // The back end judges a PIN.
    canBeSent: () => true,
  },
});
