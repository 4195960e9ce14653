import type { Locator, Page } from '@playwright/test';

/** It takes a person so long to look at a control and to aim at it. */
const AIM_MS = 700;

/** Runs in the page: waits until the control has stood still, uncovered and not greyed, for that time. */
function settled(control: Element, milliseconds: number) {
  const look = () => {
    const { x, y, width, height } = control.getBoundingClientRect();
    const top = document.elementFromPoint(x + width / 2, y + height / 2);
    const isGreyed = Number(getComputedStyle(control).opacity) < 0.5;
    return [x, y, control.ariaLabel, control.textContent, control.contains(top), isGreyed].join();
  };
  return new Promise<void>((resolve) => {
    let [seen, since] = [look(), performance.now()];
    const check = () => {
      const now = look();
      if (now !== seen || now.endsWith('true')) [seen, since] = [now, performance.now()];
      if (performance.now() - since >= milliseconds) resolve();
      else setTimeout(check, 50);
    };
    check();
  });
}

/** Makes every `click` take its time as a person does. For a hasty one, tap its place: `placeOf`. */
export function aimClicks(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('*')) as Locator & { aims?: true };
  if (locators.aims) return;
  const { click } = locators;
  locators.aims = true;
  locators.click = async function aimAndClick(options) {
    await click.call(this, { ...options, trial: true });
    await this.evaluate(settled, AIM_MS, options);
    if (!options?.trial) await click.call(this, options);
  };
}
