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
];
type IosArguments = [request: HttpRequest, onStart: (id: number) => void];

export function createXhr({ system, clock, network, emit, complain }: Device) {
  let lastId = 0;

  async function send(id: number, request: HttpRequest) {
    for (const [name, value] of Object.entries(request.headers)) {
      if (/[^\x20-\x7e\t]/.test(value)) complain(`Android refuses the header "${name}: ${value}"`);
    }
    const response = await network.send(request);
    clock.after(LATENCY, () => {
      if (response) {
        const headers = Object.fromEntries(response.headers);
        emit('didReceiveNetworkResponse', [id, response.status, headers, request.url]);
        emit('didReceiveNetworkData', [id, response.body]);
      }
      emit('didCompleteNetworkResponse', [id, response ? null : 'Network request failed', false]);
    });
  }

  const sendRequest: Record<System, unknown> = {
    android: (...[method, url, id, headers, data]: AndroidArguments) =>
      void send(id, { method, url, headers: Object.fromEntries(headers), data }),
    ios(...[request, onStart]: IosArguments) {
      lastId += 1;
      onStart(lastId);
      void send(lastId, request);
    },
  };
  const clearCookies = (answer: (hadSome: boolean) => void) => answer(false);
  return standIn({ sendRequest: sendRequest[system], clearCookies });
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
        network.listen(url).then((response) => {
          this.response.receive(url, response);
          resolve();
        }, reject);
      });
    }

    cancel() {
      this.fail(new Error('FetchRequestCanceledException: canceled'));
    }
  }

  return expoModule({ NativeResponse, NativeRequest });
}
