/* Finds what is on the page by its whole name, as a shopper would. */
import type { Page } from '@playwright/test';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export const radio = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Covered pages keep their texts, so only what shows counts. */
export const words = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
