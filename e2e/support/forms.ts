import { button, field, type Screen } from './controls.ts';

/** Types each text into the field of that name. */
export async function fillIn(page: Screen, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text);
}

/** Opens a drop-down list and picks an entry. */
export async function choose(page: Screen, list: RegExp, text: string) {
  await button(page, list).click();
  await page.getByRole('menuitem', { name: text }).click();
}
