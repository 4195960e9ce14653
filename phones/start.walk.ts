import { button } from '../e2e/support/controls.ts';
import { logIn } from '../e2e/support/signIn.ts';
import { expect, test } from './support/walk.ts';

test('the first start greets, and the next one remembers the customer', async ({
  system,
  phone,
}) => {
  await phone.open();
  await expect(phone.getByRole('heading', { name: 'Low Cost Shopping' })).toBeVisible();
  await button(phone, 'SKIP').click();
  await expect(phone.getByRole('tab', { name: 'Home' })).toBeVisible();
  await button(phone, 'Menu').click();
  await button(phone, 'LOGIN').click();
  await logIn(phone);
  await expect(button(phone, 'Menu')).toBeVisible();

  await phone.open('marvixrn://wallet');
  await expect(phone.getByRole('radio', { name: /4242/ })).toBeVisible();
  if (system === 'android') await phone.pressBackKey();
  else await button(phone, 'Back').click();
  await button(phone, 'Menu').click();
  await expect(phone.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
});
