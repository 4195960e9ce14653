import { defineConfig } from '@playwright/test';
import { PHONES } from '../scripts/phoneBundles.ts';
import type { WalkOptions } from './support/walk.ts';

export default defineConfig<WalkOptions>({
  testMatch: '*.walk.ts',
  outputDir: '../.cache/walks',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  // The phone has a clock of its own, so only a walk that hangs takes this long.
  timeout: 180_000,
  projects: PHONES.map((system) => ({ name: system, use: { system } })),
});
