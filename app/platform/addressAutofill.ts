import type { TextInputProps } from 'react-native';

type Autofill = Pick<TextInputProps, 'autoComplete' | 'textContentType'>;
type AddressPart = 'street' | 'apartment' | 'city' | 'state';

/**
 * React Native's common names lack the city and the state, and on Android take the street for the state.
 * So here are Android's names (`autoComplete`) and those of iOS (`textContentType`).
 */
export const addressAutofill: Record<AddressPart, Autofill> = {
  street: { autoComplete: 'street-address', textContentType: 'streetAddressLine1' },
  apartment: { autoComplete: 'postal-address-extended', textContentType: 'streetAddressLine2' },
  city: { autoComplete: 'postal-address-locality', textContentType: 'addressCity' },
  state: { autoComplete: 'postal-address-region', textContentType: 'addressState' },
};
