/*
 * Gives axios a transport that hands each request to the in-process shop and shapes what comes
 * back as an axios response. `deliver` makes the call, `withinTimeLimit` races it against the
 * configured timeout, and the adapter judges the status last, so an error status still carries its
 * response.
 */
import axios, {
  AxiosError,
  type AxiosAdapter,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import type { Shop } from '../../shop/createShop.ts';
import type { Method } from '../../shop/http/router.ts';

/** Carries requests to a shop in this process, and fails the way axios does over a real network. */
export const shopAdapter =
  (shop: Shop): AxiosAdapter =>
  async (config) => {
    const response = await withinTimeLimit(config, deliver(shop, config));
    // Without a `validateStatus` this compares undefined with false, so every status is accepted.
    if (config.validateStatus?.(response.status) !== false) return response;
    const message = `Request failed with status code ${response.status}`;
    throw new AxiosError(message, AxiosError.ERR_BAD_RESPONSE, config, undefined, response);
  };

async function deliver(shop: Shop, config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const { pathname, search } = new URL(axios.getUri(config));
  if (config.data === undefined) config.headers.delete('Content-Type');
  try {
    const { statusCode, statusMessage, body } = await shop.api.inject({
      method: config.method?.toUpperCase() as Method,
      url: pathname + search,
      headers: config.headers.toJSON(true),
      payload: config.data,
    });
    // The body stays text here; axios runs its response transforms after the adapter.
    return { status: statusCode, statusText: statusMessage, data: body, headers: {}, config };
  } catch {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  }
}

function withinTimeLimit<Result>(config: InternalAxiosRequestConfig, work: Promise<Result>) {
  // A timeout of zero, or none, means no limit, as in axios.
  if (!config.timeout) return work;
  return new Promise<Result>((resolve, reject) => {
    const giveUp = () =>
      reject(new AxiosError(config.timeoutErrorMessage, AxiosError.ECONNABORTED, config));
    const timer = setTimeout(giveUp, config.timeout);
    // Whichever settles first decides; a late answer cannot change a promise that has already been
    // rejected.
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
