import type { LoginData } from '@/foundation/records/session';
import { serveFolder } from '../e2e/support/clientServer.ts';
import { localSettings } from '../scripts/settings.ts';

/** Plain pages that show the app's data with nothing in between: the least that it can cost. */
export async function serveBarePages() {
  const { url, close } = await serveFolder('bench/barePages', { cached: true });
  const settings = localSettings();
  const { MARVIX_BASE_URL: shopUrl, MARVIX_API_KEY: apiKey } = settings;
  const subscribeUrl = `${settings.MARVIX_PUBNUB_ORIGIN}/v2/subscribe/${settings.MARVIX_PUBNUB_SUBSCRIBE_KEY}`;

  /** The page finds the way to the shop after the "#". */
  function addressOf(name: string, { authToken }: LoginData) {
    const way = {
      shopUrl,
      subscribeUrl,
      headers: { 'x-api-key': apiKey, authToken, authorization: authToken },
    };
    return `${url}/${name}.html#${encodeURIComponent(JSON.stringify(way))}`;
  }

  return { addressOf, close };
}
