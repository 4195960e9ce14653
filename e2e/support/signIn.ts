import { ACCOUNTS } from '../../shop/seed/accounts.ts';
import type { Page } from './page.ts';

/** Fills in and sends the sign-in page's form. */
export async function logIn(
  page: Page,
  { email, password }: { email: string; password: string } = ACCOUNTS.complete,
) {
  await page.getByRole('textbox', { name: 'Email Address / Phone Number' }).fill(email);
  await page.getByRole('textbox', { name: 'Password / PIN' }).fill(password);
  await page.getByRole('button', { name: 'Log In' }).click();
}
