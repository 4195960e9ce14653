import {
  addRevokeListener,
  AppleAuthenticationScope,
  signInAsync,
} from 'expo-apple-authentication';
import { isIOS } from '@/platform/device';
import { type AppleOutcome, errorCode } from './socialIdentity';

export const offersAppleSignIn = isIOS;

export async function signInWithApple(): Promise<AppleOutcome> {
  try {
    const { user, email, fullName } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    });
    return {
      identity: {
        firstName: fullName?.givenName ?? null,
        lastName: fullName?.familyName ?? null,
        email,
        externalId: user,
      },
    };
  } catch (error) {
    return { failure: errorCode(error) === 'ERR_REQUEST_CANCELED' ? 'cancelled' : 'refused' };
  }
}

/** Returns the way to stop listening. */
export function onAppleCredentialRevoked(listener: () => void) {
  const subscription = offersAppleSignIn ? addRevokeListener(listener) : undefined;
  return () => subscription?.remove();
}
