import {
  addRevokeListener,
  AppleAuthenticationScope,
  signInAsync,
} from 'expo-apple-authentication';
import { claimsOf } from '@/foundation/tokenClaims';
import { isIOS } from '@/platform/device';
import { type AppleOutcome, errorCode } from './socialIdentity';

export const offersAppleSignIn = isIOS;

/** Apple names it only the first time, and no account may have come of that. The token always does. */
function emailIn(identityToken: string | null) {
  const { email } = claimsOf(identityToken ?? '');
  return typeof email === 'string' ? email : null;
}

export async function signInWithApple(): Promise<AppleOutcome> {
  try {
    const { user, email, fullName, identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    });
    return {
      identity: {
        firstName: fullName?.givenName ?? null,
        lastName: fullName?.familyName ?? null,
        email: email ?? emailIn(identityToken),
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
