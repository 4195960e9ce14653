import { test as base, expect } from '@playwright/test';
import { findChromium, QUIET_FLAGS } from '../../scripts/chromium.ts';
import { serveClient } from './clientServer.ts';

export const test = base.extend<{ crashWatch: void }, { clientUrl: string }>({
  launchOptions: [{ executablePath: findChromium(), args: QUIET_FLAGS }, { scope: 'worker' }],

  clientUrl: [
    async ({}, use) => {
      const client = await serveClient();
      await use(client.url);
      await client.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ clientUrl }, use) => use(clientUrl),

  crashWatch: [
    async ({ page }, use) => {
      const crashes: string[] = [];
      page.on('pageerror', (error) => crashes.push(error.stack ?? error.message));
      await use();
      expect(crashes).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
