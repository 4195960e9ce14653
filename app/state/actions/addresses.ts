import { clear, load } from '../actionRecords';

export const AddressListAPIAction = load('API_ADDRESS');
export const AddressListAPIDataClearAction = clear('API_ADDRESS');
export const AddNewAddressAction = load('ADD_NEW_ADDRESS');
export const EditNewAddressAction = load('EDIT_ADDRESS');
export const DeleteAddressAction = load('DELETE_ADDRESS');
export const SetDefaultAddresstAction = load('API_SET_DEFAULT_ADDRESS');
export const SetDefaultAddresstDataClearAction = clear('API_SET_DEFAULT_ADDRESS');

export const AddressValidationAction = load('API_ADDRESS_VALIDATION');
export const AddressValidationFormatAction = load('API_ADDRESS_VALIDATION_FORMAT');
