import { button, field, words } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { expect, test } from './support/walk.ts';

test('a customer bids, is outbid, and bids again', async ({ phone, shop, openApp }) => {
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 600, sparePieces: 3 }).id;
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  await button(phone, 'Bid Now').click();
  await expect(words(phone, 'YOU')).toBeVisible();

  shop.bid({ auction, amount: 9 });
  await expect(words(phone, '$9 (2 Bids)')).toBeVisible();
  await expect(words(phone, 'YOU')).toBeHidden();

  await field(phone, 'Bid amount').fill('15');
  await button(phone, 'Bid Now').click();
  await expect(words(phone, 'YOU')).toBeVisible();
});
