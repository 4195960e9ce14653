import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import serveFiles from '@fastify/static';
import Fastify from 'fastify';
import { WEB_CLIENT_FOLDER } from '../../scripts/webClient.ts';

/** Serves the built client on a free port. Every unknown path is a link into the client. */
export async function serveClient() {
  const server = Fastify({ forceCloseConnections: true });
  await server.register(serveFiles, { root: resolve(WEB_CLIENT_FOLDER) });
  server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'));
  await server.listen({ host: '127.0.0.1', port: 0 });
  const { port } = server.server.address() as AddressInfo;
  return { url: `http://localhost:${port}`, close: () => server.close() };
}
