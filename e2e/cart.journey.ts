/*
 * Runs the cart and the auction cart end to end against a shop that the tests control. A test
 * first puts its state into `shop`, then opens the app as one of the shop's customers, acts
 * through roles and accessible names, and compares the page with what the shop itself holds or has
 * received. Faults such as held or failing calls are set just before the action they are meant
 * for, and `clearFaults` lets the held ones go on.
 */
import type { AuctionCartLine } from '@/foundation/records/cart';
import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { notable } from '../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { button, field, words } from './support/controls.ts';
import { hammer } from './support/hammer.ts';
import { storedTexts } from './support/insideApp.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { followWebLink } from './support/phone.ts';
import { logIn } from './support/signIn.ts';

const UPDATE = '/api/v1/cart/update';
const CREATE_ORDER = '/api/v1/placeorder/paypal/createOrder';
const { plain: earrings, withInstalments: pendant, buyMoreSaveMore: candle } = notable;

const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const amountDue = (page: Page) => button(page, /View Details/);
/**
 * Cart lines repeat the same button names, so a button is looked up inside the group that bears
 * its product's name.
 */
const control = (page: Page, product: { name: string }, name: string) =>
  group(page, product.name).getByRole('button', { name, exact: true });

test('quick taps on a slow network each count once, and the totals are those of the shop', async ({
  page,
  shop,
  openApp,
}) => {
  for (const { sku } of [earrings, pendant, candle]) shop.putInCart({ customer: 'pin', sku });
  await openApp('/cart', { as: 'pin' });
  await expect(button(page, 'Secure Checkout')).toBeEnabled();

  // While updates are held no answer comes back, so the taps that follow all fall into the time
  // when earlier changes are still pending.
  shop.holdCall({ path: UPDATE });
  await hammer(control(page, earrings, 'Increase quantity'), 3);
  await group(page, pendant.name)
    .getByRole('radio', { name: /Stavio/ })
    .click();
  await control(page, pendant, 'Increase quantity').click();
  await control(page, candle, 'Remove').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  // With changes on their way the amount is not settled, so both ways to pay must be locked.
  await expect(button(page, 'Secure Checkout')).toBeDisabled();
  await expect(button(page, 'Express PayPal')).toBeDisabled();

  shop.clearFaults();
  await expect(group(page, candle.name)).toBeHidden();
  await expect(words(page, '6 Items')).toBeVisible();

  // Three taps take the earrings from 1 to 4, one tap takes the pendant from 1 to 2, and the
  // candle is gone: 4 + 2 gives the 6 items above.
  const { products, orderSummary } = shop.cart({ customer: 'pin' });
  expect(products).toMatchObject([
    { quantity: 4, isSvEntry: false },
    { quantity: 2, isSvEntry: true },
  ]);
  // Six changes were made above, yet just three calls may arrive here, so quick changes have to be
  // merged instead of sent one by one.
  expect(shop.receivedCalls({ path: UPDATE })).toHaveLength(3);
  await expect(amountDue(page)).toContainText(`$${orderSummary.fullPayableAmount}`);
  // A line paid in instalments removes the express button altogether, rather than leaving it
  // disabled.
  await expect(button(page, 'Express PayPal')).toBeHidden();
  await amountDue(page).click();
  await expect(words(page, orderSummary.formattedTotalPrice)).toBeInViewport();
  await expect(words(page, "Today's Payment")).toBeInViewport();
});

test('a coupon is refused, accepted and removed', async ({ page, shop, openApp }) => {
  // On so small a screen the message can lie outside the view, which gives the viewport check
  // below its meaning.
  if (inBrowser(page)) await page.setViewportSize({ width: 360, height: 640 });
  shop.putInCart({ customer: 'pin', sku: earrings.sku });
  await openApp('/cart', { as: 'pin' });
  const code = field(page, 'Enter Promo Code');

  await code.fill('nonsense');
  // It counts without "Apply", and the reason comes into view.
  if (inBrowser(page)) await page.mouse.wheel(0, -2000);
  await button(page, 'Secure Checkout').click();
  await expect(words(page, 'This promo code is not valid.')).toBeInViewport({ ratio: 1 });
  await expect(code).toHaveValue('nonsense');

  // Spaces and capitals do not matter: ' Sparkle10 ' is accepted and shown as 'sparkle10'. From
  // then on the field is locked until the code is removed.
  await code.fill(' Sparkle10 ');
  await code.press('Enter');
  await expect(words(page, 'You save 10% on this order')).toBeVisible();
  await button(page, 'YAY!').click();
  await expect(code).toHaveValue('sparkle10');
  await expect(code).not.toBeEditable();
  // The amount falls by 2.17 from 27.63, less than a tenth of it (2.76), so this figure cannot be
  // worked out as 90% of the amount due.
  await expect(amountDue(page)).toContainText('$25.46');

  await button(page, 'Remove Promo Code').click();
  await expect(words(page, 'Promo code removed.')).toBeVisible();
  await expect(code).toHaveValue('');
  await expect(amountDue(page)).toContainText('$27.63');
});

test('"Saved for Later" grows as it is swiped, and follows every move', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/cart', { as: 'fullCart' });
  const cards = group(page, 'Saved for Later').getByRole('button', { name: /^Move to Wishlist/ });
  // Scrolling to the last card may load more cards, which makes another one the last. The pair is
  // therefore repeated until the count holds, and the short timeout lets a card that vanishes
  // meanwhile lead to a new try.
  const expectAtEnd = (count: number) =>
    expect(async () => {
      await cards.last().scrollIntoViewIfNeeded({ timeout: 1000 });
      expect(await cards.count()).toBe(count);
    }).toPass();

  await expect(cards).toHaveCount(5);
  await cards.first().hover();
  // The hover has brought the card into view, so `y` is a position in the viewport that the raw
  // mouse moves can use.
  const { y } = (await cards.first().boundingBox())!;
  // One pass drags 350 pixels to the left. The seventh card is not among the first five, so it can
  // appear only after more have been loaded.
  await expect(async () => {
    await page.mouse.move(370, y);
    await page.mouse.down();
    await page.mouse.move(20, y, { steps: 8 });
    await page.mouse.up();
    await expect(cards.nth(6)).toBeInViewport({ timeout: 500 });
  }).toPass();
  // A drag that starts on a card must not count as a tap that leads away.
  await expect(page).toHaveURL(/cart/i);

  await button(page, /^Move to Cart/)
    .last()
    .click();
  await expect(words(page, '6 Items')).toBeVisible();
  // Seven were saved, one has moved to the cart. Saving the earrings below makes it seven again,
  // with the newest in front.
  await expectAtEnd(6);

  await control(page, earrings, 'Remove').click();
  await button(page, 'Save for Later').click();
  await expect(cards.first()).toHaveAccessibleName(`Move to Wishlist, ${earrings.name}`);
  await expectAtEnd(7);
  // Seven items fit into two pages of five, so this call must not go out, although items have
  // moved in and out since the first load.
  expect(shop.receivedCalls({ path: '*/getSaveForLater?pageSize=5&pageIndex=2' })).toEqual([]);
});

test('only the ticked wins go to the checkout', async ({ page, shop, openApp }) => {
  const [unticked, ...others] = shop.auctionCart({ customer: 'complete' }).products;
  await openApp('/auction-cart', { as: 'complete' });
  // The wins start out ticked, so this click takes the first one out and "Select All" no longer
  // applies.
  await page.getByRole('checkbox', { name: unticked?.product.name }).click();

  await expect(page.getByRole('checkbox', { name: 'Select All' })).not.toBeChecked();
  const total = others.reduce((sum, line) => sum + Number(line.totalPrice.value), 0);
  await expect(button(page, /2 Items/)).toContainText(`$${total}`);
  await button(page, 'Secure Checkout').click();

  await expect(page).toHaveURL(/\/PaymentOrder/);
  // The choice reaches the checkout through this stored text. It has to hold the complete lines in
  // their order, not just their identifiers.
  const { selectDataSkuData = '' } = await storedTexts(page);
  expect(JSON.parse(selectDataSkuData) as AuctionCartLine[]).toEqual(others);
});

test('Express PayPal fails, is cancelled, is closed and is approved', async ({
  page,
  shop,
  openApp,
}) => {
  shop.putInCart({ customer: 'pin', sku: earrings.sku });
  await openApp('/cart', { as: 'pin' });
  const payPal = button(page, 'Express PayPal');
  const approval = page.getByRole('dialog', { name: 'PayPal' });

  // The failure is used up by one call, so the next tap gets through.
  shop.failCall({ path: CREATE_ORDER, status: 500, times: 1 });
  await payPal.click();
  await expect(words(page, AlertMessage.ServiceOff)).toBeVisible();

  shop.holdCall({ path: CREATE_ORDER });
  await hammer(payPal, 2);
  await expect(control(page, earrings, 'Increase quantity')).toBeDisabled();
  await expect(button(page, 'Secure Checkout')).toBeDisabled();
  shop.clearFaults();
  await followWebLink(page, 'Cancel');
  await expect(approval).toBeHidden();
  // The failed attempt left no PayPal order and the two quick taps made just one.
  expect(shop.payPalOrders()).toMatchObject([{ amount: 27.63 }]);

  await payPal.click();
  await button(page, 'Closed').click();
  await expect(page).toHaveURL('/Cart');

  await payPal.click();
  await followWebLink(page, 'Approve');
  await expect(page).toHaveURL('/PaymentOrder');
});

test('a session that ends on the cart leaves nothing for the next customer', async ({
  page,
  shop,
  openApp,
}) => {
  shop.putInCart({ customer: 'complete', sku: candle.sku });
  await openApp('/cart', { as: 'fullCart' });
  await expect(group(page, 'Saved for Later')).toBeVisible();
  // The applied code has to go first, because the field takes no text while a code is in force.
  await button(page, 'Remove Promo Code').click();
  await expect(button(page, 'Apply Promo Code')).toBeVisible();
  await field(page, 'Enter Promo Code').fill('private');

  // The page does not notice this by itself. The tap below makes the call that finds the session
  // ended and leads to the login.
  shop.endSessions({ customer: 'fullCart' });
  await control(page, earrings, 'Increase quantity').click();
  await logIn(page, ACCOUNTS.complete);

  // Waiting for the new customer's own item comes first: the checks for hidden groups would also
  // pass on a page that has not loaded yet.
  await expect(group(page, candle.name)).toBeVisible();
  await expect(group(page, earrings.name)).toBeHidden();
  await expect(group(page, 'Saved for Later')).toBeHidden();
  await expect(field(page, 'Enter Promo Code')).toHaveValue('');
});

test('the checkout leads to the sold-out line that bars it', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp('/cart', { as: 'fullCart' });
  const soldOut = group(page, notable.outOfStock.name);
  // This is the precondition: if the line were in view from the start, the last check would prove
  // nothing about the scrolling.
  await expect(soldOut).not.toBeInViewport();
  await button(page, 'Secure Checkout').click();
  await expect(soldOut.getByRole('button', { name: 'Remove' })).toBeInViewport();
});
