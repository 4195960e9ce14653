import { entryRules, localStorageKeys, type StorageKey } from './keys';

/** One removal for each store that holds any of the keys. Never fails. */
export async function removeStoredValues(keys: readonly StorageKey[]): Promise<void> {
  const storeOf = (key: StorageKey) => entryRules[key].form.store;
  const stores = [...new Set(keys.map(storeOf))];
  await Promise.allSettled(
    stores.map((store) => store.remove(keys.filter((key) => storeOf(key) === store))),
  );
}

const remover = (keys: readonly StorageKey[]) => () => removeStoredValues(keys);

const guestCheckout: StorageKey[] = [
  'guestEmailCheckout',
  'storeCardValuePaymentOrderPage',
  'addShippingAddressPaymentpage',
  'addBillingAddressPaymentpage',
];

const endWithSignOut: StorageKey[] = [
  'isLogin',
  'userId',
  'expiryTimeToken',
  'emailId',
  'firstName',
  'lastName',
  'isPinLogin',
  'isCanadaResident',
  'tokenInitTime',
  'authToken',
  'cookiesValue',
  'customerNumber',
  'appleUserID',
  'auctionRecentSuggestSearchData',
  'recentSuggestSearchData',
  'logout',
  ...guestCheckout,
  'checkUpdateLater',
  'countFilterValue',
  'productDetailNavigationBack',
  'phoneBusinessNumber',
  'phoneHomeNumber',
  'isGuestCartEmpty',
];

const sessionIdentity: StorageKey[] = [
  'userId',
  'authToken',
  'cookiesValue',
  'customerNumber',
  'appleUserID',
];

/** The clean-up of a sign-out. What the next sign-in needs stays. */
export const removeLocalValues = remover(endWithSignOut);

/** The clean-up after a refused token refresh: a sign-out's, less the session's identity. */
export const removeLocalApiValuesHttpRequestFailure = remover(
  endWithSignOut.filter((key) => !sessionIdentity.includes(key)),
);

/** A deleted account has no next sign-in, so even its remembered credentials go. */
export const removeDeletedAccountValues = remover(
  Object.values(localStorageKeys).filter((key) => key !== 'walkthrough'),
);

/** What a guest entered at the checkout must not be offered to the next shopper. */
export const removeGuestCheckoutValues = remover(guestCheckout);

export const removeUsernamePassword = remover(['loginUserName', 'passwordLogin']);
export const removeRememberMeValue = remover(['rememberMe']);
export const removeFingerPrintLogin = remover(['fingerPrintAndroidEnableOnDevice']);
export const removeCardValuePaymentOrderPage = remover(['storeCardValuePaymentOrderPage']);
export const removeShippingBillingAddressPaymentPage = remover([
  'addShippingAddressPaymentpage',
  'addBillingAddressPaymentpage',
]);
