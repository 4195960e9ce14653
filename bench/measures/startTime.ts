import { afterFirstVisit, restart } from '../firstBanner.ts';
import type { Measure } from '../measure.ts';

/** A browser keeps a script's compiled code from its second run on. */
const VISITS_TO_WARM_UP = 2;

export const measure: Measure = {
  title: 'Start: wall time to the first banner, with a warm cache, slowed',
  rounds: 15,
  ...afterFirstVisit(async ({ page, shop, slowDown }) => {
    for (let visit = 0; visit < VISITS_TO_WARM_UP; visit++) await restart(page);
    await slowDown();
    const atOnce = await restart(page);
    shop.delayCall({ path: '*', milliseconds: 150 });
    return { 'time, ms': atOnce, 'with 150 ms per API call, ms': await restart(page) };
  }),
};
