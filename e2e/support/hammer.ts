import { pauseClock } from './clock.ts';
import type { Locator } from './page.ts';

export async function placeOf(control: Locator) {
  await control.click({ trial: true });
  const box = await control.boundingBox();
  if (!box) throw new Error(`${control} is not on the screen.`);
  return [box.x + box.width / 4, box.y + box.height / 2] as const;
}

/** Taps the place of a control, whatever has come to lie over it. */
export async function hammer(control: Locator, taps = 5) {
  const { touchscreen } = control.page();
  const place = await placeOf(control);
  for (let tap = 0; tap < taps; tap += 1) await touchscreen.tap(...place);
}

/**
 * Taps the place of a control at a finger's pace, so that responses arrive between the taps. The
 * page's clock must be installed: it moves only with the taps, however busy the machine is.
 */
export async function drum(control: Locator, taps: number, everyMs = 150) {
  const { clock, touchscreen } = control.page();
  const place = await placeOf(control);
  await pauseClock(control.page());
  for (let tap = 0; tap < taps; tap += 1) {
    await touchscreen.tap(...place);
    await clock.runFor(everyMs);
  }
  await clock.resume();
}
