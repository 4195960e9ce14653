import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showFailure } from '@/foundation/messages/failures';
import type { Problem } from '@/foundation/resultEnvelope';
import { backendClient } from '../http/backendClient';
import type { HttpRequest } from '../http/httpClient';
import { isRefused, problemOf } from '../http/problemOf';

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

export async function backendBaseQuery({
  needsData,
  ...request
}: CacheRequest): Promise<{ data: unknown } | { error: CacheError }> {
  const outcome = await backendClient(request);
  const { response, failure } = outcome;
  const lacksData = needsData && !Object(response?.data).data;
  if (response && !lacksData && !isRefused(outcome)) return { data: response.data };

  const { status, data } = response ?? failure.response ?? {};
  const problem = problemOf(outcome);
  // The end of a session empties the cache, so the page doesn't hear what has become of its bid.
  if (request.verb === 'POST' && problem.message === AlertMessage.NothingDone) {
    showFailure(problem.message);
  }
  return { error: { status, data: data ?? failure?.message, problem } };
}
