import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showSnackbar } from '@/foundation/messages/messages';
import type { RefreshData } from '@/foundation/records/session';
import { getIsLogin } from '@/foundation/storage/accessors';
import { APIPaths } from '../http/APIPaths';
import { tracedAttempt } from '../http/backendAttempt';
import type { HttpOutcome } from '../http/httpClient';
import { requestHeader } from '../http/requestHeaders';
import { connectedStore } from '../storeReference';
import { CheckLogsAutoLogout, readLogSender } from './remoteLog';
import { followsForcedSignOut, logoutHandler, startGuestSession } from './signOut';
import {
  credentialsOf,
  hasEnded,
  readSession,
  storeRefreshedValues,
  type Session,
} from './storedSession';

// A busy or unreachable back end does not mean that the session is invalid.
const PASSING_TROUBLES = [429, 502, 503, 504];

/**
 * Why a refresh is needed: the token will expire soon, or has been rejected. A guest who is `joining`
 * stays on the page, which holds all that was typed.
 */
type Cause = 'expiring' | 'rejected' | 'joining';

const flights = new Map<Session['authToken'], Promise<unknown>>();

/**
 * The session to continue with after a refresh, shared by all requests with the same token: the
 * old session if the back end gave no new one, and nothing if the shopper has been signed out.
 */
export async function renewSession(
  stale: Session,
  cause: Cause = 'expiring',
): Promise<Session | undefined> {
  const token = stale.authToken;
  if (hasEnded(stale)) return undefined;
  if (!flights.has(token)) {
    flights.set(
      token,
      renew(stale, cause).finally(() => flights.delete(token)),
    );
  }
  await flights.get(token);
  return hasEnded(stale) ? undefined : readSession();
}

async function renew(stale: Session, cause: Cause) {
  const isCustomer = await getIsLogin();
  if (!(await isCurrent(stale))) return;
  // The guest sign-in failed: there is no token to refresh, and nobody to sign out.
  if (!stale.authToken && !isCustomer) return startGuestSession();
  return refreshTokenAPI(stale, cause);
}

export async function refreshTokenAPI(session: Session, cause: Cause = 'expiring') {
  const { authorization, webcookie, ...headers } = requestHeader(session);
  const credentials = await credentialsOf(session);
  if (hasEnded(session)) return;

  const outcome = await tracedAttempt({
    verb: 'POST',
    path: APIPaths.REFRESH_TOKEN_API,
    body: {},
    headers: { ...headers, ...credentials },
  });
  const values = refreshedValues(outcome);
  if (values) return storeRefreshedValues(session, values);
  if (!isRefusal(outcome, cause)) return;

  // Read first, because the sign-out removes the cookie and the e-mail address.
  const sender = await readLogSender();
  if (await endSession(session, cause)) {
    void CheckLogsAutoLogout('On Refresh Token API line no 277', sender);
  }
}

const refreshedValues = ({ response }: HttpOutcome) =>
  (response?.data as { data?: Partial<RefreshData> | null } | null | undefined)?.data;

/** A success without new values leaves a valid token as it is, but can't replace a rejected one. */
const isRefusal = ({ response, failure }: HttpOutcome, cause: Cause) =>
  response
    ? cause !== 'expiring'
    : failure.response !== undefined && !PASSING_TROUBLES.includes(failure.response.status);

/** Ends the refused session, unless it has been replaced. Returns whether it signed out. */
async function endSession(refused: Session, cause: Cause) {
  const isCustomer = await getIsLogin();
  if (!(await isCurrent(refused))) return false;

  // A sign-out would cancel a sign-in in flight. It also makes pages reload, so a back end that
  // refuses every new guest would cause an endless loop.
  if (!isCustomer && (cause === 'joining' || isSigningIn() || followsForcedSignOut())) {
    await startGuestSession();
    return false;
  }
  await logoutHandler(isCustomer ? 'customer' : 'guest');
  if (isCustomer) showSnackbar(AlertMessage.SignedOut, { length: 'long' });
  return true;
}

const isSigningIn = () => connectedStore().getState().AuthenticationReducer.onLoad;

async function isCurrent(session: Session) {
  const { authToken } = await readSession();
  return !hasEnded(session) && authToken === session.authToken;
}
