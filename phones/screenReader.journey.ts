import { button, tab } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { expect, test } from './support/journey.ts';
import { nameOf, reachable, roleOf } from './support/look.ts';

test('a screen reader is led into a sheet', async ({ page, phone, shop, openApp }) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv');
  await button(page, 'Option, Select Option').click();
  await phone.wait(1000);
  expect(phone.told('screen reader focus')).toMatchObject([{ props: { role: 'heading' } }]);
});

test('a finger hears which item it would bid on, buy or remove', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  for (const { sku } of [notable.plain, notable.withBadge]) {
    shop.putInCart({ customer: 'complete', sku });
  }
  const expectToDiffer = async (name: string) => {
    await expect(page.getByRole('button', { name }).nth(1)).toBeVisible();
    const heard = reachable(phone.views.roots())
      .filter((view) => roleOf(view) === 'button' && nameOf(view).startsWith(name))
      .map((view) => `${nameOf(view)}, ${view.props.accessibilityHint}`);
    expect(new Set(heard).size).toBe(heard.length);
  };

  await openApp('/livetv', { as: 'complete' });
  await expectToDiffer('Fast Buy');
  await tab(page, 'Auctions').click();
  for (const name of ['Bid Now', 'Increase bid', 'Quick View']) await expectToDiffer(name);
  await page.goto('/cart');
  for (const name of ['Remove', 'Increase quantity']) await expectToDiffer(name);
});
