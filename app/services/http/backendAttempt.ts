import { startManualNetworkTrace, stopManualNetworkTrace } from '@/foundation/analytics/traces';
import { AppConfiguration } from '@/foundation/configuration';
import { isAndroid } from '@/platform/device';
import { newUuid } from '@/platform/uuid';
import { httpClient, type HttpClient } from './httpClient';

/** A back-end client that adds no headers. */
export const plainClient = httpClient(AppConfiguration.baseURL);

/** One attempt of the main client: uncached, stamped with its own id, and traced. */
export const tracedAttempt: HttpClient = async (request) => {
  // The query is left out of the trace, because it can hold a payment token.
  startManualNetworkTrace(request.path.replace(/\?.*/s, ''), request.verb);
  const outcome = await plainClient({
    ...request,
    setsClock: true,
    headers: {
      'Cache-Control': 'no-cache, no-store, must-revalidate',
      Expires: '0',
      Pragma: 'no-cache',
      ...request.headers,
      channel: 'mobile',
      device: isAndroid ? 'android RN' : 'ios RN',
      'X-Request-ID': newUuid(),
    },
  });
  stopManualNetworkTrace((outcome.response ?? outcome.failure.response)?.status ?? 0);
  return outcome;
};
