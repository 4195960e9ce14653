import { afterFirstVisit } from '../firstBanner.ts';
import type { Measure } from '../measure.ts';

/** They don't predict time: this only guards against growth. */
export const measure: Measure<'calls'> = {
  title: 'Start: JavaScript calls before the first banner',
  rounds: 5,
  ...afterFirstVisit(async ({ page }) => {
    // Away first, so that nothing of the first visit is counted.
    const home = page.url();
    await page.goto(new URL('/metadata.json', home).href);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Profiler.enable');
    await devTools.send('Profiler.startPreciseCoverage', { callCount: true });
    await devTools.send('Debugger.enable');

    const atBanner = new Promise((resolve) => devTools.once('Debugger.paused', resolve));
    await page.goto(home, { waitUntil: 'commit' });
    await atBanner;
    const { result: scripts } = await devTools.send('Profiler.takePreciseCoverage');

    // Scripts without a URL are the bench's own.
    const functions = scripts.filter(({ url }) => url).flatMap((script) => script.functions);
    return { calls: functions.reduce((sum, { ranges }) => sum + (ranges[0]?.count ?? 0), 0) };
  }),
  aim: { text: 'at most 300,000 calls', isMet: (app) => app.calls <= 300_000 },
};
