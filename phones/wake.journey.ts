import { button, tab, words } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { HOUR, MINUTE } from '../shop/core/clock.ts';
import { expect, test } from './support/journey.ts';

test('an auction is live again after the connection has died in its sleep', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 3000, sparePieces: 3 }).id;
  await openApp(`/auction?auctionid=${auction}`);
  await expect(button(page, 'Login To Bid')).toBeVisible();
  shop.bid({ auction, amount: 3 });
  await expect(words(page, '$3 (1 Bid)')).toBeVisible();

  await phone.sleep(MINUTE);
  await phone.wait(5000);
  shop.bid({ auction, amount: 20 });
  await expect(words(page, '$20 (2 Bids)')).toBeVisible();
});

test('an auction that has ended in its sleep is won, and waits for payment', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 600 }).id;
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  await button(page, 'Bid Now').click();
  await expect(words(page, 'YOU')).toBeVisible();

  await phone.sleep(11 * MINUTE);
  await expect(words(page, 'Auction Ended')).toBeVisible();
  await expect(button(page, 'Bid Now')).toBeHidden();
  await expect(button(page, 'Pay Now')).toBeVisible();
});

for (const [sleep, rest] of [
  [3 * MINUTE, 0],
  [1.5 * MINUTE, 0.5 * MINUTE],
] as const)
  test(`an order is waited for as long with a sleep of ${sleep / MINUTE} minutes`, async ({
    page,
    phone,
    shop,
    openApp,
  }) => {
    shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    await openApp('/cart', { as: 'complete' });
    await button(page, 'Secure Checkout').click();
    shop.holdCall({ path: '/api/v1/placeorder' });
    await button(page, 'Place Order').click();
    await expect.poll(() => shop.newOrders()).toHaveLength(1);

    await phone.sleep(sleep);
    await phone.wait(rest);
    await expect(page.getByText(/your order has probably been placed/)).toBeVisible();
  });

test('a page left open overnight shows the news in the morning', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const { sku } = notable.plain;
  const night = 9 * HOUR;
  await openApp(`/p/${sku}`, { as: 'complete' });
  await expect(button(page, 'Fast Buy')).toBeVisible();
  shop.sellOut({ sku });
  await phone.sleep(night);
  await expect(button(page, 'Notify Me')).toBeVisible();

  const order = shop.placeOrder({ customer: 'complete', sku: notable.withBadge.sku }).orderNumber;
  await page.goto('/orders');
  await expect(button(page, new RegExp(`${order}.*Success`))).toBeVisible();
  shop.setOrderStatus({ orderNumber: order, status: 'Delivered' });
  await phone.sleep(night);
  await expect(button(page, new RegExp(`${order}.*Delivered`))).toBeVisible();

  await page.goto('/');
  await expect(button(page, 'The Ruby Edit')).toBeVisible();
  shop.putInCart({ customer: 'complete', sku: notable.withBadge.sku });
  await phone.sleep(night);
  await expect(words(page, 'Still in Your Cart')).toBeVisible();

  await tab(page, 'Auctions').click();
  await expect(button(page, 'Auto Pay, OFF')).toBeVisible();
  shop.setAutoPay({ customer: 'complete', on: true });
  await phone.sleep(night);
  await expect(button(page, 'Auto Pay, ON')).toBeVisible();
});
