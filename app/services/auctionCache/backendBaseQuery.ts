import type { Problem } from '@/foundation/resultEnvelope';
import { getIsLogin } from '@/foundation/storage/accessors';
import { SESSION_ENDED } from '../http/backendClient';
import {
  httpClient,
  type HttpClient,
  type HttpRequest,
  type HttpOutcome,
} from '../http/httpClient';
import { isRefused, problemOf } from '../http/problemOf';
import { requestHeader } from '../http/requestHeaders';
import {
  endSession,
  isRefusal,
  REFRESH_REQUEST,
  refreshedValues,
  renewSession,
} from '../session/refresh';
import {
  hasEnded,
  sessionPastGate,
  storeRefreshedValues,
  type Session,
} from '../session/storedSession';

interface CacheRequest extends Pick<HttpRequest, 'verb' | 'path' | 'body'> {
  /** A response without `data`, or with an `errorCode`, is an error that keeps its body. */
  needsData?: boolean;
}

export interface CacheError {
  /** Absent when there was no response. */
  status?: number;
  /** The error response's body, or else a text that describes the failure. */
  data: unknown;
  problem: Problem;
}

const NOTHING_REFRESHED: HttpOutcome = {
  failure: { message: 'Failed to refresh token', response: { status: 500, data: undefined } },
};

/** Unlike the main client it refreshes only after a 401, and a second 401 signs a customer out. */
export function backendBaseQuery({ baseUrl }: { baseUrl: string }) {
  const client = httpClient(baseUrl);
  return async ({
    needsData,
    ...request
  }: CacheRequest): Promise<{ data: unknown } | { error: CacheError }> => {
    const outcome = await send(client, request);
    const { response, failure } = outcome;
    const lacksData = needsData && !Object(response?.data).data;
    if (response && !lacksData && !isRefused(outcome)) return { data: response.data };

    const { status, data } = response ?? failure.response ?? {};
    return { error: { status, data: data ?? failure?.message, problem: problemOf(outcome) } };
  };
}

async function send(client: HttpClient, request: CacheRequest): Promise<HttpOutcome> {
  async function attempt(session: Session) {
    const outcome = await client({ ...request, headers: requestHeader(session) });
    return hasEnded(session) ? SESSION_ENDED : outcome;
  }

  const session = await sessionPastGate();
  if (!session) return SESSION_ENDED;
  const outcome = await attempt(session);
  if (!isUnauthorised(outcome)) return outcome;

  // Remains the 401 if another request performs the refresh.
  let failed = outcome;
  const renewed = await renewSession(session, async () => {
    failed = (await refresh(client, session)) ?? outcome;
  });
  if (!renewed || failed !== outcome) return failed;

  const replay = await attempt(renewed);
  // An unchanged token means that the refresh never got through, which is no reason to sign out.
  const isRejected = isUnauthorised(replay) && renewed.authToken !== session.authToken;
  // A guest would only lose the cart.
  if (isRejected && (await getIsLogin())) await endSession(renewed);
  return replay;
}

/** Returns the failed response, or nothing on success. */
async function refresh(client: HttpClient, session: Session): Promise<HttpOutcome | undefined> {
  const outcome = await client({ ...REFRESH_REQUEST, headers: requestHeader(session) });
  const values = refreshedValues(outcome);
  if (values) {
    await storeRefreshedValues(session, values);
    return undefined;
  }
  if (outcome.response || isRefusal(outcome)) await endSession(session);
  return outcome.response ? NOTHING_REFRESHED : outcome;
}

const isUnauthorised = ({ failure }: HttpOutcome) => failure?.response?.status === 401;
