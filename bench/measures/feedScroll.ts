import type { Page } from '@playwright/test';
import type { Measure } from '../measure.ts';
import { type FrameReadings, framesDuring, scrollToEnd } from '../probes.ts';

async function scrollOnceBuilt(page: Page, lastText: string) {
  const feed = page.getByTestId('home-feed');
  await feed.getByText(lastText).waitFor({ state: 'attached' });
  return framesDuring(page, () => scrollToEnd(feed));
}

export const measure: Measure<keyof FrameReadings> = {
  title: 'Home: scrolling the whole feed for the first time, while its pictures arrive',
  app: ({ page, openApp }) => openApp().then(() => scrollOnceBuilt(page, 'Report an Issue')),
  bare: ({ page, openBarePage }) =>
    openBarePage('homeFeed').then(() => scrollOnceBuilt(page, 'Genuine Gems')),
  aim: { text: 'no frame over 50 ms', isMet: (app) => app['frames over 50 ms'] === 0 },
};
