import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem, AddressLists } from '@/foundation/records/address';
import type { ApiResponse } from '@/foundation/records/common';
import { asText, sameWords } from '@/foundation/text';
import { AddressListAPIAction } from '@/state/actions/addresses';
import type { AppDispatch } from '@/state/storeTypes';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice, shownBy } from './traits';

const change = {
  rereads: [({ dispatch }: { dispatch: AppDispatch }) => dispatch(AddressListAPIAction())],
};

const listed = ({ data }: ApiResponse<AddressLists>, isShipping: boolean) =>
  isShipping ? data.address.shipppingAddreses : data.address.billingAddresses;

/** It says all that the form says, so another device's new address is not taken for this one. */
const isFrom = (form: AddressFormPayload) => (address: AddressItem) =>
  (!form.addressId || asText(address.id) === form.addressId) &&
  (!form.defaultAddress || address.isDefault) &&
  sameWords(address.firstName, form.firstName) &&
  sameWords(address.lastName, form.lastName) &&
  sameWords(address.line1, form.address1) &&
  sameWords(address.line2 === 'null' ? '' : address.line2, form.address2) &&
  sameWords(address.town, form.city) &&
  sameWords(address.state, form.state) &&
  sameWords(address.postalCode, form.postcode) &&
  sameWords(address.phone, form.phone);

const save = {
  ...change,
  recovers: shownBy(
    AddressListAPIAction,
    (lists, form: AddressFormPayload) =>
      listed(lists, form.shippingAddress).some(isFrom(form)) && lists,
  ),
};

export const addressWorkers = {
  API_ADDRESS: {
    ...load,
    request: APIService.addressListAPI,
    failureEvent: 'address_list_failed',
  },
  ADD_NEW_ADDRESS: {
    ...save,
    ...neverTwice,
    request: APIService.addNewAddress,
    failureEvent: 'add_address_failed',
  },
  EDIT_ADDRESS: {
    ...save,
    request: APIService.editAddress,
    failureEvent: 'edit_address_failed',
  },
  DELETE_ADDRESS: {
    ...change,
    request: APIService.deleteAddress,
    recovers: shownBy(
      AddressListAPIAction,
      (lists, addressId) =>
        ![...listed(lists, true), ...listed(lists, false)].some(({ id }) => id === addressId) &&
        lists,
    ),
    failureEvent: 'delete_address_failed',
  },
  API_SET_DEFAULT_ADDRESS: {
    ...change,
    request: APIService.setDefaultAddresses,
    result: ({ result }) => result.data.data,
    recovers: shownBy(
      AddressListAPIAction,
      (lists, { addressId, shippingAddress }) =>
        listed(lists, shippingAddress).some(({ id, isDefault }) => id === addressId && isDefault) &&
        lists.data,
    ),
    failureEvent: 'set_default_address_failed',
  },

  API_ADDRESS_VALIDATION: { ...load, request: APIService.addressValidationAPI },
  // Whoever picked the address types what is missing.
  API_ADDRESS_VALIDATION_FORMAT: { request: APIService.addressValidationFormatAPI, isSilent: true },
} satisfies Partial<Workers>;
