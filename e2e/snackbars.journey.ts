import { notable } from '../shop/catalogue/notable.ts';
import { pauseClock } from './support/clock.ts';
import { button, scrollForPill } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Locator, type Page } from './support/page.ts';

test.use({ viewport: { width: 360, height: 640 } });
test.beforeEach(({ page }) => page.clock.install());

/** The clock is stopped, so the snackbar stays however long this takes. */
async function expectUncovered(page: Page, ...parts: Locator[]) {
  await expect(async () => {
    await page.clock.runFor(20);
    const bar = (await page.getByTestId('message').boundingBox({ timeout: 500 }))!;
    for (const part of parts) {
      const { y, height } = (await part.boundingBox())!;
      expect(y >= bar.y + bar.height || y + height <= bar.y, `${part} is covered`).toBe(true);
    }
  }).toPass({ timeout: 10_000 });
}

test('a snackbar covers neither the pill nor a sheet', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.muchReviewed.sku}`);
  await button(page, 'View All, Rating & Reviews').click();
  const pill = button(page, /^Back to top/);
  const vote = page
    .getByRole('article')
    .first()
    .getByRole('button', { name: /^Not helpful/ });
  await scrollForPill(page, 'feedback-list');
  shop.holdCall({ path: '/reviews/*' });
  await vote.click();
  await pauseClock(page);
  await scrollForPill(page, 'feedback-list');
  shop.releaseCalls();
  await expectUncovered(page, pill, vote);

  await button(page, 'Filter').dispatchEvent('click');
  await expectUncovered(
    page,
    page.getByRole('checkbox').first(),
    page.getByRole('checkbox').last(),
  );
});

test('a snackbar stands above the pill of a product list', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings', { as: 'complete' });
  const heart = page.getByRole('button', { name: /wishlist/i }).nth(1);
  shop.holdCall({ path: '/api/v1/wishlist/*' });
  await heart.click();
  await pauseClock(page);
  await scrollForPill(page, 'product-list');
  shop.releaseCalls();
  await expectUncovered(page, button(page, /^Back to top/));
});
