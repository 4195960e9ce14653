import { correctClock } from '@/foundation/clock';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { HttpResponse, TransportFailure } from '@/foundation/resultEnvelope';
import { forbiddenHeaders } from './forbiddenHeaders';
import { fieldsOf, parseBody } from './responseBody';
import { type RawResponse, send } from './transport';

const TIME_LIMIT_MS = 30_000;
// Timing out early would report a placed order as failed and invite a second one.
const PURCHASE_TIME_LIMIT_MS = 120_000;

const DEFAULT_HEADERS: RequestHeaders = {
  Accept: 'application/json, text/plain, */*',
  'Content-Type': 'application/json',
};

export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A header without a value is not sent. */
export type RequestHeaders = Record<string, string | null | undefined>;

export interface HttpRequest {
  verb: Verb;
  /** Joined to the base URL with one "/"; a full URL is used as it is. */
  path: string;
  /** Sent as JSON, unless it is a string. */
  body?: unknown;
  headers?: RequestHeaders;
  /** Spends money, so it must never be sent twice or under another session. */
  isPurchase?: boolean;
  /** A 200 without any body counts as a success too. */
  allowsEmptyBody?: boolean;
  /** Corrects the app's clock by the response's date. Only for the back end's own, uncached responses. */
  setsClock?: boolean;
}

/**
 * A 2xx response, or else a failure. Neither includes the request: responses end up in the
 * store and in reports, and requests carry tokens, passwords and card numbers.
 */
export type HttpOutcome =
  | { response: HttpResponse; failure?: undefined }
  | { response?: undefined; failure: TransportFailure };

/** Such a 200 comes from a Wi-Fi login page or a proxy, so it counts as no response at all. */
const NOT_JSON: HttpOutcome = { failure: { message: AlertMessage.ServiceOff } };

/** Never rejects. */
export type HttpClient = (request: HttpRequest) => Promise<HttpOutcome>;

export function httpClient(baseURL: string, fixedHeaders: RequestHeaders = {}): HttpClient {
  return async ({ verb, path, body, headers, isPurchase, allowsEmptyBody, setsClock }) => {
    const sentAt = Date.now();
    try {
      const text = typeof body === 'string' || body === undefined ? body : JSON.stringify(body);
      const response = await send({
        verb,
        url: urlOf(baseURL, path),
        headers: sendable({ ...fixedHeaders, ...headers }, text !== undefined),
        text,
        timeLimitMs: isPurchase ? PURCHASE_TIME_LIMIT_MS : TIME_LIMIT_MS,
      });
      if (setsClock) correctClock(response.date, sentAt);
      return outcomeOf(response, allowsEmptyBody);
    } catch (error) {
      return { failure: { message: error instanceof Error ? error.message : String(error) } };
    }
  };
}

const urlOf = (baseURL: string, path: string) =>
  /^https?:\/\//i.test(path) ? path : `${baseURL.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;

/** Of names that differ only in case the last one counts; a browser would join their values. */
function sendable(headers: RequestHeaders, hasBody: boolean) {
  const byName = new Map<string, [string, string]>();
  for (const [name, value] of Object.entries({ ...DEFAULT_HEADERS, ...headers })) {
    if (value) byName.set(name.toLowerCase(), [name, String(value).trim()]);
  }
  forbiddenHeaders.forEach((name) => byName.delete(name));
  if (!hasBody) byName.delete('content-type');
  return Object.fromEntries(byName.values());
}

function outcomeOf({ status, text }: RawResponse, allowsEmptyBody = false): HttpOutcome {
  const data = parseBody(text);
  if (status < 200 || status >= 300) {
    const message = `Request failed with status code ${status}`;
    return { failure: { message, response: { status, data: fieldsOf(data) } } };
  }
  const isReadable = fieldsOf(data) || (allowsEmptyBody && data === '');
  return status === 200 && !isReadable ? NOT_JSON : { response: { status, data } };
}
