import { setTimeout as pause } from 'node:timers/promises';
import { readShopSettings } from '../../shop/core/settings.ts';
import { afterFirstVisit, restart } from '../firstBanner.ts';
import type { Measure } from '../measure.ts';

/** Longer than all the rendering, so that only a response can hold the banner up for this long. */
const LATENCY_MS = 1500;

type Trip = Pick<PerformanceResourceTiming, 'startTime' | 'responseEnd'>;

/** The most requests that fit one after another, each sent after the response to the last. */
function longestSeries(trips: Trip[]) {
  const series: Trip[] = [];
  for (const trip of trips.toSorted((one, other) => one.responseEnd - other.responseEnd)) {
    if (trip.startTime >= (series.at(-1)?.responseEnd ?? 0)) series.push(trip);
  }
  return series.length;
}

export const measure: Measure<'round trips'> = {
  title: 'Start: round trips in series before the first banner, its picture included',
  rounds: 1,
  ...afterFirstVisit(async ({ page }) => {
    const { url: shopUrl } = readShopSettings();
    // Routing also turns the browser's cache off, so the picture has to be downloaded.
    await page.route(`${shopUrl}/**`, (route) => pause(LATENCY_MS).then(() => route.continue()));
    const shownAt = await restart(page);
    const loaded = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .map((entry): Trip & PerformanceEntry => entry.toJSON()),
    );
    await page.unrouteAll({ behavior: 'ignoreErrors' });

    const trips = loaded.filter(
      ({ name, duration, responseEnd }) =>
        name.startsWith(shopUrl) && duration >= LATENCY_MS && responseEnd <= shownAt,
    );
    return { 'round trips': longestSeries(trips) };
  }),
  aim: { text: 'two round trips', isMet: (app) => app['round trips'] <= 2 },
};
