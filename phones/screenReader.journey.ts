import { button, field, radio, tab } from '../e2e/support/controls.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import type { View } from './native/views.ts';
import { expect, test } from './support/journey.ts';
import { nameOf, reachable, roleOf } from './support/look.ts';

/** The names of the views that the screen reader was moved to. */
const ledTo = (phone: { told: (request: 'screen reader focus') => unknown[] }) =>
  phone.told('screen reader focus').map((view) => nameOf(view as View));

test('a screen reader is led into a sheet, back to what opened it, and into the menu', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv', { as: 'complete' });
  await button(page, 'Option, Select Option').click();
  await phone.wait(1000);
  await radio(page, 'Black').click();
  await phone.wait(1000);
  await button(page, 'Menu').click();
  await phone.wait(1000);
  await button(page, 'Close').click();
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual(['Select Option', 'Option, Black', 'Hello, Olivia', 'Menu']);
});

test('a screen reader is led back from a sheet that another one has led to', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp(`/auction?auctionid=${AUCTIONS.withBuyNow}`, { as: 'complete' });
  await button(page, 'About Buy Now').click();
  await phone.wait(1000);
  await button(page, 'Got it').click();
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual(['Buy Now', 'About Buy Now']);

  for (const place of [page, page.getByRole('dialog')]) {
    await field(place, 'Bid amount').fill('1');
    await button(place, 'Bid Now').click();
    await phone.wait(3000);
  }
  await button(page, 'Close').click();
  await phone.wait(1000);
  expect(ledTo(phone).slice(-2)).toEqual(['Close', 'Bid Now']);
});

test('a screen reader is led into the enlarged pictures, and hears no success of a refused name', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  await button(page, 'Enlarge picture 1').click();
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual(['Close']);

  await page.goto('/profile');
  await button(page, 'Edit Name').click();
  await field(page, 'First Name').fill('Liv');
  shop.failCall({ path: '/api/v1/profile/update', status: 500 });
  await button(page, 'Done').click();
  await phone.wait(3000);
  expect(phone.told('announcement').slice(-2)).toEqual(['Saving…', 'Something went wrong.']);
});

test('a screen reader is led back from a sheet that has closed together with its loader', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  await button(page, 'View All, Questions & Answers').click();
  await button(page, 'Post Your Question').click();
  await field(page, 'Write a Question').fill('Are they heavy?');
  await button(page, 'Submit').click();
  await phone.wait(2000);
  expect(ledTo(phone).at(-1)).toBe('Post Your Question');
});

test('after typing, a screen reader is led from the first sheet back to the button that opened it', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  const promoCode = field(page, 'Enter Promo Code');
  await promoCode.focus();
  await promoCode.fill('spark');
  await button(page, 'Remove').click();
  await button(page.getByRole('dialog'), 'Close').click();
  await phone.wait(1000);
  expect(ledTo(phone).at(-1)).toBe('Remove');
});

test('a screen reader is led from a picked suggestion back to its field', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp('/addressbook', { as: 'complete' });
  await button(page, 'Add New Address, Shipping').click();
  await field(page, 'Street Address').fill('12 Ma');
  await page.getByRole('menuitem').first().click();
  await phone.wait(1000);
  expect(ledTo(phone).at(-1)).toBe('Street Address');
});

test('once the connection is back, a screen reader is not led to what was pressed long before', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Increase quantity').click();
  await phone.wait(1000);
  await phone.setOnline(false);
  await phone.wait(1000);
  await phone.setOnline(true);
  await phone.wait(1000);
  expect(ledTo(phone).at(-1)).toBe('Cart');
});

test('once the connection is back, a screen reader is led to the field it was in', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp('/addressbook', { as: 'complete' });
  await button(page, 'Add New Address, Shipping').click();
  await phone.wait(1000);
  await field(page, 'Street Address').focus();
  await phone.setOnline(false);
  await button(page, 'Try Again').click();
  await phone.wait(1000);
  expect(phone.told('announcement').at(-1)).toBe('No Internet connection Available');
  await phone.setOnline(true);
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual(['Add Shipping Address', 'Street Address']);
});

test('a screen reader is led to a page that loads at the second try, and to the details of a total', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  shop.failCall({ path: '/api/v1/address', status: 500, times: 1 });
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/addressbook', { as: 'complete' });
  await button(page, 'Try Again').click();
  await phone.wait(1000);
  await page.goto('/cart');
  await button(page, /View Details$/).click();
  await phone.wait(1000);
  await button(page, 'Secure Checkout').click();
  await button(page, /View Details$/).click();
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual(['Address Book', 'Order Summary', expect.stringMatching(/^Total/)]);

  shop.failCall({ path: '/api/v1/cart', status: 500, times: 1 });
  await button(page, 'Place Order').click();
  await phone.wait(1000);
  await button(page, 'Try Again').click();
  await phone.wait(1000);
  expect(ledTo(phone).slice(3)).toEqual(['Place Order', 'Place Order']);
});

test('back on a page, a screen reader is led to what was pressed there', async ({
  page,
  phone,
  openApp,
}) => {
  await openApp('/c/rings', { as: 'complete' });
  const ring = page.getByTestId('product-list').getByRole('button', { name: /\$/ }).nth(2);
  await ring.click();
  await phone.wait(1000);
  await button(page, 'Back').click();
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual([expect.stringMatching(/\$/)]);

  await page.goto('/');
  await button(page, /^Cart/).click();
  await phone.wait(1000);
  await button(page, 'Back').click();
  await phone.wait(1000);
  expect(ledTo(phone).slice(1)).toEqual([expect.stringMatching(/^Cart/)]);

  await tab(page, 'Auctions').click();
  await phone.wait(1000);
  await tab(page, 'Home').click();
  await phone.wait(1000);
  expect(ledTo(phone)).toHaveLength(2);

  await button(page, 'Menu').click();
  await button(page, 'Order History').click();
  await phone.wait(1000);
  await button(page, 'Back').click();
  await phone.wait(1000);
  expect(ledTo(phone).at(-1)).toBe('Menu');

  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill('ring');
  await page.keyboard.press('Enter');
  await phone.wait(1000);
  await button(page, 'Back').click();
  await phone.wait(1000);
  expect(ledTo(phone).at(-1)).toBe('Search in Marvix');
});

test('once what was pressed has gone, a screen reader is led to the title of the page', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const order = { customer: 'complete', sku: notable.withBadge.sku } as const;
  const place = async (name: string) => {
    await button(page, name).click();
    await phone.wait(3000);
    await expect(button(page, name)).toBeHidden();
    return ledTo(phone).at(-1);
  };
  shop.placeOrder({ ...order, inInstalments: true });
  await openApp('/svOrders', { as: 'complete' });
  await button(page, /^Order Details/)
    .first()
    .click();
  await button(page, /^Stavio/).click();
  await button(page, 'Pay Now').click();
  expect(await place('Done')).toBe('Stavio Order Details');

  const { orderNumber } = shop.placeOrder(order);
  await page.goto('/orders');
  await page.getByTestId(`order ${orderNumber}`).getByRole('button').click();
  await button(page, 'Cancel Order').click();
  await radio(page, 'Change my mind').click();
  expect(await place('Done')).toBe('Order Details');
  expect(phone.told('announcement').at(-1)).toBe('Your order has been cancelled.');

  await page.goto('/');
  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill('ruby r');
  await button(page, 'Ruby Rings').click();
  await button(page, 'Back').click();
  await page.getByRole('searchbox').fill('');
  expect(await place('Clear')).toBe('Search');

  await page.goto('/ForgotPassword');
  await field(page, 'Email Address').fill('olivia@example.com');
  expect(await place('Submit')).toBe('Forgot Password / PIN?');
});

test('a screen reader is not led to a page that the sign-in has covered', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  await expect(button(page, 'Fast Buy')).toBeEnabled();
  shop.endSessions({ customer: 'complete' });
  await button(page, 'Fast Buy').click();
  await expect(page).toHaveURL('/Login');
  await phone.wait(1000);
  expect(ledTo(phone)).toEqual([]);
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

test('on Home, too, it is heard what "Fast Buy" would order and at which price', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const { name, sku } = TV_ITEMS.oneSku;
  await openApp('/', { as: 'complete' });
  await expect(page.getByTestId('on-air-buttons')).toBeVisible();
  await phone.wait(3000);
  shop.putOnAir({ sku });
  const heard = () => phone.told('announcement').join('\n');
  await expect.poll(heard).toContain(`Now on air: ${name}, $`);
  shop.setTvPrice({ price: 149.5 });
  await expect.poll(heard).toContain('On air: $149.50');
});

test('whoever has heard a refusal can try again at once', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const order = { path: '/api/v1/placeorder/fastbuy' };
  shop.failCall({ ...order, status: 400, message: 'Declined.', times: 1 });
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  phone.turnScreenReader(true);
  await button(page, 'Fast Buy').click({ trial: true });
  const { x } = (await button(page, 'Fast Buy').boundingBox())!;
  await page.touchscreen.tap(x, 0);
  await expect.poll(() => phone.told('announcement')).toContain('Declined.');
  await phone.wait(800);
  await page.touchscreen.tap(x, 0);
  await expect.poll(() => shop.newOrders()).toHaveLength(1);
});

test('what has changed under another page is heard on the way back', async ({
  page,
  phone,
  shop,
  openApp,
}) => {
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 3000 }).id;
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  await button(page, /^Bid Now/).click();
  await expect(page.getByText('YOU', { exact: true })).toBeVisible();
  await button(page, /^Cart/).click();
  await phone.wait(3000);
  const heard = () => phone.told('announcement').filter((text) => /outbid/.test(`${text}`));
  for (const amount of [9, 62]) {
    shop.bid({ auction, amount });
    await phone.wait(3000);
  }
  expect(heard()).toEqual([]);
  await button(page, 'Back').click();
  await phone.wait(1000);
  expect(heard()).toEqual(['You’ve been outbid: $62']);
});
