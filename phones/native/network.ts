import type { Shop } from '../../shop/createShop.ts';
import { createLiveService } from '../../shop/live/createLiveService.ts';

export interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: { string?: string };
}

export interface HttpResponse {
  status: number;
  headers: [string, string][];
  body: string;
}

interface InjectedResponse {
  statusCode: number;
  headers: object;
  body: string;
}

/** Turns of the event loop, enough for a live message to arrive within this process. */
const TURNS = 10;

const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

const pathOf = (url: string) => url.replace(/^https?:\/\/[^/]+/, '');

const received = ({ statusCode, headers, body }: InjectedResponse): HttpResponse => ({
  status: statusCode,
  headers: Object.entries(headers).map(([name, value]) => [name, `${value}`]),
  body,
});

export type Network = ReturnType<typeof createNetwork>;

/** Sends the app's requests to a shop in this process, whatever their host. */
export function createNetwork({ api, state }: Shop) {
  const live = createLiveService(state);
  const closing = new AbortController();
  let pending = 0;
  let connection = 0;

  /** Resolves with nothing if the connection breaks. */
  async function send({ method, url, headers, data }: HttpRequest) {
    pending += 1;
    const options = { method, url: pathOf(url), headers, payload: data?.string };
    const response = await api.inject(options).catch(() => undefined);
    pending -= 1;
    return response && received(response);
  }

  /** Resolves with the next live message. */
  async function listen(url: string) {
    const mine = connection;
    const response = await live.inject({ url: pathOf(url), signal: closing.signal });
    return mine === connection ? received(response) : new Promise<never>(() => {});
  }

  return {
    send,
    listen,
    ready: () => Promise.all([api.ready(), live.ready()]),
    /** Resolves once no request is pending. */
    async settle() {
      for (let turn = 0; turn < TURNS || pending > 0; turn += 1) await nextTurn();
    },
    /** Breaks all open connections unnoticed: their responses never arrive. */
    dropConnections: () => void (connection += 1),
    close: () => closing.abort(),
  };
}
