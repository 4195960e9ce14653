/*
 * Plays through live television while the programme changes under the customer: prices move, sizes
 * sell out and the next item comes on air. The shop fixture acts as both broadcaster and server,
 * so a test changes what is on air, holds or fails calls, and then compares the screen with the
 * calls received. tuneIn has to finish before a test relies on an announcement reaching an open
 * page. Tests of ill-timed taps install a clock before opening the page, note where a button
 * stands, pause the clock and tap that same point at chosen moments.
 */
import type { Control } from '../shop/control/createControl.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { pauseClock } from './support/clock.ts';
import { button, chosenTab, field, radio, tab, words } from './support/controls.ts';
import { drum, placeOf } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { followWebLink, installDeviceProfiling, setOnline } from './support/phone.ts';

/**
 * ORDER serves both to hold an answer back and to read what was sent, so the two always speak of
 * the same call.
 */
const RECORD = { path: '/api/v1/livetv/liveAuction' };
const ORDER = { path: '/api/v1/placeorder/fastbuy' };
const CART = { path: '/api/v1/cart/add' };
const HOST = { path: '/api/v1/comment/postMessageToHost' };

/**
 * Gives one entry per call, so comparing with an empty list proves that no call was made, and the
 * length tells how often it was.
 */
const bodiesOf = (shop: Control, call: { path: string }) =>
  shop.receivedCalls(call).map(({ body }) => body);

/**
 * An array in a template string is joined by commas, so Terracotta and Size M become
 * "Terracotta,Size M". The labels must be complete and in order; without a match the result is an
 * empty string. It searches what is on air at the moment of the call.
 */
const skuOf = (shop: Control, ...labels: string[]) =>
  shop.onAir().products.find(({ attributes }) => `${attributes}` === `${labels}`)?.ID ?? '';

/**
 * Compared before and after a purchase, so orders the customer already has do not matter.
 */
const orderCount = (shop: Control) => shop.orders({ customer: 'complete' }).length;

/** The recently-on-air cards have buttons of the same names, so ours are told by their place. */
const buyButton = (page: Page, name: 'Add To Cart' | 'Fast Buy') =>
  page.getByTestId('on-air-buttons').getByRole('button', { name });

/** Messages are lost until the channel is joined, so the price is announced until it shows. */
async function tuneIn(page: Page, shop: Control) {
  // Leaves the item at 60.06, whatever it cost before. Tests that go on to change the price start
  // from that amount.
  await expect(buyButton(page, 'Add To Cart')).toBeEnabled();
  await expect(async () => {
    shop.setTvPrice({ price: 60.06 });
    await expect(words(page, '$60.06')).toBeVisible({ timeout: 500 });
  }).toPass();
}

/**
 * The option is matched by the beginning of its name, so more text may follow it. An item with a
 * single level is done after the first sheet and is called without a choice.
 */
async function pick(page: Page, option: string, choice?: string) {
  await button(page, /^Option, /).click();
  await radio(page, new RegExp(`^${option}`)).click();
  if (!choice) return;
  await button(page, /^Choice, /).click();
  await radio(page, choice).click();
}

test('the price changes while a size is picked, and again under the payment sheet', async ({
  page,
  shop,
  openApp,
}) => {
  installDeviceProfiling(page);
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  await pick(page, 'Terracotta', 'Size M');
  await button(page, 'Increase quantity').click();

  // Two instalments of 50.50 are 25.25 each. The new price must not undo the size already picked.
  shop.setTvPrice({ price: 50.5 });
  await expect(words(page, '$50.50')).toBeVisible();
  await expect(words(page, '2 X $25.25*')).toBeVisible();
  await expect(button(page, 'Choice, Size M')).toBeVisible();

  await buyButton(page, 'Fast Buy').click();
  // With a quantity of two the total is 101.00, so each of the two payments is 50.50.
  await radio(page, /^2 X \$50\.50/).click();
  // The total falls to 81.00, in one payment or two of 40.50, and the chosen plan stays checked. A
  // lower price brings no notice; the rise to 60.50 that follows does.
  shop.setTvPrice({ price: 40.5 });
  await expect(radio(page, /^1 Payment of \$81\.00/)).toBeVisible();
  await expect(radio(page, /^2 X \$40\.50/)).toBeChecked();
  await expect(page.getByText(/^The price has gone up/)).toBeHidden();
  shop.setTvPrice({ price: 60.5 });
  await expect(page.getByText(/^The price has gone up/)).toBeVisible();
  await expect(radio(page, /^2 X \$60\.50/)).toBeChecked();
  await button(page, 'Done').click();

  await expect(page).toHaveURL('/OrderConfirmation');
  // The whole body is compared, and only the fingerprint is left open, as any text that is not
  // empty.
  expect(bodiesOf(shop, ORDER)).toEqual([
    {
      productId: skuOf(shop, 'Terracotta', 'Size M'),
      quantity: 2,
      isBuyAll: false,
      signifydFingerprint: expect.stringMatching(/./),
      isStavio: true,
    },
  ]);
});

test('the picked size sells out', async ({ page, shop, openApp }) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await openApp('/livetv');
  await tuneIn(page, shop);
  await pick(page, 'Terracotta', 'Size M');

  shop.sellOut({ sku: skuOf(shop, 'Terracotta', 'Size M') });
  // Only the sold-out level is reset; the colour stays picked. Add To Cart then asks for a choice
  // instead of sending the incomplete item.
  await expect(button(page, 'Choice, Select Choices')).toBeVisible();
  await expect(button(page, 'Option, Terracotta')).toBeVisible();
  await buyButton(page, 'Add To Cart').click();
  await expect(words(page, 'Please select choices data')).toBeVisible();

  await button(page, /^Choice, /).click();
  // Size L being visible shows that the list is open, so the absence of Size M means it was
  // removed and not that nothing is drawn yet.
  await expect(radio(page, 'Size L')).toBeVisible();
  await expect(radio(page, 'Size M')).toHaveCount(0);
  expect(bodiesOf(shop, CART)).toEqual([]);
});

test('the price falls while another tab is open', async ({ page, shop, openApp }) => {
  await openApp('/livetv');
  await tuneIn(page, shop);
  await tab(page, 'Categories').click();
  await expect(chosenTab(page)).toHaveText('Categories');

  // Announced while another tab is chosen. On return the new price must show and the old one must
  // be gone, without a further announcement.
  shop.setTvPrice({ price: 30.03 });
  await tab(page, 'Live TV').click();

  await expect(words(page, '$30.03')).toBeVisible();
  await expect(words(page, '$60.06')).toHaveCount(0);
});

test('repeated Fast Buy taps on a slow network place one order', async ({
  page,
  shop,
  openApp,
}) => {
  const before = orderCount(shop);
  shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });
  // Without instalments Fast Buy orders directly, with no payment sheet in between, so each
  // accepted tap would be an order.
  shop.setTvInstalments({ count: 0 });
  await page.clock.install();
  await openApp('/livetv', { as: 'complete' });
  await expect(buyButton(page, 'Fast Buy')).toBeEnabled();
  // Held before the taps, so the first order is still unanswered while the others arrive. Exactly
  // one call may be received, and the number of orders may grow by one only.
  shop.holdCall(ORDER);

  await drum(buyButton(page, 'Fast Buy'), 8);
  await expect.poll(() => shop.receivedCalls(ORDER).length).toBe(1);
  shop.releaseCalls();

  await expect(page).toHaveURL('/OrderConfirmation');
  expect(orderCount(shop)).toBe(before + 1);
});

test('a price that has just risen in the payment sheet is not paid', async ({
  page,
  shop,
  openApp,
}) => {
  shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });
  await page.clock.install();
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  await buyButton(page, 'Fast Buy').click();
  // Measured before the price changes. A tap at a point, unlike a click on a button, does not wait
  // for the button to be ready, just as a finger does not.
  const done = await placeOf(button(page, 'Done'));
  await pauseClock(page);
  shop.setTvPrice({ price: 151.99 });
  await expect(page.getByText(/^The price has gone up/)).toBeVisible();

  // A tap 900 ms after the rise must not pay. The further 2500 ms give an order time to show
  // itself, and the tap at 3400 ms is accepted.
  await page.clock.runFor(900);
  await page.touchscreen.tap(...done);
  await page.clock.runFor(2500);
  // An order closes the sheet.
  await expect(button(page, 'Done')).toBeVisible();

  await page.touchscreen.tap(...done);
  await page.clock.resume();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(bodiesOf(shop, ORDER)).toHaveLength(1);
});

test('an item that has just come under the finger is not bought', async ({
  page,
  shop,
  openApp,
}) => {
  const { oneSku } = TV_ITEMS;
  await page.clock.install();
  await openApp('/livetv');
  await tuneIn(page, shop);
  const place = await placeOf(buyButton(page, 'Add To Cart'));
  // Paused before the item changes, so the time since its arrival is only what the test lets pass.
  await pauseClock(page);
  shop.putOnAir({ sku: oneSku.sku });
  await expect(words(page, oneSku.name).first()).toBeVisible();

  // No time has passed since the new item appeared, so this tap was meant for the old one and must
  // put nothing in the cart. The same point works 2500 ms later.
  await page.touchscreen.tap(...place);
  await page.clock.runFor(2500);
  await expect(page).toHaveURL('/LiveTVShow');
  expect(bodiesOf(shop, CART)).toEqual([]);

  await page.touchscreen.tap(...place);
  await page.clock.resume();
  await expect(page).toHaveURL('/Cart');
  expect(bodiesOf(shop, CART)).toEqual([[{ productId: oneSku.sku, quantity: 1 }]]);
});

test('Fast Buy orders the next item only once it can have been read', async ({
  page,
  shop,
  openApp,
}) => {
  const { oneSku } = TV_ITEMS;
  await page.clock.install();
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  const place = await placeOf(buyButton(page, 'Fast Buy'));
  await pauseClock(page);
  shop.putOnAir({ sku: oneSku.sku });
  // With no payment sheet to stop it, a tap accepted too early would appear among the orders at
  // once.
  shop.setTvInstalments({ count: 0 });
  await expect(words(page, oneSku.name).first()).toBeVisible();

  await page.clock.runFor(900);
  await page.touchscreen.tap(...place);
  await page.clock.runFor(2500);
  expect(bodiesOf(shop, ORDER)).toEqual([]);

  await page.touchscreen.tap(...place);
  await expect.poll(() => bodiesOf(shop, ORDER)).toHaveLength(1);
});

test('whoever taps on Fast Buy does not order the next item', async ({ page, shop, openApp }) => {
  const status = { path: '/api/v1/profile/fastbuy' };
  shop.putOnAir({ sku: TV_ITEMS.oneLevel.sku });
  await page.clock.install();
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  await pick(page, 'Navy');
  const place = await placeOf(buyButton(page, 'Fast Buy'));
  await pauseClock(page);
  // Holds the first tap's question to the server, so that the item can change while that tap is
  // still being dealt with.
  shop.holdCall(status);
  await page.touchscreen.tap(...place);
  // The request must have left before the item changes; otherwise the tap would not belong to the
  // earlier item.
  await expect.poll(() => shop.receivedCalls(status).length).toBeGreaterThan(0);
  shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });
  shop.setTvInstalments({ count: 0 });
  await expect(page.getByText(/^This item is no longer on air/)).toBeVisible();
  shop.releaseCalls();

  // These taps fall 1300 and 1950 ms after the change, and neither may order. Only after a pause
  // of 2500 ms without taps is the next one, at 4450 ms, taken as meant for the new item.
  for (const gap of [1300, 650]) {
    await page.clock.runFor(gap);
    await page.touchscreen.tap(...place);
  }
  await page.clock.runFor(2500);
  expect(bodiesOf(shop, ORDER)).toEqual([]);
  await page.touchscreen.tap(...place);
  await expect.poll(() => bodiesOf(shop, ORDER)).toHaveLength(1);
});

test('what is still on air takes the first key after a visit to another page', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  shop.setTvPrice({ price: 12.5 });
  await expect(words(page, '$12.50')).toBeVisible();
  await tab(page, 'Home').click();
  await tab(page, 'Live TV').click();
  await expect(buyButton(page, 'Add To Cart')).toBeEnabled();
  // Coming back must not count as a new item that has to be read first. The key follows as soon as
  // the button is enabled, and one cart call has to arrive.
  await buyButton(page, 'Add To Cart').press('Enter');
  await expect.poll(() => shop.receivedCalls(CART)).toHaveLength(1);
});

test('the next item goes on air under the payment sheet', async ({ page, shop, openApp }) => {
  const before = orderCount(shop);
  await openApp('/livetv', { as: 'complete' });
  await tuneIn(page, shop);
  await pick(page, 'Black');
  await buyButton(page, 'Fast Buy').click();
  await expect(button(page, 'Done')).toBeVisible();

  // Replaces the item while its payment is open. The sheet must close with a notice, and the
  // pickers go too, because the new item has no options.
  shop.putOnAir({ sku: TV_ITEMS.oneSku.sku });

  await expect(page.getByText(/nothing was ordered/)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(buyButton(page, 'Fast Buy')).toBeEnabled();
  await expect(button(page, /^Option, /)).toHaveCount(0);
  expect(orderCount(shop)).toBe(before);
});

test('"Buy All" of one level goes into the cart as its members', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/livetv');
  await pick(page, 'Buy All');
  await buyButton(page, 'Add To Cart').click();

  await expect(page).toHaveURL('/Cart');
  // One call carries three entries, each member with its own product ID and a quantity of one,
  // instead of a single entry for the set.
  expect(bodiesOf(shop, CART)).toEqual([
    ['Navy', 'Black', 'Cognac'].map((label) => ({ productId: skuOf(shop, label), quantity: 1 })),
  ]);
});

for (const way of ['finger', 'keyboard']) {
  test(`a choice that costs more is bought at once by ${way}`, async ({ page, shop, openApp }) => {
    if (way === 'keyboard') onlyInBrowser(page);
    await page.clock.install();
    await openApp('/livetv', { as: 'complete' });
    await tuneIn(page, shop);
    // Measured before the sheet with the options opens, because the finger will return to this
    // point after the sheet has closed.
    const fastBuy = await placeOf(buyButton(page, 'Fast Buy'));
    await button(page, /^Option, /).click();
    const buyAll = await placeOf(radio(page, /^Buy All/));
    await pauseClock(page);
    await page.touchscreen.tap(...buyAll);
    await expect(button(page, /^Option, Buy All/)).toBeVisible();
    // Shorter than the 900 ms at which a tap after an announced price rise is refused. Here the
    // customer caused the higher price, so the purchase must go ahead without that wait.
    await page.clock.runFor(700);

    if (way === 'finger') await page.touchscreen.tap(...fastBuy);
    else await buyButton(page, 'Fast Buy').press('Enter');
    await expect(button(page, 'Done')).toBeVisible();
  });
}

test('"Buy All" of two levels is ordered in one size', async ({ page, shop, openApp }) => {
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  // The members are the products in Size M except the "Buy All" entry itself, and their IDs must
  // be sent in this order.
  const inSize = shop
    .onAir()
    .products.filter(({ attributes }) => attributes[0] !== 'Buy All' && attributes[1] === 'Size M');
  await openApp('/livetv', { as: 'complete' });
  await pick(page, 'Buy All', 'Size M');
  await buyButton(page, 'Fast Buy').click();
  await button(page, 'Done').click();

  await expect(page).toHaveURL('/OrderConfirmation');
  // For a set, productId is a list and isStavio is false, whereas a single item sends one ID and
  // true. toMatchObject leaves the other fields of the body unchecked.
  expect(bodiesOf(shop, ORDER)).toMatchObject([
    { productId: inSize.map(({ ID }) => ID), quantity: 1, isBuyAll: true, isStavio: false },
  ]);
});

test('the home card follows the channel, keeps its height and sells', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  // Both places at one moment, because the rows above can still move the card.
  const cardHeight = async () =>
    page
      .getByTestId('on-air-buttons')
      .evaluate(
        (buy, title) =>
          Math.round(buy.getBoundingClientRect().y - title!.getBoundingClientRect().y),
        await words(page, 'Currently On Air').elementHandle(),
      );
  await openApp('/', { as: 'complete' });
  await tuneIn(page, shop);
  // The distance from the title to the buttons, in whole pixels, serves as the height to compare
  // with.
  const height = await cardHeight();

  // Keeps the new item's record from arriving, so the card stays between two items. It must not
  // sell then, nor change its height.
  shop.holdCall(RECORD);
  shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
  await expect(buyButton(page, 'Fast Buy')).toBeDisabled();
  expect(await cardHeight()).toBe(height);
  shop.releaseCalls();

  await expect(button(page, /^Choice, /)).toBeVisible();
  await pick(page, 'Terracotta', 'Size S');
  await buyButton(page, 'Fast Buy').click();
  await button(page, 'Done').click();

  await expect(page).toHaveURL('/OrderConfirmation');
  expect(bodiesOf(shop, ORDER)).toMatchObject([{ productId: skuOf(shop, 'Terracotta', 'Size S') }]);
});

test("a guest's message, by way of the terms page", async ({ page, shop, openApp }) => {
  const contact = field(page, 'Email Address / Phone Number');
  await openApp('/livetv');
  await field(page, 'Enter Message...').fill('Is It Real Leather?');
  await button(page, 'Send').click();
  await contact.fill('guest@example.com');
  await page.getByRole('link', { name: 'T&C' }).click();
  await button(page, 'Back').click();

  // The address was typed before leaving for the terms, so the sheet must have kept it while
  // another page was shown.
  await expect(contact).toHaveValue('guest@example.com');
  await button(page, 'Done').click();

  await expect(page.getByText(/on its way to the host/)).toBeVisible();
  await expect(field(page, 'Enter Message...')).toHaveValue('');
  expect(bodiesOf(shop, HOST)).toEqual([
    { userComments: 'Is It Real Leather?', customerEmailAddress: 'guest@example.com' },
  ]);
});

test('without the player, the page begins in full view', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/livetv');
  const productView = page.getByRole('switch', { name: 'Switch to Product View' });
  await productView.click();
  await expect(page.locator('video').filter({ visible: true })).toHaveCount(0);
  // Removing the video must not leave the page scrolled: the switch has to stay almost wholly in
  // view.
  await expect(productView).toBeInViewport({ ratio: 0.95 });
});

test('full screen and back', async ({ page, openApp }) => {
  onlyInBrowser(page);
  // Filtered because the page can also hold a video that is not visible, and the property checks
  // need exactly one element.
  const video = page.locator('video').filter({ visible: true });
  await openApp('/livetv');
  await expect(button(page, 'Pause')).toBeVisible();
  await button(page, 'Full screen').click();

  await expect(button(page, 'Leave full screen')).toBeVisible();
  // Sound belongs to full screen only. On the way back the video must be muted again and still be
  // playing.
  await expect(video).toHaveJSProperty('muted', false);
  await button(page, 'Leave full screen').click();

  await expect(chosenTab(page)).toHaveText('Live TV');
  await expect(video).toHaveJSProperty('muted', true);
  await expect(video).toHaveJSProperty('paused', false);

  // Entered a second time to show that Escape leaves full screen just as the button does.
  await button(page, 'Full screen').click();
  await expect(button(page, 'Leave full screen')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(chosenTab(page)).toHaveText('Live TV');
});

test('a failing stream can be started again, and the item still sells', async ({
  page,
  shop,
  openApp,
}) => {
  // Set before the page opens, so the very first attempt to play fails. The item must still be for
  // sale without a picture.
  shop.failCall({ path: '/Content/*', status: 503 });
  await openApp('/livetv');
  await expect(words(page, "We couldn't play this video.")).toBeVisible();
  await expect(buyButton(page, 'Add To Cart')).toBeEnabled();

  // The fault has to be gone before Try Again, or the new attempt would fail as well.
  shop.clearFaults();
  await button(page, 'Try Again').click();
  await expect(button(page, 'Pause')).toBeVisible();
});

test('a stream that a lost connection has stopped goes on by itself', async ({
  page,
  shop,
  openApp,
}) => {
  shop.failCall({ path: '/Content/*', status: 503 });
  await openApp('/livetv');
  await expect(words(page, "We couldn't play this video.")).toBeVisible();
  await setOnline(page, false);
  // Waits until the app has noticed the loss, so that the later return of the connection is a
  // change it can react to.
  await expect(page.getByRole('dialog', { name: 'No Internet Connection' })).toBeVisible();

  // Cleared while still offline, so coming online is what restarts the stream; nobody presses Try
  // Again.
  shop.clearFaults();
  await setOnline(page, true);
  await expect(button(page, 'Pause')).toBeVisible();
});

test('a product on the streaming page opens in the app', async ({ page, openApp }) => {
  await openApp('/LiveStreaming');
  // In a browser the streaming page sits in a frame of the app, so its contents are reached
  // through that frame, and its own header must be hidden there.
  if (inBrowser(page)) {
    const streamingPage = page.getByTitle('Live streaming').contentFrame();
    await expect(streamingPage.getByText('From the show')).toBeVisible();
    await expect(page.getByLabel('Loading')).toHaveCount(0);
    await expect(streamingPage.locator('header')).toBeHidden();
  }
  // The link is recognised by a price in its text, a dollar sign followed by a digit, and must
  // lead to a product page whose address ends in a number.
  await followWebLink(page, /\$\d/);
  await expect(page).toHaveURL(/\/p\/\d+$/);
});
