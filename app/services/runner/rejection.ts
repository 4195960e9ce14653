import type { ReviewServiceError } from '@/foundation/records/reviews';
import { messageOf } from '@/foundation/refusal';
import type { FailureBody, HttpResponse, TransportFailure } from '@/foundation/resultEnvelope';
import type { Rejection } from '@/state/actionRecords';

/*
 * A rejection's `error` is a string, the HTTP response, its body alone, or a transport failure,
 * depending on the result code and the verb. Each function here reads one of these shapes.
 */

type Shapes = Partial<
  HttpResponse<FailureBody> & TransportFailure & Pick<FailureBody, 'requestId'>
>;

const shapesOf = ({ error }: Rejection): Shapes => Object(error);
const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export const responseBody = (rejection: Rejection) => shapesOf(rejection).data;

/** Nothing where only a text or the body was kept, as for most failed POSTs. */
export function httpStatusOf(rejection: Rejection) {
  const { status, response } = shapesOf(rejection);
  return response?.status ?? status;
}

export const plainText = (rejection: Rejection) => textOf(rejection.error);

export const textInTransportFailure = (rejection: Rejection) =>
  textOf(shapesOf(rejection).response?.data?.message);

function textInBareBody(rejection: Rejection) {
  // A transport failure has a `message` too, but that does not come from the server.
  const { requestId, message } = shapesOf(rejection);
  return requestId ? textOf(message) : undefined;
}

function textOfReviewService(rejection: Rejection) {
  const body: Partial<ReviewServiceError> = Object(shapesOf(rejection).response?.data);
  return textOf(body.status?.message);
}

export const serverMessage = (rejection: Rejection) =>
  plainText(rejection) ??
  messageOf(responseBody(rejection)) ??
  messageOf(shapesOf(rejection).response?.data) ??
  textOfReviewService(rejection) ??
  textInBareBody(rejection);
