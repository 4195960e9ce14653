/*
 * Buys from product and auction pages: sets and several units through the cart, single pieces by
 * Fast Buy or Buy Now. The tests compare what the page says with the calls, orders and cart pieces
 * on the shop's side, because a purchase made twice may look right on screen. Fast Buy first asks
 * for its status and then places the order; some products show a payment sheet in between, others
 * order at once. Many tests hold a call or lose its response, then tap, reload or sign in again,
 * and expect no second purchase.
 */
import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { notable, rubySuite } from '../shop/catalogue/notable.ts';
import type { Product, Variant } from '../shop/catalogue/product.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { button, radio, words } from './support/controls.ts';
import { drum, hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, type Page } from './support/page.ts';
import { logIn } from './support/signIn.ts';

/**
 * Counting the two calls apart tells a tap that merely started Fast Buy from one that ordered.
 */
const STATUS = { path: '/api/v1/profile/fastbuy' };
const ORDER = { path: '/api/v1/placeorder/fastbuy' };

/**
 * The page itself can have a radio of the same name, such as a size, so the search stays inside
 * the dialog. The exact name keeps 'Size L' from matching 'Size L (SOLD OUT)'.
 */
const inSheet = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('radio', { name, exact: true });

/**
 * A choice left out must be absent from the variant too: `{ size: '8' }` finds a variant without a
 * colour, not one in some colour. The result is an empty string if none fits.
 */
const skuOf = ({ variants }: Product, { color, size }: Variant['choices']) =>
  variants.find(({ choices }) => choices.color === color && choices.size === size)?.sku ?? '';

test('a set goes into the cart in the chosen size, with its discount', async ({
  page,
  shop,
  openApp,
}) => {
  const [ring, pendant, earrings] = rubySuite.members as [Product, Product, Product];
  await openApp(`/p/${ring.sku}`);
  const amounts = button(page, /^Buy all items:/);
  // The three pieces cost 459.97, and 15% off gives 390.97.
  await expect(amounts).toHaveText(/\$390\.97\$459\.97Save Extra 15%/);
  await amounts.click();

  await page.getByRole('checkbox', { name: pendant.name }).click();
  // Without the pendant the full 309.98 is due. The pattern ends after the amount, so neither an
  // old price nor a saving may follow it.
  await expect(amounts).toHaveText(/\$309\.98$/);
  await page.getByRole('checkbox', { name: pendant.name }).click();
  await button(page, /^Size of Amara/).click();
  await inSheet(page, '8').click();
  await button(page, 'Done').click();
  await expect(amounts).toContainText('Save Extra 15%');
  await button(page, 'Add To Cart: Frequently Bought Together').click();

  await expect(button(page, 'Cart, 3 items')).toBeVisible();
  // One call carries the whole set. The ring goes by the sku of size 8, the others by their own,
  // and each line names the set.
  expect(shop.receivedCalls({ path: '/api/v1/cart/add' }).map(({ body }) => body)).toEqual([
    [skuOf(ring, { size: '8' }), pendant.sku, earrings.sku].map((productId) => ({
      productId,
      quantity: 1,
      productSetID: rubySuite.id,
    })),
  ]);
});

test('buy more, save more: each unit in its own colour and size', async ({
  page,
  shop,
  openApp,
}) => {
  const dress = notable.buyMoreByColourAndSize;
  // Forest in L is sold out before the page opens, while Black in L stays on sale, so the second
  // unit can take the size that the first cannot.
  shop.sellOut({ sku: skuOf(dress, { color: 'Forest', size: 'L' }) });
  await openApp(`/p/${dress.sku}`);
  await radio(page, /^BUY 2/).click();
  await button(page, /^Option of item 1/).click();
  await inSheet(page, 'Forest').click();
  await button(page, /^Option of item 2/).click();
  await inSheet(page, 'Black').click();
  await button(page, /^Size of item 2/).click();
  await inSheet(page, 'Size L').click();

  await button(page, /^Add To Cart: BUY 2/).click();
  // The first unit still lacks a size, so this tap must bring one message and send nothing.
  await expect(page.getByText('Please Select The Variants And Size')).toHaveCount(1);
  await button(page, /^Size of item 1/).click();
  await expect(inSheet(page, 'Size L (SOLD OUT)')).toBeDisabled();
  await inSheet(page, 'Size M').click();
  await button(page, /^Add To Cart: BUY 2/).click();

  await expect(button(page, 'Cart, 2 items')).toBeVisible();
  // A single call in the list also proves that the incomplete tap before it sent none.
  expect(shop.receivedCalls({ path: '/api/v1/cart/add' }).map(({ body }) => body)).toEqual([
    [
      { productId: skuOf(dress, { color: 'Forest', size: 'M' }), quantity: 1 },
      { productId: skuOf(dress, { color: 'Black', size: 'L' }), quantity: 1 },
    ],
  ]);
});

test('Fast Buy with one payment, and then with Stavio', async ({ page, shop, openApp }) => {
  const ring = notable.withVideo;
  await openApp(`/p/${ring.sku}`, { as: 'complete' });
  await radio(page, '8').click();
  await button(page, 'Increase quantity').click();
  await button(page, 'Fast Buy').click();
  // Two rings at 189.99 make 379.98.
  await expect(radio(page, /^1 Payment of \$379\.98/)).toBeChecked();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/OrderConfirmation');

  await page.goto(`/p/${notable.withTextAmounts.sku}`);
  await button(page, 'Fast Buy').click();
  await expect(radio(page, '1 Payment of $1,299.00')).toBeChecked();
  // A fifth of 1299 is 259.8. The pattern is open at the end, so 259.80 passes as well.
  await radio(page, /^5 X \$259\.8/).click();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/OrderConfirmation');

  // The newest order comes first, so the one in instalments leads. The price is that of one unit:
  // 189.99 for the two rings, not 379.98.
  expect(shop.newOrders().map(({ lines }) => lines)).toEqual([
    [{ sku: notable.withTextAmounts.sku, quantity: 1, price: 1299, inInstalments: true }],
    [{ sku: skuOf(ring, { size: '8' }), quantity: 2, price: 189.99, inInstalments: false }],
  ]);
});

test('Fast Buy that is not enabled leads to its settings', async ({ page, shop, openApp }) => {
  shop.setFastBuy({ customer: 'complete', on: false });
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  await button(page, 'Fast Buy').click();
  await expect(page.getByText('Enable Fast Buy to use this feature.')).toBeVisible();
  await button(page, 'Enable Now').click();
  await expect(page).toHaveURL('/FastBuy');

  // Fast Buy is switched on in the shop, not on the settings page, so the product page must pick
  // up the change on return. Its sheet must not come back either.
  shop.setFastBuy({ customer: 'complete', on: true });
  await page.goBack();
  await expect(button(page, 'Fast Buy')).toBeEnabled();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(shop.receivedCalls(ORDER)).toEqual([]);
});

test('impatient taps on a slow network make one order', async ({ page, shop, openApp }) => {
  await openApp(`/p/${notable.withInstalments.sku}`, { as: 'complete' });
  // While the status is held, the page has no answer yet, and the further taps test that none of
  // them asks again.
  shop.holdCall(STATUS);
  await hammer(button(page, 'Fast Buy'));
  await expect.poll(() => shop.receivedCalls(STATUS)).toHaveLength(1);
  shop.clearFaults();

  shop.holdCall(ORDER);
  await hammer(button(page, 'Done'));
  await expect.poll(() => shop.receivedCalls(ORDER)).toHaveLength(1);
  // The keyboard must neither confirm the order again nor dismiss the loader while the order is
  // held.
  if (inBrowser(page)) {
    await page.keyboard.press('Enter');
    await page.keyboard.press('Escape');
  }
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  shop.clearFaults();

  await expect(page).toHaveURL('/OrderConfirmation');
  // The polls above pass as soon as one call is there. Counting again at the end catches a second
  // one that came later.
  expect(shop.receivedCalls(STATUS)).toHaveLength(1);
  expect(shop.newOrders()).toHaveLength(1);
});

test('taps meant for Fast Buy do not confirm its payment sheet', async ({
  page,
  shop,
  openApp,
}) => {
  await page.clock.install();
  await openApp(`/p/${notable.withTextAmounts.sku}`, { as: 'complete' });
  // The drumming goes on after the sheet has opened, where a tap on Done would order with the one
  // payment chosen at first.
  await drum(button(page, 'Fast Buy'), 15);

  await radio(page, /^5 X/).click();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/OrderConfirmation');
  // The single order is the one in instalments, so no earlier tap had confirmed the sheet.
  expect(shop.receivedCalls(ORDER)).toMatchObject([{ body: { isStavio: true } }]);
});

test("a double tap on a sheet's button does not reach Fast Buy beneath it", async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.withVideo.sku}`, { as: 'complete' });
  await button(page, /^Buy all items:/).click();
  await button(page, /^Size of Amara/).click();
  // The first tap closes the sheet, so the second falls on what lies beneath.
  await hammer(button(page, 'Done'), 2);

  // A trial click waits until the button could be tapped but does not tap it. The count is thus
  // taken after the sheet has gone, and the check itself starts no Fast Buy.
  await button(page, 'Fast Buy').click({ trial: true });
  expect(shop.receivedCalls(STATUS)).toEqual([]);
});

test("the browser's Back closes a sheet, also on the first page, and waits for a loader", async ({
  page,
  shop,
  openApp,
}) => {
  test.skip(page.phone?.system === 'ios', 'iOS has no such key');
  const sheet = page.getByRole('dialog');
  const loader = page.getByRole('progressbar', { name: 'Loading' });
  const { sku } = notable.withTextAmounts;
  await openApp(`/p/${sku}`, { as: 'complete' });
  await button(page, 'Fast Buy').click();
  await expect(sheet).toBeVisible();
  // The app was opened on this page, so Back has no earlier page of the app to go to and must just
  // close the sheet.
  await page.goBack();
  await expect(sheet).toBeHidden();

  await button(page, 'Search').click();
  await expect(page).toHaveURL('/Search');
  // Closing the sheet by Back must leave the history in order, so that Back from the search
  // returns to the product.
  await page.goBack();
  await expect(page).toHaveURL(/\/p\//);

  shop.holdCall(ORDER);
  await button(page, 'Fast Buy').click();
  await button(page, 'Done').click();
  await expect.poll(() => shop.receivedCalls(ORDER)).toHaveLength(1);
  // The order is on its way, so Back may neither leave the page nor take away the loader.
  await page.goBack();
  await expect(page).toHaveURL(/\/p\//);
  await expect(loader.last()).toBeVisible();
  shop.releaseCalls();
  await expect(page).toHaveURL('/OrderConfirmation');
});

test('a Fast Buy that was never confirmed is asked about before the next one', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  // The shop carries out the order but its answer is lost, so the page cannot know whether it was
  // placed.
  shop.loseResponse({ ...ORDER, times: 1 });
  await button(page, 'Fast Buy').click();
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeVisible();

  await button(page, 'Fast Buy').click();
  await expect(button(page, 'Place Order Again')).toBeVisible();
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeHidden();
  await button(page, 'My Orders').click();
  // The second tap led to the question and the orders, not to another purchase.
  expect(shop.newOrders()).toHaveLength(1);
  await expect(page.getByText(shop.newOrders()[0]!.orderNumber)).toBeVisible();
});

test('an unconfirmed Fast Buy is asked about after the session has ended', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  shop.loseResponse({ ...ORDER, times: 1 });
  await button(page, 'Fast Buy').click();
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeVisible();
  // Signing in again must not wipe out the memory of the unconfirmed order.
  shop.endSessions({ customer: 'complete' });
  await button(page, 'Fast Buy').click();
  await logIn(page);

  await button(page, 'Fast Buy').click();
  await expect(button(page, 'Place Order Again')).toBeVisible();
  expect(shop.newOrders()).toHaveLength(1);
});

test('a Fast Buy that seems to hang is asked about after the app was closed', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  shop.holdCall({ ...ORDER, times: 1 });
  await button(page, 'Fast Buy').click();
  // The held call has already made its order in the shop. Reloading before that could cut the
  // request off and leave nothing to ask about.
  await expect.poll(() => shop.newOrders()).toHaveLength(1);
  await page.reload();

  await button(page, 'Fast Buy').click();
  await expect(button(page, 'Place Order Again')).toBeVisible();
  expect(shop.newOrders()).toHaveLength(1);
});

test('who has bought a piece by Buy Now is asked before the next one, also after a restart', async ({
  page,
  shop,
  openApp,
}) => {
  // The account's cart may hold pieces already, so the tests compare with the number from before.
  const piecesInCart = () => shop.auctionCart({ customer: 'complete' }).products.length;
  const before = piecesInCart();
  await openApp(`/auction?auctionid=${AUCTIONS.withBuyNow}`, { as: 'complete' });
  await button(page, /^Buy Now for/).click();
  await expect(page.getByText(/^Congratulations!/)).toBeVisible();
  // The reload clears what the page held in memory, so the question has to rest on something that
  // outlasts it.
  await page.reload();

  await button(page, /^Buy Now for/).click();
  await expect(button(page, /^Buy Another for/)).toBeVisible();
  // One piece was added, so the second tap only asked.
  expect(piecesInCart()).toBe(before + 1);
});

test('a Buy Now that was never confirmed waits in the auction cart, once', async ({
  page,
  shop,
  openApp,
}) => {
  const piecesInCart = () => shop.auctionCart({ customer: 'complete' }).products.length;
  const before = piecesInCart();
  await openApp(`/auction?auctionid=${AUCTIONS.withBuyNow}`, { as: 'complete' });
  // The piece reaches the cart though the page gets no answer, so a blind second try would add
  // another.
  shop.loseResponse({ path: '/api/v1/bid/buyNow', times: 1 });
  await button(page, /^Buy Now for/).click();
  await button(page, 'Close').click();

  await button(page, /^Buy Now for/).click();
  await expect(button(page, /^Buy Another for/)).toBeVisible();
  await button(page, 'Pay Now').click();
  await expect(page).toHaveURL(/\/Cart/);
  // The cart was opened from the question, and it holds the one piece whose purchase was never
  // confirmed.
  expect(piecesInCart()).toBe(before + 1);
});
