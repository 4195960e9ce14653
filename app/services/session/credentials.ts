/*
 * What the customer signed in with, which the token refresh sends along. Passwords and social
 * identities of earlier customers stay on the device, so `socialLoginStatus` says which of the
 * two belongs to the present session, and is absent while neither is known to.
 */
import { shallowEqual } from 'react-redux';
import type { LoginPayload } from '@/foundation/payloads/account';
import * as storage from '@/foundation/storage/accessors';
import { removeStoredValues } from '@/foundation/storage/removers';
import type { HeaderSet } from '../http/httpClient';

export const disownCredentials = () => removeStoredValues(['socialLoginStatus']);

/** Only for a sign-in that the back end has accepted: a refused one leaves the device as it was. */
export async function keepCredentials(signIn: LoginPayload) {
  const { username, password, authProvider, externalId } = signIn;
  if (authProvider) await storage.setSocialAllDetails(signIn);
  else await Promise.all([storage.setUsernameLogin(username), storage.setPasswordLogin(password)]);
  if (authProvider === 'Apple') await storage.setAppleUserID(externalId);

  // A write fails silently, and would leave the former customer's entry in its place.
  const kept = authProvider ? await storedIdentity() : await storedPassword();
  if (shallowEqual(kept, authProvider ? identityHeaders(signIn) : { username, password })) {
    await storage.setIsSocialLoginUser(authProvider ? 'SocialLogin' : 'normalLogin');
  }
}

/** Nothing for a guest, whom they would turn into the former customer. */
export async function credentialHeaders(): Promise<HeaderSet> {
  if ((await storage.getIsLogin()) !== true) return {};
  const status = await storage.getIsSocialLoginUser();
  if (status === 'SocialLogin') return storedIdentity();
  return status === 'normalLogin' ? storedPassword() : {};
}

const storedPassword = async () => ({
  username: await storage.getUsernameLogin(),
  password: await storage.getPasswordLogin(),
});

const storedIdentity = async () => identityHeaders(await storage.getSocialAllDetails());

const identityHeaders = ({ authProvider, email, externalId }: LoginPayload = {}) => ({
  authprovider: authProvider,
  email: email ?? undefined,
  externalid: externalId ?? undefined,
});
