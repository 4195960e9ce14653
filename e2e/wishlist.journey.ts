import { products } from '../shop/catalogue/products.ts';
import { button, words } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import type { Locator, Page } from './support/page.ts';

const GET = '/api/v1/wishlist/get';

const removal = (page: Page, product?: { name: string }) =>
  button(page, `Remove from Wishlist, ${product?.name}`);

const scrollDownTo = (page: Page, target: Locator) =>
  expect(async () => {
    await page.getByTestId('card-grid').hover();
    await page.mouse.wheel(0, 10_000);
    await expect(target).toBeInViewport({ timeout: 500 });
  }).toPass({ intervals: [0] });

test('45 entries arrive in three pages, past a failure, and removals skip none', async ({
  page,
  shop,
  openApp,
}) => {
  const entries = products.slice(0, 45);
  for (const { sku } of entries.toReversed()) shop.putInWishlist({ customer: 'empty', sku });
  const requestedPages = () => shop.receivedCalls({ path: GET }).map(({ query }) => query.page);
  shop.failCall({ path: `${GET}?page=1&pageSize=20`, status: 500, times: 1 });
  await openApp('/wishlist', { as: 'empty' });
  await expect(words(page, '45 Items')).toBeVisible();

  await scrollDownTo(page, button(page, 'Try Again'));
  await button(page, 'Try Again').click();
  await scrollDownTo(page, removal(page, entries[44]));
  expect(requestedPages()).toEqual(['0', '1', '1', '2']);

  await removal(page, entries[43]).click();
  await expect(words(page, '44 Items')).toBeVisible();
  await expect.poll(requestedPages).toEqual(['0', '1', '1', '2', '2']);
  await expect(removal(page, entries[43])).toBeHidden();
  for (const index of [41, 42, 44]) await expect(removal(page, entries[index])).toHaveCount(1);
});
