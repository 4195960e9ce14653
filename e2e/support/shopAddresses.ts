import { readShopSettings } from '../../shop/core/settings.ts';
import type { ShopPorts } from '../../shop/openPorts.ts';

/**
 * The built client has the shop's usual addresses in it, but every worker runs a shop of its own.
 * This Chromium flag leads the one to the other.
 */
export function leadToShop({ apiPort, livePort }: ShopPorts) {
  const { url, liveUrl } = readShopSettings();
  const rule = (address: string, port: number) => `MAP ${new URL(address).host} 127.0.0.1:${port}`;
  return `--host-resolver-rules=${rule(url, apiPort)},${rule(liveUrl, livePort)}`;
}
