/* Finds what is on the page by its whole name, as a shopper would. */
import type { Page } from '@playwright/test';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export const radio = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Pages bring tabs of their own, some of them late, so the bar is told by its last one. */
export const tabBar = (page: Page) =>
  page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: 'Stream' }) });

export const tab = (page: Page, name: string) => tabBar(page).getByRole('tab', { name });

export const chosenTab = (page: Page) => tabBar(page).getByRole('tab', { selected: true });

/** Covered pages keep their texts, so only what shows counts. */
export const words = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
