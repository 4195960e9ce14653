import axios, { isAxiosError } from 'axios';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { FailureBody, HttpResponse, TransportFailure } from '@/foundation/resultEnvelope';
import { forbiddenHeaders } from './forbiddenHeaders';

const TIME_LIMIT_MS = 30_000;
// Giving up early would call a placed order failed and invite a second one.
const PURCHASE_TIME_LIMIT_MS = 120_000;

const GATEWAY_TIMEOUT = 504;

export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A header without a value is not sent. */
export type HeaderSet = Record<string, string | null | undefined>;

export interface HttpRequest {
  verb: Verb;
  /** Joined to the base URL with one "/"; a full URL is used as it is. */
  path: string;
  body?: unknown;
  headers?: HeaderSet;
  /** It takes the shopper's money, so it must not happen twice or in another's name. */
  isPurchase?: boolean;
}

/**
 * A 2xx answer, or else a failure. Neither holds anything of the request: replies end up in the
 * store and in reports, and requests carry tokens, passwords and card numbers.
 */
export type Reply =
  | { response: HttpResponse; failure?: undefined }
  | { response?: undefined; failure: TransportFailure };

/** Never rejects. */
export type HttpClient = (request: HttpRequest) => Promise<Reply>;

export function httpClient(baseURL: string, fixedHeaders: HeaderSet = {}): HttpClient {
  return async ({ verb, path, body, headers, isPurchase }) => {
    try {
      const { status, data } = await axios.request<unknown>({
        baseURL,
        method: verb,
        url: path,
        data: body,
        headers: sendable({ ...fixedHeaders, ...headers }),
        timeout: isPurchase ? PURCHASE_TIME_LIMIT_MS : TIME_LIMIT_MS,
        timeoutErrorMessage: 'The request timed out. Please try again.',
      });
      return { response: { status, data } };
    } catch (error) {
      const failure = failureOf(error);
      // Without an answer the order may well have been placed.
      const isInDoubt = isPurchase && isUnanswered(failure);
      return {
        failure: isInDoubt ? { ...failure, message: AlertMessage.OrderUnconfirmed } : failure,
      };
    }
  };
}

/** The body as a record; an empty one, or a proxy's HTML page, has no fields to read. */
export const fieldsOf = (body: unknown): FailureBody | undefined =>
  typeof body === 'object' && body !== null ? body : undefined;

function sendable(headers: HeaderSet) {
  const isSendable = (header: [string, HeaderSet[string]]): header is [string, string] =>
    Boolean(header[1]) && !forbiddenHeaders.includes(header[0].toLowerCase());
  return Object.fromEntries(Object.entries(headers).filter(isSendable));
}

const isUnanswered = ({ response }: TransportFailure) =>
  !response || response.status === GATEWAY_TIMEOUT;

function failureOf(error: unknown): TransportFailure {
  const message = error instanceof Error ? error.message : String(error);
  const response = isAxiosError(error) ? error.response : undefined;
  return response?.status
    ? { message, response: { status: response.status, data: fieldsOf(response.data) } }
    : { message };
}
