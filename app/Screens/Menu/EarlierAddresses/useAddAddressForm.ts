/*
 * Holds the state of the address form: its fields and checks, the default-address tick and the
 * street suggestions. Typing in the street field can start a search, and picking a result writes
 * street, city and zip code back into the form. A valid submit joins the values with the tick and
 * passes them on as JSON.
 */
import { useState } from 'react';
import { matches, required } from '@/components/fields/checks';
import { useForm } from '@/components/fields/useForm';
import { streetSearch } from '@/features/addresses/addressRules';
import { useStreetSuggestions } from '@/features/addresses/useStreetSuggestions';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AddressSuggestion } from '@/foundation/records/address';
import { Regex } from '@/foundation/validation/regex';
import { DEFAULT_COUNTRY, regionIn } from './regions';

const SEARCH_FROM = 5;
const WORDS = { autoCapitalize: 'words' } as const;

/** `onSubmit` gets the values of a valid form as JSON text. */
export function useAddAddressForm(onSubmit?: (json: string) => void) {
  const { addAddress: texts, login } = useLocalization().localize;
  const { validation } = texts;
  const [isDefaultAddress, setIsDefaultAddress] = useState(false);
  // Builds a required text field; the second argument is the message shown when it is left blank.
  const needed = (label: string, missing: string) => ({
    label,
    input: WORDS,
    checks: [required(missing)],
  });
  // Starts as United States with Alabama, the first state in its list, so both pickers have a
  // valid pair from the outset.
  const initial = regionIn(DEFAULT_COUNTRY);

  const form = useForm(
    {
      firstName: needed(texts.firstName, validation.emptyFirstName),
      lastName: needed(texts.lastName, validation.emptyLastName),
      streetAddress: needed(texts.streetAddress, validation.emptyStreetAddress),
      appartementBuildingSuiteAddress: {
        label: texts.appartementBuildingSuiteAddress,
        input: WORDS,
      },
      city: needed(texts.city, validation.emptyCity),
      state: { ...needed(texts.selectState, validation.emptyState), initial: initial.state },
      country: {
        ...needed(texts.selectCountry, validation.emptyCountry),
        initial: initial.country,
      },
      code: needed(texts.zipCode, validation.emptyZipCode),
      phone: {
        label: texts.phone,
        input: { keyboardType: 'number-pad' },
        checks: [
          required(validation.emptyPhoneNumber),
          matches(Regex.regexPhoneTenDigit, login.validation.invalidPhone),
        ],
      },
    },
    (values) => onSubmit?.(JSON.stringify({ ...values, isDefaultAddress })),
  );

  // Shorter text returns undefined and so asks for no search: '3 El' is skipped, '3 Elm' is looked
  // up. Any part that a picked address lacks keeps what the form already had.
  const suggestions = useStreetSuggestions({
    searchOf: (text) => (text.length < SEARCH_FROM ? undefined : streetSearch(text, 'USA')),
    onPicked: ({ streetAddress, cityName, zipCode }) =>
      form.setValues({
        streetAddress: streetAddress ?? form.values.streetAddress,
        city: cityName ?? form.values.city,
        code: zipCode ?? form.values.code,
      }),
  });

  // To be called while rendering, since it reads the current field props. It keeps the suggestion
  // handler and adds a step after it.
  function streetField() {
    const field = suggestions.attachTo(form.field('streetAddress'));
    // Fills the form first, then moves on to the apartment line if the suggestion has an address
    // key. Without a key the focus is left alone.
    function pick(suggestion: AddressSuggestion) {
      field.onPressAutoCompleteSerachHandler(suggestion);
      if (suggestion.global_address_key) form.focus('appartementBuildingSuiteAddress');
    }
    return { ...field, onPressAutoCompleteSerachHandler: pick };
  }

  return {
    form,
    streetField,
    isDefaultAddress,
    toggleDefault: () => setIsDefaultAddress(!isDefaultAddress),
  };
}
