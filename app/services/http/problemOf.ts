import { failureText } from '@/foundation/messages/failures';
import { messageOf } from '@/foundation/refusal';
import type { Problem } from '@/foundation/resultEnvelope';
import type { Reply } from './httpClient';
import { fieldsOf } from './responseBody';

/** Whether the server declined to act: by a 4xx, or by a 2xx with an `errorCode`. */
export function isRefused({ response, failure }: Reply) {
  if (response) return Boolean(fieldsOf(response.data)?.errorCode);
  const status = failure.response?.status ?? 0;
  return status >= 400 && status < 500;
}

/** The one form in which the client tells why a call was not done. */
export function problemOf(reply: Reply): Problem {
  const response = reply.response ?? reply.failure.response;
  const reason = messageOf(fieldsOf(response?.data));
  return {
    kind: isRefused(reply) ? 'refused' : 'failure',
    message: failureText(reason),
    reason,
    httpStatus: response?.status,
  };
}
