import cors from '@fastify/cors';
import Fastify, { type FastifyError, type FastifyRequest } from 'fastify';
import { refuse, Refusal } from '../core/refusal.ts';
import type { ShopState } from '../model/state.ts';
import { errorBody } from './errors.ts';

/** Some calls announce JSON and send nothing. */
async function parseBody(request: FastifyRequest, text: string): Promise<unknown> {
  if (text === '') return undefined;
  if (!request.headers['content-type']?.includes('json')) refuse('Only JSON is accepted.', 415);
  try {
    return JSON.parse(text);
  } catch {
    return refuse('The body is not valid JSON.');
  }
}

/** The API without its routes: bodies, errors, CORS, and a shop that is up to date. */
export function createApi(shop: ShopState) {
  const api = Fastify({ requestIdHeader: 'x-request-id', pluginTimeout: 0 });

  api.register(cors, {
    origin: '*',
    methods: ['GET', 'POST', 'PUT', 'DELETE'],
    maxAge: 7200,
    // Clients count down to a deadline by the shop's time.
    exposedHeaders: ['Date'],
  });
  api.removeAllContentTypeParsers();
  api.addContentTypeParser('*', { parseAs: 'string' }, parseBody);
  api.addHook('onRequest', async () => shop.clock.catchUp());
  api.addHook('onSend', async (_request, reply) => {
    reply.header('Date', new Date(shop.clock.now()).toUTCString());
  });

  api.setNotFoundHandler(({ method, url }) => refuse(`The shop has no ${method} ${url}.`, 404));
  api.setErrorHandler((error: FastifyError | Refusal, request, reply) => {
    const status = error instanceof Refusal ? error.status : (error.statusCode ?? 500);
    if (status === 500) console.error(error);
    return reply.status(status).send(errorBody(request, { status, message: error.message }));
  });

  return api;
}
