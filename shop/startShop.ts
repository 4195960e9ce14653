import { readShopSettings } from './core/settings.ts';
import { createShop } from './createShop.ts';
import { openPorts } from './openPorts.ts';

const { url, liveUrl } = readShopSettings();

export const SHOP_URL = url;

export const SHOP_PORTS = {
  apiPort: Number(new URL(url).port),
  livePort: Number(new URL(liveUrl).port),
};

/** A lively shop where a development build looks for it. It prints its mails. */
export async function startShop({ mailLinksTo = url } = {}) {
  const shop = createShop({
    lively: true,
    onMail: ({ to, subject, link }) =>
      console.log(`Mail to ${to}: ${subject}\n  ${link.replace(url, mailLinksTo)}`),
  });
  const ports = await openPorts(SHOP_PORTS);
  await ports.serve(shop);
}
