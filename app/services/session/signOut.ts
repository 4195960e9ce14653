import { setCurrentCustomer } from '@/foundation/customer';
import { clearDrafts } from '@/foundation/drafts';
import { navigationService } from '@/foundation/navigation/navigationService';
import { clearJournal } from '@/platform/journal';
import { signOutOfSocialAccounts } from '@/platform/social/socialSignIn';
import { clearWebCookies } from '@/platform/webView/cookies';
import {
  AuthenticationAction,
  ResetLoginAuthenticationAction,
  UserLogoutAction,
} from '@/state/actions/authentication';
import { setIsLoggedIn } from '@/state/signInFlag';
import { connectedStore } from '../storeReference';
import { beginNewEpoch, closeGateUntil, gateOpen, isGateClosed, sessionEpoch } from './sessionGate';
import { forgetSession, readSession } from './storedSession';

let mayBeDeleted = false;

/** A deletion without a response may have succeeded, so the next sign-out forgets the account too. */
export const suspectDeletion = () => {
  mayBeDeleted = true;
};

/**
 * The only way to sign out; the caller just chooses where to navigate. It never waits for the
 * network: it resolves once the stored session is removed. Later requests wait for the guest
 * sign-in, while one made just before is still sent as the customer.
 */
export function signOut({
  accountDeleted = mayBeDeleted,
  keepsDrafts = false,
}: { accountDeleted?: boolean; keepsDrafts?: boolean } = {}): Promise<void> {
  mayBeDeleted = false;
  // Close the gate before dispatching, because the sign-out actions trigger new requests.
  beginNewEpoch();
  const forgotten = forgetSession({ accountDeleted });
  closeGateUntil(forgotten.then(signInAsGuest));

  clearJournal();
  if (!keepsDrafts) clearDrafts();
  setCurrentCustomer(undefined);
  setIsLoggedIn(false);
  connectedStore().dispatch(ResetLoginAuthenticationAction());
  connectedStore().dispatch(UserLogoutAction());
  void signOutOfSocialAccounts();
  clearWebCookies();
  return forgotten;
}

let forcedEpoch: number | undefined;

/** Whether the last sign-out was a forced one. */
export const followsForcedSignOut = () => forcedEpoch === sessionEpoch();

/** The forced sign-out, when the back end no longer accepts the session. */
export async function logoutHandler(whose: 'customer' | 'guest') {
  const forgotten = signOut({ keepsDrafts: true });
  forcedEpoch = sessionEpoch();
  await forgotten;
  navigationService.navigate('Login', { sessionEnded: whose });
}

/** For a device without a usable session. Other requests wait, as they do after a sign-out. */
export function startGuestSession(): Promise<void> {
  if (!isGateClosed()) closeGateUntil(signInAsGuest());
  return gateOpen();
}

async function signInAsGuest() {
  const { authToken } = await readSession();
  return connectedStore().dispatch(AuthenticationAction({ formerToken: authToken }));
}
