/* Reads and steers the development side of the phone facilities. */
import type { JournaledService } from '@/platform/journal';
import type { ChosenQuickAction } from '@/platform/quickActions';
import { expect } from './journey.ts';
import { inBrowser, type BrowserPage, type Page, type Words } from './page.ts';

/** What the app has told the SDKs that are not installed. */
export async function journalOf(page: Page) {
  const journal = inBrowser(page)
    ? await page.evaluate(() => globalThis.marvixJournal)
    : page.phone?.journal();
  return journal ?? [];
}

/**
 * The arguments of each such call since the page was loaded.
 * For what is still to come: `await expect.poll(() => told(page, …)).toEqual(…)`.
 */
export async function told(page: Page, service: JournaledService, call: string) {
  return (await journalOf(page))
    .filter((entry) => entry.service === service && entry.call === call)
    .map(({ args }) => args);
}

/** Holds from the next `page.goto` on. */
export function setRemoteFlags(page: BrowserPage, flags: Record<string, boolean>) {
  return page.addInitScript((given) => void (globalThis.marvixRemoteFlags = given), flags);
}

/** Holds from the next `page.goto` on. */
export function launchWithQuickAction(page: BrowserPage, action: ChosenQuickAction) {
  return page.addInitScript(
    (given) => void (globalThis.marvixLaunchingQuickAction = given),
    action,
  );
}

export function chooseQuickAction(page: BrowserPage, action: ChosenQuickAction) {
  return page.evaluate(
    (detail) => window.dispatchEvent(new CustomEvent('quickActionShortcut', { detail })),
    action,
  );
}

/** Taps a link of the web page that the app shows. */
export async function followWebLink(page: Page, name: Words) {
  if (inBrowser(page)) {
    return page.frameLocator('iframe').getByRole('link', { name }).first().click();
  }
  const { phone } = page;
  await expect.poll(() => phone?.webPage().hasLink(name)).toBe(true);
  await phone?.webPage().followLink(name);
}

/** Takes the connection away, or gives it back. */
export const setOnline = (page: Page, isOnline: boolean) =>
  inBrowser(page) ? page.context().setOffline(!isOnline) : page.phone?.setOnline(isOnline);

/** Holds from the next start on. The browser has a stand-in of its own. */
export function installDeviceProfiling(page: Page) {
  page.phone?.install('MarvixDeviceProfiling', { profileDevice: async () => 'profiled' });
}

/** Fails the requests under way, as their time limits would. */
export async function breakConnections(page: Page) {
  if (inBrowser(page)) await page.evaluate(() => window.stop());
  else page.phone?.breakConnections();
}

/** Sends the app to the background or brings it back. */
export async function setVisibility(page: Page, value: 'hidden' | 'visible') {
  if (!inBrowser(page)) {
    return page.phone?.setAppState(value === 'hidden' ? 'background' : 'active');
  }
  await page.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);
}
