import { button } from '../e2e/support/controls.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { expect, test } from './support/journey.ts';

test('a screen reader is led into a sheet', async ({ page, phone, shop, openApp }) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv');
  await button(page, 'Option, Select Option').click();
  await phone.wait(1000);
  expect(phone.told('screen reader focus')).toMatchObject([{ props: { role: 'heading' } }]);
});
