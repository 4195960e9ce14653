/*
 * Checks which credentials go with a token refresh, and what a sign-in leaves on the device.
 * Except for one case, each test starts on a phone that still holds two earlier customers'
 * credentials, signs in through the store, and then triggers a refresh. The headers of the last
 * refresh call that the test shop received show whose credentials were chosen. The refused
 * sign-ins at the end read the storage directly instead.
 */
import * as SecureStore from 'expo-secure-store';
import * as storage from '@/foundation/storage/accessors';
import { AuthenticationAction, RegisterAuthenticationAction } from '@/state/actions/authentication';
import { type OpenedShop, openShop } from '@/testing/openShop';
import { REFRESH } from '@/testing/sessionCalls';
import { ACCOUNTS } from '../../../shop/seed/accounts.ts';
import { refreshToken } from '../startUp/sessionCheck';
import { refreshTokenAPI } from './refresh';
import { signOut } from './signOut';
import { readSession } from './storedSession';

const olivia = { username: ACCOUNTS.complete.email, password: ACCOUNTS.complete.password };
const ruth = { username: ACCOUNTS.pin.phone, password: ACCOUNTS.pin.password };
const ada = { username: 'ada@example.com', password: 'Sapphire1!' };
/**
 * The social identities are spelt like the refresh headers, so that a test can compare them as
 * they are. `social` turns them into the sign-in's own spelling.
 */
const nora = { authprovider: 'Google', email: 'nora@example.com', externalid: 'g1' };
const theo = { authprovider: 'Apple', email: 'theo@example.com', externalid: 'a2' };

const social = (authProvider: 'Google' | 'Apple', { email, externalid }: typeof nora) =>
  AuthenticationAction({ authProvider, email, externalId: externalid });

const joining = (email: string) =>
  RegisterAuthenticationAction({
    email,
    password: ada.password,
    firstName: 'Ada',
    lastName: 'Stone',
    dob: '',
    phone: '',
    isCanadaResident: false,
  });

/** A phone on which Olivia has used her password and Nora her Google account. */
async function openUsedPhone() {
  const opened = await openShop();
  // With Remember Me set, forgetting the credentials drops the password but keeps the username,
  // which the refused cases below expect to find.
  await storage.setRememberMe('rememberMe');
  for (const signIn of [AuthenticationAction(olivia), social('Google', nora)]) {
    await opened.store.dispatch(signIn);
    await signOut();
    await opened.networkIdle();
  }
  // A sign-out removes both, but earlier versions of the app left them behind.
  await storage.setPasswordLogin(olivia.password);
  await storage.setSocialAllDetails(social('Google', nora).payload);
  return opened;
}

function lastRefreshCredentials({ shop }: OpenedShop) {
  const { username, password, authprovider, email, externalid } = shop
    .receivedCalls(REFRESH)
    .at(-1)!.headers;
  // A header that was not sent is undefined here, and `toEqual` ignores undefined properties. A
  // refresh without credentials therefore equals {}, while a single leftover field would fail the
  // test.
  return { username, password, authprovider, email, externalid };
}

describe("a session is renewed with its own customer's credentials only", () => {
  it.each([
    ['a PIN', AuthenticationAction(ruth), ruth],
    ['Apple', social('Apple', theo), theo],
    ['a new account', joining(ada.username), ada],
  ])('after a sign-in with %s', async (_name, signIn, expected) => {
    const opened = await openUsedPhone();
    await opened.store.dispatch(signIn);

    await refreshToken();

    expect(lastRefreshCredentials(opened)).toEqual(expected);
  });

  it.each([
    ['a PIN', AuthenticationAction(ruth)],
    ['Apple', social('Apple', theo)],
  ])('and with none when %s could not be stored', async (_name, signIn) => {
    const opened = await openUsedPhone();
    // One failed write is enough: `keepCredentials` reads the entry back, finds that it differs
    // from the sign-in, and does not record whose it is. The refresh must then send nothing rather
    // than Olivia's or Nora's entry.
    jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('locked'));
    await opened.store.dispatch(signIn);

    await refreshToken();

    expect(lastRefreshCredentials(opened)).toEqual({});
  });

  it('and with none when the next customer has signed in meanwhile', async () => {
    const opened = await openShop({ as: 'complete' });
    const oliviasSession = await readSession();
    await opened.store.dispatch(AuthenticationAction(ruth));

    // The refresh is given the session that was read before Ruth signed in, so neither customer's
    // credentials may go with it.
    await refreshTokenAPI(oliviasSession);

    expect(lastRefreshCredentials(opened)).toEqual({});
  });
});

it.each([
  ['sign-in', AuthenticationAction({ ...ruth, password: '0000' })],
  ['social sign-in', social('Apple', { ...theo, email: 'no address' })],
  ['sign-up', joining(ACCOUNTS.empty.email)],
])('a refused %s leaves the stored credentials as they were', async (_name, refused) => {
  const { store } = await openUsedPhone();

  expect(await store.dispatch(refused)).toMatchObject({ kind: 'refused' });

  expect(await storage.getUsernameLogin()).toBe(olivia.username);
  expect(await storage.getPasswordLogin()).toBe(olivia.password);
  expect(await storage.getSocialAllDetails()).toMatchObject({ email: nora.email });
  // Nobody was signed in before the attempt, and a refusal must not change that either.
  expect(await storage.getIsLogin()).toBeUndefined();
});
