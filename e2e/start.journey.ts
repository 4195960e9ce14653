import { expect, test } from './support/journey.ts';

test('the client starts', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Marvix' })).toBeVisible();
});
