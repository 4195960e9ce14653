/* What the measures of the start share: a returning customer, and the moment the banner shows. */
import type { Page } from '@playwright/test';
import type { Measure, Readings, Phone } from './measure.ts';

const BANNER = 'img[src*="hero-ruby"]';
const SHOWN = 'The banner shows.';

declare global {
  var bannerShownAt: number | undefined;
}

/** Runs in the page. The breakpoint only stops a measure that has attached a debugger. */
function watchFor({ banner, message }: { banner: string; message: string }) {
  requestAnimationFrame(function look() {
    if (!document.querySelector<HTMLImageElement>(banner)?.naturalWidth) {
      return void requestAnimationFrame(look);
    }
    debugger;
    console.debug(message);
    requestAnimationFrame(() => (globalThis.bannerShownAt = performance.now()));
  });
}

async function bannerShown(page: Page) {
  await page.waitForFunction(() => globalThis.bannerShownAt, null, { polling: 100 });
  return page.evaluate(() => globalThis.bannerShownAt ?? NaN);
}

/** Starts the page again. Returns the milliseconds from the navigation to the banner's first frame. */
export async function restart(page: Page) {
  await page.reload({ waitUntil: 'commit' });
  return bannerShown(page);
}

/** Starts the page again until the banner shows, without giving it anything else to do. */
export async function restartUntouched(page: Page) {
  const shown = page.waitForEvent('console', (message) => message.text() === SHOWN);
  await page.reload({ waitUntil: 'commit' });
  await shown;
}

/** Both sides of a measure: each visits Home once, and is then read by `read`. */
export function afterFirstVisit<Name extends string>(
  read: (phone: Phone) => Promise<Readings<Name>>,
): Pick<Measure<Name>, 'app' | 'bare'> {
  async function visit(phone: Phone, open: () => Promise<void>) {
    await phone.page.addInitScript(watchFor, { banner: BANNER, message: SHOWN });
    await open();
    await bannerShown(phone.page);
    return read(phone);
  }

  return {
    app: (phone) => visit(phone, () => phone.openApp('/', { as: 'complete' })),
    bare: (phone) => visit(phone, () => phone.openBarePage('homeFeed')),
  };
}
