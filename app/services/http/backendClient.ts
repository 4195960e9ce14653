import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showFailure } from '@/foundation/messages/failures';
import { wasJustPressed } from '@/foundation/recentPress';
import { renewSession } from '../session/refresh';
import { isGateClosed } from '../session/sessionGate';
import { readSession, sessionPastGate, type Session } from '../session/storedSession';
import { expiresSoon } from '../session/token';
import { APIPaths } from './APIPaths';
import { tracedAttempt } from './backendAttempt';
import type { RequestHeaders, HttpRequest, HttpOutcome } from './httpClient';
import { takePrefetched } from './prefetch';
import { requestHeader } from './requestHeaders';

export interface BackendRequest extends Omit<HttpRequest, 'headers'> {
  /** Replaces the standard headers. Called again for a retry, which has a new token. */
  ownHeaders?: (session: Session) => RequestHeaders;
}

const exemptFromRefresh: readonly string[] = [
  APIPaths.REFRESH_TOKEN_API,
  APIPaths.LOGIN,
  APIPaths.REGISTER,
  APIPaths.Logout_User,
  APIPaths.Forgot_Password,
];

// Guests send these, and would meet the end of their session at each try.
const renewedAfterwards: readonly string[] = [APIPaths.REGISTER, APIPaths.Forgot_Password];

// A 401 here may be about the password in the body, so a replay would be a second wrong attempt.
const neverReplayed: readonly string[] = [APIPaths.Change_Pin_Password];

// The gate itself waits for the sign-in, and the configuration needs no session.
const passingTheGate: readonly string[] = [
  APIPaths.LOGIN,
  APIPaths.REGISTER,
  APIPaths.API_CHECK_APP_AVAILABLE_UPDATE,
];

/** The response to a request whose shopper has been signed out before the server acted on it. */
const SESSION_ENDED: HttpOutcome = {
  failure: {
    message: AlertMessage.NothingDone,
    response: { status: 401, data: { message: AlertMessage.NothingDone } },
  },
};

/** The token has expired. Without a text, so that the shopper tries again. */
const NOT_REFRESHED: HttpOutcome = {
  failure: { message: AlertMessage.ServiceOff, response: { status: 401, data: {} } },
};

/** Whoever has just pressed something must know that the end of the session has kept it from being done. */
export async function backendClient(request: BackendRequest): Promise<HttpOutcome> {
  const isAwaited = wasJustPressed();
  const outcome = await send(request);
  if (outcome === SESSION_ENDED && isAwaited) showFailure(AlertMessage.NothingDone);
  return outcome;
}

/** Refreshes an expiring token before sending, and refreshes and retries once after a 401. */
async function send({ ownHeaders, ...request }: BackendRequest): Promise<HttpOutcome> {
  const attempt = (session: Session) =>
    tracedAttempt({ ...request, headers: (ownHeaders ?? requestHeader)(session) });

  async function renew(stale: Session, cause?: 'rejected') {
    const renewed = await renewSession(stale, cause);
    // If the shopper has signed in meanwhile, a purchase would order another account's cart.
    return request.isPurchase && renewed?.opening !== stale.opening ? undefined : renewed;
  }

  if (request.isPurchase && isGateClosed()) return SESSION_ENDED;
  const stored = await (passingTheGate.includes(request.path) ? readSession() : sessionPastGate());
  if (!stored) return SESSION_ENDED;
  if (exemptFromRefresh.includes(request.path)) {
    const outcome = await attempt(stored);
    if (!renewedAfterwards.includes(request.path) || !isAuthorisationFailure(outcome))
      return outcome;
    // Not awaited, because a guest sign-in waits for a sign-up to settle.
    void renewSession(stored, 'joining');
    return NOT_REFRESHED;
  }

  const session = expiresSoon(stored.authToken) ? await renew(stored) : stored;
  if (!session) return SESSION_ENDED;

  const outcome = await (takePrefetched(request, session) ?? attempt(session));
  if (!isAuthorisationFailure(outcome) || neverReplayed.includes(request.path)) return outcome;

  const renewed = await renew(session, 'rejected');
  if (!renewed) return SESSION_ENDED;
  return renewed.authToken === session.authToken ? NOT_REFRESHED : attempt(renewed);
}

const isAuthorisationFailure = ({ failure }: HttpOutcome) =>
  failure?.response?.status === 401 || failure?.response?.data?.errorCode === 'UNAUTHORIZED.401';
