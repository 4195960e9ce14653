import type { RefreshData } from '@/foundation/records/session';
import { getIsLogin } from '@/foundation/storage/accessors';
import { APIPaths } from '../http/APIPaths';
import { tracedAttempt } from '../http/backendAttempt';
import type { HttpRequest, Reply } from '../http/httpClient';
import { requestHeader } from '../http/requestHeaders';
import { connectedStore } from '../storeReference';
import { CheckLogsAutoLogout } from './remoteLog';
import { followsForcedSignOut, logoutHandler, startGuestSession } from './signOut';
import {
  credentialsOf,
  hasEnded,
  readSession,
  storeRefreshedValues,
  type Session,
} from './storedSession';

export const REFRESH_REQUEST: HttpRequest = {
  verb: 'POST',
  path: APIPaths.REFRESH_TOKEN_API,
  body: {},
};

/** Refreshes a session's token and acts on the answer. The clients differ in how they ask. */
type Refresh = (session: Session) => Promise<unknown>;

// A busy or unreachable back end has said nothing about the session.
const PASSING_TROUBLES = [429, 502, 503, 504];

const flights = new Map<Session['authToken'], Promise<unknown>>();

/**
 * The session to go on with after a refresh, which all who hold the same token share: the old one
 * when the back end could not be asked, and nothing once its shopper has been signed out.
 */
export async function renewSession(stale: Session, refresh: Refresh): Promise<Session | undefined> {
  const token = stale.authToken;
  if (hasEnded(stale)) return undefined;
  if (!flights.has(token)) {
    flights.set(
      token,
      renew(stale, refresh).finally(() => flights.delete(token)),
    );
  }
  await flights.get(token);
  return hasEnded(stale) ? undefined : readSession();
}

async function renew(stale: Session, refresh: Refresh) {
  const isCustomer = await getIsLogin();
  if (!(await isCurrent(stale))) return;
  // The guest sign-in got no answer: there is nothing to refresh, and nobody to sign out.
  if (!stale.authToken && !isCustomer) return startGuestSession();
  return refresh(stale);
}

/** The main client's refresh. */
export async function refreshTokenAPI(session: Session) {
  const { authorization, webcookie, ...headers } = requestHeader(session);
  const credentials = await credentialsOf(session);
  if (hasEnded(session)) return;

  const reply = await tracedAttempt({
    ...REFRESH_REQUEST,
    headers: { ...headers, ...credentials },
  });
  const values = refreshedValues(reply);
  if (values) return storeRefreshedValues(session, values);
  if (isRefusal(reply) && (await endSession(session))) {
    void CheckLogsAutoLogout('On Refresh Token API line no 277');
  }
}

export const refreshedValues = ({ response }: Reply) =>
  (response?.data as { data?: Partial<RefreshData> | null } | null | undefined)?.data;

export const isRefusal = ({ failure }: Reply) =>
  failure?.response !== undefined && !PASSING_TROUBLES.includes(failure.response.status);

/** Ends the refused session, unless it has been replaced. Tells whether that was a sign-out. */
export async function endSession(refused: Session) {
  const isCustomer = await getIsLogin();
  if (!(await isCurrent(refused))) return false;

  // A sign-out would cut off a sign-in under way. And it makes pages ask again, so a back end that
  // refuses each new guest would keep them going round in circles.
  if (!isCustomer && (isSigningIn() || followsForcedSignOut())) {
    await startGuestSession();
    return false;
  }
  await logoutHandler();
  return true;
}

const isSigningIn = () => connectedStore().getState().AuthenticationReducer.onLoad;

async function isCurrent(session: Session) {
  const { authToken } = await readSession();
  return !hasEnded(session) && authToken === session.authToken;
}
