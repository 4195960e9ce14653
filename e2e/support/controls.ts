/* Finds what is on the page by its whole name, as a shopper would. */
import { expect, type Page } from '@playwright/test';

export type Role = Parameters<Page['getByRole']>[0];

interface Options {
  name?: string | RegExp;
  exact?: boolean;
}

interface Usable {
  click(): Promise<void>;
  fill(text: string): Promise<void>;
}

/** A browser's page, or a phone (`phones/`). */
export interface Screen<Control = Usable> {
  getByRole(role: Role, options?: Options): Control;
  getByText(text: string, options?: Options): Control;
}

export const button = <Control>(page: Screen<Control>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export const radio = <Control>(page: Screen<Control>, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true });

export const field = <Control>(page: Screen<Control>, name: string) =>
  page.getByRole('textbox', { name, exact: true });

/** Pages bring tabs of their own, some of them late, so the bar is told by its last one. */
export const tabBar = (page: Page) =>
  page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: 'Stream' }) });

export const tab = (page: Page, name: string) => tabBar(page).getByRole('tab', { name });

export const chosenTab = (page: Page) => tabBar(page).getByRole('tab', { selected: true });

/** Covered pages keep their texts, so only what shows counts. */
export const words = <Control extends { filter(options: { visible: true }): Control }>(
  page: Screen<Control>,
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
