import type { FastifyInstance, FastifyRequest } from 'fastify';
import { refuse } from '../core/refusal.ts';
import type { Traffic } from '../http/traffic.ts';
import type { ShopState } from '../model/state.ts';
import { auctionCommands } from './auctions.ts';
import { callCommands } from './calls.ts';
import { salesCommands } from './sales.ts';
import { sessionCommands } from './sessions.ts';
import { televisionCommands } from './television.ts';
import { timeCommands } from './time.ts';

export type Control = ReturnType<typeof createControl>;

/** What a test or a developer can make happen or look up. A command takes one JSON object. */
export function createControl(shop: ShopState, traffic: Traffic) {
  return {
    ...callCommands(traffic, shop.clock),
    ...sessionCommands(shop),
    ...timeCommands(shop),
    ...salesCommands(shop),
    ...televisionCommands(shop),
    ...auctionCommands(shop),
  };
}

const THIS_MACHINE = ['localhost', '127.0.0.1', '[::1]'];

/** A page's posts carry an `Origin`. Its own domain can also be made to point to this machine. */
async function refuseWebPages({ headers, hostname }: FastifyRequest) {
  const isByPage = headers.origin !== undefined || !THIS_MACHINE.includes(hostname);
  if (isByPage) refuse('Web pages may not control the shop.', 403);
}

/** `GET /control` lists the commands, `POST /control/<command>` runs one. Web pages get no access. */
export function serveControl(api: FastifyInstance, control: Control) {
  const commands = new Map(Object.entries(control) as [string, (input: unknown) => unknown][]);
  const options = { config: { cors: false }, onRequest: refuseWebPages } as const;

  api.get('/control', options, async () => [...commands.keys()]);
  api.post<{ Params: { name: string } }>('/control/:name', options, async (request) => {
    const { name } = request.params;
    const command = commands.get(name) ?? refuse(`There is no command "${name}".`, 404);
    return { result: command(request.body ?? {}) ?? null };
  });
}
