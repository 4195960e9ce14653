import { Keyboard } from 'react-native';
import type { TextFieldProps } from '@/components/fields/TextField';
import type { AddressSearchPayload } from '@/foundation/payloads/partners';
import type { AddressSuggestion } from '@/foundation/records/address';
import { asText } from '@/foundation/text';
import { AddressValidationAction, AddressValidationFormatAction } from '@/state/actions/addresses';
import { useRequest } from '@/state/useRequest';
import { valuesFrom, type AddressValues } from './addressRules';

interface StreetSuggestionOptions {
  /** The search for a typed text, if it is long enough. */
  searchOf: (text: string) => AddressSearchPayload | undefined;
  /** The street of a suggestion that was just picked, while the service looks up the rest. */
  onStreet?: (street: string) => void;
  /** What the address validation service knows of the picked suggestion. */
  onPicked: (values: Partial<AddressValues>) => void;
}

export function useStreetSuggestions({ searchOf, onStreet, onPicked }: StreetSuggestionOptions) {
  const search = useRequest(AddressValidationAction);
  const format = useRequest(AddressValidationFormatAction, {
    onSuccess: ({ result }) => onPicked(valuesFrom(result?.result?.address)),
  });

  /** Also forgets a pick whose address has not come yet. */
  function cancel() {
    search.reset();
    format.reset();
  }

  function searchFor(text: string) {
    const request = searchOf(text);
    if (!request) return cancel();
    format.reset();
    void search.send(request);
  }

  function pick({ text, global_address_key: globalAddressKey }: AddressSuggestion) {
    search.reset();
    Keyboard.dismiss();
    if (!globalAddressKey) return;
    onStreet?.(asText(text).split(',')[0] ?? '');
    void format.send({ globalAddressKey });
  }

  /** Makes a field search as it is typed in, and show what is found. */
  function attachTo({ textInputConfiguration: input, ...field }: TextFieldProps) {
    const onChangeText = (text: string) => {
      input.onChangeText?.(text);
      searchFor(text);
    };
    return {
      ...field,
      textInputConfiguration: { ...input, onChangeText },
      autoCompleteSerachData: search.result?.result?.suggestions ?? undefined,
      onPressAutoCompleteSerachHandler: pick,
    };
  }

  return {
    attachTo,
    areOpen: (search.result?.result?.suggestions?.length ?? 0) > 0,
    close: search.reset,
    cancel,
    /** The pick whose address has not come yet. */
    filling: format.pendingFor.at(-1),
    /** The one whose address has come or got lost last. */
    settled: format.failure?.payload ?? format.resultFor,
  };
}
