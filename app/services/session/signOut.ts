import { navigationService } from '@/foundation/navigation/navigationService';
import { signOutOfSocialAccounts } from '@/platform/social/socialSignIn';
import {
  AuthenticationAction,
  ResetLoginAuthenticationAction,
  UserLogoutAction,
} from '@/state/actions/authentication';
import { setIsLoggedIn } from '@/state/signInFlag';
import { connectedStore } from '../storeReference';
import { beginNewEpoch, closeGateUntil, gateOpen, isGateClosed, sessionEpoch } from './sessionGate';
import { forgetSession } from './storedSession';

/**
 * Every sign-out, wherever it starts; the caller only chooses where to go. It never waits for the
 * network: it resolves once the device has forgotten the customer, and requests made from now on
 * wait for the guest sign-in by themselves. One made just before still leaves as the customer.
 */
export function signOut({ accountDeleted = false } = {}): Promise<void> {
  // The gate closes before the store hears of it, because that sets off new requests.
  beginNewEpoch();
  const forgotten = forgetSession({ accountDeleted });
  closeGateUntil(forgotten.then(signInAsGuest));

  setIsLoggedIn(false);
  connectedStore().dispatch(ResetLoginAuthenticationAction());
  connectedStore().dispatch(UserLogoutAction());
  void signOutOfSocialAccounts();
  return forgotten;
}

let forcedEpoch: number | undefined;

/** Whether the last sign-out was a forced one. */
export const followsForcedSignOut = () => forcedEpoch === sessionEpoch();

/** The forced sign-out, when the back end no longer accepts the session. */
export async function logoutHandler() {
  const forgotten = signOut();
  forcedEpoch = sessionEpoch();
  await forgotten;
  navigationService.navigate('Login');
}

/** For a device without a usable session. Other requests wait, as they do after a sign-out. */
export function startGuestSession(): Promise<void> {
  if (!isGateClosed()) closeGateUntil(signInAsGuest());
  return gateOpen();
}

const signInAsGuest = async () => connectedStore().dispatch(AuthenticationAction({}));
