/*
 * Opens two local HTTP servers and puts a shop behind them. Each server keeps its port while the
 * listener it forwards to is swapped, and until a shop is served, or after it has been vacated,
 * requests are cut off.
 */
import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Shop } from './createShop.ts';
import { createLiveService } from './live/createLiveService.ts';

const TICK = 200;

export type ShopPorts = Awaited<ReturnType<typeof openPorts>>;

const closed: RequestListener = (_request, response) => response.destroy();

async function openPort(port: number) {
  let listener = closed;
  // The arrow function looks up `listener` at each request; passing `listener` itself would tie
  // the server to the first one.
  const server = createServer((request, response) => listener(request, response));
  // With port 0 the system picks a free port, which `address()` can tell only once the server is
  // listening.
  await once(server.listen(port, '127.0.0.1'), 'listening');

  function handTo(next: RequestListener) {
    listener = next;
    // Kept-alive connections are cut too, so clients of the previous shop have to connect again.
    server.closeAllConnections();
  }

  return { port: (server.address() as AddressInfo).port, handTo, close: () => server.close() };
}

/**
 * Listens for the API and for live messages, on free ports unless told which. The ports outlive
 * a shop: `serve` puts the next one behind them.
 */
export async function openPorts({ apiPort = 0, livePort = 0 } = {}) {
  const api = await openPort(apiPort);
  const live = await openPort(livePort).catch((error: unknown) => {
    // Otherwise the first server would go on listening with nobody able to close it.
    api.close();
    throw error;
  });
  let ticker: ReturnType<typeof setInterval> | undefined;

  function vacate() {
    clearInterval(ticker);
    api.handTo(closed);
    live.handTo(closed);
  }

  async function serve(shop: Shop) {
    const liveService = createLiveService(shop.state);
    // The earlier shop keeps answering until the new one is ready, and stays in place if that
    // fails.
    await Promise.all([shop.api.ready(), liveService.ready()]);
    vacate();
    api.handTo(shop.api.routing);
    live.handTo(liveService.routing);
    ticker = setInterval(shop.state.clock.catchUp, TICK);
  }

  function close() {
    vacate();
    api.close();
    live.close();
  }

  return { apiPort: api.port, livePort: live.port, serve, close };
}
