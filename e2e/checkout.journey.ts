/*
 * Covers the way from the cart to the confirmed order: addresses, payment methods, gifts, store
 * credit, and what happens when a session, a response or a connection is lost. The helpers at the
 * top bring a customer to a checkout that is ready and read the amount once it is settled.
 * `expectOrder` then compares the confirmation with the shop's own list of new orders. Faults and
 * ended sessions are set up after the page has come to rest, so that they hit the intended call.
 * The later tests mostly check how long a choice lives and that one intention never becomes two
 * orders.
 */
import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { notable } from '../shop/catalogue/notable.ts';
import type { Control } from '../shop/control/createControl.ts';
import { button, field, radio, words } from './support/controls.ts';
import { choose, fillIn } from './support/forms.ts';
import { hammer } from './support/hammer.ts';
import { storedTexts } from './support/insideApp.ts';
import { expect, test } from './support/journey.ts';
import type { OpenApp } from './support/openApp.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { breakConnections, followWebLink, told } from './support/phone.ts';
import { logIn } from './support/signIn.ts';
import { listen } from './support/spoken.ts';

/**
 * The same filter serves for setting faults and for counting calls, so both speak of the same
 * requests.
 */
const ORDER = { path: '/api/v1/placeorder' };
const PASSWORD = 'Glimmer42';

const placeOrder = (page: Page) => button(page, 'Place Order');
const checkbox = (page: Page, name: string | RegExp) => page.getByRole('checkbox', { name });
const section = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

async function openCart(shop: Control, openApp: OpenApp) {
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
}

/**
 * This customer already has an address and a card, so the checkout can be ordered from without
 * further input. The wait makes sure that it has finished loading.
 */
async function openCheckout(page: Page, shop: Control, openApp: OpenApp) {
  await openCart(shop, openApp);
  await button(page, 'Secure Checkout').click();
  await expect(placeOrder(page)).toBeEnabled();
}

/** The amount beside "Place Order", once nothing is pending. */
async function amountDue(page: Page) {
  // The button is disabled while a change is pending, and the amount read then could be an old
  // one.
  await expect(placeOrder(page)).toBeEnabled();
  const text = await button(page, /View Details/).innerText();
  // Everything except digits and points is removed: '$1,204.50 View Details' gives 1204.5. The
  // label must therefore hold no other number.
  return Number(text.replace(/[^\d.]/g, ''));
}

/** The shop has taken exactly one order, and the page confirms it. */
async function expectOrder(page: Page, shop: Control, order: Record<string, unknown>) {
  await expect(page).toHaveURL('/OrderConfirmation');
  // Comparing with a list of one makes a second order fail the test. Within the order only the
  // given fields count.
  expect(shop.newOrders()).toMatchObject([order]);
  await expect(words(page, shop.newOrders()[0]!.orderNumber)).toBeVisible();
}

async function addShippingAddress(page: Page, { asDefault = true } = {}) {
  await button(page, 'Add New Address, Shipping').click();
  await fillIn(page, { 'First Name': 'Ada', 'Last Name': 'Byron', 'Street Address': 'Elm' });
  // Choosing a suggestion for 'Elm' fills in the rest of the address.
  await page.getByRole('menuitem').first().click();
  // The suggestion's details may arrive later, and "Done" before that would find the form
  // incomplete.
  await expect(field(page, 'City')).not.toHaveValue('');
  // The box starts out ticked, so a click clears it.
  if (!asDefault) await checkbox(page, 'Use as default').click();
  await button(page, 'Done').click();
}

async function enterCode(page: Page, shop: Control) {
  // The code is the last six characters of the subject. The mails are read at once, without
  // waiting, so callers wait for the code field first.
  await field(page, 'One-time code').fill(shop.mails()[0]!.subject.slice(-6));
  await button(page, 'Verify').click();
}

async function addCard(page: Page, number: string) {
  await radio(page, 'Credit Card').click();
  await fillIn(page, { 'Name on Card': 'Ada Byron', 'Card Number': number });
  await choose(page, /^Month/, '11');
  // The year has to lie in the future for the card to be accepted.
  await choose(page, /^Year/, '2061');
  await page.getByLabel('CVV', { exact: true }).fill('321');
  await button(page, 'Done').click();
}

test('a gift goes to another saved address, on another saved card', async ({
  page,
  shop,
  openApp,
}) => {
  await openCheckout(page, shop, openApp);
  await button(page, 'Change, Shipping').click();
  await radio(page, /Harbor View/).click();
  await button(page, 'Done').click();
  await expect(section(page, 'Shipping Address')).toContainText('52 Harbor View Drive, Apt 7');

  await radio(page, /^Buying for a loved one/).click();
  await expect(field(page, 'Gift Message')).toBeFocused();
  await field(page, 'Gift Message').fill('Happy Birthday');
  await button(page, 'Save Gift Message').click();
  await radio(page, /4444/).click();
  await expect(radio(page, /4444/)).toBeChecked();
  await button(page, /View Details/).click();
  await expect(words(page, 'Estimated Tax')).toBeInViewport();

  // The amount is read before ordering, so the order is compared with what the customer was shown.
  const total = await amountDue(page);
  await placeOrder(page).click();
  await expectOrder(page, shop, {
    total,
    paidWith: '4444',
    shipsTo: '52 Harbor View Drive',
    giftMessage: 'Happy Birthday',
  });
  await button(page, 'Continue Shopping').click();
  await expect(page).toHaveURL('/');
  await expect(button(page, 'Cart')).toBeVisible();
});

test('a guest pays in instalments, and gets an account', async ({ page, shop, openApp }) => {
  await openApp(`/p/${notable.withInstalments.sku}`);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await radio(page, /Stavio/).click();
  await button(page, 'Secure Checkout').click();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();

  await expect(section(page, 'Guest Email')).toContainText('ada@example.com');
  // The instalments chosen in the cart rule out PayPal here, too.
  await expect(radio(page, 'PayPal')).toBeHidden();
  await button(page, 'Add New Address, Shipping').click();
  // The checkout has fields of its own with these names, which are filled in further down, so the
  // lookup is limited to the dialog.
  const sheet = page.getByRole('dialog');
  await sheet.getByLabel('First Name').fill('Ada');
  await sheet.getByLabel('Last Name').fill('Byron');
  await fillIn(page, { 'Street Address': '1 Elm St', ZIP: '78704', City: 'Austin', STATE: 'TX' });
  await button(page, 'Done').click();
  await checkbox(page, 'Same as Shipping Address').click();
  // An address alone is not enough: a guest has no saved card, so the button waits for one.
  await expect(placeOrder(page)).toBeDisabled();

  await addCard(page, '5555555555554444');

  const dueToday = await amountDue(page);
  // The button can be tapped although the names for the account are missing. The tap brings the
  // first gap into view, and no order call is made.
  await placeOrder(page).click();
  await expect(words(page, 'Please enter First Name.')).toBeInViewport();
  expect(shop.receivedCalls(ORDER)).toEqual([]);
  await fillIn(page, { 'First Name': 'Ada', 'Last Name': 'Byron' });
  await fillIn(page, { Password: PASSWORD, 'Confirm Password': PASSWORD });
  shop.failCall({ ...ORDER, status: 400, message: 'Your card was declined.', times: 1 });
  await placeOrder(page).click();
  await expect(page.getByText('Your card was declined.')).toBeVisible();
  // A new card makes the refusal of the old one pointless, so the message has to disappear before
  // the next attempt.
  await addCard(page, '4242424242424242');
  await expect(page.getByText('Your card was declined.')).toBeHidden();
  await placeOrder(page).click();

  // With instalments it is the part due today that is compared, not the full price.
  await expectOrder(page, shop, { dueToday, paidWith: '4242', shipsTo: '1 Elm St' });
  await expect(words(page, `$${dueToday.toFixed(2)}`)).toBeVisible();
  // The first call was the declined one. This second one has to carry the new card's number,
  // together with the account's details and the shipping address as the billing address.
  expect(shop.receivedCalls(ORDER)[1]?.body).toMatchObject({
    register: { firstName: 'Ada', email: 'ada@example.com' },
    wallet: { cardInfo: { cardNumber: '4242424242424242' } },
    billingAddress: { address1: '1 Elm St' },
  });
  await button(page, 'Continue Shopping').click();
  await expect(page).toHaveURL('/');
  // What was typed for the order must not stay on the device afterwards. Eight digits are enough
  // to find the card number even if it were stored in part.
  const stored = JSON.stringify(await storedTexts(page));
  expect(stored).not.toMatch(new RegExp(`${PASSWORD}|42424242|1 Elm St|guestEmailCheckout`));

  // The order has signed the guest in to the new account, where it is listed like any other.
  await button(page, 'Menu').click();
  await expect(page.getByText(/Hello,\s+Ada/)).toBeVisible();
  await button(page, /Order History/i).click();
  await expect(page.getByText(shop.newOrders()[0]!.orderNumber)).toBeVisible();
});

test('a second shipping address needs its code', async ({ page, shop, openApp }) => {
  await openCheckout(page, shop, openApp);
  await checkbox(page, 'Same as Shipping Address').click();
  await addShippingAddress(page);
  await expect(field(page, 'One-time code')).toBeAttached();
  // The address is saved before the code is entered. The code decides whether an order may go
  // there.
  expect(shop.customer({ customer: 'complete' }).shippingAddresses).toHaveLength(2);
  await enterCode(page, shop);

  await expect(section(page, 'Shipping Address')).toContainText('27 Elm Street');
  await placeOrder(page).click();
  await expectOrder(page, shop, { shipsTo: '27 Elm Street' });
});

/**
 * Shared by two tests: one expects the sentence, the other makes sure that it is not said.
 */
const NOT_CHOSEN = 'The new address is saved, but not chosen for this order.';

test('it is said that an order does not go to a new address that is no default', async ({
  page,
  shop,
  openApp,
}) => {
  // Listening starts before the app opens, so that nothing said on the way is missed.
  const heard = await listen(page);
  await openCheckout(page, shop, openApp);
  await addShippingAddress(page, { asDefault: false });
  await expect(field(page, 'One-time code')).toBeAttached();
  await enterCode(page, shop);

  await expect(words(page, NOT_CHOSEN)).toBeVisible();
  // The notice has to be spoken as well as shown, since the order still goes to the old address.
  await expect.poll(heard).toContain(NOT_CHOSEN);
  await expect(section(page, 'Shipping Address')).toContainText('1804 Juniper Hollow Lane');
});

test('a first address is chosen, default or not', async ({ page, shop, openApp }) => {
  const heard = await listen(page);
  shop.putInCart({ customer: 'empty', sku: notable.plain.sku });
  await openApp('/cart', { as: 'empty' });
  await button(page, 'Secure Checkout').click();
  // With no other address to fall back on, the new one is used even though it is not made the
  // default.
  await addShippingAddress(page, { asDefault: false });
  await expect(section(page, 'Shipping Address')).toContainText('27 Elm Street');
  // Waiting for this announcement first gives the check below its worth: before it, silence could
  // simply mean that nothing had been said yet.
  await expect.poll(heard).toContain('Add a billing address to continue.');
  expect(heard()).not.toContain(NOT_CHOSEN);
});

test('PayPal is cancelled, closed and approved', async ({ page, shop, openApp }) => {
  await openCheckout(page, shop, openApp);
  await radio(page, 'PayPal').click();
  const total = await amountDue(page);

  // The first attempt ends with the link that cancels, the second by closing the window. Neither
  // may reach the shop as an order, and the choice of PayPal stays.
  await placeOrder(page).click();
  await followWebLink(page, 'Cancel');
  await placeOrder(page).click();
  await button(page, 'Closed').click();
  await expect(radio(page, 'PayPal')).toBeChecked();
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  await placeOrder(page).click();
  await followWebLink(page, 'Approve');
  await expectOrder(page, shop, { total, paidWith: 'PayPal' });
});

test('Express PayPal outlasts Back, is refused and repeated', async ({ page, shop, openApp }) => {
  await openCart(shop, openApp);
  await button(page, 'Express PayPal').click();
  await followWebLink(page, 'Approve');
  await expect(placeOrder(page)).toBeEnabled();
  // The approval belongs to the order rather than to this visit, so it is still there when the
  // checkout is opened again.
  await button(page, 'Back').click();
  await button(page, 'Secure Checkout').click();
  await expect(radio(page, 'PayPal')).toBeChecked();

  await button(page, 'Back').click();
  await button(page, 'Express PayPal').click();
  await followWebLink(page, 'Approve');
  await expect(radio(page, 'PayPal')).toBeChecked();
  // After an express approval no card is offered, neither a new one nor the saved one.
  await expect(radio(page, /Credit Card|4242/)).toHaveCount(0);

  shop.failCall({ ...ORDER, status: 400, message: 'PayPal is busy.', times: 1 });
  await placeOrder(page).click();
  await expect(words(page, 'PayPal is busy.')).toBeVisible();
  // The refusal leaves the approval in force, so a second tap is enough and PayPal is not opened
  // again.
  await placeOrder(page).click();
  await expectOrder(page, shop, { total: shop.payPalOrders()[0]?.amount, paidWith: 'PayPal' });
});

// The name on the page and the one that the shop records differ, as in 'Apple Pay' and 'ApplePay'.
for (const [wallet, paidWith] of [
  ['Apple Pay', 'ApplePay'],
  ['Google Pay', 'GooglePay'],
] as const) {
  test(`${wallet} is cancelled, fails and pays`, async ({ page, shop, openApp }) => {
    onlyInBrowser(page);
    await openCheckout(page, shop, openApp);
    await radio(page, wallet).click();
    const total = await amountDue(page);

    await placeOrder(page).click();
    await button(page, 'Cancel').click();
    await expect(words(page, `${wallet} payment process canceled by buyer.`)).toBeVisible();
    await placeOrder(page).click();
    await button(page, 'Fail').click();
    await expect(page.getByText(/due to some technical issue/)).toBeVisible();

    await placeOrder(page).click();
    // The wallet must ask for the amount shown on the page. A total that ends in zero loses it as
    // a number, but '$27.6' is still found within '$27.60'.
    await expect(page.getByRole('dialog', { name: wallet })).toContainText(`$${total}`);
    await button(page, 'Pay').click();
    await expectOrder(page, shop, { total, paidWith });
  });
}

test('won auctions are paid with a coupon and store credit', async ({ page, shop, openApp }) => {
  const [unticked, ...ticked] = shop.auctionCart({ customer: 'complete' }).products;
  await openApp('/auction-cart', { as: 'complete' });
  // The wins start out ticked, so this leaves the first one out of the order.
  await checkbox(page, unticked!.product.name).click();
  await button(page, 'Secure Checkout').click();

  await radio(page, /^Express/).click();
  await field(page, 'Enter Promo Code').fill('Sparkle10');
  await button(page, 'Apply Promo Code').click();
  await button(page, 'YAY!').click();
  await field(page, 'Enter Amount').fill('10');
  // Leaving and coming back must not lose the amount that was typed but not applied.
  await button(page, 'Back').click();
  await button(page, 'Secure Checkout').click();
  // It counts without "Apply", but changes the total: that is shown first.
  await placeOrder(page).click();
  await expect(words(page, 'Your total has changed. Please check before you order.')).toBeVisible();
  await expect(section(page, 'Order Summary')).toContainText('Store Credit Used');
  await expect(radio(page, /4242/)).toBeChecked();

  // The amount is read again because the credit has just changed it. The second tap then orders at
  // the total that was shown.
  const total = await amountDue(page);
  await placeOrder(page).click();
  await expectOrder(page, shop, { total, lines: ticked.map(({ product: { sku } }) => ({ sku })) });
  for (const row of ['Discount', 'Store Credit Used', '$14.99']) {
    await expect(words(page, row)).toBeVisible();
  }
  expect(shop.customer({ customer: 'complete' }).storeCredit).toBe(1500);

  // The way back is a matter of the browser's history, so the rest is skipped elsewhere.
  if (!inBrowser(page)) return;
  await page.goBack();
  // The win that was left out is ticked again: the choice applied to the order that has been
  // placed.
  await expect(checkbox(page, unticked!.product.name)).toBeChecked();
});

test('the chosen wins are still chosen after the session has ended in the checkout', async ({
  page,
  shop,
  openApp,
}) => {
  const [chosen, ...others] = shop.auctionCart({ customer: 'complete' }).products;
  await openApp('/auction-cart', { as: 'complete' });
  // The clicks clear every win but the first.
  for (const { product } of others) await checkbox(page, product.name).click();
  await button(page, 'Secure Checkout').click();
  const credit = field(page, 'Enter Amount');
  await credit.fill('3');
  // A trial click waits until the button could be clicked but does not click it, so nothing is
  // pending when the session ends.
  await placeOrder(page).click({ trial: true });
  shop.endSessions({ customer: 'complete' });
  // This call finds the session ended and leads to the login.
  await placeOrder(page).click();
  await logIn(page);
  await button(page, 'Auction Cart').click();
  await button(page, 'Secure Checkout').click();
  await expect(credit).toHaveValue('3');
  // Credit that was typed but not applied would change the total, and the next tap would then show
  // the new total instead of ordering.
  await credit.fill('');
  await placeOrder(page).click();
  await expectOrder(page, shop, { lines: [{ sku: chosen!.product.sku }] });
});

test('what was chosen outlasts Back and the end of the session, until the cart is ordered', async ({
  page,
  shop,
  openApp,
}) => {
  // Leaves for the cart and returns inside the app, without a reload.
  const reopen = async () => {
    await button(page, 'Back').click();
    await button(page, 'Secure Checkout').click();
  };
  await openCheckout(page, shop, openApp);
  const isBilledThere = checkbox(page, 'Same as Shipping Address');
  await isBilledThere.click();
  // PayPal is chosen in between, so what has to come back is the last choice and not just some
  // earlier one.
  await radio(page, 'PayPal').click();
  await radio(page, /4242/).click();
  await reopen();
  await expect(radio(page, /4242/)).toBeChecked();
  await expect(isBilledThere).toBeChecked();
  // Now the choice differs from the saved card that is selected by default, so a checkout that
  // simply started afresh would fail here.
  await radio(page, 'PayPal').click();
  await reopen();
  await expect(radio(page, 'PayPal')).toBeChecked();
  // What is still loading would notice the end of the session first.
  await placeOrder(page).click({ trial: true });
  shop.endSessions({ customer: 'complete' });
  await placeOrder(page).click();
  await expect(page).toHaveURL('/Login');
  // Whoever declines at first finds the way in where the order was.
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/PaymentOrder');
  await button(page, 'Log In').click();
  await expect(page).toHaveURL('/Login');
  await logIn(page);
  await expect(radio(page, 'PayPal')).toBeChecked();
  await expect(isBilledThere).toBeChecked();

  await placeOrder(page).click();
  await followWebLink(page, 'Approve');
  await expectOrder(page, shop, { paidWith: 'PayPal' });
  // The same product goes into the cart again, so it is the finished order, and not a different
  // item, that makes the page forget PayPal.
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await button(page, 'Continue Shopping').click();
  await button(page, /^Cart/).click();
  await button(page, 'Secure Checkout').click();
  await expect(radio(page, /4242/)).toBeChecked();
});

test('an unsaved gift message outlasts Back and the end of the session', async ({
  page,
  shop,
  openApp,
}) => {
  // A locator looks for its element when it is used, so it can be set up before the page is open
  // and survives going back and forth.
  const message = field(page, 'Gift Message');
  await openCheckout(page, shop, openApp);
  await radio(page, /^Buying for a loved one/).click();
  await message.fill('With Love');
  await button(page, 'Back').click();
  await button(page, 'Secure Checkout').click();
  await expect(message).toHaveValue('With Love');
  await placeOrder(page).click({ trial: true });
  shop.endSessions({ customer: 'complete' });
  // The message was never saved by its button, so nothing but the page itself could have kept it
  // through the login.
  await placeOrder(page).click();
  await logIn(page);
  await expect(message).toHaveValue('With Love');
  // A message that is merely typed still goes along with the order.
  await placeOrder(page).click();
  await expectOrder(page, shop, { giftMessage: 'With Love' });
});

test('what was meant for an order is forgotten with its items', async ({ page, shop, openApp }) => {
  const gift = radio(page, /^Buying for a loved one/);
  const credit = field(page, 'Enter Amount');
  await openCheckout(page, shop, openApp);
  await radio(page, 'PayPal').click();
  await gift.click();
  await field(page, 'Gift Message').fill('With Love');
  await button(page, 'Save Gift Message').click();
  await expect(page.getByText('Your gift message is saved.')).toBeVisible();
  await button(page, 'Back').click();
  // The credit is typed in the cart this time, the rest in the checkout. Both have to be forgotten
  // together.
  await credit.fill('3');
  await button(page, /^Remove/).click();
  await button(page, 'Save for Later').click();
  // This button shows that the cart is empty, the moment at which the choices lose their order.
  await expect(button(page, 'Continue Shopping')).toBeVisible();

  // The same item returns, but as a new intention: payment, gift and credit are back at their
  // defaults.
  await button(page, /^Move to Cart/)
    .first()
    .click();
  await expect(credit).toHaveValue('');
  await button(page, 'Secure Checkout').click();
  await expect(radio(page, /4242/)).toBeChecked();
  await expect(gift).not.toBeChecked();
  await placeOrder(page).click();
  await expectOrder(page, shop, { giftMessage: undefined });
});

test('a gift message and credit stay with the won auction that they were typed for', async ({
  page,
  shop,
  openApp,
}) => {
  const [gift, other, ...rest] = shop
    .auctionCart({ customer: 'complete' })
    .products.map(({ product }) => product);
  const option = radio(page, /^Buying for a loved one/);
  const credit = field(page, 'Enter Amount');
  // This toggles the given wins instead of setting them, so what remains depends on what was
  // ticked before. It returns once the checkout is ready.
  const toggleAndCheckOut = async (...wins: (typeof gift)[]) => {
    for (const win of wins) await checkbox(page, win!.name).click();
    await button(page, 'Secure Checkout').click();
    await expect(placeOrder(page)).toBeEnabled();
  };
  await openApp('/auction-cart', { as: 'complete' });
  // With three wins ticked, clearing the other two leaves `gift` alone.
  await toggleAndCheckOut(other, ...rest);
  await option.click();
  await field(page, 'Gift Message').fill('With Love');
  await button(page, 'Save Gift Message').click();
  await expect(page.getByText('Your gift message is saved.')).toBeVisible();
  await credit.fill('3');

  // The first step leads to the cart, the second out of it. After that the wins are ticked again,
  // while the message and the credit stay with their win.
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/');

  await button(page, /^Cart/).click();
  await page.getByRole('tab', { name: /^Auction Cart/ }).click();
  // Clearing `gift` and the rest leaves `other`, for which nothing was typed, so both fields must
  // be empty.
  await toggleAndCheckOut(gift, ...rest);
  await expect(option).not.toBeChecked();
  await expect(credit).toHaveValue('');
  await placeOrder(page).click();
  await expectOrder(page, shop, { lines: [{ sku: other!.sku }], giftMessage: undefined });

  await button(page, 'Continue Shopping').click();
  await button(page, /^Cart/).click();
  await page.getByRole('tab', { name: /^Auction Cart/ }).click();
  // `other` has been ordered, so clearing the rest leaves `gift`, and what was typed for it
  // returns.
  await toggleAndCheckOut(...rest);
  await expect(field(page, 'Gift Message')).toHaveValue('With Love');
  await expect(credit).toHaveValue('3');
  await credit.fill('');
  await placeOrder(page).click();
  await expect(page).toHaveURL('/OrderConfirmation');
  // The newest order comes first. The empty object stands for the earlier one, whose details were
  // checked above.
  expect(shop.newOrders()).toMatchObject([
    { lines: [{ sku: gift!.sku }], giftMessage: 'With Love' },
    {},
  ]);

  // A message saved on another phone.
  shop.customer({ customer: 'complete' }).auctionCart.giftMessage = 'For Mum';
  await button(page, 'Continue Shopping').click();
  await button(page, /^Cart/).click();
  await page.getByRole('tab', { name: /^Auction Cart/ }).click();
  // One win is left and it is ticked, so there is nothing to toggle.
  await toggleAndCheckOut();
  await expect(page.getByText('“For Mum”', { exact: true })).toBeVisible();
  await placeOrder(page).click();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.newOrders()).toMatchObject([{ giftMessage: 'For Mum' }, {}, {}]);
});

test('a gift message that was saved for a won auction goes along after a restart, too', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp('/auction-cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  await radio(page, /^Buying for a loved one/).click();
  await field(page, 'Gift Message').fill('With Love');
  await button(page, 'Save Gift Message').click();
  // Loading the page anew before this could cut off the request that saves the message.
  await expect(page.getByText('Your gift message is saved.')).toBeVisible();

  // This starts the app afresh, so nothing that was only in its memory can supply the message.
  await page.goto('/auction-cart');
  await button(page, 'Secure Checkout').click();
  await expect(page.getByText('“With Love”', { exact: true })).toBeVisible();
  await placeOrder(page).click();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.newOrders()).toMatchObject([{ giftMessage: 'With Love' }]);
});

test('the confirmation needs nothing that is yet to be loaded', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  await openCheckout(page, shop, openApp);
  // Scripts are blocked only now, after the checkout has loaded. A confirmation that still had to
  // fetch its code would not appear.
  await page.route('**/*.js', (route) => route.abort());
  await placeOrder(page).click();
  // No details are compared here: one order and its confirmation are enough.
  await expectOrder(page, shop, {});
});

test('a change that an earlier visit left on its way is in the total', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/auction-cart', { as: 'complete' });
  // The shop's own holds perform a request at once, and this one must arrive late.
  let arrive = () => {};
  // The promise runs its function at once, so `arrive` is set before a request can wait for it.
  const hasArrived = new Promise<void>((resolve) => (arrive = resolve));
  await page.route('**/method/shipping', (route) => hasArrived.then(() => route.continue()));
  await button(page, 'Secure Checkout').click();
  await radio(page, /^Express/).click();
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/Cart/);
  // The change of shipping is still on its way, and the cart must not let anyone through with a
  // total that leaves it out.
  await expect(button(page, 'Secure Checkout')).toBeDisabled();
  arrive();
  // The click waits until the button is enabled, which happens once the change has arrived.
  await button(page, 'Secure Checkout').click();

  await expect(radio(page, /^Express/)).toBeChecked();
  const total = await amountDue(page);
  await placeOrder(page).click();
  await expectOrder(page, shop, { total });
});

test('a refusal keeps the page, and quick taps make one order', async ({ page, shop, openApp }) => {
  await openCheckout(page, shop, openApp);
  await checkbox(page, /^Stay up to date/).click();
  // The stock changes after the page has loaded, so it is the order call that discovers it.
  shop.sellOut(notable.plain);
  await placeOrder(page).click();
  await expect(page.getByText(/Sorry, this item is sold out/)).toBeVisible();
  await expect(button(page, 'Back to Cart')).toBeVisible();

  shop.setStock({ sku: notable.plain.sku, quantity: 5 });
  shop.holdCall(ORDER);
  await hammer(placeOrder(page));
  // One call was refused and one comes from the quick taps. Any further tap that got through would
  // make it three.
  await expect.poll(() => shop.receivedCalls(ORDER)).toHaveLength(2);
  if (inBrowser(page)) {
    await page.keyboard.press('Enter');
    await page.keyboard.press('Escape');
    // The confirmation must not come while the page is still taking this back.
    await page.evaluate(async () => {
      // The listener is registered before going back, since the event would otherwise be missed.
      // Neither the keys nor Back may end the waiting or start another order.
      const isBack = new Promise((resolve) =>
        addEventListener('popstate', resolve, { once: true }),
      );
      history.back();
      await isBack;
      await new Promise((resolve) => setTimeout(resolve, 500));
    });
  }
  await expect(page.getByRole('progressbar', { name: 'Placing your order…' })).toBeVisible();
  shop.clearFaults();

  await expectOrder(page, shop, { paidWith: '4242' });
  // The choice made before the refusal has to be in the second call, too, so the refusal has not
  // reset the page.
  expect(shop.receivedCalls(ORDER)).toMatchObject([{}, { body: { isNarvarSmsOpted: true } }]);
});

test('an order whose response is lost cannot be placed again', async ({ page, shop, openApp }) => {
  await openCheckout(page, shop, openApp);
  // The shop takes the order but its answer never arrives, so the page cannot know the outcome. It
  // points to the order list instead of offering the button again.
  shop.loseResponse(ORDER);
  await placeOrder(page).click();

  await expect(page.getByText(/your order has probably been placed/)).toBeVisible();
  await expect(placeOrder(page)).toBeHidden();
  await button(page, 'My Orders').click();
  expect(shop.newOrders()).toHaveLength(1);
  await expect(page.getByText(shop.newOrders()[0]!.orderNumber)).toBeVisible();
});

test('a lost order is told of although the session has ended with it', async ({
  page,
  shop,
  openApp,
}) => {
  await openCheckout(page, shop, openApp);
  shop.holdCall(ORDER);
  await placeOrder(page).click();
  // The held call has already been carried out and just its answer is missing. The session must
  // not end before that, or there would be no order.
  await expect.poll(() => shop.newOrders()).toHaveLength(1);
  shop.endSessions({ customer: 'complete' });
  // Losing the connection makes the order uncertain, and what the page asks next finds the session
  // ended. The notice has to survive the move to the login.
  await breakConnections(page);
  await expect(page).toHaveURL('/Login');
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeVisible();
});

test('a lost order that is then declined was not placed, until another device does it', async ({
  page,
  shop,
  openApp,
}) => {
  await openCheckout(page, shop, openApp);
  // Unlike a lost response, this call leaves no order behind. The page cannot tell the two apart,
  // so it gives the same notice but offers another attempt.
  shop.dropCall({ ...ORDER, times: 1 });
  await placeOrder(page).click();
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeVisible();
  await expect(button(page, 'Place Order Again')).toBeEnabled();
  shop.failCall({ ...ORDER, status: 400, message: 'Your card was declined.', times: 1 });
  await button(page, 'Place Order Again').click();
  await expect(words(page, 'Your card was declined.')).toBeVisible();
  // A clear refusal settles the matter: the earlier attempt was not placed either, so the doubt is
  // withdrawn.
  await expect(words(page, AlertMessage.OrderUnconfirmed)).toBeHidden();
  await expect(placeOrder(page)).toBeEnabled();

  const { orderNumber } = shop.placeOrder({ customer: 'complete', sku: notable.plain.sku });
  // With the cart empty, the shop looks as it would after an order from elsewhere, and the next
  // tap must lead to that order instead of making a second one.
  shop.customer({ customer: 'complete' }).cart.entries = [];
  await placeOrder(page).click();
  await button(page, 'My Orders').click();
  await expect(page.getByText(orderNumber)).toBeVisible();
  expect(shop.newOrders()).toHaveLength(1);
});

test('a second tab changes the order, which is shown, paid once and reported once', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openCheckout(page, shop, openApp);
  const total = await amountDue(page);
  // The new tab shares the session, so it changes the cart under the open checkout.
  const secondTab = await page.context().newPage();
  await secondTab.goto(`/p/${notable.withInstalments.sku}`);
  await button(secondTab, 'Add To Cart').click();
  // The tab is closed only after the item has arrived, as closing it earlier could cut off the
  // request.
  await expect(button(secondTab, 'Cart, 2 items')).toBeVisible();
  await secondTab.close();

  // This tap merely reveals the change. No order call goes out until the customer has seen the new
  // total and taps again.
  await placeOrder(page).click();
  await expect(page.getByText(/items and total have changed/)).toBeVisible();
  expect(await amountDue(page)).toBeGreaterThan(total);
  expect(shop.receivedCalls(ORDER)).toEqual([]);
  await placeOrder(page).click();
  await expectOrder(page, shop, { lines: [{}, {}] });

  // Back skips the finished checkout and lands in the cart.
  await page.goBack();
  await expect(page).toHaveURL('/Cart');
  await page.goForward();
  await expect(page).toHaveURL('/OrderConfirmation');
  await expect(words(page, shop.newOrders()[0]!.orderNumber)).toBeVisible();
  // The confirmation has been shown twice by now, but the purchase may be reported just once.
  expect(await told(page, 'analytics', 'recordPurchase')).toHaveLength(1);
});

test('a reload leads back to the won auctions from their cart and their checkout', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/cart', { as: 'complete' });
  const auctionCart = page.getByRole('tab', { name: /^Auction Cart/ });
  await auctionCart.click();
  await expect(button(page, 'Secure Checkout')).toBeEnabled();
  await page.reload();
  await button(page, 'Secure Checkout').click();
  await expect(placeOrder(page)).toBeEnabled();
  // From the checkout a reload leads to the cart, which must open on the tab of the auctions and
  // not on the ordinary one.
  await page.reload();
  await expect(auctionCart).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Secure Checkout')).toBeEnabled();
});

test('a guest loses nothing by Back and Forward, and no saved address by a reload', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.plain.sku}`);
  await button(page, 'Add To Cart').click();
  await button(page, 'Cart, 1 item').click();
  await button(page, 'Secure Checkout').click();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();
  await button(page, 'Add New Address, Shipping').click();
  await field(page, 'First Name').fill('Ada');
  // Going back closes the form for the address without leaving the checkout, and the name typed so
  // far is kept for the next time.
  await page.goBack();
  await button(page, 'Add New Address, Shipping').click();
  await expect(field(page, 'First Name')).toHaveValue('Ada');
  await page.keyboard.press('Escape');
  await addShippingAddress(page);
  await expect(section(page, 'Shipping Address')).toContainText('Ada Byron');

  await page.goBack();
  await page.goForward();
  await expect(section(page, 'Shipping Address')).toContainText('Ada Byron');
  await checkbox(page, 'Same as Shipping Address').click();
  // Back and Forward have changed nothing in the order, so no notice of a change may appear.
  await expect(page.getByText(/has changed/)).toHaveCount(0);
  await checkbox(page, 'Create Account').click();
  await field(page, 'First Name').fill('Ada');
  await page.goBack();
  await button(page, 'Secure Checkout').click();
  await button(page, 'Guest Checkout').click();
  // The email address is still filled in, so it is enough to continue.
  await button(page, 'Continue').click();
  await expect(checkbox(page, 'Same as Shipping Address')).toBeChecked();
  await expect(checkbox(page, 'Create Account')).toBeChecked();
  await expect(field(page, 'First Name')).toHaveValue('Ada');

  // After a reload the email address has to be typed again, but the saved address is still there.
  await page.reload();
  await button(page, 'Secure Checkout').click();
  await expect(button(page, 'Guest Checkout')).toBeVisible();
  await page.reload();
  await button(page, 'Guest Checkout').click();
  await field(page, 'Email Address').fill('ada@example.com');
  await button(page, 'Continue').click();
  await expect(section(page, 'Shipping Address')).toContainText('Ada Byron');

  // The sign-in takes the guest's cart along.
  await page.goBack();
  await button(page, 'Secure Checkout').click();
  await page.reload();
  await logIn(page);
  await button(page, 'Secure Checkout').click();
  await placeOrder(page).click();
  await expectOrder(page, shop, { lines: [{ sku: notable.plain.sku }] });
  // The confirmation can be loaded again and shows the same single order, without reporting the
  // purchase anew.
  await page.reload();
  await expectOrder(page, shop, { lines: [{ sku: notable.plain.sku }] });
  expect(await told(page, 'analytics', 'recordPurchase')).toEqual([]);
});
