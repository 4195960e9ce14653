import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useForm } from '@/components/fields/useForm';
import { useDraft } from '@/foundation/drafts';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem, AddressSuggestion } from '@/foundation/records/address';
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
  /** What was entered is being saved. */
  busy?: boolean;
  /** The form is valid. It saves nothing itself. */
  onDone: (payload: AddressFormPayload) => void;
}

interface Choices {
  country?: AddressCountry;
  phoneCountry?: AddressCountry;
  isDefault?: boolean;
}

const LOST = "We couldn't look up this address. Please check all of it.";

export function useAddressForm(options: AddressFormOptions) {
  const { type, address, texts, errors, draft, busy, onDone } = options;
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
    { errors, draft, locked: busy },
  );
  const suggestions = useStreetSuggestions({
    searchOf: (text) => streetSearch(text, country),
    onPicked: (values) => form.setValues(withoutTyped(values)),
    onLost: () => form.setErrors((others) => ({ ...others, streetAddress: LOST })),
  });
  const valuesAtPick = useRef(form.values);

  /** On a slow connection, people go on typing before the address of their pick comes. */
  function withoutTyped(picked: Partial<AddressValues>) {
    const isUntouched = (name: string) =>
      form.values[name as AddressField] === valuesAtPick.current[name as AddressField];
    return Object.fromEntries(Object.entries(picked).filter(([name]) => isUntouched(name)));
  }

  function chooseCountry(next: AddressCountry) {
    if (next === country) return;
    suggestions.cancel();
    choose({ country: next, phoneCountry: next });
    // Whoever chooses the country last has typed what fits it.
    const { zipCode: postalCode } = form.values;
    if (countryOf({ postalCode }) !== next) form.setValues({ zipCode: '', stateName: '' });
  }

  function field(name: AddressField) {
    const props = form.field(name);
    if (name === 'streetAddress') {
      const street = suggestions.attachTo(props);
      const pick = (suggestion: AddressSuggestion) => {
        // The other fields wait for the service, which may not answer.
        const [streetAddress = ''] = suggestion.text.split(',');
        form.setValues({ streetAddress });
        valuesAtPick.current = { ...form.values, streetAddress };
        street.onPressAutoCompleteSerachHandler(suggestion);
      };
      return { ...street, onPressAutoCompleteSerachHandler: pick };
    }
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
    if (suggestions.filling) setAwaited(suggestions.filling);
    else form.submit();
  }

  const hasCome = awaited !== undefined && suggestions.filled === awaited;
  const submitFilled = useEffectEvent(form.submit);
  useEffect(() => {
    if (hasCome) submitFilled();
  }, [hasCome]);

  return {
    field,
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
