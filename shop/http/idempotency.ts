import type { RouteResponse, Call } from './router.ts';

const PURCHASES_AND_BIDS = /^POST \/api\/v1\/(placeorder(\/fastbuy)?|stavio\/emi|bid(\/\w+)?)$/;

type Handler = (call: Call) => RouteResponse;

/**
 * When a reused connection dies, a browser sends the POST again by itself, with the same
 * `X-Request-ID`. A purchase or bid then gets its first response and is not performed again.
 */
export function idempotent(route: string, handle: Handler): Handler {
  if (!PURCHASES_AND_BIDS.test(route)) return handle;
  const replays = new Map<string, () => RouteResponse>();

  return (call) => {
    const { 'x-request-id': id, authtoken, authorization } = call.headers;
    if (!id) return handle(call);

    // With the token in the key, nobody can read another shopper's response by guessing an id.
    const key = `${authtoken ?? authorization} ${id}`;
    const replay = replays.get(key) ?? record(() => handle(call));
    replays.set(key, replay);
    return replay();
  };
}

/** Runs `perform` once. The function that it returns repeats the response, or the refusal. */
function record(perform: () => RouteResponse): () => RouteResponse {
  try {
    const response = perform();
    return () => response;
  } catch (refusal) {
    return () => {
      throw refusal;
    };
  }
}
