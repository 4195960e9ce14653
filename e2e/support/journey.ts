import { test as base, expect } from '@playwright/test';
import { findChromium, QUIET_FLAGS } from '../../scripts/chromium.ts';
import type { Control } from '../../shop/control/createControl.ts';
import { createShop } from '../../shop/createShop.ts';
import type { ShopOptions } from '../../shop/model/state.ts';
import { openPorts, type ShopPorts } from '../../shop/openPorts.ts';
import { serveClient } from './clientServer.ts';
import { appOpener, type OpenApp } from './openApp.ts';
import { leadToShop } from './shopAddresses.ts';

interface JourneyFixtures {
  /** Controls and inspects the fresh shop of this journey. */
  shop: Control;
  shopOptions: ShopOptions;
  /** `openApp('/p/1234567', { as: 'complete' })`: past the walkthrough, at a link's address. */
  openApp: OpenApp;
  crashWatch: void;
}

interface WorkerFixtures {
  clientUrl: string;
  shopPorts: ShopPorts;
}

export const test = base.extend<JourneyFixtures, WorkerFixtures>({
  shopPorts: [
    async ({}, use) => {
      const ports = await openPorts();
      await use(ports);
      ports.close();
    },
    { scope: 'worker' },
  ],

  launchOptions: [
    ({ shopPorts }, use) =>
      use({
        executablePath: findChromium(),
        args: [...QUIET_FLAGS, leadToShop(shopPorts)],
        slowMo: Number(process.env.JOURNEY_PAUSE_MS ?? 0),
      }),
    { scope: 'worker' },
  ],

  shopOptions: [{}, { option: true }],

  shop: [
    async ({ shopPorts, shopOptions }, use) => {
      const shop = createShop(shopOptions);
      await shopPorts.serve(shop);
      await use(shop.control);
    },
    { auto: true },
  ],

  clientUrl: [
    async ({}, use) => {
      const client = await serveClient();
      await use(client.url);
      await client.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ clientUrl }, use) => use(clientUrl),

  openApp: ({ page, shop }, use) => use(appOpener(page, shop)),

  crashWatch: [
    async ({ page }, use) => {
      const crashes: string[] = [];
      page.on('pageerror', (error) => crashes.push(error.stack ?? error.message));
      // An error boundary hides a crash from the shopper, but not from a journey.
      page.on('console', (line) => {
        if (line.text().startsWith('Rendering failed:')) crashes.push(line.text());
      });
      await use();
      expect(crashes).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
