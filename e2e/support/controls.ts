/* Finds what is on the page by its whole name, as a shopper would. */
import { expect } from './journey.ts';
import type { Finder, Page, Words } from './page.ts';

export const button = <Control>(page: Finder<Control>, name: Words) =>
  page.getByRole('button', { name, exact: true });

export const radio = <Control>(page: Finder<Control>, name: Words) =>
  page.getByRole('radio', { name, exact: true });

export const field = <Control>(page: Finder<Control>, name: string) =>
  page.getByRole('textbox', { name, exact: true });

/** Pages bring tabs of their own, some of them late, so the bar is told by its last one. */
export const tabBar = (page: Page) =>
  page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: 'Stream' }) });

export const tab = (page: Page, name: string) => tabBar(page).getByRole('tab', { name });

export const chosenTab = (page: Page) => tabBar(page).getByRole('tab', { selected: true });

/** Covered pages keep their texts, so only what shows counts. */
export const words = <Control extends { filter(options: { visible: true }): Control }>(
  page: Finder<Control>,
  text: string,
) => page.getByText(text, { exact: true }).filter({ visible: true });

/** A list's position pill shows only while the list scrolls. This hardly moves it. */
export async function scrollForPill(page: Page, list: string) {
  await page.getByTestId(list).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 60);
    await page.mouse.wheel(0, -50);
    await expect(button(page, /^Back to top/)).toBeVisible({ timeout: 500 });
  }).toPass();
}
