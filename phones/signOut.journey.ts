import { button } from '../e2e/support/controls.ts';
import { readable } from '../e2e/support/secrets.ts';
import { logIn } from '../e2e/support/signIn.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { expect, test } from './support/journey.ts';

const { email, lastName, password } = ACCOUNTS.complete;
const traces = [email, lastName, password];

test('a sign-out leaves nothing of the customer on the phone', async ({ page, phone }) => {
  function tracesKept() {
    const kept = [...phone.stored.values(), ...phone.secrets.values()].map(readable).join('\n');
    return traces.filter((trace) => kept.includes(trace));
  }
  await phone.open();
  await button(page, 'Log In').click();
  await logIn(page);
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
  expect(tracesKept()).toEqual(traces);

  await button(page, 'Logout').click();
  await expect(button(page, 'Wishlist')).toBeVisible();
  expect(tracesKept()).toEqual([]);

  await phone.open();
  await button(page, 'Menu').click();
  await expect(button(page, 'LOGIN')).toBeVisible();
});
