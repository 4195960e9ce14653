import { button, radio, words } from '../e2e/support/controls.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { expect, test } from './support/walk.ts';

test('the show fills the turned phone, and its item is bought at the live price', async ({
  phone,
  shop,
  openApp,
}) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv', { as: 'complete' });
  await button(phone, 'Turn sound on').click();
  expect(phone.players()).toMatchObject([{ playing: true, muted: false }]);

  await button(phone, 'Full screen').click();
  await expect(button(phone, 'Leave full screen')).toBeVisible();
  expect(phone.told('orientation').at(-1)).toBe('landscape');
  expect(phone.players()).toMatchObject([{ playing: true, muted: false }]);
  await button(phone, 'Leave full screen').click();
  await expect(words(phone, 'Currently On Air')).toBeVisible();
  expect(phone.told('orientation').at(-1)).toBe('portrait');

  const players = phone.players();
  await phone.setAppState('inactive');
  await phone.setAppState('active');
  expect(phone.players()).toEqual(players);
  expect(players).toMatchObject([{ playing: true }]);

  await button(phone, 'Option, Select Option').click();
  await radio(phone, /^Terracotta/).click();
  await button(phone, /^Choice, /).click();
  await radio(phone, 'Size M').click();
  shop.setTvPrice({ price: 50.5 });
  await expect(words(phone, '$50.50')).toBeVisible();
  await phone.getByTestId('on-air-buttons').getByRole('button', { name: 'Fast Buy' }).click();
  await button(phone, 'Done').click();

  await expect(words(phone, 'Your order is confirmed!')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([{ lines: [{ quantity: 1, price: 50.5 }] }]);
});
