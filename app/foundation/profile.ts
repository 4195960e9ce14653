import type { ProfileChoice, ProfileData } from '@/foundation/records/profile';
import { asText } from '@/foundation/text';

/** The fields that can be changed have the names of the update's payload. */
export interface Profile {
  firstName: string;
  lastName: string;
  isNameEditable: boolean;
  /** Why the name can't be changed, if the back end says so. */
  nameMessage: string;
  phone: string;
  email: string;
  /** YYYY-MM-DD, or empty. */
  dob: string;
  /** An id of `shippingList`. */
  preferredShipping?: ProfileChoice['id'];
  /** An id of `providerList`. */
  provider?: ProfileChoice['id'];
  byEmail: boolean;
  byMail: boolean;
  bySms: boolean;
  shippingList: ProfileChoice[];
  providerList: ProfileChoice[];
}

const namePart = (part?: string | null) => (part === 'undefined' ? '' : asText(part));

/** A birthday is a calendar date, so a time and a time zone after it are ignored. */
const calendarDate = (birthday: unknown) => /^\d{4}-\d{2}-\d{2}/.exec(`${birthday}`)?.[0] ?? '';

/** Undefined for a response without a profile. */
export function readProfile(data?: Partial<ProfileData> | null): Profile | undefined {
  const information = data?.getProfileInformation;
  if (!information) return undefined;

  const { isFirstNameEditable, isFirstNameEditableMessage, receivingOffersBy } = information;
  return {
    firstName: namePart(information.firstName),
    lastName: namePart(information.lastName),
    isNameEditable: isFirstNameEditable === true,
    nameMessage: isFirstNameEditable === false ? asText(isFirstNameEditableMessage) : '',
    phone: asText(information.phoneNumber),
    email: asText(information.email),
    dob: calendarDate(information.birthday),
    preferredShipping: information.shipping,
    provider: information.provider,
    byEmail: receivingOffersBy?.email === true,
    byMail: receivingOffersBy?.mail === true,
    bySms: receivingOffersBy?.sms === true,
    shippingList: data.shippingList ?? [],
    providerList: data.providerList ?? [],
  };
}

export const fullName = ({ firstName, lastName }: Profile) =>
  [firstName, lastName].filter(Boolean).join(' ');
