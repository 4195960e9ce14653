import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page } from '@playwright/test';

/** It takes a person so long to look at a control and to aim at it. */
const AIM_MS = 700;
/** What never stands still, such as a countdown, is clicked all the same. */
const PATIENCE_MS = 10_000;

/** Runs in the page: what a person sees of the control. Nothing, while that is greyed. */
function lookOf(control: Element & { aimId?: number }) {
  if (Number(getComputedStyle(control).opacity) < 0.5) return undefined;
  // Another control that looks alike is new to the finger nevertheless.
  control.aimId ??= Math.random();
  const { x, y, width, height } = control.getBoundingClientRect();
  const top = document.elementFromPoint(x + width / 2, y + height / 2);
  const { aimId, ariaLabel, textContent } = control;
  return [aimId, x, y, ariaLabel, textContent, control.contains(top)].join();
}

/** Waits until the control has looked the same for a while. The page's own clock may stand still. */
async function aimAt(control: Locator, options?: { timeout?: number }) {
  const start = performance.now();
  let [seen, since] = [await control.evaluate(lookOf, undefined, options), start];
  while (performance.now() < Math.min(since + AIM_MS, start + PATIENCE_MS)) {
    await pause(50);
    const look = await control.evaluate(lookOf, undefined, options);
    if (!look || look !== seen) [seen, since] = [look, performance.now()];
  }
}

/** Makes every `click` take its time as a person does. For a hasty one, tap its place: `placeOf`. */
export function aimClicks(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('*')) as Locator & { aims?: true };
  if (locators.aims) return;
  const { click } = locators;
  locators.aims = true;
  locators.click = async function aimAndClick(options) {
    await click.call(this, { ...options, trial: true });
    await aimAt(this, options);
    if (!options?.trial) await click.call(this, options);
  };
}
