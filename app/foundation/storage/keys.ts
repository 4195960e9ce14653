/*
 * Holds one table with a rule for each key: the form it is stored in, the values a write ignores
 * and whether a failed write is reported. The accessors build their entries from it, and the
 * removers read each key's store from it, so that a removal goes where the writes went. The type
 * of a valid key and the lookup object of key names are both derived from the same table.
 */
import type { EntryRule } from './entry';
import {
  credential,
  encrypted,
  encryptedAsMember,
  json,
  jsonCredential,
  memory,
  plain,
} from './forms';

/**
 * Matches 0 and false as well as an empty string, so it does not suit a flag: false could never be
 * stored.
 */
const emptyValues = (value: unknown) => !value;
/**
 * Lets an empty string through, so that an entry can be emptied on purpose.
 */
const absentValues = (value: unknown) => value === null || value === undefined;

/** Never written by this client. */
const reserved = { form: json };

/** Keys and forms are what installed clients have on the phone: changing one loses its value. */
export const entryRules = {
  isLogin: { form: json, failure: 'passed' },
  cookiesValue: { form: encrypted, skips: emptyValues },
  webcookiesValue: { form: encrypted, skips: absentValues },
  customerNumber: { form: encryptedAsMember('customerNumber'), skips: emptyValues },
  userId: { form: encrypted, skips: emptyValues },
  tokenInitTime: { form: json, skips: emptyValues, failure: 'passed' },
  expiryTimeToken: { form: json, skips: emptyValues, failure: 'passed' },
  authToken: { form: encrypted, skips: emptyValues },
  emailId: { form: encrypted, skips: emptyValues },
  firstName: { form: encrypted, skips: emptyValues },
  lastName: { form: encrypted, skips: emptyValues },
  isPinLogin: { form: json },
  isCanadaResident: { form: json },
  appleUserID: { form: encrypted, skips: emptyValues },
  walkthrough: { form: json, failure: 'passed' },
  logout: { form: json, failure: 'passed' },
  loginUserName: { form: encrypted, skips: emptyValues },
  passwordLogin: { form: credential, skips: emptyValues },
  rememberMe: { form: json },
  fingerPrintAndroidEnableOnDevice: { form: plain, skips: emptyValues },
  recentSuggestSearchData: { form: json },
  guestEmailCheckout: { form: json },
  checkWishlistPage: { form: encrypted, skips: emptyValues },
  auctionRecentSuggestSearchData: { form: json },
  storeCardValuePaymentOrderPage: { form: memory, skips: emptyValues },
  addShippingAddressPaymentpage: { form: json },
  addBillingAddressPaymentpage: { form: json },
  checkUpdateLater: { form: json },
  dyidServer: { form: plain },
  dyidSession: { form: plain },
  countFilterValue: { form: json },
  productDetailNavigationBack: { form: json },
  phoneHomeNumber: { form: json },
  phoneBusinessNumber: { form: json },
  isGuestCartEmpty: { form: json, failure: 'passed' },
  socialLoginDetails: { form: jsonCredential },
  socialLoginStatus: { form: json },
  loginData: reserved,
  refreshToken: reserved,
  touchIdEnableOnDevice: reserved,
  fcaceIdEnableOnDevice: reserved,
  selectedCardItem: reserved,
} satisfies Record<string, EntryRule>;

/**
 * `satisfies` keeps the literal names in the table, so a misspelt key does not compile.
 */
export type StorageKey = keyof typeof entryRules;

/**
 * A key added to the table is listed here too, and so is removed with a deleted account unless it
 * is exempted there.
 */
export const localStorageKeys = Object.fromEntries(
  Object.keys(entryRules).map((key) => [key, key]),
) as { readonly [Key in StorageKey]: Key };
