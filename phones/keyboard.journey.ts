import { button, field } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/journey.ts';

test('what is saved for later takes the first tap while the keyboard is up', async ({
  page,
  shop,
  openApp,
}) => {
  for (const { sku } of [notable.plain, notable.withBadge]) {
    shop.putInCart({ customer: 'complete', sku });
  }
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Remove').first().click();
  await button(page.getByRole('dialog'), 'Save for Later').click();
  await field(page, 'Enter Promo Code').fill('SPA');
  await button(page, /^Move to Cart/).click();
  await expect
    .poll(() => shop.receivedCalls({ path: '*/moveToCartFromSaveForLater' }))
    .toHaveLength(1);
});
