import { button } from '../e2e/support/controls.ts';
import { readable } from '../e2e/support/secrets.ts';
import { logIn } from '../e2e/support/signIn.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { expect, test } from './support/walk.ts';

const { email, lastName, password } = ACCOUNTS.complete;
const traces = [email, lastName, password];

test('a sign-out leaves nothing of the customer on the phone', async ({ phone }) => {
  function tracesKept() {
    const kept = [...phone.stored.values(), ...phone.secrets.values()].map(readable).join('\n');
    return traces.filter((trace) => kept.includes(trace));
  }
  await phone.open();
  await button(phone, 'Log In').click();
  await logIn(phone);
  await button(phone, 'Menu').click();
  await expect(phone.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
  expect(tracesKept()).toEqual(traces);

  await button(phone, 'Logout').click();
  await expect(button(phone, 'Wishlist')).toBeVisible();
  expect(tracesKept()).toEqual([]);

  await phone.open();
  await button(phone, 'Menu').click();
  await expect(button(phone, 'LOGIN')).toBeVisible();
});
