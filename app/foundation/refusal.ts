import { AlertMessage } from './constants/alertMessages';

interface ResponseBody {
  errorCode?: unknown;
  message?: unknown;
  data?: unknown;
}

const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

/** The server's own text in a response body, wherever it was put. */
export function messageOf(body: ResponseBody | null | undefined) {
  const data: { errorMessage?: unknown; message?: unknown } = Object(body?.data);
  return textOf(body?.message) ?? textOf(data.errorMessage) ?? textOf(data.message);
}

/**
 * The back end also refuses with HTTP 200 and an `errorCode`, which workers count as a success.
 * Returns the text to show for such a response, and `undefined` for a real success.
 */
export function refusalOf(body: ResponseBody | null | undefined): string | undefined {
  return body?.errorCode ? (messageOf(body) ?? AlertMessage.ServiceOff) : undefined;
}
