import { getDYidServer, getDYidSession } from '@/foundation/storage/accessors';

/** Adds the two ids by which the personalisation service knows this phone, as they are now. */
export async function withVisitor<Request extends object>(request: Request) {
  const [server, session] = await Promise.all([getDYidServer(), getDYidSession()]);
  return { ...request, server, session };
}
