import { GraphRequest, GraphRequestManager, LoginManager, Profile } from 'react-native-fbsdk-next';
import { isIOS } from '@/platform/device';
import type { FacebookOutcome, SocialIdentity } from './socialIdentity';

const PROFILE_PATH = '/me?fields=id,first_name,last_name,name,email';

const text = (value: unknown) => (typeof value === 'string' ? value : null);

// The back end knows Facebook customers with their full name as first name.
const identityOf = (profile: Record<string, unknown>): SocialIdentity => ({
  firstName: text(profile.name),
  lastName: text(profile.last_name),
  email: text(profile.email),
  externalId: text(profile.id),
});

function askGraph() {
  return new Promise<SocialIdentity | undefined>((resolve) => {
    const request = new GraphRequest(PROFILE_PATH, undefined, (error, profile) =>
      resolve(error || !profile ? undefined : identityOf(profile)),
    );
    new GraphRequestManager().addRequest(request).start();
  });
}

/** Without tracking permission iOS gets a limited login: no Graph access, but the profile. */
async function limitedLoginIdentity() {
  const profile = isIOS ? await Profile.getCurrentProfile() : null;
  if (!profile) return undefined;
  return identityOf({ ...profile, id: profile.userID, last_name: profile.lastName });
}

export async function signInWithFacebook(): Promise<FacebookOutcome> {
  try {
    const login = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (login.isCancelled) return { failure: 'cancelled' };
    const identity = (await askGraph()) ?? (await limitedLoginIdentity());
    return identity ? { identity } : { failure: 'profileUnavailable' };
  } catch {
    return { failure: 'refused' };
  }
}

export async function signOutOfFacebook() {
  LoginManager.logOut();
}
