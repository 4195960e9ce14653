/* The three pages on which a customer sets up Fast Buy or Auto Pay. */
import { button, field, radio, words } from './controls.ts';
import { choose, fillIn } from './forms.ts';
import { expect } from './journey.ts';
import type { Page } from './page.ts';

const VISA = { number: '4111111111111111', cvv: '321' };

export const switchOf = (page: Page, name: string) => page.getByRole('switch', { name });

async function addAddress(page: Page, type: 'Shipping' | 'Billing') {
  await expect(words(page, `You have no ${type.toLowerCase()} address yet.`)).toBeVisible();
  await button(page, `Add new ${type} Address`).click();
  await fillIn(page, { 'First Name': 'Noah', 'Last Name': 'Carter', 'Street Address': 'Elm' });
  await page.getByRole('menuitem').first().click();
  await expect(field(page, 'City')).toHaveValue('Boulder');
  await button(page, 'Done').click();
  await expect(radio(page, /27 Elm Street/)).toBeChecked();
}

/** Completes an open card sheet, whose name field is labelled differently from page to page. */
export async function enterCard(page: Page, { number, cvv }: typeof VISA) {
  await page.getByRole('textbox', { name: /^Name o[nr] Card$/ }).fill('Noah Carter');
  await field(page, 'Card Number').fill(number);
  await choose(page, /^Month/, '11');
  await choose(page, /^Year/, '2061');
  await page.getByLabel('CVV', { exact: true }).fill(cvv);
  await button(page, 'Done').click();
  await expect(radio(page, new RegExp(`ending in ${number.slice(-4)}`))).toBeChecked();
}

/** From a settings page on which everything is missing, through the three pages and back. */
export async function fillInEverything(page: Page, name: string, card = VISA) {
  await expect(button(page, /to proceed further$/)).toHaveCount(3);
  await button(page, /^Shipping Details/).click();
  await addAddress(page, 'Shipping');
  await choose(page, /^Preferred Shipping/, 'Express');
  await button(page, 'Billing Details').click();
  await addAddress(page, 'Billing');
  await button(page, 'Payment Method').click();
  await button(page, 'Add New Payment Method').click();
  await enterCard(page, card);
  await button(page, `${name} Settings`).click();
  await expect(button(page, /, complete$/)).toHaveCount(3);
}
