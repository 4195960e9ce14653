import { required, phoneDigits, where } from '@/components/fields/checks';
import type { FieldRules } from '@/components/fields/useForm';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressSearchPayload } from '@/foundation/payloads/partners';
import type { AddressItem, AddressPayload, FormattedAddress } from '@/foundation/records/address';
import { asText, joinPresent } from '@/foundation/text';
import { addressAutofill } from '@/platform/addressAutofill';

export type AddressType = 'Shipping' | 'Billing';
export type AddressCountry = AddressPayload['country'];

export type AddressField =
  | 'firstName'
  | 'lastName'
  | 'streetAddress'
  | 'areaAddress'
  | 'zipCode'
  | 'cityName'
  | 'stateName'
  | 'phoneNumber';

export type AddressValues = Record<AddressField, string>;

/** The texts in which the hosts of the form differ. */
export interface AddressFormTexts {
  areaPlaceholder: string;
  stateMissing: string;
  /** What follows from "Use as default" ticked and unticked. */
  asDefault?: string;
  notDefault?: string;
}

const SEARCH_FROM = 3;

const withoutNull = (text: string | null | undefined) => (text === 'null' ? '' : asText(text));

export const secondLineOf = (address: Partial<AddressItem> | undefined) =>
  withoutNull(address?.line2);

/** The street, then "Austin, TX 78704", and the country where it isn't the United States. */
export function addressLines(address: AddressItem) {
  const { line1, town, region, state, postalCode, country } = address;
  const area = joinPresent([withoutNull(region?.isocode) || withoutNull(state), postalCode]);
  return [
    joinPresent([line1, secondLineOf(address)], ', '),
    joinPresent([withoutNull(town), area], ', '),
    country?.isoCode === 'US' ? '' : asText(country?.name),
  ].filter(Boolean);
}

/** Where the record names no country its postal code tells: only Canadian ones have letters. */
export function countryOf({ country, region, postalCode }: Partial<AddressItem>): AddressCountry {
  const code = asText(country?.isoCode || region?.countryISO).toUpperCase();
  const isInUsa = code === '' ? !/[a-z]/i.test(asText(postalCode)) : code === 'US';
  return isInUsa ? 'USA' : 'Canada';
}

export function addressFields(
  texts: AddressFormTexts,
  country: AddressCountry,
  address?: AddressItem,
): Record<AddressField, FieldRules<AddressField>> {
  const words = { autoCapitalize: 'words', autoCorrect: false } as const;
  const savedPhone = phoneDigits(asText(address?.phone));
  return {
    firstName: {
      label: 'First Name',
      initial: asText(address?.firstName),
      input: { ...words, autoComplete: 'given-name' },
      checks: [required('Please Enter First Name')],
    },
    lastName: {
      label: 'Last Name',
      initial: asText(address?.lastName),
      input: { ...words, autoComplete: 'family-name' },
      checks: [required('Please Enter Last Name')],
    },
    streetAddress: {
      label: 'Street Address',
      initial: asText(address?.line1),
      input: { ...words, ...addressAutofill.street },
      checks: [required('Please Enter Address1')],
    },
    areaAddress: {
      label: 'Area Address',
      placeholder: texts.areaPlaceholder,
      initial: secondLineOf(address),
      input: { ...words, ...addressAutofill.apartment },
    },
    zipCode: {
      label: 'ZIP',
      initial: asText(address?.postalCode),
      input: {
        ...words,
        // Canadian postal codes contain letters.
        keyboardType: country === 'Canada' ? 'default' : 'numeric',
        returnKeyType: 'done',
        autoComplete: 'postal-code',
      },
      checks: [required('Please Enter Postcode')],
    },
    cityName: {
      label: 'City',
      initial: asText(address?.town),
      input: { ...words, ...addressAutofill.city },
      checks: [required('Please Enter City')],
    },
    stateName: {
      label: 'STATE',
      initial: asText(address?.state),
      input: { ...words, ...addressAutofill.state },
      checks: [required(texts.stateMissing)],
    },
    phoneNumber: {
      label: 'Phone Number',
      initial: savedPhone,
      input: { keyboardType: 'numeric', autoComplete: 'tel' },
      format: phoneDigits,
      // A number that was saved before the check existed must not bar a change of the street.
      checks: [
        where((text) => text !== savedPhone, /^(.|\d{10})$/, 'Phone number must be 10 digits'),
      ],
    },
  };
}

/** Nothing while the text is too short to search for. */
export function streetSearch(
  text: string,
  country: AddressCountry,
): AddressSearchPayload | undefined {
  if (text.length < SEARCH_FROM) return undefined;
  return country === 'USA'
    ? { countryISO: 'USA', dataSets: ['us-address'], searchString: [text] }
    : { countryISO: 'CAN', dataSets: ['ca-address'], searchString: [text] };
}

/** The fields that a picked suggestion fills. What it lacks stays as it was typed. */
export function valuesFrom(address: Partial<FormattedAddress> | undefined): Partial<AddressValues> {
  const values = {
    streetAddress: joinPresent([address?.address_line_1, address?.address_line_2]),
    cityName: asText(address?.locality),
    stateName: asText(address?.region),
    zipCode: asText(address?.postal_code),
  };
  return Object.fromEntries(Object.entries(values).filter(([, text]) => text !== ''));
}

interface AddressChoices {
  type: AddressType;
  country: AddressCountry;
  isDefault: boolean;
  address?: AddressItem;
}

export const payloadOf = (
  values: AddressValues,
  { type, country, isDefault, address }: AddressChoices,
): AddressFormPayload => ({
  addressId: asText(address?.id),
  firstName: values.firstName,
  lastName: values.lastName,
  address1: values.streetAddress,
  address2: values.areaAddress,
  city: values.cityName,
  state: values.stateName,
  regionId: values.stateName,
  postcode: values.zipCode,
  country,
  countryId: country === 'USA' ? 'US' : 'CA',
  phone: values.phoneNumber,
  defaultAddress: isDefault,
  billingAddress: type === 'Billing',
  shippingAddress: type === 'Shipping',
});
