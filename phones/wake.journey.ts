import { button, words } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/journey.ts';

const MINUTE = 60_000;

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
