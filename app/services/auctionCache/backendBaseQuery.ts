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
  return { error: { status, data: data ?? failure?.message, problem: problemOf(outcome) } };
}
