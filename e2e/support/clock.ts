import { inBrowser, type Page } from './page.ts';

/** Stops the page's installed clock, a little ahead: it runs on while it is being read. */
export async function pauseClock(page: Page) {
  if (inBrowser(page)) await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
}
