import { notable } from '../shop/catalogue/notable.ts';
import { GIFT_CARDS } from '../shop/seed/giftCards.ts';
import { button, field, radio, words } from './support/controls.ts';
import { choose, fillIn } from './support/forms.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Page } from './support/page.ts';
import { cardNumberPattern, cvvPattern, watchForSecrets } from './support/secrets.ts';

const PASSWORD = 'Glimmer42';
const CARD_NUMBER = '378282246310005';
// No time or amount begins with a zero, and the pattern skips parts of ids and tokens.
const CVV = '0731';

const dollars = (amount: number) => `$${amount.toFixed(2)}`;

async function findAndAddToCart(page: Page, { genericName }: { genericName: string }) {
  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill(genericName);
  await page.keyboard.press('Enter');
  await button(page, new RegExp(`${genericName}.*\\$\\d`)).click();
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
}

test('a guest buys by card, gets an account and cancels, and no secret is left anywhere', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const secrets = await watchForSecrets(page);
  await openApp();
  await findAndAddToCart(page, notable.plain);
  await button(page, 'Secure Checkout').click();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();

  await button(page, 'Add New Address, Shipping').click();
  await fillIn(page, { 'First Name': 'Ada', 'Last Name': 'Byron', 'Street Address': '1 Elm St' });
  await fillIn(page, { ZIP: '78704', City: 'Austin', STATE: 'TX' });
  await button(page, 'Done').click();
  await page.getByRole('checkbox', { name: 'Same as Shipping Address' }).click();

  await radio(page, 'Credit Card').click();
  await fillIn(page, { 'Name on Card': 'Ada Byron', 'Card Number': CARD_NUMBER });
  await choose(page, /^Month/, '11');
  await choose(page, /^Year/, '2061');
  await page.getByLabel('CVV', { exact: true }).fill(CVV);
  await button(page, 'Done').click();
  await expect(words(page, 'Paying with Amex ending in 0005')).toBeVisible();

  await page.getByRole('checkbox', { name: 'Create Account' }).click();
  await fillIn(page, { 'First Name': 'Ada', 'Last Name': 'Byron' });
  await fillIn(page, { Password: PASSWORD, 'Confirm Password': PASSWORD });

  // A failure carries its request into the store and the analytics, if anything does.
  shop.failCall({ path: '/api/v1/placeorder', status: 400, message: 'Declined.', times: 1 });
  await button(page, 'Place Order').click();
  await expect(words(page, 'Declined.')).toBeVisible();
  await secrets.readStore();

  const amountShown = await button(page, /View Details/).innerText();
  await button(page, 'Place Order').click();
  await expect(words(page, 'YAY! Order Placed')).toBeVisible();
  await secrets.readStore();
  expect(shop.newOrders()).toMatchObject([{ paidWith: '0005', shipsTo: '1 Elm St' }]);
  const { orderNumber, total } = shop.newOrders()[0]!;
  expect(amountShown).toContain(dollars(total));

  await button(page, 'Continue Shopping').click();
  await button(page, 'Menu').click();
  await expect(page.getByRole('heading', { name: 'Hello, Ada' })).toBeVisible();
  await button(page, /Order History/i).click();
  const order = page.getByTestId(`order ${orderNumber}`);
  await order.getByRole('button').click();
  await button(page, 'Cancel Order').click();
  await radio(page, 'Change my mind').click();
  await button(page, 'Done').click();
  await expect(words(page, 'Cancelled')).toBeVisible();
  await button(page, 'Back').click();
  await expect(order).toContainText('Cancelled');
  await secrets.readStore();

  const cardRequests = ['body of /api/v1/wallet/add', 'body of /api/v1/placeorder'];
  expect(secrets.placesOf(cardNumberPattern(CARD_NUMBER))).toEqual(cardRequests);
  expect(secrets.placesOf(cvvPattern(CVV))).toEqual(cardRequests);
  expect(secrets.placesOf(new RegExp(PASSWORD))).toEqual(['body of /api/v1/placeorder']);

  // What is no secret does turn up, so the watch is not blind.
  expect(secrets.placesOf(/ada@example\.com/)).toContain('storage emailId');
  expect(secrets.placesOf(new RegExp(orderNumber))).toEqual(
    expect.arrayContaining(['journal', 'store', 'storage data']),
  );
  expect(secrets.placesOf(new RegExp(notable.plain.sku))).toContain('URL');
});

test('a gift card becomes store credit, which pays for part of an order', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const secrets = await watchForSecrets(page);
  await openApp('/', { as: 'pin' });
  await button(page, 'Menu').click();
  await button(page, 'Gift Card').click();
  await button(page, 'Redeem Gift Card').click();
  await field(page, 'Enter Your Gift Card Number or Code').fill(GIFT_CARDS.fifty.number);
  await field(page, 'Enter Your Gift Card PIN').fill(GIFT_CARDS.fifty.pin);
  await button(page, 'Redeem Now').click();
  await expect(words(page, 'Congratulation! Card Redeemed Successfully')).toBeVisible();
  await secrets.readStore();
  await button(page, 'Check Your Balance').click();
  await expect(words(page, '$50.00')).toBeVisible();
  for (const title of ['Store Credit', 'Redeem Gift Card', 'Gift Card']) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    await button(page, 'Back').click();
  }

  await findAndAddToCart(page, notable.plain);
  await expect(words(page, 'Credit Available $50.00')).toBeVisible();
  const amountDue = button(page, /View Details/);
  const fullPrice = shop.cart({ customer: 'pin' }).orderSummary.totalPrice;
  const rest = dollars(Number(fullPrice) - 12.5);
  await field(page, 'Enter Amount').fill('12.5');
  await button(page, 'Apply Store Credit').click();
  await expect(words(page, '$12.50 Store credit applied!')).toBeVisible();

  await button(page, 'Secure Checkout').click();
  await expect(button(page, 'Place Order')).toBeEnabled();
  await expect(amountDue).toContainText(rest);
  await button(page, 'Place Order').click();
  for (const text of ['YAY! Order Placed', 'Store Credit Used', '$12.50', rest]) {
    await expect(words(page, text)).toBeVisible();
  }
  expect(shop.newOrders().map(({ total }) => dollars(total))).toEqual([rest]);

  await button(page, 'Continue Shopping').click();
  await button(page, 'Menu').click();
  await button(page, /My Account/).click();
  await button(page, 'Store Credit').click();
  await expect(words(page, '$37.50')).toBeVisible();

  for (const secret of [GIFT_CARDS.fifty.number, GIFT_CARDS.fifty.pin]) {
    expect(secrets.placesOf(new RegExp(secret))).toEqual(['body of /api/v1/credits/redeem']);
  }
});
