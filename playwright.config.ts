import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  outputDir: '.cache/journeys',
  fullyParallel: true,
  // Journeys mostly wait, as people do.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  // Generous, because a busy machine is no reason to fail: only a failing journey waits this long.
  timeout: 180_000,
  expect: { timeout: 60_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    actionTimeout: 60_000,
    screenshot: 'only-on-failure',
  },
});
