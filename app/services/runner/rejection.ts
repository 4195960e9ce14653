import type { ReviewServiceError } from '@/foundation/records/reviews';
import { messageOf } from '@/foundation/refusal';
import type { FailureBody, HttpResponse, TransportFailure } from '@/foundation/resultEnvelope';
import type { Rejection } from '@/state/actionRecords';

/*
 * A rejection's `error` is a text, the server's answer, its body alone, or a transport failure,
 * depending on the code and the verb. Each reader here knows one of these forms.
 */

type Forms = Partial<HttpResponse<FailureBody> & TransportFailure & Pick<FailureBody, 'requestId'>>;

const formsOf = ({ error }: Rejection): Forms => Object(error);
const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export const responseBody = (rejection: Rejection) => formsOf(rejection).data;

export const plainText = (rejection: Rejection) => textOf(rejection.error);

export const textInTransportFailure = (rejection: Rejection) =>
  textOf(formsOf(rejection).response?.data?.message);

function textInBareBody(rejection: Rejection) {
  // A transport failure has a `message` too, but those are not the server's words.
  const { requestId, message } = formsOf(rejection);
  return requestId ? textOf(message) : undefined;
}

function textOfReviewService(rejection: Rejection) {
  const body: Partial<ReviewServiceError> = Object(formsOf(rejection).response?.data);
  return textOf(body.status?.message);
}

export const serverMessage = (rejection: Rejection) =>
  plainText(rejection) ??
  messageOf(responseBody(rejection)) ??
  messageOf(formsOf(rejection).response?.data) ??
  textOfReviewService(rejection) ??
  textInBareBody(rejection);
