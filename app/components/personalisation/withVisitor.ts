import { readVisitorIds } from '@/services/session/storedSession';

/** Adds the two ids by which the personalisation service knows this phone, as they are now. */
export async function withVisitor<Request extends object>(request: Request) {
  return { ...request, ...(await readVisitorIds()) };
}
