import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin';
import { AppConfiguration } from '@/foundation/configuration';
import { isIOS } from '@/platform/device';
import { errorCode, type GoogleOutcome } from './socialIdentity';

let configured = false;

// Signing out needs this as much as signing in, and may come first after a restart.
function configure() {
  if (configured) return;
  GoogleSignin.configure(
    isIOS
      ? {
          webClientId: AppConfiguration.googleSigninClientId,
          iosClientId: AppConfiguration.googleIosClientId,
        }
      : { webClientId: AppConfiguration.googleAndroidClientId },
  );
  configured = true;
}

function failureOf(error: unknown) {
  switch (errorCode(error)) {
    case statusCodes.SIGN_IN_CANCELLED:
      return 'cancelled';
    case statusCodes.IN_PROGRESS:
      return 'inProgress';
    case statusCodes.PLAY_SERVICES_NOT_AVAILABLE:
      return 'playServicesMissing';
    default:
      return 'refused';
  }
}

export async function signInWithGoogle(): Promise<GoogleOutcome> {
  try {
    configure();
    // Without this the account chooser is skipped.
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.revokeAccess().catch(() => {});
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: isIOS });
    const response = await GoogleSignin.signIn();
    if (response.type === 'cancelled') return { failure: 'cancelled' };
    const { givenName, familyName, email, id } = response.data.user;
    return { identity: { firstName: givenName, lastName: familyName, email, externalId: id } };
  } catch (error) {
    return { failure: failureOf(error) };
  }
}

export async function signOutOfGoogle() {
  configure();
  if (!GoogleSignin.hasPreviousSignIn()) return;
  await GoogleSignin.revokeAccess().catch(() => {});
  await GoogleSignin.signOut();
}
