/* What the measures read in the page. The app and the bare pages are read in the same way. */
import type { Locator, Page } from '@playwright/test';

const FRAME_MS = 1000 / 60;
const LONG_FRAME_MS = 50;
const SWIPE_POINTS_A_SECOND = 1500;

declare global {
  var frameTimes: number[];
}

/** The processor time of the page's main thread, which other programs hardly affect. */
export async function processorTimeOf(page: Page, happening: () => Promise<unknown>) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  async function secondsSoFar() {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? NaN;
  }

  const before = await secondsSoFar();
  await happening();
  return 1000 * ((await secondsSoFar()) - before);
}

export type FrameReadings = Awaited<ReturnType<typeof framesDuring>>;

/** How evenly the page's main thread delivers frames while something happens. */
export async function framesDuring(page: Page, happening: () => Promise<unknown>) {
  // A locator's first use puts Playwright's own script into the page, which takes a long frame.
  await page.locator('body').evaluate(() => {
    const times: number[] = (globalThis.frameTimes = []);
    requestAnimationFrame(function note(time) {
      times.push(time);
      if (globalThis.frameTimes === times) requestAnimationFrame(note);
    });
  });
  await happening();
  const times = await page.evaluate(() => {
    const noted = globalThis.frameTimes;
    globalThis.frameTimes = [];
    return noted;
  });

  const frames = times.slice(1).map((time, index) => Math.round(time - (times[index] ?? time)));
  const due = frames.reduce((sum, frame) => sum + Math.max(1, Math.round(frame / FRAME_MS)), 0);
  return {
    'longest frame, ms': Math.max(...frames),
    'frames over 50 ms': frames.filter((frame) => frame > LONG_FRAME_MS).length,
    'frames dropped, %': (100 * (due - frames.length)) / due,
  };
}

/** One swipe at a brisk, even pace, starting in the page's left margin. */
export async function swipeUp(page: Page, points: number) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Input.synthesizeScrollGesture', {
    x: 8,
    y: 400,
    yDistance: -points,
    speed: SWIPE_POINTS_A_SECOND,
    gestureSourceType: 'mouse',
  });
}

/** Scrolls at a brisk, even pace to the end, also when that moves away meanwhile. */
export async function scrollToEnd(scroller: Locator) {
  const read = () =>
    scroller.evaluate(({ scrollTop, scrollHeight, clientHeight }) => ({
      done: scrollTop,
      left: scrollHeight - clientHeight - scrollTop,
    }));

  for (let before = await read(); before.left > 2;) {
    await swipeUp(scroller.page(), before.left);
    const after = await read();
    if (after.done <= before.done) throw new Error('The page does not scroll.');
    before = after;
  }
}
