import { button, radio, words } from '../e2e/support/controls.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { expect, test } from './support/journey.ts';

test('the show fills the turned phone, and its item is bought at the live price', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv', { as: 'complete' });
  await button(page, 'Turn sound on').click();
  expect(phone.players()).toMatchObject([{ playing: true, muted: false }]);

  await button(page, 'Full screen').click();
  await expect(button(page, 'Leave full screen')).toBeVisible();
  expect(phone.told('orientation').at(-1)).toBe('landscape');
  expect(phone.players()).toMatchObject([{ playing: true, muted: false }]);
  await button(page, 'Leave full screen').click();
  await expect(words(page, 'Currently On Air')).toBeVisible();
  expect(phone.told('orientation').at(-1)).toBe('portrait');

  const players = phone.players();
  await phone.setAppState('inactive');
  await phone.setAppState('active');
  expect(phone.players()).toEqual(players);
  expect(players).toMatchObject([{ playing: true }]);

  await button(page, 'Option, Select Option').click();
  await radio(page, /^Terracotta/).click();
  await button(page, /^Choice, /).click();
  await radio(page, 'Size M').click();
  shop.setTvPrice({ price: 50.5 });
  await expect(words(page, '$50.50')).toBeVisible();
  await page.getByTestId('on-air-buttons').getByRole('button', { name: 'Fast Buy' }).click();
  await button(page, 'Done').click();

  await expect(words(page, 'Your order is confirmed!')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([{ lines: [{ quantity: 1, price: 50.5 }] }]);
});
