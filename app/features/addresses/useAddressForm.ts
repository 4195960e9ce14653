import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useForm } from '@/components/fields/useForm';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem, AddressSuggestion } from '@/foundation/records/address';
import { AddressValidationAction, AddressValidationFormatAction } from '@/state/actions/addresses';
import { useRequest } from '@/state/useRequest';
import {
  addressFields,
  NO_PLACE,
  payloadOf,
  streetSearch,
  valuesFrom,
  type AddressCountry,
  type AddressField,
  type AddressFormTexts,
  type AddressType,
} from './addressRules';

export interface AddressFormOptions {
  type: AddressType;
  /** The country that is chosen at first. */
  country: AddressCountry;
  /** The address to edit. */
  address?: AddressItem;
  texts: AddressFormTexts;
  /** Whether "Done" shows every failed check, or only the first. */
  errors: 'all' | 'first';
  /** The form is valid. It saves nothing itself. */
  onDone: (payload: AddressFormPayload) => void;
}

export function useAddressForm(options: AddressFormOptions) {
  const { type, address, texts, errors, onDone } = options;
  const [country, setCountry] = useState(options.country);
  const [phoneCountry, setPhoneCountry] = useState<AddressCountry>(
    address?.region?.countryISO === 'CA' ? 'Canada' : 'USA',
  );
  const [isDefault, setIsDefault] = useState(true);

  const form = useForm(
    addressFields(texts, country, address),
    (values) => onDone(payloadOf(values, { type, country, isDefault, address })),
    { errors },
  );
  const search = useRequest(AddressValidationAction);
  const format = useRequest(AddressValidationFormatAction, {
    onSuccess: ({ result }) => form.setValues(valuesFrom(result?.result?.address)),
  });

  function searchFor(street: string) {
    format.reset();
    const request = streetSearch(street, country);
    if (request) void search.send(request);
    else search.reset();
  }

  function pick({ global_address_key: globalAddressKey }: AddressSuggestion) {
    search.reset();
    Keyboard.dismiss();
    if (globalAddressKey) void format.send({ globalAddressKey });
  }

  function chooseCountry(chosen: AddressCountry) {
    search.reset();
    format.reset();
    setCountry(chosen);
    setPhoneCountry(chosen);
    form.setValues(NO_PLACE);
  }

  function streetField() {
    const { textInputConfiguration: input, ...field } = form.field('streetAddress');
    const onChangeText = (text: string) => {
      input.onChangeText(text);
      searchFor(text);
    };
    return {
      ...field,
      textInputConfiguration: { ...input, onChangeText },
      autoCompleteSerachData: search.result?.result?.suggestions ?? undefined,
      onPressAutoCompleteSerachHandler: pick,
    };
  }

  /** Moving on to another field closes the suggestions, which would cover it. */
  function otherField(name: AddressField) {
    const field = form.field(name);
    const onFocus = () => {
      field.onFocus();
      search.reset();
    };
    return { ...field, onFocus };
  }

  function submit() {
    search.reset();
    form.submit();
  }

  return {
    field: (name: AddressField) => (name === 'streetAddress' ? streetField() : otherField(name)),
    country,
    chooseCountry,
    phoneCountry,
    setPhoneCountry,
    isDefault,
    toggleDefault: () => setIsDefault(!isDefault),
    submit,
  };
}
