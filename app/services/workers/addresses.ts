import { AddressListAPIAction } from '@/state/actions/addresses';
import type { AppDispatch } from '@/state/storeTypes';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice } from './traits';

const change = {
  rereads: [({ dispatch }: { dispatch: AppDispatch }) => dispatch(AddressListAPIAction())],
};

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
    failureEvent: 'delete_address_failed',
  },
  API_SET_DEFAULT_ADDRESS: {
    ...change,
    request: APIService.setDefaultAddresses,
    result: ({ result }) => result.data.data,
    failureEvent: 'set_default_address_failed',
  },

  API_ADDRESS_VALIDATION: { ...load, request: APIService.addressValidationAPI },
  API_ADDRESS_VALIDATION_FORMAT: { request: APIService.addressValidationFormatAPI },
} satisfies Partial<Workers>;
