import { createShop } from './createShop.ts';
import { openPorts, portOf } from './openPorts.ts';

/** A lively shop where a development build looks for it. Mails are printed, with links into `appUrl`. */
export async function startShop(appUrl?: string) {
  const shop = createShop({
    lively: true,
    onMail({ to, subject, link }) {
      console.log(`Mail to ${to}: ${subject}\n  ${link.replace(url, appUrl ?? url)}`);
    },
  });
  const { url, liveUrl }: Record<'url' | 'liveUrl', string> = shop.state.settings;
  const ports = await openPorts({ apiPort: portOf(url), livePort: portOf(liveUrl) });
  await ports.serve(shop);
  return { url, liveUrl, close: ports.close };
}
