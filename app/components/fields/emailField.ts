export const EMAIL_FIELD = {
  input: {
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoCorrect: false,
    autoComplete: 'email',
  },
  // Many keyboards put a blank behind an address that they complete.
  format: (text: string) => text.trim(),
} as const;
