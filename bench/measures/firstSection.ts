/*
 * Times how soon the hero picture shows in the app and on the bare page, after both have been
 * loaded often enough to fill the browser's caches.
 */
import type { Page } from '@playwright/test';
import type { Measure } from '../measure.ts';
import { timeToPicture } from '../probes.ts';

const HERO_PICTURE = 'img[src*="hero-ruby"]';

/** A browser keeps a script's compiled code from its second run on. */
const VISITS_TO_WARM_UP = 2;

async function warmStart(page: Page) {
  await page.locator(HERO_PICTURE).first().waitFor();
  // Each reload waits for the picture before the next begins, so no warming visit is cut short.
  for (let visit = 0; visit < VISITS_TO_WARM_UP; visit++) {
    await page.reload();
    await page.locator(HERO_PICTURE).first().waitFor();
  }
  return { 'time, ms': await timeToPicture(page, HERO_PICTURE) };
}

export const measure: Measure<'time, ms'> = {
  title: 'Home: from navigation to the first banner, with a warm cache',
  app: ({ page, openApp }) => openApp().then(() => warmStart(page)),
  bare: ({ page, openBarePage }) => openBarePage('homeFeed').then(() => warmStart(page)),
  aim: {
    text: 'within 1.5 times the bare page',
    // A bare page at 800 ms allows the app 1,200.
    isMet: (app, bare) => app['time, ms'] <= 1.5 * bare['time, ms'],
  },
};
