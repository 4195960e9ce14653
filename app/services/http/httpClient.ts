import axios, { isAxiosError } from 'axios';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { HttpResponse, TransportFailure } from '@/foundation/resultEnvelope';
import { forbiddenHeaders } from './forbiddenHeaders';
import { fieldsOf, withoutNullEntries } from './responseBody';

const TIME_LIMIT_MS = 30_000;
// Timing out early would report a placed order as failed and invite a second one.
const PURCHASE_TIME_LIMIT_MS = 120_000;

export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A header without a value is not sent. */
export type HeaderSet = Record<string, string | null | undefined>;

export interface HttpRequest {
  verb: Verb;
  /** Joined to the base URL with one "/"; a full URL is used as it is. */
  path: string;
  body?: unknown;
  headers?: HeaderSet;
  /** Spends money, so it must never be sent twice or under another session. */
  isPurchase?: boolean;
  /** A 200 without any body counts as a success too. */
  allowsEmptyBody?: boolean;
}

/**
 * A 2xx response, or else a failure. Neither includes the request: replies end up in the
 * store and in reports, and requests carry tokens, passwords and card numbers.
 */
export type Reply =
  | { response: HttpResponse; failure?: undefined }
  | { response?: undefined; failure: TransportFailure };

/** Such a 200 comes from a Wi-Fi login page or a proxy, so it counts as no response at all. */
const NOT_JSON: Reply = { failure: { message: AlertMessage.ServiceOff } };

/** Never rejects. */
export type HttpClient = (request: HttpRequest) => Promise<Reply>;

export function httpClient(baseURL: string, fixedHeaders: HeaderSet = {}): HttpClient {
  return async ({ verb, path, body, headers, isPurchase, allowsEmptyBody }) => {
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
      const isReadable = fieldsOf(data) || (allowsEmptyBody && data === '');
      if (status === 200 && !isReadable) return NOT_JSON;
      return { response: { status, data: withoutNullEntries(data) } };
    } catch (error) {
      return { failure: failureOf(error) };
    }
  };
}

function sendable(headers: HeaderSet) {
  const isSendable = (header: [string, HeaderSet[string]]): header is [string, string] =>
    Boolean(header[1]) && !forbiddenHeaders.includes(header[0].toLowerCase());
  return Object.fromEntries(Object.entries(headers).filter(isSendable));
}

function failureOf(error: unknown): TransportFailure {
  const message = error instanceof Error ? error.message : String(error);
  const response = isAxiosError(error) ? error.response : undefined;
  return response?.status
    ? { message, response: { status: response.status, data: fieldsOf(response.data) } }
    : { message };
}
