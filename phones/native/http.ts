/* The modules behind XMLHttpRequest, for the app's requests, and `fetch`, for live messages. */
import type { Device, System } from './device.ts';
import { expoModule, SharedObject } from './expoObjects.ts';
import type { HttpRequest, HttpResponse } from './network.ts';
import { standIn } from './standIn.ts';

const LATENCY = 20;

type AndroidArguments = [
  method: string,
  url: string,
  id: number,
  headers: [string, string][],
  data: HttpRequest['data'],
  responseType: string,
  incrementalUpdates: boolean,
  timeLimit: number,
  withCredentials: boolean,
];
type IosArguments = [
  request: HttpRequest & { timeout: number; withCredentials: boolean },
  onStart: (id: number) => void,
];

/** Android cuts off the whole call, and React Native doesn't recognise the exception as a time-out. */
const timeOuts: Record<System, [message: string, isTimeOut: boolean]> = {
  android: ['timeout', false],
  ios: ['The request timed out.', true],
};

export function createXhr({ system, clock, network, cookies, emit, complain }: Device) {
  let lastId = 0;
  /** The requests under way, with the timers of their limits. */
  const open = new Map<number, number | undefined>();

  function abort(id: number) {
    clock.cancel(open.get(id));
    return open.delete(id);
  }

  function end(id: number, error: string | null = null, isTimeOut = false) {
    if (abort(id)) emit('didCompleteNetworkResponse', [id, error, isTimeOut]);
  }

  async function send(id: number, given: HttpRequest, limit: number, withCookies: boolean) {
    const headers = withCookies ? cookies.addTo(given.headers) : given.headers;
    const request = { ...given, headers };
    for (const [name, value] of Object.entries(request.headers)) {
      if (/[^\x20-\x7e\t]/.test(value)) complain(`Android refuses the header "${name}: ${value}"`);
    }
    const expire = () => end(id, ...timeOuts[system]);
    const sleeps = system === 'android';
    open.set(id, limit ? clock.after(limit, expire, { sleeps }) : undefined);
    const response = await network.send(request);
    if (response && withCookies) cookies.keep(response);
    clock.after(LATENCY, () => {
      if (!response) return end(id, 'Network request failed');
      if (open.has(id)) {
        const headers = Object.fromEntries(response.headers);
        emit('didReceiveNetworkResponse', [id, response.status, headers, request.url]);
        emit('didReceiveNetworkData', [id, response.body]);
      }
      end(id);
    });
  }

  const sendRequest: Record<System, unknown> = {
    android: (...[method, url, id, headers, data, , , limit, withCookies]: AndroidArguments) =>
      void send(
        id,
        { method, url, headers: Object.fromEntries(headers), data },
        limit,
        withCookies,
      ),
    ios(...[request, onStart]: IosArguments) {
      lastId += 1;
      onStart(lastId);
      void send(lastId, request, request.timeout, request.withCredentials);
    },
  };
  const clearCookies = (answer: (hadSome: boolean) => void) => answer(cookies.clear());
  return standIn({ sendRequest: sendRequest[system], abortRequest: abort, clearCookies });
}

export function createFetch({ network }: Device) {
  class NativeResponse extends SharedObject {
    url = '';
    status = -1;
    statusText = '';
    redirected = false;
    _rawHeaders: [string, string][] = [];
    #text = '';

    receive(url: string, { status, headers, body }: HttpResponse) {
      Object.assign(this, { url, status, _rawHeaders: headers });
      this.#text = body;
    }

    async text() {
      return this.#text;
    }

    async arrayBuffer() {
      return new TextEncoder().encode(this.#text).buffer;
    }

    async startStreaming() {
      return new Uint8Array(await this.arrayBuffer());
    }

    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    response: NativeResponse;
    fail: (error: Error) => void = () => {};

    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }

    start(url: string) {
      return new Promise<void>((resolve, reject) => {
        this.fail = reject;
        void network.listen(url).then((response) => {
          if (!response) return reject(new Error('The network connection was lost.'));
          this.response.receive(url, response);
          resolve();
        });
      });
    }

    cancel() {
      this.fail(new Error('FetchRequestCanceledException: canceled'));
    }
  }

  return expoModule({ NativeResponse, NativeRequest });
}
