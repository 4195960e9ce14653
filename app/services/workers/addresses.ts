import type { AddressLists } from '@/foundation/records/address';
import type { ApiResponse } from '@/foundation/records/common';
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

export const addressWorkers = {
  API_ADDRESS: {
    ...load,
    request: APIService.addressListAPI,
    failureEvent: 'address_list_failed',
  },
  ADD_NEW_ADDRESS: {
    ...change,
    ...neverTwice,
    request: APIService.addNewAddress,
    failureEvent: 'add_address_failed',
  },
  EDIT_ADDRESS: {
    ...change,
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
  API_ADDRESS_VALIDATION_FORMAT: { request: APIService.addressValidationFormatAPI },
} satisfies Partial<Workers>;
