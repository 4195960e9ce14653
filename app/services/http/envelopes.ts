import {
  ResultCode,
  type HttpAnswer,
  type RejectedEnvelope,
  type ResolvedEnvelope,
  type ResultStatus,
  type TransportFailure,
} from '@/foundation/resultEnvelope';
import { fieldsOf, type Reply } from './httpClient';

/** How one service's replies become result codes. */
export interface CodeTable {
  /** The code of each HTTP status that resolves the call. */
  resolved: Partial<Record<number, ResultStatus>>;
  otherAnswer: (answer: HttpAnswer) => RejectedEnvelope;
  failure: (failure: TransportFailure) => RejectedEnvelope;
}

/** `Body` is what the service has promised: this is the one place that takes its word for it. */
export function settle<Body>({ answer, failure }: Reply, codes: CodeTable) {
  if (failure) return Promise.reject(codes.failure(failure));
  const status = codes.resolved[answer.status];
  if (!status) return Promise.reject(codes.otherAnswer(answer));
  return Promise.resolve({ status, result: answer } as ResolvedEnvelope<Body>);
}

/** The codes that the back end and the personalisation service have in common. */
export const commonCodes: CodeTable = {
  resolved: { 200: ResultCode.success, 204: ResultCode.noContent },
  otherAnswer: ({ data }) => ({
    status: ResultCode.notAccepted,
    error: fieldsOf(data)?.message ?? undefined,
  }),
  failure: (failure) => ({ status: commonFailureCode(failure), error: failure }),
};

function commonFailureCode({ response }: TransportFailure): ResultStatus {
  if (!response) return ResultCode.noAnswer;
  if (response.status === 401 || response.status === 502) return ResultCode.unauthorized;
  return response.status === 403 ? ResultCode.forbidden : ResultCode.failed;
}
