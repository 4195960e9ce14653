import { messageOf } from '@/foundation/messageOf';
import { failureText } from '@/foundation/messages/failures';
import type { Problem } from '@/foundation/resultEnvelope';
import type { HttpOutcome } from './httpClient';
import { fieldsOf } from './responseBody';

/** Whether the server declined to act: by a 4xx, or by a 2xx with an `errorCode`. */
export function isRefused({ response, failure }: HttpOutcome) {
  if (response) return Boolean(fieldsOf(response.data)?.errorCode);
  const status = failure.response?.status ?? 0;
  return status >= 400 && status < 500;
}

/** Why a request was not carried out, in one form for every status and service. */
export function problemOf(outcome: HttpOutcome): Problem {
  const response = outcome.response ?? outcome.failure.response;
  const body = fieldsOf(response?.data);
  const reason = messageOf(body);
  return {
    kind: isRefused(outcome) ? 'refused' : 'failure',
    message: failureText(reason),
    reason,
    requestId: body?.requestId ?? undefined,
    httpStatus: response?.status,
  };
}
