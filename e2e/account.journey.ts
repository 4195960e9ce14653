import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { button, field, radio, words } from './support/controls.ts';
import { hammer } from './support/hammer.ts';
import { storeAsText, storedTexts } from './support/insideApp.ts';
import { expect, test } from './support/journey.ts';
import type { Page } from './support/page.ts';
import { logIn } from './support/signIn.ts';

const olivia = ACCOUNTS.complete;
const REMOTE_LOG = { path: '/api/v1/config/mobile/logs' };
const LOGOUT = { path: '/api/v1/auth/logout' };
const WRONG_CREDENTIALS = /password you entered is incorrect/;

const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const greeting = (page: Page, name: string) =>
  page.getByRole('heading', { name: `Hello, ${name}` });

async function openFromMenu(page: Page, entry: string) {
  await button(page, 'Menu').click();
  await button(page, 'My Account').click();
  await button(page, entry).click();
}

test('a forgotten PIN is replaced through the link in the e-mail', async ({
  page,
  shop,
  openApp,
}) => {
  const ruth = ACCOUNTS.pin;
  await openApp();
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();
  await button(page, 'Forgot Password / PIN?').click();
  await field(page, 'Email Address').fill(ruth.email);
  await button(page, 'Submit').click();
  await expect(words(page, ruth.email)).toBeVisible();

  const link = new URL(shop.mails()[0]!.link);
  await page.goto(link.pathname + link.search);
  await field(page, 'New PIN').fill('1357');
  await field(page, 'Confirm PIN').fill('1357');
  await button(page, 'Change Pin').click();
  await expect(words(page, 'Your PIN has been reset.')).toBeVisible();

  await logIn(page, { email: ruth.phone, password: ruth.password });
  await expect(page.getByText(WRONG_CREDENTIALS)).toBeVisible();
  await logIn(page, { email: ruth.phone, password: '1357' });
  await button(page, 'Menu').click();
  await expect(greeting(page, 'Ruth')).toBeVisible();
});

test('a changed password ends at home as a guest, with nothing private behind', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/', { as: 'complete' });
  await openFromMenu(page, 'Change Password / PIN');
  await field(page, 'Existing Password / PIN').fill('Sparkle124');
  await field(page, 'New Password').fill('Sapphire9');
  await field(page, 'Confirm Password').fill('Sapphire9');
  await button(page, 'Change Password').click();
  await expect(words(page, 'Your current password or PIN is incorrect.')).toBeVisible();

  await field(page, 'Existing Password').fill(olivia.password);
  await button(page, 'Change Password').click();
  await expect(words(page, 'Your password has been changed.')).toBeVisible();
  await expect(page).toHaveURL('/');
  await button(page, 'Menu').click();
  await expect(greeting(page, 'Guest')).toBeVisible();
  expect(shop.customer({ customer: 'complete' }).password).toBe('Sapphire9');
  expect([...shop.receivedCalls(LOGOUT), ...shop.receivedCalls(REMOTE_LOG)]).toEqual([]);

  await page.goBack();
  await expect(button(page, 'Profile Details')).toBeHidden();
  await expect(field(page, 'Existing Password')).toBeHidden();
});

test.describe('west of Greenwich', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  const UPDATE = { path: '/api/v1/profile/update' };

  async function changeTheRest(page: Page, to: Record<'dob' | 'way' | 'tv', string>) {
    await field(page, 'Date Of Birth').fill(to.dob);
    await field(page, 'Date Of Birth').press('Enter');
    await button(page, /^Preferred Shipping/).click();
    await page.getByRole('menuitem', { name: to.way }).click();
    await button(page, /^Cable Provider/).click();
    await page.getByRole('menuitem', { name: to.tv }).click();
    await checkbox(page, 'Text Message').click();
  }

  async function expectFirstChanges(page: Page, dob = '20/12/2001') {
    await expect(field(page, 'Name')).toHaveValue('Liv Bennett');
    await expect(field(page, 'Date Of Birth')).toHaveValue(dob);
    await expect(button(page, /^Preferred Shipping, Express/)).toBeVisible();
    await expect(button(page, 'Cable Provider, HarborLink TV')).toBeVisible();
    await expect(checkbox(page, 'Text Message')).toBeChecked();
  }

  test('profile changes hold on a slow shop and go back when it refuses', async ({
    page,
    shop,
    openApp,
  }) => {
    await openApp('/', { as: 'complete' });
    await openFromMenu(page, 'Profile Details');
    await button(page, 'Edit Name').click();
    await field(page, 'First Name').fill('Liv');
    await button(page, 'Done').click();
    await expect(field(page, 'First Name')).toBeHidden();

    shop.holdCall(UPDATE);
    await changeTheRest(page, { dob: '20122001', way: 'Express', tv: 'Harbor' });
    await expectFirstChanges(page);
    expect(shop.receivedCalls(UPDATE)).toHaveLength(2);

    shop.releaseCalls();
    await expect(words(page, 'Saving…')).toBeHidden();
    await expectFirstChanges(page);
    expect(shop.customer({ customer: 'complete' })).toMatchObject({
      firstName: 'Liv',
      preferences: {
        birthday: '2001-12-20',
        shipping: 'express',
        provider: 'harborlink',
        offersBy: { sms: true },
      },
    });

    shop.failCall({ ...UPDATE, status: 422, message: 'Not today.' });
    await changeTheRest(page, { dob: '01011990', way: 'Standard', tv: 'Blue' });
    await expect(words(page, 'Not today.')).toBeVisible();
    await expect.poll(() => shop.receivedCalls(UPDATE)).toHaveLength(9);
    // What was typed stays as a draft.
    await expectFirstChanges(page, '01/01/1990');
    await expect(page.getByText(/Not saved yet/)).toBeVisible();

    await page.goBack();
    await page.goBack();
    await button(page, 'Menu').click();
    await expect(greeting(page, 'Liv')).toBeVisible();
  });

  test('a date of birth is picked from the calendar', async ({ page, shop, openApp }) => {
    await openApp('/profile', { as: 'empty' });
    await button(page, 'Choose a date').click();
    await button(page, /^[A-Z][a-z]+ \d{4}$/).click();
    await radio(page, '1990').click();
    await radio(page, /^1 \w+ 1990$/).click();
    await button(page, 'OK').click();

    await expect(field(page, 'Date Of Birth')).toHaveValue(/^01\/\d\d\/1990$/);
    await expect
      .poll(() => shop.customer({ customer: 'empty' }).preferences.birthday)
      .toMatch(/^1990-\d\d-01$/);
  });
});

test('notifications switch with an expired token, and stay when the shop fails', async ({
  page,
  shop,
  openApp,
}) => {
  const outbid = page.getByRole('switch', { name: 'Outbid' });
  const muted = () => shop.customer({ customer: 'complete' }).preferences.muted;
  await openApp('/', { as: 'complete' });
  await openFromMenu(page, 'Manage Notifications');
  await expect(outbid).toBeChecked();

  shop.expireTokens();
  await outbid.click();
  await expect(outbid).not.toBeChecked();
  expect(muted()).toEqual(['outbid']);

  shop.failCall({ path: '/api/v1/notification/type', message: 'Not today.', times: 1 });
  await outbid.click();
  await expect(words(page, 'Not today.')).toBeVisible();
  await expect(outbid).not.toBeChecked();

  shop.expireTokens();
  await outbid.click();
  await expect(outbid).toBeChecked();
  expect(muted()).toEqual([]);
});

test('a deleted account is gone from the shop and from the phone', async ({
  page,
  shop,
  openApp,
}) => {
  const DELETION = { path: '/api/v1/account/accountDelete' };
  const { customerNo } = shop.customer({ customer: 'complete' });
  const storage = () => storedTexts(page);
  const deleteButton = page.getByRole('dialog').getByRole('button', { name: 'Delete My Account' });
  await openApp();
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();
  await checkbox(page, 'Remember Me').click();
  await logIn(page);
  await openFromMenu(page, 'Delete My Account');

  await button(page, 'Continue').click();
  await field(page, 'Password').fill('Sparkle124');
  await page.getByRole('checkbox', { name: /^I understand/ }).click();
  await deleteButton.click();
  await expect(words(page, 'The password or PIN you entered is incorrect.')).toBeVisible();

  await field(page, 'Password').fill(` ${olivia.password} `);
  shop.holdCall(DELETION);
  await hammer(deleteButton);
  await expect.poll(() => shop.receivedCalls(DELETION)).toHaveLength(2);
  const customerToken = shop.receivedCalls(DELETION)[1]!.headers.authtoken!;
  const storedBefore = await storage();
  shop.releaseCalls();

  await expect(page).toHaveURL('/Login');
  await expect(field(page, 'Email Address / Phone Number')).toHaveValue('');
  await button(page, 'Back').click();
  await button(page, 'Menu').click();
  await expect(greeting(page, 'Guest')).toBeVisible();

  const calls = shop.receivedCalls();
  const afterwards = calls.slice(calls.findLastIndex(({ path }) => path === DELETION.path) + 1);
  const traces = new RegExp(`olivia|bennett|${olivia.phone}|${customerNo}`, 'i');
  expect(shop.receivedCalls(DELETION)).toHaveLength(2);
  expect(shop.receivedCalls(REMOTE_LOG)).toEqual([]);
  expect(JSON.stringify(afterwards)).not.toMatch(traces);
  expect(JSON.stringify(afterwards)).not.toContain(customerToken);
  expect(await storeAsText(page)).not.toMatch(traces);
  expect(await page.content()).not.toMatch(traces);
  const kept = Object.entries(await storage()).filter(([key, text]) => storedBefore[key] === text);
  expect(['deviceId', 'walkthrough']).toEqual(expect.arrayContaining(kept.map(([key]) => key)));

  await button(page, 'LOGIN').click();
  await logIn(page);
  await expect(page.getByText(WRONG_CREDENTIALS)).toBeVisible();
});
