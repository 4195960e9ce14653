/*
 * A GET can be sent before its screen exists. Nothing acts on the response until the screen makes the
 * same request and receives it, so a failure is handled once, or never if the screen stays closed.
 */
import { hasEnded, readSession, type Session } from '../session/storedSession';
import { tracedAttempt } from './backendAttempt';
import type { HttpRequest, HttpOutcome } from './httpClient';
import { requestHeader } from './requestHeaders';

/** Longer than the splash ever waits. */
const FRESH_MS = 10_000;

interface Prefetch {
  session: Session;
  sentAt: number;
  outcome: Promise<HttpOutcome>;
  body?: unknown;
}

const prefetches = new Map<string, Prefetch>();

function freshPrefetch(path: string) {
  const found = prefetches.get(path);
  const isFresh = found && !hasEnded(found.session) && Date.now() - found.sentAt < FRESH_MS;
  return isFresh ? found : undefined;
}

/** Resolves when the response has arrived. Sends nothing without a session. */
export async function prefetch(path: string) {
  const session = await readSession();
  if (!session.authToken) return;
  const outcome = tracedAttempt({ verb: 'GET', path, headers: requestHeader(session) });
  const sent: Prefetch = { session, sentAt: Date.now(), outcome };
  prefetches.set(path, sent);
  sent.body = (await outcome).response?.data;
}

/** The body of a successful prefetch that has not been taken yet. */
export const prefetchedBody = (path: string) => freshPrefetch(path)?.body;

/** The response that stands in for this request. It is given once, and only to the same session. */
export function takePrefetched({ verb, path }: HttpRequest, { authToken }: Session) {
  if (verb !== 'GET') return undefined;
  const found = freshPrefetch(path);
  prefetches.delete(path);
  return found?.session.authToken === authToken ? found?.outcome : undefined;
}
