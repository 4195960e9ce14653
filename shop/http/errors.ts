import { STATUS_CODES } from 'node:http';
import type { FastifyRequest } from 'fastify';
import type { ErrorBody } from '@/foundation/records/common';
import type { ReviewServiceError } from '@/foundation/records/reviews';

export const isBackEndCall = (request: FastifyRequest) => request.url.startsWith('/api/');

/** "UNAUTHORIZED.401", which the client looks for, and the like. */
const errorCodeOf = (status: number) =>
  `${(STATUS_CODES[status] ?? 'Error').toUpperCase().replaceAll(' ', '_')}.${status}`;

export function errorBody(
  request: FastifyRequest,
  { status, message, errorCode }: { status: number; message: string; errorCode?: string },
): ErrorBody | ReviewServiceError {
  if (!isBackEndCall(request)) return { status: { message } };
  return {
    data: { errorMessage: message },
    message,
    errorCode: errorCode ?? errorCodeOf(status),
    requestId: request.id,
  };
}
