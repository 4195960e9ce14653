export const addressAutofill = {
  street: { autoComplete: 'address-line1' },
  apartment: { autoComplete: 'address-line2' },
  city: { autoComplete: 'address-level2' },
  state: { autoComplete: 'address-level1' },
} as const;
