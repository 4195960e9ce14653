import { notable } from '../shop/catalogue/notable.ts';
import { button, radio, words } from './support/controls.ts';
import { hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Page } from './support/page.ts';

const customer = 'complete';

async function scrollToEnd(page: Page, total: number) {
  await page.getByTestId('order-list').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(words(page, `${total}/${total}`)).toBeVisible({ timeout: 400 });
  }).toPass();
}

test('both tabs to their last page, and a date filter', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  for (let count = 0; count < 16; count += 1) {
    shop.placeOrder({ customer, sku: notable.withBadge.sku, inInstalments: true });
  }
  await openApp('/orders', { as: customer });
  await scrollToEnd(page, 37);
  await expect(
    words(page, `Order ID: ${shop.orders({ customer }).at(-1)?.orderNumber}`),
  ).toBeInViewport();

  await page.getByRole('tab', { name: 'Stavio Orders' }).click();
  await scrollToEnd(page, 18);

  await page.getByRole('tab', { name: 'Orders', exact: true }).click();
  await button(page, 'Filter').click();
  await radio(page, 'Last 30 days').click();
  await button(page, 'Show Items').click();
  await scrollToEnd(page, 25);
});

test('finds an order by its code and follows its parcel', async ({ page, shop, openApp }) => {
  const order = shop.orders({ customer }).find(({ status }) => status === 'OOD');
  await openApp('/orders', { as: customer });
  const search = page.getByRole('searchbox', { name: 'Search for orders' });

  await search.fill('MX1&id=2');
  await search.press('Enter');
  await expect(words(page, 'No Order Details Available')).toBeVisible();
  await button(page, 'Back').click();

  await search.fill(`Order ID: ${order?.orderNumber} `);
  await search.press('Enter');
  await button(page, /^Track Order/).click();
  await expect(words(page, 'Picked up by the carrier')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Done' })).toHaveCount(3);
  await button(page, 'Back').click();
  await expect(search).toHaveValue(new RegExp(`${order?.orderNumber}`));
});

test('cancels an order and sees it in the list', async ({ page, shop, openApp }) => {
  const { orderNumber } = shop.placeOrder({ customer, sku: notable.plain.sku });
  await openApp('/orders', { as: customer });
  const card = page.getByTestId(`order ${orderNumber}`);
  await expect(card).toContainText('Success');
  await card.getByRole('button').click();

  await button(page, 'Cancel Order').click();
  await expect(button(page, 'Done')).toBeDisabled();
  await radio(page, 'Change my mind').click();
  await hammer(button(page, 'Done'), 2);
  await expect(words(page, 'Cancelled')).toBeVisible();
  await button(page, 'Back').click();

  await expect(card).toContainText('Cancelled');
  expect(shop.receivedCalls({ path: '/api/v1/order/cancel' })).toHaveLength(1);
});
