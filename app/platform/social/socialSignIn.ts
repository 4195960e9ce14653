import { signOutOfFacebook } from './facebook';
import { signOutOfGoogle } from './google';

export { offersAppleSignIn, onAppleCredentialRevoked, signInWithApple } from './apple';
export { signInWithFacebook } from './facebook';
export { signInWithGoogle } from './google';

/** Signs out of Google and Facebook. A provider that fails does not hold up the sign-out. */
export async function signOutOfSocialAccounts() {
  await signOutOfGoogle().catch(() => {});
  await signOutOfFacebook().catch(() => {});
}
