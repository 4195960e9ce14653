import cors from '@fastify/cors';
import Fastify, { type FastifyReply } from 'fastify';
import { SECOND } from '../core/clock.ts';
import type { ShopState } from '../model/state.ts';
import type { Channels, LiveEvent } from './channels.ts';

const LONGEST_WAIT = 280 * SECOND;
const REGION = 1;

interface ChannelCall {
  Params: { key: string; channels: string };
  Querystring: { tt?: string };
}

const cursor = (timetoken: bigint) => ({ t: `${timetoken}`, r: REGION });

const subscribeAnswer = (events: LiveEvent[], timetoken: bigint) => ({
  t: cursor(events.at(-1)?.timetoken ?? timetoken),
  m: events.map((event) => ({ c: event.channel, d: event.message, p: cursor(event.timetoken) })),
});

/** Ends with the next event on one of the channels, when the caller leaves, or after a while. */
function waitForNews(channels: Channels, names: string[], reply: FastifyReply) {
  return new Promise<void>((resolve) => {
    const stop = () => {
      clearTimeout(timer);
      stopListening();
      resolve();
    };
    const timer = setTimeout(stop, LONGEST_WAIT);
    const stopListening = channels.listen((event) => names.includes(event.channel) && stop());
    reply.raw.once('close', stop);
  });
}

/** The part of PubNub's HTTP protocol that a listening client speaks. */
export function createLiveService({ channels, settings }: ShopState) {
  // All channels of a subscription stand in one path segment.
  const service = Fastify({ routerOptions: { maxParamLength: 16_000 } });
  service.register(cors, { origin: '*' });

  service.addHook<ChannelCall>('preHandler', async ({ params }, reply) => {
    if (params.key === settings.subscribeKey) return;
    return reply.status(400).send({ status: 400, error: true, message: 'Invalid Subscribe Key' });
  });

  service.get<ChannelCall>('/v2/subscribe/:key/:channels/0', async ({ params, query }, reply) => {
    if (!/^[1-9]\d*$/.test(query.tt ?? '')) return subscribeAnswer([], channels.nextTimetoken());
    const names = params.channels.split(',');
    const known = BigInt(query.tt ?? 0);
    if (channels.since(known, names).length === 0) await waitForNews(channels, names, reply);
    return subscribeAnswer(channels.since(known, names), known);
  });

  service.get<ChannelCall>('/v3/history/sub-key/:key/channel/:channels', async ({ params }) => {
    const events = params.channels.split(',').flatMap((name) => channels.latestOn(name) ?? []);
    const history = events.map(({ channel, message, timetoken }) => [
      channel,
      [{ message, timetoken: `${timetoken}` }],
    ]);
    return { status: 200, error: false, channels: Object.fromEntries(history) };
  });

  service.get('/v2/presence/sub-key/:key/*', async () => ({ status: 200, message: 'OK' }));

  return service;
}
