import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressFormatPayload, AddressSearchPayload } from '@/foundation/payloads/partners';
import { pathSegment } from '@/foundation/queries';
import type {
  AddressFormatResult,
  AddressLists,
  AddressPayload,
  AddressSearchRequest,
  AddressSearchResult,
  DefaultAddressData,
  DefaultAddressRequest,
} from '@/foundation/records/address';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { AddressValidationMethod } from '../http/partnerClients';
import { JSON_CONTENT } from '../http/requestHeaders';
import { whenSet } from '../http/urls';

const newAddress = (form: AddressFormPayload): AddressPayload => ({
  firstName: form.firstName,
  lastName: form.lastName,
  titleCode: 'mr',
  address1: form.address1.trim(),
  address2: whenSet(form.address2?.trim()),
  city: form.city,
  state: form.state,
  postcode: form.postcode,
  country: form.country,
  countryId: form.countryId,
  regionId: form.regionId,
  phone: whenSet(form.phone),
  billingAddress: form.billingAddress,
  shippingAddress: form.shippingAddress,
  defaultAddress: form.defaultAddress === true,
});

/** An edit sends its emptied fields too, or they could never be removed. */
const editedAddress = (form: AddressFormPayload): AddressPayload => ({
  addressId: form.addressId ?? '',
  ...newAddress(form),
  address2: form.address2?.trim(),
  phone: form.phone ?? '',
});

export const addressRequests = {
  addressListAPI: () => Method.dataGet<AddressLists>(APIPaths.ADDRESS_LIST),

  cartAddressListAPI: () => Method.dataGet<AddressLists>(APIPaths.CART_ADDRESS_LIST),

  addNewAddress: (form: AddressFormPayload) =>
    Method.dataPost<AddressLists>(APIPaths.ADDRESS, newAddress(form)),

  editAddress: (form: AddressFormPayload) =>
    Method.dataPut<AddressLists>(APIPaths.ADDRESS, editedAddress(form)),

  deleteAddress: (addressId: string) =>
    Method.dataDelete<AddressLists>(APIPaths.ADDRESS, { addressId }, ({ authToken, cookie }) => ({
      ...JSON_CONTENT,
      authtoken: authToken,
      cookie,
    })),

  setDefaultAddresses: (body: DefaultAddressRequest) =>
    Method.dataPut<DefaultAddressData>(APIPaths.SET_DEFAULT_ADDRESS, body),

  addressValidationAPI: ({ countryISO, dataSets, searchString }: AddressSearchPayload) =>
    AddressValidationMethod.dataPost<AddressSearchResult>(APIPaths.APERTURE_ADDRESS_VALIDATION, {
      country_iso: countryISO,
      datasets: dataSets,
      components: { unspecified: searchString },
      max_suggestions: 5,
    } satisfies AddressSearchRequest),

  addressValidationFormatAPI: ({ globalAddressKey }: AddressFormatPayload) =>
    AddressValidationMethod.dataGet<AddressFormatResult>(
      APIPaths.APERTURE_ADDRESS_VALIDATION_FORMAT + pathSegment(globalAddressKey),
    ),
};
