import { afterFirstVisit, restartUntouched } from '../firstBanner.ts';
import type { Measure } from '../measure.ts';
import { processorTimeOf } from '../probes.ts';

export const measure: Measure<'processor time, ms'> = {
  title: 'Start: processor time of the main thread up to the first banner, with cached files',
  rounds: 20,
  ...afterFirstVisit(async ({ page }) => ({
    'processor time, ms': await processorTimeOf(page, () => restartUntouched(page)),
  })),
  aim: {
    text: "at most 9 times the bare page's",
    isMet: (app, bare) => app['processor time, ms'] <= 9 * bare['processor time, ms'],
  },
};
