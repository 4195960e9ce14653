/**
 * Types the customer's profile, its partial updates, the notification switches and the account
 * deletion request. `ProfileInformation` stores the provider and shipping preference as ids, whose
 * texts are found by searching the two lists in `ProfileData`.
 */
export interface ProfileInformation {
  firstName: string;
  lastName: string;
  phoneNumber: string;
  email: string;
  /** "2001-12-20"; null and "Invalid date" mean none. */
  birthday: string | null;
  receivingOffersBy: { email: boolean; mail: boolean; sms: boolean };
  /** An id of `providerList`. */
  provider: string;
  /** An id of `shippingList`. */
  shipping: string;
  isFirstNameEditable: boolean;
  isFirstNameEditableMessage: string;
}

export interface ProfileChoice {
  id: string;
  text: string;
}

export interface ProfileData {
  getProfileInformation: ProfileInformation;
  providerList: ProfileChoice[];
  shippingList: ProfileChoice[];
}

/** One change per call. */
export interface ProfileUpdateRequest {
  /**
   * Required in each update, whichever optional field goes with it.
   */
  isDefault: true;
  firstName?: string;
  lastName?: string;
  /** YYYY-MM-DD. */
  birthday?: string;
  preferredShipping?: string;
  provider?: string;
  /**
   * Matches `receivingOffersBy.email` of the profile; the nested flags are flat and renamed in an
   * update.
   */
  byEmail?: boolean;
  byMail?: boolean;
  bySms?: boolean;
}

export interface NotificationSetting {
  id: string | number;
  name: string;
  description?: string;
  isEnabled: boolean;
}

export interface NotificationGroup {
  type: 'Promotions' | 'ZelvaAuction' | 'Transactions';
  notification: NotificationSetting[];
}

export interface NotificationSwitchRequest {
  deviceId: string;
  /**
   * An array even when a single setting is switched.
   */
  notificationId: NotificationSetting['id'][];
}

export interface DeleteAccountRequest {
  username?: string;
  password: string;
}
