import { defineConfig } from '@playwright/test';
import { PHONES } from '../scripts/phoneBundles.ts';
import type { PhoneOptions } from './support/journey.ts';

/** Journeys that phones can't complete yet. Whoever mends one removes its line. */
const NOT_YET = [
  /a changed password ends at home/,
  /a double tap is one bid/,
  /a result sheet keeps its auction/,
  /the browser's Back closes/,
  /"Saved for Later" grows/,
  /(Apple|Google) Pay is cancelled/,
  /a button that is busy for a while/,
  /a failing stream can be started again/,
  /"Buy All" goes into the cart/,
  /from the drawer, after a wrong password/,
  /a double tap (on a card|that closes)/,
  /a slow second tap on Fast Buy/,
  /a triple tap changes/,
];

process.env.JOURNEYS_ON_PHONES = 'yes';

export default defineConfig<PhoneOptions>({
  testDir: '..',
  grepInvert: NOT_YET,
  testMatch: ['e2e/*.journey.ts', 'phones/*.journey.ts'],
  outputDir: '../.cache/journeys-on-phones',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  // The phone has a clock of its own, so only a journey that hangs takes this long.
  timeout: 180_000,
  projects: PHONES.map((system) => ({ name: system, use: { system } })),
});
