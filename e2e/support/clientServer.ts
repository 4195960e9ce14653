import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import serveFiles from '@fastify/static';
import Fastify from 'fastify';
import { WEB_CLIENT_FOLDER } from '../../scripts/webClient.ts';

interface Options {
  /** The browser may keep the files without asking again, as a deployment would let it. */
  cached?: boolean;
}

/** Serves the built client on a free port. Every unknown path is a link into the client. */
export const serveClient = (options?: Options) => serveFolder(WEB_CLIENT_FOLDER, options);

export async function serveFolder(folder: string, { cached = false }: Options = {}) {
  const server = Fastify({ forceCloseConnections: true });
  await server.register(serveFiles, { root: resolve(folder), maxAge: cached ? '1h' : 0 });
  server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'));
  await server.listen({ host: '127.0.0.1', port: 0 });
  const { port } = server.server.address() as AddressInfo;
  return { url: `http://localhost:${port}`, close: () => server.close() };
}
