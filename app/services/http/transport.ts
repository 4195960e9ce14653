import { AppState } from 'react-native';

export interface RawRequest {
  verb: string;
  url: string;
  headers: Record<string, string>;
  text?: string;
  timeLimitMs: number;
}

export interface RawResponse {
  status: number;
  text: string;
  /** The `Date` header, where the browser may read it. */
  date?: string;
}

/** For a response that came while the phone slept, and is only now delivered. */
const GRACE_MS = 3000;

/** Android's own limit stands still while the phone sleeps, and few connections outlast that. */
function countSleep(request: XMLHttpRequest, timeLimitMs: number) {
  const sentAt = Date.now();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    const msLeft = sentAt + timeLimitMs - Date.now();
    clearTimeout(timer);
    timer = setTimeout(() => request.abort(), Math.max(msLeft, 0) + GRACE_MS);
  });
  request.onloadend = () => {
    subscription.remove();
    clearTimeout(timer);
  };
}

/**
 * Resolves with any response, and rejects when there is none. It must not use `fetch`: Android is
 * kept from resending a POST only on XMLHttpRequest (`scripts/native/withOneShotPosts.cjs`).
 */
export function send({ verb, url, headers, text, timeLimitMs }: RawRequest) {
  return new Promise<RawResponse>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const failWith = (message: string) => () => reject(new Error(message));
    request.open(verb, url);
    request.timeout = timeLimitMs;
    countSleep(request, timeLimitMs);
    // Phones would mix the cookies of earlier responses and web pages into our own `Cookie` header.
    request.withCredentials = false;
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value));
    request.onload = () =>
      resolve({
        status: request.status,
        text: request.responseText,
        // `getResponseHeader` would log an error in a browser that hides this header.
        date: /^date: *(.*)$/im.exec(request.getAllResponseHeaders())?.[1],
      });
    request.onerror = failWith('Network Error');
    request.onabort = failWith('Request aborted');
    request.ontimeout = failWith('The request timed out. Please try again.');
    request.send(text);
  });
}
