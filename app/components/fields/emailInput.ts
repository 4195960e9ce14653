/**
 * Input settings for an e-mail address: keyboard, autofill, no corrections or capitals.
 */
export const EMAIL_INPUT = {
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'email',
} as const;
