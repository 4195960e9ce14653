import { chromium } from '@playwright/test';
import { serveClient } from '../e2e/support/clientServer.ts';
import { appOpener } from '../e2e/support/openApp.ts';
import { leadToShop } from '../e2e/support/shopAddresses.ts';
import { ensureChromium, QUIET_FLAGS } from '../scripts/chromium.ts';
import { createShop } from '../shop/createShop.ts';
import { openPorts } from '../shop/openPorts.ts';
import { serveBarePages } from './barePages.ts';
import type { Phone } from './measure.ts';

const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, hasTouch: true };

/** Starts the servers and the browser that all measurements share. */
export async function openTestBed(slowdown: number) {
  const ports = await openPorts();
  const client = await serveClient({ cached: true });
  const barePages = await serveBarePages();
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: [...QUIET_FLAGS, leadToShop(ports)],
  });

  async function onFreshPhone<Result>(run: (phone: Phone) => Promise<Result>) {
    const shop = createShop();
    await ports.serve(shop);
    const context = await browser.newContext({ ...PHONE, baseURL: client.url });
    const page = await context.newPage();

    const result = run({
      page,
      shop: shop.control,
      openApp: appOpener(page, shop.control),
      openBarePage: async (name) => {
        await page.goto(barePages.addressOf(name, shop.control.signIn({})));
      },
      slowDown: async () => {
        const devTools = await context.newCDPSession(page);
        await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      },
    });
    return result.finally(() => context.close());
  }

  async function close() {
    await Promise.all([browser.close(), client.close(), barePages.close()]);
    ports.close();
  }

  return { onFreshPhone, close };
}
