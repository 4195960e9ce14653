import {
  ResultCode,
  type HttpResponse,
  type RejectedEnvelope,
  type ResolvedEnvelope,
  type ResultStatus,
  type TransportFailure,
} from '@/foundation/resultEnvelope';
import type { HttpOutcome } from './httpClient';
import { isRefused, problemOf } from './problemOf';
import { fieldsOf } from './responseBody';

/** How one service's responses become result codes. */
export interface CodeTable {
  /** The code of each HTTP status that resolves the call. */
  resolved: Partial<Record<number, ResultStatus>>;
  otherResponse: (response: HttpResponse) => RejectedEnvelope;
  failure: (failure: TransportFailure) => RejectedEnvelope;
}

/** The only place where a response body is cast, unchecked, to its documented type `Body`. */
export function settle<Body>(outcome: HttpOutcome, codes: CodeTable) {
  const { response, failure } = outcome;
  const status = response && codes.resolved[response.status];
  if (status) {
    const problem = isRefused(outcome) ? problemOf(outcome) : undefined;
    return Promise.resolve({ status, result: response, problem } as ResolvedEnvelope<Body>);
  }
  const rejection = response ? codes.otherResponse(response) : codes.failure(failure);
  return Promise.reject({ ...rejection, problem: problemOf(outcome) });
}

/** The codes that the back end and the personalisation service have in common. */
export const commonCodes: CodeTable = {
  resolved: { 200: ResultCode.success, 204: ResultCode.noContent },
  otherResponse: ({ data }) => ({
    status: ResultCode.notAccepted,
    error: fieldsOf(data)?.message ?? undefined,
  }),
  failure: (failure) => ({ status: commonFailureCode(failure), error: failure }),
};

function commonFailureCode({ response }: TransportFailure): ResultStatus {
  if (!response) return ResultCode.noResponse;
  if (response.status === 401 || response.status === 502) return ResultCode.unauthorized;
  return response.status === 403 ? ResultCode.forbidden : ResultCode.failed;
}
