/*
 * Gives pairs of typed functions, a getter and a setter, for values kept on the device. A pair
 * comes from one `createEntry` call, which looks up form, skip rule and failure rule in
 * `entryRules` by the same key, so only the value's type is decided here. A getter resolves to
 * undefined when nothing readable is stored; a setter ignores what its rule skips and rejects only
 * where the rule passes failures on. The types are claims: nothing compares a value that is read
 * with them.
 */
import type { LoginPayload } from '@/foundation/payloads/account';
import type { AddressPayload } from '@/foundation/records/address';
import type { SearchSuggestion } from '@/foundation/records/catalogue';
import type { OrderFilterOption } from '@/foundation/records/orders';
import { createEntry } from './entry';
import { entryRules, type StorageKey } from './keys';

export interface EnteredCard {
  cardInfo: Record<'type' | 'cvv' | 'month' | 'year' | 'cardName' | 'cardNumber', string>;
}

/**
 * `Value` cannot be inferred from a key, so each call names it. Each call also makes an entry with
 * its own memory of the last decoded text, so call it once per key.
 */
const entry = <Value>(key: StorageKey) => createEntry<Value>(key, entryRules[key]);

export const { get: getIsLogin, set: setIsLogin } = entry<boolean>('isLogin');
export const { get: getCookiesValue, set: setCookiesValue } = entry<string>('cookiesValue');
/**
 * Unlike the cookie above, this one can be emptied with an empty string; only null and undefined
 * leave it as it was.
 */
export const { get: getWebCookiesValue, set: setWebCookiesValue } =
  entry<string>('webcookiesValue');
/**
 * Stored as an encrypted object: '42' becomes {"customerNumber":"42"} before encryption.
 */
export const { get: getCustomerNumber, set: setCustomerNumber } = entry<string>('customerNumber');
export const { get: getUserId, set: setUserId } = entry<string>('userId');
/**
 * Zero counts as empty and is skipped, so only a removal clears this time and the expiry below.
 */
export const { get: getInitTimeOfToken, set: setInitTimeOfToken } = entry<number>('tokenInitTime');
export const { get: getExpiryTimeOfToken, set: setExpiryTimeOfToken } =
  entry<number>('expiryTimeToken');
export const { get: getAuthToken, set: setAuthToken } = entry<string>('authToken');
export const { get: getEmailId, set: setEmailId } = entry<string>('emailId');
export const { get: getFirstName, set: setFirstName } = entry<string>('firstName');
export const { get: getLastName, set: setLastName } = entry<string>('lastName');
export const { get: getIsPinLogin, set: setIsPinLogin } = entry<boolean>('isPinLogin');
export const { get: getIsCanadaResident, set: setIsCanadaResident } =
  entry<boolean>('isCanadaResident');
export const { get: getAppleUserID, set: setAppleUserID } = entry<string>('appleUserID');
export const { get: getIsWalkthrough, set: setIsWalkthrough } = entry<boolean>('walkthrough');
export const { get: getIsLogout, set: setIsLogout } = entry<boolean>('logout');
export const { get: getUsernameLogin, set: setUsernameLogin } = entry<string>('loginUserName');
export const { get: getPasswordLogin, set: setPasswordLogin } = entry<string>('passwordLogin');
export const { get: getRememberMe, set: setRememberMe } = entry<'rememberMe'>('rememberMe');
export const { get: getFingerPrintLogin, set: setFingerPrintLogin } = entry<'BiometricLoginEnable'>(
  'fingerPrintAndroidEnableOnDevice',
);
export const { get: getRecentSearch, set: setRecentSearch } =
  entry<SearchSuggestion[]>('recentSuggestSearchData');
export const { get: getguestEmail, set: setguestEmail } = entry<string>('guestEmailCheckout');
export const { get: getWishlistPage, set: setWishlistPage } = entry<'fromWishlist' | 'done'>(
  'checkWishlistPage',
);
export const { get: getAuctionRecentSearch, set: setAuctionRecentSearch } = entry<string[]>(
  'auctionRecentSuggestSearchData',
);
/**
 * Held in memory alone, so the card is gone once the app's process ends.
 */
export const { get: getCardValuePaymentOrderPage, set: setCardValuePaymentOrderPage } =
  entry<EnteredCard>('storeCardValuePaymentOrderPage');
export const { get: getAddShippingAddressPaymentPage, set: setAddShippingAddressPaymentPage } =
  entry<AddressPayload>('addShippingAddressPaymentpage');
export const { get: getAddBillingAddressPaymentPage, set: setAddBillingAddressPaymentPage } =
  entry<AddressPayload>('addBillingAddressPaymentpage');
export const { get: getCheckUpdateAvailableLater, set: setCheckUpdateAvailableLater } =
  entry<'updateLater'>('checkUpdateLater');
export const { get: getDYidServer, set: setDYidServer } = entry<string>('dyidServer');
export const { get: getDYidSession, set: setDYidSession } = entry<string>('dyidSession');
/**
 * Setting undefined stores null, which reads back as undefined: this is how the filter is cleared.
 */
export const { get: getCountFilterValue, set: setCountFilterValue } =
  entry<OrderFilterOption>('countFilterValue');
export const { get: getPhoneHomeNumber, set: setPhoneHomeNumber } =
  entry<string>('phoneHomeNumber');
export const { get: getPhoneBusinessNumber, set: setPhoneBusinessNumber } =
  entry<string>('phoneBusinessNumber');
export const { get: getIsGuestCartEmpty, set: setIsGuestCartEmpty } =
  entry<boolean>('isGuestCartEmpty');
/**
 * A read can also write, because it moves a text found in the key-value store to the secure store.
 */
export const { get: getSocialAllDetails, set: setSocialAllDetails } =
  entry<LoginPayload>('socialLoginDetails');
export const { get: getIsSocialLoginUser, set: setIsSocialLoginUser } = entry<
  'normalLogin' | 'SocialLogin'
>('socialLoginStatus');
