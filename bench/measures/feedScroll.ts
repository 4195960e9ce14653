/*
 * Compares the processor time that the app and the bare page spend on scrolling the home feed to
 * its end.
 */
import type { Page } from '@playwright/test';
import type { Measure } from '../measure.ts';
import { processorTimeOf, scrollToEnd } from '../probes.ts';

async function scrollOnceBuilt(page: Page, lastText: string) {
  const feed = page.getByTestId('home-feed');
  // Waits until the feed is built as far as this text, so that building it is not counted as
  // scrolling.
  await feed.getByText(lastText).waitFor({ state: 'attached' });
  return { 'processor time, ms': await processorTimeOf(page, () => scrollToEnd(feed)) };
}

export const measure: Measure<'processor time, ms'> = {
  title: 'Home: scrolling the whole feed for the first time, while its pictures arrive',
  app: ({ page, openApp }) => openApp().then(() => scrollOnceBuilt(page, 'Report an Issue')),
  bare: ({ page, openBarePage }) =>
    openBarePage('homeFeed').then(() => scrollOnceBuilt(page, 'Genuine Gems')),
  aim: {
    text: "at most 3 times the bare page's processor time",
    // If the bare page takes 200 ms, the app may take up to 600.
    isMet: (app, bare) => app['processor time, ms'] <= 3 * bare['processor time, ms'],
  },
};
