import type { Page } from '@playwright/test';

/** Stops the page's installed clock, a little ahead: it runs on while it is being read. */
export async function pauseClock(page: Page) {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
}
