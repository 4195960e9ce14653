import type { Control } from '../shop/control/createControl.ts';
import { ACCOUNTS, type AccountName } from '../shop/seed/accounts.ts';
import { button, field, radio, words } from './support/controls.ts';
import { fillIn } from './support/forms.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { logIn } from './support/signIn.ts';

const newestCode = (shop: Control) => shop.mails().at(-1)?.subject.slice(-6) ?? '';

async function addSuggested(page: Page, street: string) {
  await button(page, 'Add New Address, Shipping').click();
  await fillIn(page, { 'First Name': 'Noah', 'Last Name': 'Carter', 'Street Address': street });
  await page.getByRole('menuitem').first().click();
  await button(page, 'Done').click();
}

async function verify(page: Page, code: string) {
  await field(page, 'One-time code').fill(code);
  await button(page, 'Verify').click();
}

test('a first shipping address needs no code, and a second one the newest', async ({
  page,
  shop,
  openApp,
}) => {
  await page.clock.install();
  await openApp('/addressbook', { as: 'empty' });
  await expect(words(page, 'Shipping Address')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);

  await addSuggested(page, 'Elm');
  await expect(radio(page, /27 Elm Street, Boulder/)).toBeChecked();
  expect(shop.mails()).toEqual([]);

  await addSuggested(page, '9 Oak');
  await verify(page, '000000');
  await expect(words(page, 'That code is not correct. Please try again.')).toBeVisible();

  // As after a minute in the mail app, where no timer ticks.
  await page.clock.fastForward(61_000);
  await button(page, 'Resend OTP').click();
  await expect(page.getByText(/^Resend OTP in \d+ Sec$/)).toBeVisible();
  await expect.poll(() => shop.mails().length).toBe(2);
  await verify(page, newestCode(shop));

  await expect(radio(page, /9 Oak Ridge Road/)).toBeChecked();
  expect(shop.customer({ customer: 'empty' }).shippingAddresses).toMatchObject([
    { line1: '27 Elm Street', isDefault: false },
    { line1: '9 Oak Ridge Road', state: 'NC', postalCode: '28804', isDefault: true },
  ]);
});

test('a street suggestion leaves no strip of the next field to miss', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/addressbook', { as: 'complete' });
  await button(page, 'Add New Address, Shipping').click();
  await fillIn(page, { 'Street Address': '27 Elm' });
  await page.getByRole('menuitem').click({ trial: true });

  const suggestion = (await page.getByRole('menu').boundingBox())!;
  const covered = (await field(page, 'Area Address').boundingBox())!;
  expect(suggestion.y + suggestion.height).toBeGreaterThanOrEqual(covered.y + covered.height);
});

test('a Canadian address is typed by hand, edited, set back from default and removed', async ({
  page,
  shop,
  openApp,
}) => {
  const saved = () => shop.customer({ customer: 'canadian' }).billingAddresses;
  await openApp('/addressbook', { as: 'canadian' });

  await button(page, 'Add New Address, Billing').click();
  await radio(page, 'Canada').click();
  await fillIn(page, { 'First Name': 'Luc', 'Last Name': 'Roy', 'Street Address': '5 Main' });
  await expect(page.getByRole('menuitem')).toBeVisible();
  await fillIn(page, { ZIP: 'K1A 0B1', City: 'Ottawa', STATE: 'ON' });
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  if (inBrowser(page)) await expect(field(page, 'ZIP')).not.toHaveAttribute('inputmode', 'numeric');
  await button(page, 'Done').click();
  await expect(words(page, 'Ottawa, ON K1A 0B1')).toBeVisible();

  await button(page, /^Edit Luc Roy/).click();
  await expect(radio(page, 'Canada')).toBeChecked();
  await fillIn(page, { 'Area Address': 'Unit 2' });
  await button(page, 'Done').click();
  await expect(radio(page, /5 Main, Unit 2/)).toBeChecked();
  expect(saved()).toHaveLength(2);

  await radio(page, /Maple Crescent/)
    .last()
    .click();
  await button(page, /^Remove Luc Roy/).click();
  await expect(radio(page, /Luc Roy/)).toHaveCount(0);
  expect(saved()).toMatchObject([{ town: 'Toronto', isDefault: true }]);
});

test('a half-typed address outlasts Back and the end of the session, for its customer alone', async ({
  page,
  shop,
  openApp,
}) => {
  test.skip(page.phone?.system === 'ios', 'iOS has no back key');
  const add = button(page, 'Add New Address, Billing');
  const firstName = field(page, 'First Name');
  const signInAgain = async (account: AccountName) => {
    shop.endSessions();
    await fillIn(page, { 'Last Name': 'Carter', 'Street Address': '5 Main', City: 'Ottawa' });
    await fillIn(page, { ZIP: 'K1A 0B1', STATE: 'ON' });
    await button(page, 'Done').click();
    await logIn(page, ACCOUNTS[account]);
    await add.click();
  };
  await openApp('/addressbook', { as: 'canadian' });

  await add.click();
  await radio(page, 'Canada').click();
  await firstName.fill('Luc');
  await page.goBack();
  await add.click();
  await expect(firstName).toHaveValue('Luc');
  await expect(radio(page, 'Canada')).toBeChecked();

  await signInAgain('canadian');
  await expect(firstName).toHaveValue('Luc');
  await signInAgain('complete');
  await expect(firstName).toHaveValue('');

  await firstName.fill('Mia');
  await button(page, 'Close').click();
  await add.click();
  await expect(firstName).toHaveValue('');
});
