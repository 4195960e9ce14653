import {
  test as base,
  expect as browserExpect,
  type PlaywrightTestOptions,
  type TestType,
} from '@playwright/test';
import { expect as phoneExpect, test as phoneTest } from '../../phones/support/journey.ts';
import { findChromium, QUIET_FLAGS } from '../../scripts/chromium.ts';
import type { Control } from '../../shop/control/createControl.ts';
import { createShop } from '../../shop/createShop.ts';
import type { ShopOptions } from '../../shop/model/state.ts';
import { openPorts, type ShopPorts } from '../../shop/openPorts.ts';
import { aimClicks } from './aim.ts';
import { serveClient } from './clientServer.ts';
import { appOpener, type OpenApp } from './openApp.ts';
import type { Page } from './page.ts';
import { leadToShop } from './shopAddresses.ts';

export interface JourneyFixtures {
  /** Controls and inspects the fresh shop of this journey. */
  shop: Control;
  shopOptions: ShopOptions;
  /** `openApp('/p/1234567', { as: 'complete' })`: past the walkthrough, at a link's address. */
  openApp: OpenApp;
}

interface WorkerFixtures {
  clientUrl: string;
  shopPorts: ShopPorts;
}

const browserTest = base.extend<JourneyFixtures & { crashWatch: void }, WorkerFixtures>({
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

  page: async ({ page }, use) => {
    aimClicks(page);
    await use(page);
  },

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
      browserExpect(crashes).toEqual([]);
    },
    { auto: true },
  ],
});

type Options = Pick<PlaywrightTestOptions, 'viewport' | 'timezoneId'>;
type Journey = TestType<JourneyFixtures & Options & { page: Page }, object>;

/** Set by the configuration in `phones/`. */
const isOnPhone = Boolean(process.env.JOURNEYS_ON_PHONES);

export const test = (isOnPhone ? phoneTest : browserTest) as unknown as Journey;
export const expect = isOnPhone ? phoneExpect : (browserExpect as unknown as typeof phoneExpect);
