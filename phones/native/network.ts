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
  headers: Object.entries(headers).flatMap(([name, values]) =>
    [values].flat().map((value): [string, string] => [name, `${value}`]),
  ),
  body,
});

export type Network = ReturnType<typeof createNetwork>;

/** Sends the app's requests to a shop in this process, whatever their host. */
export function createNetwork({ api, state, traffic }: Shop) {
  const live = createLiveService(state);
  const closing = new AbortController();
  /** Open connections, each by the way to end it. */
  const open = new Set<(response?: HttpResponse) => void>();
  let pending = 0;
  let isOnline = true;

  /** Resolves with nothing if there is no connection, or if it breaks. */
  const connect = (request: () => Promise<InjectedResponse>) =>
    new Promise<HttpResponse | undefined>((end) => {
      if (!isOnline) return end(undefined);
      open.add(end);
      const answer = (response?: HttpResponse) => open.delete(end) && end(response);
      request().then(
        (response) => answer(received(response)),
        () => answer(),
      );
    });

  const send = ({ method, url, headers, data }: HttpRequest) =>
    connect(async () => {
      pending += 1;
      const options = { method, url: pathOf(url), headers, payload: data?.string };
      return api.inject(options).finally(() => (pending -= 1));
    });

  /** Resolves with the next live message. */
  const listen = (url: string) =>
    connect(() => live.inject({ url: pathOf(url), signal: closing.signal }));

  function breakConnections() {
    const broken = [...open];
    open.clear();
    broken.forEach((end) => end());
  }

  return {
    send,
    listen,
    ready: () => Promise.all([api.ready(), live.ready()]),
    /** Resolves once the shop has answered every request, but for the responses that it keeps back. */
    async settle() {
      for (let turn = 0; turn < TURNS || pending > traffic.keptBack; turn += 1) await nextTurn();
    },
    /** Breaks all open connections unnoticed: their responses never arrive. */
    dropConnections: () => open.clear(),
    /** Ends them all, so that the requests under way fail. */
    breakConnections,
    isOnline: () => isOnline,
    setOnline(online: boolean) {
      isOnline = online;
      if (!online) breakConnections();
    },
    close: () => closing.abort(),
  };
}
