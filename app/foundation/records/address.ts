export interface AddressItem {
  id: string;
  firstName: string;
  lastName: string;
  line1: string;
  /** Null and "null" mean none. */
  line2: string | null;
  town: string;
  state: string;
  postalCode: string;
  phone: string;
  isDefault: boolean;
  country: { name: string; isoCode: string };
  region: { countryISO: string; isocode: string };
}

/** `shipppingAddreses` is the back end's spelling. */
export interface AddressLists {
  address: { shipppingAddreses: AddressItem[]; billingAddresses: AddressItem[] };
  states?: unknown;
}

/** The body of an add and, with `addressId`, of an edit. */
export interface AddressPayload {
  addressId?: string;
  firstName: string;
  lastName: string;
  titleCode: 'mr';
  address1: string;
  address2?: string;
  city: string;
  state: string;
  /** The same text as `state`. */
  regionId: string;
  postcode: string;
  country: 'USA' | 'Canada';
  countryId: 'US' | 'CA';
  phone?: string;
  billingAddress: boolean;
  shippingAddress: boolean;
  defaultAddress: boolean;
}

export interface DeleteAddressRequest {
  addressId: string;
}

export interface DefaultAddressRequest {
  addressId: string;
  billingAddress: boolean;
  shippingAddress: boolean;
}

/** Holds only the list whose default changed. */
export interface DefaultAddressData {
  address: Partial<AddressLists['address']>;
}

export interface OneTimeCodeData {
  /** True: no code is needed. False: one was sent. */
  isAuthenticated: boolean;
}

export interface VerifyCodeRequest {
  code: string;
}

export interface AddressSearchRequest {
  country_iso: 'USA' | 'CAN';
  datasets: ('us-address' | 'ca-address')[];
  components: { unspecified: string[] };
  max_suggestions: number;
}

export interface AddressSuggestion {
  text: string;
  global_address_key: string;
}

export interface AddressSearchResult {
  result: { suggestions: AddressSuggestion[] };
}

export interface FormattedAddress {
  address_line_1: string;
  address_line_2: string;
  locality: string;
  region: string;
  postal_code: string;
}

export interface AddressFormatResult {
  result: { address: FormattedAddress };
}
