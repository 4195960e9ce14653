import type { AddressPayload } from '../records/address';
import type { NotificationSetting, ProfileUpdateRequest } from '../records/profile';
import type { AuthProviderName } from '../records/session';

/** A password sign-in has `username`, a social one `authProvider`, a guest's neither. */
export interface LoginPayload {
  username?: string;
  password?: string;
  authProvider?: AuthProviderName;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  externalId?: string | null;
  isGuestCartAvailable?: boolean;
  /** The token that a guest's sign-in is to replace, if there is one. */
  formerToken?: string;
}

export interface ResetPasswordPayload {
  email?: string;
  password: string;
  confirmPassword: string;
  token: string;
  isPin?: boolean;
}

export interface EditProfilePayload extends Omit<ProfileUpdateRequest, 'isDefault' | 'birthday'> {
  /** YYYY-MM-DD. */
  dob?: string;
  preferredShippinglabelMobile?: string;
}

export interface DeleteAccountPayload {
  email?: string;
  password: string;
}

export interface NotificationPayload {
  deviceId: string;
  id: NotificationSetting['id'];
}

export type FeedbackPayload = Record<string, unknown>;

/** The address form; an edit names its `addressId`. */
export interface AddressFormPayload extends Omit<AddressPayload, 'titleCode' | 'defaultAddress'> {
  defaultAddress?: boolean;
}

export interface CardAddRequest {
  /** `type` is the brand as the form detects it: "visa", "american-express" and so on. */
  cardInfo: Record<'type' | 'cvv' | 'month' | 'year' | 'cardName' | 'cardNumber', string>;
}
