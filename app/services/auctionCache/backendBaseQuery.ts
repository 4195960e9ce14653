import type { Problem } from '@/foundation/resultEnvelope';
import { getIsLogin } from '@/foundation/storage/accessors';
import { SESSION_ENDED } from '../http/backendClient';
import { httpClient, type HttpClient, type HttpRequest, type Reply } from '../http/httpClient';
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

const NOTHING_REFRESHED: Reply = {
  failure: { message: 'Failed to refresh token', response: { status: 500, data: undefined } },
};

/** Unlike the main client it refreshes only after a 401, and a second 401 signs a customer out. */
export function backendBaseQuery({ baseUrl }: { baseUrl: string }) {
  const client = httpClient(baseUrl);
  return async ({
    needsData,
    ...request
  }: CacheRequest): Promise<{ data: unknown } | { error: CacheError }> => {
    const reply = await send(client, request);
    const { response, failure } = reply;
    const lacksData = needsData && !Object(response?.data).data;
    if (response && !lacksData && !isRefused(reply)) return { data: response.data };

    const { status, data } = response ?? failure.response ?? {};
    return { error: { status, data: data ?? failure?.message, problem: problemOf(reply) } };
  };
}

async function send(client: HttpClient, request: CacheRequest): Promise<Reply> {
  async function attempt(session: Session) {
    const reply = await client({ ...request, headers: requestHeader(session) });
    return hasEnded(session) ? SESSION_ENDED : reply;
  }

  const session = await sessionPastGate();
  if (!session) return SESSION_ENDED;
  const reply = await attempt(session);
  if (!isUnauthorised(reply)) return reply;

  // Remains the 401 if another request performs the refresh.
  let failed = reply;
  const renewed = await renewSession(session, async () => {
    failed = (await refresh(client, session)) ?? reply;
  });
  if (!renewed || failed !== reply) return failed;

  const replay = await attempt(renewed);
  // An unchanged token means that the refresh never got through, which is no reason to sign out.
  const isRejected = isUnauthorised(replay) && renewed.authToken !== session.authToken;
  // A guest would only lose the cart.
  if (isRejected && (await getIsLogin())) await endSession(renewed);
  return replay;
}

/** Returns the failed reply, or nothing on success. */
async function refresh(client: HttpClient, session: Session): Promise<Reply | undefined> {
  const reply = await client({ ...REFRESH_REQUEST, headers: requestHeader(session) });
  const values = refreshedValues(reply);
  if (values) {
    await storeRefreshedValues(session, values);
    return undefined;
  }
  if (reply.response || isRefusal(reply)) await endSession(session);
  return reply.response ? NOTHING_REFRESHED : reply;
}

const isUnauthorised = ({ failure }: Reply) => failure?.response?.status === 401;
