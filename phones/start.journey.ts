import { button } from '../e2e/support/controls.ts';
import { logIn } from '../e2e/support/signIn.ts';
import { expect, test } from './support/journey.ts';

test('the first start greets, and the next one remembers the customer', async ({
  system,
  page,
  phone,
}) => {
  await phone.open();
  await expect(page.getByRole('heading', { name: 'Low Cost Shopping' })).toBeVisible();
  await button(page, 'SKIP').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await button(page, 'Menu').click();
  await button(page, 'LOGIN').click();
  await logIn(page);
  await expect(button(page, 'Menu')).toBeVisible();

  await phone.open('marvixrn://wallet');
  await expect(page.getByRole('radio', { name: /4242/ })).toBeVisible();
  if (system === 'android') await phone.pressBackKey();
  else await button(page, 'Back').click();
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Olivia' })).toBeVisible();
});
