import manifest from '../../package.json' with { type: 'json' };
import { localSettings } from '../../scripts/settings.ts';

export type ShopSettings = ReturnType<typeof readShopSettings>;

/** The addresses and keys that a development build of the client uses. */
export function readShopSettings() {
  const local = localSettings();
  const setting = (name: string) => local[name] ?? '';
  return {
    url: setting('MARVIX_BASE_URL'),
    apiKey: setting('MARVIX_API_KEY'),
    liveUrl: setting('MARVIX_PUBNUB_ORIGIN'),
    subscribeKey: setting('MARVIX_PUBNUB_SUBSCRIBE_KEY'),
    personalisationKey: setting('MARVIX_DY_KEY'),
    reviewsKey: setting('MARVIX_YOTPO_KEY'),
    reviewsSecret: setting('MARVIX_YOTPO_SECRET'),
    addressValidationKey: setting('MARVIX_APERTURE_KEY'),
    tvChannel: 'liveAuctionMarvixProd',
    servicePhone: setting('MARVIX_CUSTOMER_SERVICE_PHONE'),
    appVersion: manifest.version,
  };
}
