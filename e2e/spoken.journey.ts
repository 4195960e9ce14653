/* Whole errands by what a screen reader says. */
import { notable } from '../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { button, field, radio, tab, words } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser } from './support/page.ts';
import { logIn } from './support/signIn.ts';
import { listen } from './support/spoken.ts';

const ORDER = { path: '/api/v1/placeorder', times: 1 };

test('a shopper signs in, finds earrings, orders them and cancels', async ({
  page,
  shop,
  openApp,
}) => {
  const { genericName } = notable.plain;
  // "Place Order" takes no tap from a finger that taps on. In the browser, `click` waits for it.
  const rest = async () => page.phone?.wait(2000);
  const spoken = await listen(page);
  await openApp('/login');
  await logIn(page);
  await expect.poll(spoken).toContain('You have signed in successfully.');

  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill(genericName);
  await page.keyboard.press('Enter');
  await button(page, new RegExp(`${genericName}.*\\$\\d`)).click();
  await button(page, 'Add To Cart').click();
  await expect.poll(spoken).toContain('Added to your cart.');
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Increase quantity').click();
  await expect.poll(() => spoken().join()).toContain('To pay: $');

  await button(page, 'Secure Checkout').click();
  if (inBrowser(page))
    await expect(button(page, 'Place Order')).toHaveAccessibleDescription(/^\$\d/);
  shop.failCall({ ...ORDER, status: 400, message: 'Declined.' });
  await button(page, 'Place Order').click();
  await expect.poll(spoken).toContain('Declined.');
  const doubts = () => spoken().filter((text) => /^We couldn't confirm this order/.test(`${text}`));
  for (const [index, title] of ['Place Order', 'Place Order Again'].entries()) {
    shop.failCall({ ...ORDER, status: 500 });
    await rest();
    await button(page, title).click();
    await expect.poll(doubts).toHaveLength(index + 1);
  }
  await rest();
  await button(page, 'Place Order Again').click();
  await expect.poll(spoken).toContain('YAY! Order Placed');

  await button(page, 'Continue Shopping').click();
  await button(page, 'Menu').click();
  await button(page, 'Order History').click();
  const number = shop.newOrders()[0]?.orderNumber;
  await button(page, new RegExp(`^Order Details, ${number}, Placed on .*, Success`)).click();
  await button(page, 'Cancel Order').click();
  await radio(page, 'Change my mind').click();
  await button(page, 'Done').click();
  await expect.poll(spoken).toContain('Your order has been cancelled.');

  const pages = ['Search', 'Cart', 'Payment & Order', 'Order History', 'Order Details'];
  expect(spoken().filter((text) => pages.includes(`${text}`))).toEqual(pages);
});

test('it is heard where an order goes once that changes', async ({ page, shop, openApp }) => {
  const spoken = await listen(page);
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  await button(page, 'Change, Shipping').click();
  await radio(page, /Harbor View/).click();
  await button(page, 'Done').click();
  await expect.poll(() => spoken().join()).toMatch(/Shipping to .*52 Harbor View Drive/);
});

test('it is heard where an item in the cart has gone', async ({ page, shop, openApp }) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  const spoken = await listen(page);
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Remove').click();
  await button(page.getByRole('dialog'), 'Save for Later').click();
  await expect.poll(spoken).toContain('Saved for later: 1.');
  expect(spoken()).toContain('In your cart: 0.');
  expect(spoken()).not.toContain('Saved for later: 0.');
  await button(page, /^Move to Wishlist/).click();
  await expect.poll(spoken).toContain('Saved for later: 0.');
});

test('it is heard that nothing was ordered or bid, because the session had ended', async ({
  page,
  shop,
  openApp,
}) => {
  const undone =
    'Nothing was changed or ordered, because your session had ended. Please try again.';
  const spoken = await listen(page);
  const timesHeard = () => spoken().filter((text) => text === undone).length;
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  const pressInVain = async (name: string, times: number) => {
    await expect(button(page, name).first()).toBeEnabled();
    shop.endSessions({ customer: 'complete' });
    await button(page, name).first().click();
    await expect.poll(timesHeard).toBe(times);
    await logIn(page);
  };
  await pressInVain('Fast Buy', 1);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await pressInVain('Place Order', 2);
  expect(shop.newOrders()).toEqual([]);
});

test('a long wait for an order is heard', async ({ page, shop, openApp }) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  const spoken = await listen(page);
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  shop.holdCall(ORDER);
  await button(page, 'Place Order').click();
  await expect.poll(spoken).toContain('Placing your order…');

  shop.releaseCalls();
  await expect.poll(spoken).toContain('YAY! Order Placed');
});

test('a change of the way to pay is heard once it is made', async ({ page, shop, openApp }) => {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  const spoken = await listen(page);
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  await radio(page, 'PayPal').click();
  await expect.poll(spoken).toContain('Paying with PayPal');

  // Longer than the pause between two pieces of news.
  shop.delayCall({ path: '/api/v1/wallet/setDefault', milliseconds: 2500 });
  await radio(page, /4444/).click();
  await expect.poll(spoken).toContain('Paying with Master Card ending in 4444');
  expect(spoken()).not.toContain('Choose a payment method to continue.');
});

test('a customer bids, is outbid and wins', async ({ page, shop, openApp }) => {
  const spoken = await listen(page);
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 600, sparePieces: 3 }).id;
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  await button(page, 'Bid Now').click();
  await expect.poll(spoken).toContain('You are winning with $1');
  expect(spoken()).not.toContain("We couldn't load this");

  shop.bid({ auction, amount: 9 });
  await expect.poll(spoken).toContain('You’ve been outbid: $9');
  await field(page, 'Bid amount').fill('8');
  await button(page, 'Bid Now').click();
  await expect.poll(spoken).toContain('Please bid $10 or more.');
  await button(page.getByRole('dialog'), 'Close').click();
  await field(page, 'Bid amount').fill('15');
  await button(page, 'Bid Now').click();
  await expect.poll(spoken).toContain('You are winning with $15');

  shop.endAuction({ auction });
  await expect.poll(spoken).toContain('You’ve won with $15!');
});

test('a list speaks of an auction only once the customer has bid in it', async ({
  page,
  shop,
  openApp,
}) => {
  const auction = AUCTIONS.endingSoon;
  const { name, bidCount } = shop.auction({ auction });
  const card = page.getByRole('group', { name, exact: true });
  const spoken = await listen(page);
  await openApp('/', { as: 'complete' });
  await tab(page, 'Auctions').click();
  await expect(card).toContainText(`(${bidCount} Bids)`);

  // Messages are lost until the list is waiting for them.
  const afterBid = () => {
    shop.bid({ auction });
    return card.innerText();
  };
  await expect.poll(afterBid).not.toContain(`(${bidCount} Bids)`);
  expect(spoken().join()).not.toContain(name);
  shop.bid({ auction, customer: 'complete' });
  await expect.poll(() => spoken().join()).toMatch(/You are winning with \$\d+, /);

  shop.bid({ auction });
  await expect.poll(() => spoken().join()).toMatch(/You’ve been outbid: \$\d+, /);

  // In the sheet, each bid is heard once.
  await button(card, 'Quick View').click();
  const before = spoken().length;
  const bids = () =>
    spoken()
      .slice(before)
      .filter((text) => /bid|winning/.test(`${text}`));
  await button(page.getByRole('dialog'), 'Bid Now').click();
  await expect.poll(() => bids().at(-1)).toMatch(/^You are winning with \$\d+$/);
  shop.bid({ auction });
  await expect.poll(() => bids().at(-1)).toMatch(/^You’ve been outbid: \$\d+$/);
  expect(bids()).toHaveLength(2);
});

test('the next item on air is named, and its button keeps the focus', async ({
  page,
  shop,
  openApp,
}) => {
  const { name, sku } = TV_ITEMS.oneSku;
  const fastBuy = page.getByTestId('on-air-buttons').getByRole('button', { name: /^Fast Buy/ });
  const spoken = await listen(page);
  await openApp('/livetv', { as: 'complete' });
  await expect(fastBuy).toBeEnabled();
  await fastBuy.focus();

  const afterSwap = () => {
    shop.putOnAir({ sku });
    return spoken().join('\n');
  };
  await expect.poll(afterSwap).toContain(`Now on air: ${name}, $`);
  await expect(fastBuy).toHaveAccessibleName(`Fast Buy, ${name}`);
  if (inBrowser(page)) await expect(fastBuy).toBeFocused();
});

test('the item that was heard is bought, whatever comes on air meanwhile', async ({
  page,
  shop,
  openApp,
}) => {
  const { oneLevel, oneSku } = TV_ITEMS;
  const { name } = oneSku;
  const recent = page.getByTestId('recently-on-air');
  const fastBuy = button(recent, `Fast Buy, ${name}`);
  const spoken = await listen(page);
  await openApp('/livetv', { as: 'complete' });
  await fastBuy.focus();

  shop.putOnAir({ sku: notable.plain.sku });
  await expect(recent).toContainText(oneLevel.name);
  if (inBrowser(page)) await expect(fastBuy).toBeFocused();
  await fastBuy.click();
  await expect(page.getByRole('dialog')).toContainText(name);

  shop.setTvPrice({ price: 12.5 });
  await expect.poll(spoken).toContain('On air: $12.50');
});

test('an amount that is raised to the next bid is heard before it is bid', async ({
  page,
  shop,
  openApp,
}) => {
  const auction = shop.openAuction({ sku: notable.plain.sku, seconds: 600 }).id;
  shop.bid({ auction, amount: 30 });
  const spoken = await listen(page);
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  const amount = field(page, 'Bid amount');
  await amount.fill('25');
  await amount.press('Enter');
  await expect.poll(spoken).toContain('Your bid: $31');

  onlyInBrowser(page);
  await amount.press('Enter');
  await expect(button(page, 'Bid Now')).toBeFocused();
  expect(shop.auction({ auction })).toMatchObject({ currentBid: 30 });
  await page.keyboard.press('Enter');
  await expect.poll(spoken).toContain('The amount is now $31. Press again to bid it.');
  await page.keyboard.press('Enter');
  await expect.poll(spoken).toContain('You are winning with $31');
});

test('it is heard what a bid costs, and that "Buy Now" has bought', async ({
  page,
  shop,
  openApp,
}) => {
  const auction = AUCTIONS.withBuyNow;
  const spoken = await listen(page);
  await openApp(`/auction?auctionid=${auction}`, { as: 'complete' });
  await field(page, 'Bid amount').fill('13');
  await button(page, 'Increase bid').click();
  await expect.poll(spoken).toContain('Your bid: $15');
  await field(page, 'Bid amount').fill('13');
  await button(page, 'Increase bid').click();
  const steps = () => spoken().filter((text) => text === 'Your bid: $15');
  await expect.poll(steps).toHaveLength(2);
  for (const title of ['Max Bid', 'Bid Now']) {
    if (inBrowser(page)) await expect(button(page, title)).toHaveAccessibleDescription('$15');
  }

  await button(page, /^Buy Now for/).click();
  await expect.poll(() => spoken().join()).toContain("It's yours for $");
  expect(shop.wins({ customer: 'complete' })[0]).toMatchObject({ auction, isBuyNow: true });
});

test('it is heard how many suggestions there are, and that nothing is on air any more', async ({
  page,
  shop,
  openApp,
}) => {
  const spoken = await listen(page);
  await openApp('/livetv');
  await expect(page.getByTestId('on-air-buttons')).toBeVisible();
  // Messages are lost until the page is waiting for them.
  const afterEnd = () => {
    shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });
    shop.goOffAir();
    return spoken().join();
  };
  await expect.poll(afterEnd).toContain('Stay tuned, Something exciting is coming up!');

  await button(page, 'Search').click();
  await page.getByRole('searchbox').fill('garden');
  await expect.poll(() => spoken().join()).toMatch(/\d+ suggestions?/);
});

test('a card is added and removed by keys, and both are heard', async ({ page, openApp }) => {
  onlyInBrowser(page);
  const { keyboard } = page;
  const spoken = await listen(page);
  await openApp('/SavePayment', { as: 'complete' });
  await button(page, 'Add new payment method').press('Enter');
  await field(page, 'Name on Card').fill('Olivia Bennett');
  await field(page, 'Card Number').fill('4111111111111111');
  for (const list of ['Month', 'Year']) {
    await button(page, list).press('Enter');
    await expect(page.getByRole('menuitem').first()).toBeFocused();
    await keyboard.press('ArrowUp');
    await keyboard.press('Enter');
    await expect(button(page, new RegExp(`^${list}, `))).toBeFocused();
  }
  await field(page, 'CVV').fill('321');
  await button(page, 'Done').press('Enter');
  await expect.poll(spoken).toContain('Saved cards: 3');

  await button(page, 'Remove Master Card ending in 4444').press('Enter');
  await expect.poll(spoken).toContain('Saved cards: 2');
});

test('it is heard that a page could not be loaded, and that it is there at the second try', async ({
  page,
  shop,
  openApp,
}) => {
  const spoken = await listen(page);
  shop.failCall({ path: '/api/v1/address', status: 500, times: 1 });
  await openApp('/addressbook', { as: 'complete' });
  await expect.poll(spoken).toContain("We couldn't load this");
  // Phones are led to the title instead.
  onlyInBrowser(page);
  await button(page, 'Try Again').click();
  await expect.poll(spoken).toContain('Address Book');
});

test('it is heard that the link for a new password has been sent', async ({ page, openApp }) => {
  const spoken = await listen(page);
  await openApp('/ForgotPassword');
  await field(page, 'Email Address').fill(ACCOUNTS.complete.email);
  await button(page, 'Submit').click();
  await expect.poll(() => spoken().join()).toContain(`sent to you at ${ACCOUNTS.complete.email}`);
});

test('it is heard how long a list is after sorting and filtering', async ({ page, openApp }) => {
  const spoken = await listen(page);
  const counts = () => spoken().filter((text) => /^\d+ results?$/.test(`${text}`)).length;
  await openApp('/c/rings');
  await button(page, /^Sort/).click();
  await radio(page, 'Newest').click();
  await button(page, 'Done').click();
  await expect.poll(counts).toBe(1);

  await button(page, /^Filter/).click();
  await page.getByRole('dialog').getByRole('radio').first().click();
  await button(page, 'Apply Filter').click();
  await expect.poll(counts).toBe(2);
});

test('a fault is heard when its field is left, and again with each try', async ({
  page,
  openApp,
}) => {
  const spoken = await listen(page);
  const timesHeard = (fault: string) => spoken().filter((text) => text === fault).length;
  await openApp('/login');
  const invalidEmail = 'Please enter a valid Email Address.';
  await field(page, 'Email Address / Phone Number').fill('olivia');
  await expect(words(page, invalidEmail)).toBeVisible();
  expect(timesHeard(invalidEmail)).toBe(0);
  await field(page, 'Password / PIN').focus();
  await expect.poll(() => timesHeard(invalidEmail)).toBe(1);

  await field(page, 'Email Address / Phone Number').fill(ACCOUNTS.complete.email);
  await field(page, 'Password / PIN').fill('12');
  for (const tries of [1, 2]) {
    await button(page, 'Log In').click();
    await expect.poll(() => timesHeard('Please enter a valid Pin.')).toBe(tries);
  }
});

test('what is missing in several places is heard once with each try', async ({ page, openApp }) => {
  const missing = 'Please Select The Variants And Size';
  const spoken = await listen(page);
  const timesHeard = () => spoken().filter((text) => text === missing).length;
  await openApp(`/p/${notable.buyMoreByColourAndSize.sku}`);
  for (const tries of [1, 2]) {
    await button(page, /^Add To Cart: BUY/).click();
    await expect.poll(timesHeard).toBe(tries);
  }
  await page.phone?.wait(500);
  expect(timesHeard()).toBe(2);
});

test('a wrong code is heard with each try, and no more with the right one', async ({
  page,
  shop,
  openApp,
}) => {
  const refusal = 'That code is not correct. Please try again.';
  const spoken = await listen(page);
  const refusals = () => spoken().filter((text) => text === refusal).length;
  await openApp('/addressbook', { as: 'complete' });
  await button(page, /^Edit/).first().click();
  await field(page, 'First Name').fill('Grace');
  await button(page, 'Done').click();
  const code = field(page, 'One-time code');
  await code.fill('000000');
  for (const tries of [1, 2]) {
    await button(page, 'Verify').click();
    await expect.poll(refusals).toBe(tries);
  }

  await code.fill(shop.mails().at(-1)?.subject.slice(-6) ?? '');
  await button(page, 'Verify').click();
  await expect.poll(spoken).toContain('OTP verified successfully.');
  expect(refusals()).toBe(2);
});
