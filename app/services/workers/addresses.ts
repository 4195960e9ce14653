import { APIService } from '../api/APIService';
import { snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';

export const addressWorkers = {
  API_ADDRESS: { ask: APIService.addressListAPI, failureEvent: 'address_list_failed' },
  ADD_NEW_ADDRESS: {
    ask: APIService.addNewAddress,
    failureEvent: 'add_address_failed',
    tell: snackbar,
  },
  EDIT_ADDRESS: {
    ask: APIService.editAddress,
    failureEvent: 'edit_address_failed',
    tell: snackbar,
  },
  DELETE_ADDRESS: { ask: APIService.deleteAddress, failureEvent: 'delete_address_failed' },
  API_SET_DEFAULT_ADDRESS: {
    ask: APIService.setDefaultAddresses,
    result: ({ result }) => result.data.data,
    failureEvent: 'set_default_address_failed',
  },

  API_ADDRESS_VALIDATION: { ask: APIService.addressValidationAPI },
  API_ADDRESS_VALIDATION_FORMAT: { ask: APIService.addressValidationFormatAPI },
} satisfies Partial<Workers>;
