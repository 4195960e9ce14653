import { button, field } from './controls.ts';
import type { Page } from './page.ts';

/** Types each text into the field of that name. */
export async function fillIn(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text);
}

/** Opens a drop-down list and picks an entry. */
export async function choose(page: Page, list: RegExp, text: string) {
  await button(page, list).click();
  await page.getByRole('menuitem', { name: text }).click();
}
