import { defineConfig } from '@playwright/test';
import { PHONES } from '../scripts/phoneBundles.ts';
import type { PhoneOptions } from './support/journey.ts';

process.env.JOURNEYS_ON_PHONES = 'yes';

export default defineConfig<PhoneOptions>({
  testDir: '..',
  testMatch: ['e2e/*.journey.ts', 'phones/*.journey.ts'],
  outputDir: '../.cache/journeys-on-phones',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  // The phone has a clock of its own, so only a journey that hangs takes this long.
  timeout: 180_000,
  projects: PHONES.map((system) => ({ name: system, use: { system } })),
});
