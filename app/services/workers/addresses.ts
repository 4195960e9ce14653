import { refusalOf } from '@/foundation/refusal';
import { APIService } from '../api/APIService';
import { snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { neverTwice } from './traits';

export const addressWorkers = {
  API_ADDRESS: { request: APIService.addressListAPI, failureEvent: 'address_list_failed' },
  ADD_NEW_ADDRESS: {
    ...neverTwice,
    request: APIService.addNewAddress,
    failureEvent: 'add_address_failed',
    notify: snackbar,
  },
  EDIT_ADDRESS: {
    request: APIService.editAddress,
    failureEvent: 'edit_address_failed',
    notify: snackbar,
  },
  DELETE_ADDRESS: { request: APIService.deleteAddress, failureEvent: 'delete_address_failed' },
  API_SET_DEFAULT_ADDRESS: {
    request: APIService.setDefaultAddresses,
    // The result is the body's `data` alone, which would hide an `errorCode`.
    result: ({ result }) => ({ ...result.data.data, refusal: refusalOf(result.data) }),
    failureEvent: 'set_default_address_failed',
  },

  API_ADDRESS_VALIDATION: { request: APIService.addressValidationAPI },
  API_ADDRESS_VALIDATION_FORMAT: { request: APIService.addressValidationFormatAPI },
} satisfies Partial<Workers>;
