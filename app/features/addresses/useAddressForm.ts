import { useEffect, useEffectEvent, useState } from 'react';
import { useForm, type Submission } from '@/components/fields/useForm';
import { useDraft } from '@/foundation/drafts';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem } from '@/foundation/records/address';
import { asText } from '@/foundation/text';
import {
  addressFields,
  countryOf,
  payloadOf,
  streetSearch,
  type AddressCountry,
  type AddressField,
  type AddressFormTexts,
  type AddressType,
  type AddressValues,
} from './addressRules';
import { useStreetSuggestions } from './useStreetSuggestions';

export interface AddressFormOptions {
  type: AddressType;
  /** The country until another is chosen. */
  country: AddressCountry;
  /** The address to edit. If a newer record of it comes, the form takes what wasn't changed here. */
  address?: AddressItem;
  texts: AddressFormTexts;
  /** Whether "Done" shows every failed check, or only the first. */
  errors: 'all' | 'first';
  /** Under which name what was entered outlasts the sheet. */
  draft?: string;
  submission?: Submission;
  /** The form is valid. It saves nothing itself. */
  onDone: (payload: AddressFormPayload) => void;
}

interface Choices {
  country?: AddressCountry;
  phoneCountry?: AddressCountry;
  isDefault?: boolean;
}

export function useAddressForm(options: AddressFormOptions) {
  const { type, address, texts, errors, draft, submission, onDone } = options;
  const [chosen, setChosen] = useDraft<Choices>(draft, 'choices', {});
  const {
    country = options.country,
    phoneCountry = address?.region?.countryISO === 'CA' ? 'Canada' : 'USA',
    isDefault = !address || address.isDefault === true,
  } = chosen;
  const choose = (choices: Choices) => setChosen((others) => ({ ...others, ...choices }));
  /** The pick that "Done" waits for. Until it has come, the other fields can belong to another street. */
  const [awaited, setAwaited] = useState<object>();

  const form = useForm(
    addressFields(texts, country, address),
    (values) => onDone(payloadOf(values, { type, country, isDefault, address })),
    { errors, draft, submission },
  );
  const suggestions = useStreetSuggestions({
    searchOf: (text) => streetSearch(text, country),
    onStreet: startAt,
    onPicked: complete,
  });

  /** Nothing of another town stays beside a picked street, even if the service can't tell the rest. */
  function startAt(streetAddress: string) {
    form.setValues({ streetAddress, zipCode: '', cityName: '', stateName: '' });
  }

  /** On a slow connection, people go on typing before the rest of the address comes. */
  function complete({ streetAddress, ...rest }: Partial<AddressValues>) {
    const missing = Object.entries(rest).filter(([name]) => !form.values[name as AddressField]);
    form.setValues({ ...(streetAddress && { streetAddress }), ...Object.fromEntries(missing) });
  }

  function chooseCountry(next: AddressCountry) {
    if (next === country) return;
    suggestions.cancel();
    choose({ country: next, phoneCountry: next });
    // What was typed for this country stays, but nothing of an address in the other one.
    const { zipCode, stateName } = form.values;
    const fits = countryOf({ postalCode: zipCode }) === next;
    const isOldState = stateName === asText(address?.state);
    form.setValues({
      zipCode: fits ? zipCode : '',
      stateName: fits && !isOldState ? stateName : '',
    });
  }

  function field(name: AddressField) {
    const props = form.field(name);
    if (name === 'streetAddress') return suggestions.attachTo(props);
    const input = props.textInputConfiguration;
    // The suggestions would cover the field that the customer has moved on to, or that has been autofilled.
    return {
      ...props,
      onFocus() {
        props.onFocus();
        suggestions.close();
      },
      textInputConfiguration: {
        ...input,
        onChangeText(text: string) {
          input.onChangeText(text);
          suggestions.close();
        },
      },
    };
  }

  function submit() {
    suggestions.close();
    const { zipCode, cityName, stateName } = form.values;
    // All of it can have been typed meanwhile.
    const isMissing = !zipCode || !cityName || !stateName;
    if (suggestions.filling && isMissing) setAwaited(suggestions.filling);
    else form.submit();
  }

  // If the rest got lost, the checks ask for it.
  const isSettled = awaited !== undefined && suggestions.settled === awaited;
  const submitSettled = useEffectEvent(form.submit);
  useEffect(() => {
    if (isSettled) submitSettled();
  }, [isSettled]);

  return {
    field,
    /** Why the address was not saved. */
    problem: form.errors.form,
    /** For the back key, which closes the suggestions before the form. */
    closeSuggestions: suggestions.areOpen ? suggestions.close : undefined,
    country,
    chooseCountry,
    phoneCountry,
    setPhoneCountry: (next: AddressCountry) => choose({ phoneCountry: next }),
    isDefault,
    toggleDefault: () => choose({ isDefault: !isDefault }),
    submit,
    isWaiting: awaited !== undefined && suggestions.filling === awaited,
  };
}
