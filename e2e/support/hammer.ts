import type { Locator } from '@playwright/test';

/** Taps the place of a control, whatever has come to lie over it. */
export async function hammer(control: Locator, clickCount = 5) {
  await control.click({ trial: true });
  const box = await control.boundingBox();
  if (!box) throw new Error(`${control} is not on the screen.`);
  await control.page().mouse.click(box.x + box.width / 4, box.y + box.height / 2, { clickCount });
}
