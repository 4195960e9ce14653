/*
 * Runs the accessors and removers against the test doubles of the device's stores, to check which
 * store a value reaches and in what form, what an empty value does, how failures show and what
 * each clean-up leaves. The accessors hide the stored text, so many tests also read or plant it
 * directly. Storage is wiped before every test. A rejection that is set up once meets the next
 * call of that function, so the order of the steps matters.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { secureStore as browserSecureStore } from '@/platform/secureStore.web';
import { wipeStorage } from '@/testing/storage';
import * as stored from './accessors';
import { encryptData } from './encryption';
import { createEntry } from './entry';
import { entryRules, localStorageKeys, type StorageKey } from './keys';
import {
  removeDeletedAccountValues,
  removeLocalApiValuesHttpRequestFailure,
  removeLocalValues,
  removeUsernamePassword,
} from './removers';
import * as cipher from './saltedCipher';

const social = {
  firstName: 'Jane',
  lastName: 'Doe',
  isGuestCartAvailable: false,
  email: 'jane@example.com',
  externalId: 'g-1',
  authProvider: 'Google',
} as const;
const diskFull = new Error('disk full');

/**
 * Covers the key-value store alone: an empty object says nothing about the secure store or memory.
 */
const onDevice = async () =>
  Object.fromEntries(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

beforeEach(wipeStorage);

describe('forms', () => {
  test('flags are JSON, and never written is not the same as false', async () => {
    expect(await stored.getIsLogin()).toBeUndefined();
    await stored.setIsLogin(false);

    expect(await stored.getIsLogin()).toBe(false);
    expect(await onDevice()).toEqual({ isLogin: 'false' });
  });

  test('personal values are encrypted with a fresh salt each time', async () => {
    await stored.setEmailId('jane@example.com');
    // Taken before the second write, which replaces it under the same key.
    const first = await AsyncStorage.getItem('emailId');
    await stored.setEmailId('jane@example.com');

    // The fixed header makes every encrypted text start alike; the salt that follows makes the
    // rest differ.
    expect(first).toMatch(/^U2FsdGVkX1/);
    expect(await AsyncStorage.getItem('emailId')).not.toBe(first);
    expect(await stored.getEmailId()).toBe('jane@example.com');
  });

  test('the sign-in name is one of them, so that it goes when the app is removed', async () => {
    await stored.setUsernameLogin('jane@example.com');

    expect(await onDevice()).toEqual({ loginUserName: expect.stringMatching(/^U2FsdGVkX1/) });
    expect(await SecureStore.getItemAsync('loginUserName')).toBeNull();
  });

  test('the customer number is wrapped in an object, and a bare one is no value', async () => {
    // Comes from OpenSSL and not from `encryptData`, so this checks the stored format and not just
    // a round trip.
    const fromOpenssl = 'U2FsdGVkX18Lw4V3BvGsA0Zk/Jg+XRapFo8NDMLXXtWRIVLyXSLTEIcxg3sRPGPw';
    await AsyncStorage.setItem('customerNumber', fromOpenssl);
    expect(await stored.getCustomerNumber()).toBe('1000123');

    await stored.setCustomerNumber('42');
    expect(await stored.getCustomerNumber()).toBe('42');

    // This decrypts without an error, but to a string, which has no `customerNumber` member.
    await AsyncStorage.setItem('customerNumber', encryptData('42'));
    expect(await stored.getCustomerNumber()).toBeUndefined();
  });

  test('personalisation ids are kept as they are, and an absent one is not the text "null"', async () => {
    await stored.setDYidServer('123');
    // No skip rule applies, so the text "null" is written, and `decode` has to turn it back into
    // no value.
    await stored.setDYidSession(undefined);

    expect(await AsyncStorage.getItem('dyidServer')).toBe('123');
    expect([await stored.getDYidServer(), await stored.getDYidSession()]).toEqual([
      '123',
      undefined,
    ]);
  });

  test('credentials and the entered card never reach the key-value store', async () => {
    const card = {
      cardInfo: {
        type: 'Visa',
        cvv: '123',
        month: '01',
        year: '2040',
        cardName: 'J',
        cardNumber: '4',
      },
    };
    await stored.setPasswordLogin('1234');
    await stored.setSocialAllDetails(social);
    await stored.setCardValuePaymentOrderPage(card);

    expect(await onDevice()).toEqual({});
    expect(await stored.getPasswordLogin()).toBe('1234');
    expect(await stored.getSocialAllDetails()).toEqual(social);
    expect(await stored.getCardValuePaymentOrderPage()).toEqual(card);
    // With the empty key-value store above, this leaves memory as the only place that holds the
    // card.
    expect(await SecureStore.getItemAsync('storeCardValuePaymentOrderPage')).toBeNull();
  });

  test('a browser keeps credentials encrypted', async () => {
    // Called directly, because it writes to the key-value store, under a prefixed key, where
    // `onDevice` can see the text.
    await browserSecureStore.write('passwordLogin', 'Secret123');
    expect(await onDevice()).toEqual({
      'credential:passwordLogin': expect.stringMatching(/^U2FsdGVkX1/),
    });
    expect(await browserSecureStore.read('passwordLogin')).toBe('Secret123');

    await browserSecureStore.remove(['passwordLogin']);
    expect(await browserSecureStore.read('passwordLogin')).toBeNull();
  });
});

test('a token is decrypted once for as long as it stays the same', async () => {
  // The entry remembers the last stored text with its value, so a second read of the same text
  // needs no decryption.
  const decrypt = jest.spyOn(cipher, 'decrypt');
  await stored.setAuthToken('first');
  expect([await stored.getAuthToken(), await stored.getAuthToken()]).toEqual(['first', 'first']);
  expect(decrypt).toHaveBeenCalledTimes(1);

  // A new write gives a new text, which no longer equals the remembered one, so the old token is
  // not returned.
  await stored.setAuthToken('second');
  expect(await stored.getAuthToken()).toBe('second');
  decrypt.mockRestore();
});

test('an empty value leaves a guarded entry alone, but empties the web cookie and the filter', async () => {
  await stored.setAuthToken('token');
  await stored.setWebCookiesValue('web');
  await stored.setCountFilterValue({ filterId: '30', title: 'Last 30 days', selected: true });

  // The first and third of these four calls change nothing: the token's rule skips whatever is
  // empty, the web cookie's only what is absent, and the filter has no such rule.
  await stored.setAuthToken('');
  await stored.setWebCookiesValue('');
  await stored.setWebCookiesValue(null);
  await stored.setCountFilterValue(undefined);

  expect(await stored.getAuthToken()).toBe('token');
  expect(await stored.getWebCookiesValue()).toBe('');
  expect(await stored.getCountFilterValue()).toBeUndefined();
  // The key stays in place with a JSON null, which `get` reports as undefined.
  expect(await AsyncStorage.getItem('countFilterValue')).toBe('null');
});

describe('a social identity left by an earlier version', () => {
  // Planted past the accessors, as the JSON text that the form can decode from either store.
  beforeEach(() => AsyncStorage.setItem('socialLoginDetails', JSON.stringify(social)));

  test('is moved to the secure store when it is read', async () => {
    expect(await stored.getSocialAllDetails()).toEqual(social);
    expect(await onDevice()).toEqual({});
    // This read is answered by the secure store, since the former copy is gone.
    expect(await stored.getSocialAllDetails()).toEqual(social);
  });

  test('is not lost when the move fails', async () => {
    // Only the first secure write fails. The first read still returns the former text, and the
    // second tries the move again.
    jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(diskFull);

    expect(await stored.getSocialAllDetails()).toEqual(social);
    expect(await stored.getSocialAllDetails()).toEqual(social);
  });

  test('goes with a deleted account', async () => {
    // Has to clear both stores, or the next read would adopt the former copy again.
    await removeDeletedAccountValues();

    expect(await stored.getSocialAllDetails()).toBeUndefined();
  });
});

describe('failures', () => {
  test('whatever cannot be read is no value', async () => {
    await AsyncStorage.multiSet([
      ['authToken', 'U2FsdGVkX1 altered'],
      ['isLogin', '{'],
    ]);
    // Written successfully, so that the undefined below can only come from the failed read.
    await stored.setIsWalkthrough(true);
    jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(diskFull);

    // Has to be the first read, because the single rejection meets whichever read comes next.
    expect(await stored.getIsWalkthrough()).toBeUndefined();
    expect(await stored.getAuthToken()).toBeUndefined();
    expect(await stored.getIsLogin()).toBeUndefined();
  });

  test('a failed write reaches the caller only for entries that pass it on', async () => {
    // Two rejections, one for each of the writes below, in that order.
    jest
      .mocked(AsyncStorage.setItem)
      .mockRejectedValueOnce(diskFull)
      .mockRejectedValueOnce(diskFull);

    await expect(stored.setIsLogin(true)).rejects.toBe(diskFull);
    // The rule for this key does not pass failures on, so the token is lost without an error.
    await expect(stored.setAuthToken('token')).resolves.toBeUndefined();
  });

  test('one store that fails does not keep the other from being cleared', async () => {
    await stored.setPasswordLogin('1234');
    // The sign-in name is in the key-value store, whose removal fails here; the password is in the
    // secure store and must still go.
    jest.mocked(AsyncStorage.multiRemove).mockRejectedValueOnce(diskFull);

    await removeUsernamePassword();

    expect(await stored.getPasswordLogin()).toBeUndefined();
  });
});

describe('what a clean-up leaves', () => {
  // Includes the reserved keys, which have no accessor.
  const keys = Object.values(localStorageKeys);
  // Typed as text whatever the key really holds, because the test writes only strings.
  const entryOf = (key: StorageKey) => createEntry<string>(key, entryRules[key]);
  // Written out and not derived from the removers: a new key has to join either this list or the
  // sign-out's, or the cases below fail.
  const acrossSignOuts = [
    'webcookiesValue',
    'walkthrough',
    'loginUserName',
    'passwordLogin',
    'rememberMe',
    'fingerPrintAndroidEnableOnDevice',
    'checkWishlistPage',
    'dyidServer',
    'dyidSession',
    'socialLoginDetails',
    'socialLoginStatus',
    'loginData',
    'refreshToken',
    'touchIdEnableOnDevice',
    'fcaceIdEnableOnDevice',
    'selectedCardItem',
  ];
  const identity = ['userId', 'authToken', 'cookiesValue', 'customerNumber', 'appleUserID'];

  test.each([
    ['a sign-out', removeLocalValues, acrossSignOuts],
    ['a refused refresh', removeLocalApiValuesHttpRequestFailure, [...acrossSignOuts, ...identity]],
    ['a deleted account', removeDeletedAccountValues, ['walkthrough']],
  ])('after %s', async (_, cleanUp, kept) => {
    // Each key stores its own name, so whatever is left tells which key it came from. A name is
    // never empty, so no skip rule drops it.
    await Promise.all(keys.map((key) => entryOf(key).set(key)));

    await cleanUp();

    const left = await Promise.all(keys.map((key) => entryOf(key).get()));
    // Removed keys read as undefined and are filtered out; sets make the order irrelevant.
    expect(new Set(left.filter(Boolean))).toEqual(new Set(kept));
  });
});
