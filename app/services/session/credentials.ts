/*
 * The credentials that the token refresh sends. An earlier customer's can still be on the device,
 * so `socialLoginStatus` records whether the password or the social identity belongs to the current
 * session. It is absent when neither does.
 */
import { shallowEqual } from 'react-redux';
import type { LoginPayload } from '@/foundation/payloads/account';
import * as storage from '@/foundation/storage/accessors';
import { removeStoredValues, removeUsernamePassword } from '@/foundation/storage/removers';
import type { RequestHeaders } from '../http/httpClient';

export const disownCredentials = () => removeStoredValues(['socialLoginStatus']);

/** Call it only after a successful sign-in: a refused one must not change the device. */
export async function keepCredentials(signIn: LoginPayload) {
  const { username, password, authProvider, externalId } = signIn;
  if (authProvider) await storage.setSocialAllDetails(signIn);
  else await Promise.all([storage.setUsernameLogin(username), storage.setPasswordLogin(password)]);
  if (authProvider === 'Apple') await storage.setAppleUserID(externalId);

  // A write can fail silently, which would leave the former customer's entry in place.
  const kept = authProvider ? await storedIdentity() : await storedPassword();
  if (shallowEqual(kept, authProvider ? identityHeaders(signIn) : { username, password })) {
    await storage.setIsSocialLoginUser(authProvider ? 'SocialLogin' : 'normalLogin');
  }
}

/** Remember Me and the biometric sign-in bring back the username, and nothing needs the password. */
export async function forgetUnwantedCredentials() {
  await removeStoredValues(['socialLoginDetails', 'socialLoginStatus']);
  const wishes = await Promise.all([storage.getRememberMe(), storage.getFingerPrintLogin()]);
  await (wishes.some(Boolean) ? removeStoredValues(['passwordLogin']) : removeUsernamePassword());
}

/** Empty for a guest, or the refresh would sign the former customer in again. */
export async function credentialHeaders(): Promise<RequestHeaders> {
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
