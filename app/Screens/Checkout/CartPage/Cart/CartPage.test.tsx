/*
 * Drives the cart page inside the whole app, against a test shop whose calls can be held, failed,
 * stubbed or robbed of their response. Most tests start with openCart, act through labels and
 * buttons as a shopper would, and then compare the screen with what the shop received and now
 * holds. Holding a call until releaseCalls is how they bring about races between reads, changes
 * and navigation. Where something must not happen, they usually let the network come to rest
 * first, since a check made too early would pass for the wrong reason.
 */
import { setTimeout as pause } from 'node:timers/promises';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { CartParams } from '@/foundation/navigation/params/cart';
import { REST_MS } from '@/foundation/reactionTimes';
import { getIsGuestCartEmpty } from '@/foundation/storage/accessors';
import { auctionCartSelection } from '@/foundation/storage/selections';
import { signOut } from '@/services/session/signOut';
import { ProductMoveToCartAction } from '@/state/actions/product';
import { hasWebView, webView } from '@/testing/facilities/webView';
import { isHiddenFromRecording, told } from '@/testing/journal';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { isRefreshing, pullToRefresh, fillIn, press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';
import { ACCOUNTS } from '../../../../../shop/seed/accounts.ts';

const CART = '/api/v1/cart';
const { sku } = notable.plain;
const SOLD_OUT = /items in your cart that are out of stock/;

/** The cart of `complete` and of a guest holds one pair of earrings. */
async function prepare(as: 'guest' | 'complete' | 'fullCart') {
  const opened = await openShop({ as });
  // A guest's cart is the one without a customer, which is also why `shop.cart()` without
  // arguments reads it later. The `fullCart` account gets nothing added here.
  if (as !== 'fullCart') opened.shop.putInCart({ customer: as === 'guest' ? undefined : as, sku });
  return opened;
}

/**
 * Returns once the checkout button is there and the network is idle, so that calls held, failed or
 * counted afterwards stem from the test's own steps. A test that tampers with the first read has
 * to render the app itself, since the button may not appear.
 */
async function openCart(as: Parameters<typeof prepare>[0], params?: CartParams) {
  const opened = await prepare(as);
  await renderApp(opened, ['Cart', params]);
  await screen.findByRole('button', { name: 'Secure Checkout' });
  await opened.networkIdle();
  return opened;
}

const button = (name: string | RegExp) => screen.getByRole('button', { name });
/**
 * Messages are recorded with their kind in front, so the text "No." is looked for as "snackbar:
 * No.".
 */
const shown = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toContain(`snackbar: ${text}`));
const arrivalAt = (name: string) => until(name, () => currentRoute().name === name);
/**
 * A refusal arrives in the body, with no error status set, whereas failCall answers with a status
 * such as 400 or 500. The page has to handle both.
 */
const refusal = (message: string | null) => ({ errorCode: 'E1', message, data: {} });

/**
 * Rejects writes to this one key and passes the others on. The current implementation must be
 * fetched before it is replaced; fetched later, it would be the new one, which would call itself
 * without end.
 */
function failWrites(key: string) {
  const setItem = jest.mocked(AsyncStorage.setItem);
  const write = setItem.getMockImplementation()!;
  setItem.mockImplementation((name, text) =>
    name === key ? Promise.reject(new Error('Disk full')) : write(name, text),
  );
  restoreWrites = () => setItem.mockImplementation(write);
}
let restoreWrites: (() => void) | undefined;
// The storage mock outlives a test, so its implementation is put back here. Before the first use
// of failWrites there is nothing to call, and later repeats just set the same implementation
// again.
afterEach(() => restoreWrites?.());

describe('loading', () => {
  test.each([
    ['a failure', { status: 500, body: { message: 'Down' } }],
    ['a refusal', { body: refusal('Down') }],
  ])('offers a retry after %s', async (_, response) => {
    const opened = await prepare('guest');
    // With `times: 1` the first read alone goes wrong, and the retry reaches the real cart. Until
    // then the page must not claim that the cart is empty, because it does not know.
    opened.shop.stubCall({ path: CART, times: 1, ...response });
    await renderApp(opened, ['Cart']);
    await screen.findByText('Try Again');
    expect(messagesOnShow()).toEqual([]);
    expect(screen.queryByText('Your cart is empty')).toBeNull();

    await press('Try Again');
    expect(await screen.findByText(notable.plain.name)).toBeOnTheScreen();
  });

  test('bears a cart in which almost everything is missing', async () => {
    const opened = await openShop({ as: 'complete' });
    // One line has no fields at all; the other has its quantity as text and no stock. As the order
    // summary is null too, even a dollar sign on the screen would mean that an amount was made up.
    const products = [{}, { quantity: '2', product: { name: 'Ring', stock: null } }];
    const data = { products, orderSummary: null, shippingData: { us: null }, voucherCode: null };
    opened.shop.stubCall({ path: CART, data });
    await renderApp(opened, ['Cart']);

    await screen.findByText('Ring');
    expect(screen.queryByText(/undefined|NaN|null|\$/)).toBeNull();
  });

  test('reports the cart to analytics and asks for its campaign', async () => {
    const { shop } = await openCart('guest');
    // The name is expected to be cut to 39 characters. The reported value of 27.63 is more than
    // the single item at 19.99, so it is not the sum of the item prices.
    const item = { item_id: sku, item_name: notable.plain.name.slice(0, 39), price: 19.99 };
    expect(told('analytics', 'recordViewCart')).toEqual([
      [{ currency: 'USD', value: 27.63, items: [{ ...item, item_list_id: 'FPC', quantity: 1 }] }],
    ]);
    expect(JSON.stringify(shop.receivedCalls({ path: '*/choose' }))).toContain('RN_Cart_Page_Recs');
  });

  test('does not let a slow read overwrite a later change', async () => {
    const { shop, callReceived, networkIdle } = await openCart('guest');
    await goTo('Search');
    shop.holdCall({ path: CART });
    await goTo('Cart');
    // The first read came from openCart; the second is caused by the return to the page and is
    // held. The quantity then goes from 1 to 2 while that read is still open, and its late answer
    // must neither bring back 1 nor leave the checkout disabled.
    await callReceived({ path: CART }, 2);
    expect(button('Secure Checkout')).toBeDisabled();

    await press('Increase quantity');
    await screen.findByText('2 Items');
    shop.releaseCalls();
    await networkIdle();
    expect(screen.getByText('2 Items')).toBeOnTheScreen();
    expect(button('Secure Checkout')).toBeEnabled();
  });
});

describe('changes', () => {
  // A refusal with a message of its own shows that message; with null the general one takes its
  // place.
  test.each([
    ['Not today', 'Not today'],
    [null, AlertMessage.ServiceOff],
  ])('a refusal with the message %j keeps the cart', async (message, text) => {
    const { shop } = await openCart('guest');
    shop.stubCall({ path: `${CART}/remove`, body: refusal(message) });
    await press('Remove');

    await shown(text);
    expect(screen.getByText(notable.plain.name)).toBeOnTheScreen();
  });

  test('a change of shipping method waits for a change of quantity', async () => {
    const { shop, callReceived, networkIdle } = await openCart('guest');
    shop.holdCall({ path: `${CART}/update` });
    await press('Increase quantity');
    await callReceived({ path: `${CART}/update` });
    await press(/Express/, 'radio');
    // The choice of shipping has been made, but its call must not go out while the update is open.
    // After the release both count: the total goes from 27.63 for one pair with the first method
    // to 58.27 for two pairs with Express.
    expect(shop.receivedCalls({ path: '*/shipping' })).toEqual([]);

    shop.releaseCalls();
    await networkIdle();
    await shown('Shipping method updated.');
    expect(button(/View Details/)).toHaveTextContent(/^\$58\.27/);
  });

  test('a change that is answered without a cart is followed by a read', async () => {
    const { shop } = await openCart('guest');
    // A 504 leaves open whether the change was made, so the page can neither keep the old quantity
    // nor trust the new one. It has to read the cart again, and PayPal opens up once that is done.
    shop.failCall({ path: `${CART}/update`, status: 504 });
    // The change is made behind a gateway that gives up.
    shop.putInCart({ sku });
    await press('Increase quantity');

    await screen.findByText('2 Items');
    expect(button('Express PayPal')).toBeEnabled();
  });

  test('a page that is opened again waits for the changes of the last visit', async () => {
    const { shop, callReceived, networkIdle } = await openCart('guest');
    shop.holdCall({ path: `${CART}/update` });
    await press('Increase quantity');
    await press(/Express/, 'radio');
    await callReceived({ path: `${CART}/update` });
    // At this point the update is held and the shipping method is still waiting behind it. Leaving
    // must not drop either of them, and the new visit must not settle for a cart read before both
    // are through.
    await goTo('Home');
    await goTo('Cart');
    shop.releaseCalls();
    await networkIdle();

    expect(await screen.findByRole('button', { name: /View Details/ })).toHaveTextContent(
      /^\$58\.27/,
    );
  });

  test('a refused promo code stays in its field, with the reason beneath until it is edited', async () => {
    const { networkIdle } = await openCart('guest');
    await fillIn({ 'Enter Promo Code': 'spark' });
    await press('Apply Promo Code');
    await screen.findByText('This promo code is not valid.');
    // Lets a late snackbar turn up before the check: the reason belongs beneath the field and is
    // not to be told twice.
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);
    expect(screen.getByLabelText('Enter Promo Code')).toHaveDisplayValue('spark');

    await fillIn({ 'Enter Promo Code': 'sparkle10' });
    expect(screen.queryByText('This promo code is not valid.')).toBeNull();
  });

  test('a promo code that a small order was refused counts once there is enough in the cart', async () => {
    const { shop, networkIdle } = await openCart('complete');
    const message = 'This code needs a larger order.';
    // Only the first try is refused. Apply is not pressed again; raising the quantity and going to
    // the checkout must be enough to get the code into the cart.
    shop.failCall({ path: `${CART}/coupon`, status: 400, message, times: 1 });
    await fillIn({ 'Enter Promo Code': 'sparkle10' });
    await press('Apply Promo Code');
    await screen.findByText(message);
    await act(() => pause(REST_MS));
    await press('Increase quantity');
    await networkIdle();
    await waitFor(() => expect(screen.queryByText(message)).toBeNull());
    await press('Secure Checkout');
    await arrivalAt('PaymentOrder');
    expect(shop.cart({ customer: 'complete' }).voucherCode).toHaveLength(1);
  });

  test('the checkout waits until a typed code and credit are applied, whatever is lost', async () => {
    const { shop, networkIdle } = await openCart('complete');
    // The shop still carries out a call whose response is lost, as the amounts checked below show.
    // The page sees a failure and has to learn from the cart that the change was made.
    shop.loseResponse({ path: `${CART}/coupon` });
    shop.loseResponse({ path: `${CART}/credit` });
    await fillIn({ 'Enter Promo Code': 'sparkle10', 'Enter Amount': '$5.00' });
    // Neither field has been applied yet. The look at the other tab checks that typed text
    // outlives the switch, so that the checkout can still send it.
    await press(/^Auction Cart/, 'tab');
    await press(/^Cart/, 'tab');
    await networkIdle();
    await press('Secure Checkout');
    await arrivalAt('PaymentOrder');
    expect(shop.cart({ customer: 'complete' })).toMatchObject({
      storeCreditUsed: 5,
      voucherCode: [{ couponCode: 'sparkle10' }],
    });
    await networkIdle();
    // The checkout would announce a change if the cart page had left with an older total, so
    // silence shows that it had caught up in spite of the lost responses.
    expect(screen.queryByText(/has changed/)).toBeNull();
  });

  test('a promo code whose response was lost invites no second try', async () => {
    const { shop, networkIdle } = await openCart('complete');
    const coupon = { path: `${CART}/coupon` };
    shop.loseResponse(coupon);
    await fillIn({ 'Enter Promo Code': 'sparkle10' });
    await press('Apply Promo Code');
    // The button turns to Remove only if the page has found the code in the cart. An error message
    // here would invite the shopper to apply a code that already counts.
    await screen.findByRole('button', { name: 'Remove Promo Code' });
    await networkIdle();
    await press('Remove Promo Code');
    await screen.findByRole('button', { name: 'Apply Promo Code' });
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);
  });

  test.each([
    ['Enter Promo Code', 'sparkle10', `${CART}/coupon`],
    ['Enter Amount', '5', `${CART}/credit`],
  ])(
    '%s: what failed is tried again, but keeps nobody from the checkout',
    async (field, text, path) => {
      const { shop, callReceived, networkIdle } = await openCart('complete');
      shop.failCall({ path, status: 500 });
      await fillIn({ [field]: text });
      // Nothing limits this failure, so it lasts. The first two presses each send the call again
      // and stay on the page; the third goes on to the checkout without the code or credit.
      for (const tries of [1, 2]) {
        await press('Secure Checkout');
        await callReceived({ path }, tries);
        await networkIdle();
        await screen.findByText(/^We couldn't apply this/);
        // A press that follows the message too quickly does not count as a decision to go on
        // without it, so the test waits REST_MS before it presses again.
        await act(() => pause(REST_MS));
      }
      expect(currentRoute().name).toBe('Cart');

      await press('Secure Checkout');
      await arrivalAt('PaymentOrder');
    },
  );

  test('a shipping method or credit whose response was lost invites no second try', async () => {
    const { shop, networkIdle } = await openCart('complete');
    shop.loseResponse({ path: `${CART}/update/method/shipping` });
    shop.loseResponse({ path: `${CART}/credit` });
    await press(/^Express/, 'radio');
    await waitFor(() => expect(screen.getByRole('radio', { name: /^Express/ })).toBeChecked());
    await fillIn({ 'Enter Amount': '5' });
    await press(/^Apply Store Credit/);
    await networkIdle();

    expect(shop.cart({ customer: 'complete' })).toMatchObject({ storeCreditUsed: 5 });
    expect(messagesOnShow()).toEqual([]);
  });

  test('a quantity or removal whose response was lost invites no second try', async () => {
    const { shop, networkIdle } = await openCart('guest');
    shop.loseResponse({ path: `${CART}/update` });
    await press('Increase quantity');
    // Waits for the shop and not for the screen, which shows a stepped quantity before the call
    // has even been answered.
    await waitFor(() => expect(shop.cart()).toMatchObject({ products: [{ quantity: 2 }] }));
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);

    shop.loseResponse({ path: `${CART}/remove` });
    await press(/^Remove/);
    await screen.findByText(/empty/i);
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);
  });

  test('a refused quantity leaves a typed promo code alone', async () => {
    const { shop } = await openCart('guest');
    await fillIn({ 'Enter Promo Code': 'spark' });
    // The one pair in stock is already in the cart, so the step to 2 is refused. The code was
    // typed but not applied, and would be lost if the refusal reset the form.
    shop.setStock({ sku, quantity: 1 });
    await press('Increase quantity');
    await shown('Sorry, we have only 1 of this item.');
    expect(screen.getByLabelText('Enter Promo Code')).toHaveDisplayValue('spark');
  });

  test('a discount is shown as taken off the total', async () => {
    const { shop } = await openCart('fullCart');
    const { Discount } = shop.cart({ customer: 'fullCart' }).orderSummaryFormatted;
    // The shop's amount carries no sign that could be relied on here; the page has to put the
    // minus in front.
    await screen.findByText(`-${Discount}`);
  });

  test('a rejected request leaves an applied coupon removable', async () => {
    const { shop } = await openCart('fullCart');
    shop.failCall({ path: `${CART}/update`, status: 400, message: 'No.' });
    await press(/^Stavio 3/, 'radio');

    await shown('No.');
    // The failed request concerned the quantity. The applied code must remain in its field, and
    // its button must not stay disabled after the failure.
    expect(screen.getByLabelText('Enter Promo Code')).toHaveDisplayValue('sparkle10');
    expect(button('Remove Promo Code')).toBeEnabled();
  });

  test('store credit must be a number, and 0 takes it back', async () => {
    const { shop } = await openCart('complete');
    async function apply(amount: string) {
      await fillIn({ 'Enter Amount': amount });
      await press('Apply Store Credit');
    }

    await apply('1.2.3');
    await screen.findByText('Enter an amount such as 12.50');
    await apply('12.5');
    await screen.findByText('$12.50 Store credit applied!');
    await apply('0');
    await shown('Store credit removed.');

    expect(screen.queryByText(/Store credit applied!/)).toBeNull();
    // The text "1.2.3" is stopped on the page, so the shop sees just two calls. Zero must be sent
    // like any other amount, because it is what takes the credit back; treating it as an empty
    // field would leave 12.50 applied.
    const bodies = shop.receivedCalls({ path: `${CART}/credit` }).map(({ body }) => body);
    expect(bodies).toEqual([{ amount: 12.5 }, { amount: 0 }]);
  });

  test('a credit that is corrected while it is being applied stays for the next press', async () => {
    const { shop, callReceived } = await openCart('complete');
    const applied = { path: `${CART}/credit` };
    shop.holdCall(applied);
    await fillIn({ 'Enter Amount': '3' });
    await press('Apply Store Credit');
    await callReceived(applied);
    // The answer on its way is for 3, while the field now says 13. The message must name what was
    // applied, and the answer must not overwrite the newer text.
    await fillIn({ 'Enter Amount': '13' });
    shop.releaseCalls();

    await screen.findByText('$3 Store credit applied!');
    expect(screen.getByLabelText('Enter Amount')).toHaveDisplayValue('13');
  });

  test('quick steps of a quantity show at once and are sent as one', async () => {
    const { shop, callReceived } = await openCart('guest');
    const update = { path: `${CART}/update` };
    // Six steps from 1 give 7. The screen follows at once, while the calls are saved up, and
    // PayPal stays disabled because the total does not yet include them.
    for (let step = 0; step < 6; step += 1) await press('Increase quantity');
    expect(screen.getByText('7')).toBeOnTheScreen();
    expect(button('Express PayPal')).toBeDisabled();

    // On the way to the checkout nothing waits.
    await press('Secure Checkout');
    // The checkout sends the waiting quantity straight away. The call carries the final 7 and not
    // a difference, so one call is enough for all six steps.
    expect((await callReceived(update)).body).toMatchObject({ productId: sku, quantity: 7 });
    await arrivalAt('Login');
    expect(shop.receivedCalls(update)).toHaveLength(1);
    expect(shop.cart().products).toMatchObject([{ quantity: 7 }]);
  });

  test('a quantity that is refused gives way to the one in the cart', async () => {
    const { shop } = await openCart('guest');
    shop.stubCall({ path: `${CART}/update`, body: refusal('Only one each.') });
    await press('Increase quantity');
    // The 2 appears before the shop has answered, so a refusal has to take it back.
    expect(screen.getByText('2')).toBeOnTheScreen();
    await shown('Only one each.');
    expect(screen.queryByText('2')).toBeNull();
  });

  test('an emptied cart says so, although its last reload had failed', async () => {
    const { shop, networkIdle } = await openCart('guest');
    // Only the reload fails, and the lines stay on show so that Remove can still be pressed. The
    // removal succeeds, and its empty cart has to win over the remembered failure.
    shop.failCall({ path: CART, method: 'GET', status: 500, times: 1 });
    await goTo('Search');
    await goTo('Cart');
    await networkIdle();
    await press('Remove');
    await screen.findByText('Your cart is empty');
  });

  test('the only line, saved for later, waits beneath an empty cart', async () => {
    await openCart('complete');
    // For a customer, Remove first offers choices such as saving the line for later; in the tests
    // with a guest, one press is enough to send the removal.
    await press('Remove');
    await press('Save for Later');
    await screen.findByText('Your cart is empty');
    await press(`Move to Cart, ${notable.plain.name}`);
    await screen.findByRole('button', { name: 'Secure Checkout' });
  });

  test('a product that the wishlist is still moving here is waited for', async () => {
    const { shop, store, callReceived } = await openCart('complete');
    const MOVE = { path: '/api/v1/cart/moveToCartFromWishlist' };
    await goTo('Search');
    shop.putInWishlist({ customer: 'complete', sku: notable.withInstalments.sku });
    shop.holdCall(MOVE);
    await act(async () => {
      const move = { productId: notable.withInstalments.sku, quantity: 1 };
      // The move is started but not awaited: its call is held, so waiting here would block the
      // test before it could reach releaseCalls. The cart must notice a move that it did not start
      // and keep the checkout closed until the product is in.
      void store.dispatch(ProductMoveToCartAction(move));
    });
    await callReceived(MOVE);
    await goTo('Cart');
    expect(button('Secure Checkout')).toBeDisabled();
    shop.releaseCalls();
    await screen.findByText(notable.withInstalments.name);
  });

  test('the last line goes to the wishlist', async () => {
    const { shop } = await openCart('complete');
    await press('Remove');
    await press('Add to Wishlist');

    await screen.findByText('Your cart is empty');
    expect(screen.queryByText('Secure Checkout')).toBeNull();
    expect(shop.wishlist({ customer: 'complete' })[0]).toBe(sku);
  });

  test('a saved entry that is sold out offers a notice, and moves to the wishlist', async () => {
    const { shop } = await openCart('fullCart');
    // A function and not a constant, so that each check looks the strip up anew and does not
    // search an element that has since been replaced.
    const strip = () => within(screen.getByTestId('saved-for-later'));
    await press(/^Notify Me/);
    await press('Got It');
    await press(`Move to Wishlist, ${notable.outOfStock.name}`);

    await waitFor(() => expect(strip().queryByText(notable.outOfStock.name)).toBeNull());
    expect(shop.wishlist({ customer: 'fullCart' })).toEqual([notable.outOfStock.sku]);
    await screen.findByRole('button', { name: 'Wishlist, 1 item' });
  });
});

describe('the way to the checkout', () => {
  test('is barred by a line that is sold out', async () => {
    await openCart('fullCart');
    expect(screen.queryByRole('button', { name: 'Express PayPal' })).toBeNull();
    await press('Secure Checkout');

    await screen.findByText(SOLD_OUT);
    expect(currentRoute().name).toBe('Cart');
    // The attempt is reported even though a sold-out line stops it.
    expect(told('analytics', 'recordBeginCheckout')).toHaveLength(1);
  });

  test.each(['works', 'fails'])(
    'leads a guest to the sign-in page when the storage %s',
    async (storage) => {
      await openCart('guest');
      // Failing to store the flag must not keep a guest from signing in. The route and its
      // parameters have to be the same in both cases.
      if (storage === 'fails') failWrites('isGuestCartEmpty');
      await press('Secure Checkout');

      await arrivalAt('Login');
      expect(currentRoute().params).toEqual({
        guestFromCart: 'GuestCart',
        cartType: 'fpc',
        isGuestCartAvailable: true,
      });
      // The flag is expected to be true although the guest's cart holds a line, and also when its
      // write was rejected.
      expect(await getIsGuestCartEmpty()).toBe(true);
    },
  );

  test.each([
    ['complete', 'PaymentOrder'],
    ['guest', 'Login'],
  ] as const)("carries PayPal's tokens of %s to %s", async (as, route) => {
    const { shop } = await openCart(as);
    await press('Express PayPal');
    await until('the approval page', hasWebView);
    // The session recording has to be hidden for as long as the approval page shows payment
    // details.
    expect(isHiddenFromRecording()).toBe(true);
    const [order] = shop.payPalOrders();
    await webView().followLink(`http://localhost:4600/return?token=${order?.token}`);

    await arrivalAt(route);
    // The names are easy to mix up: `paypaltoken` takes the order's authToken, while
    // `paypalorderId` takes its token, the same one that the return link carries.
    expect(currentRoute().params).toMatchObject({
      expressPaypal: true,
      paypaltoken: order?.authToken,
      paypalorderId: order?.token,
      screen: 'Cart',
    });
  });

  test('has PayPal approve only the total on show', async () => {
    const { shop } = await openCart('complete');
    // The cart grows in the shop without the page knowing, so the total on show is out of date.
    // The first press must create no order and ask the shopper to look again; the second orders
    // the new total.
    shop.putInCart({ customer: 'complete', sku });
    await press('Express PayPal');
    await shown('Your cart has changed. Please check it before you pay.');
    expect(shop.payPalOrders()).toEqual([]);

    await press('Express PayPal');
    await until('the approval page', hasWebView);
    const { totalPrice } = shop.cart({ customer: 'complete' }).orderSummary;
    expect(shop.payPalOrders()).toMatchObject([{ amount: Number(totalPrice) }]);
  });

  test('opens no approval page for a shopper who has left meanwhile', async () => {
    const { shop, callReceived, networkIdle } = await openCart('guest');
    shop.holdCall({ path: '*/createOrder' });
    await press('Express PayPal');
    await callReceived({ path: '*/createOrder' });
    await goTo('Search');
    // Coming back is the point: when the answer arrives, the current route is Cart again, so
    // comparing route names would not reveal that the shopper had left.
    await goTo('Cart');
    shop.releaseCalls();
    await networkIdle();

    expect(hasWebView()).toBe(false);
    expect(button('Express PayPal')).toBeEnabled();
  });
});

describe('the auction tab', () => {
  // The wait in openCart works for this tab too, since its bar has a Secure Checkout button as
  // well.
  const openWins = () => openCart('complete', { screen: 'auction' });
  test('is closed to guests', async () => {
    await openCart('guest', { screen: 'auction' });
    // The request for the auction tab is not honoured for a guest, who gets the ordinary cart with
    // its line.
    expect(screen.getByRole('tab', { name: /Auction Cart/ })).toBeDisabled();
    expect(screen.getByText(notable.plain.name)).toBeOnTheScreen();
  });

  test('reports the total of all lines, and keeps their ticks until it is left', async () => {
    const { shop, networkIdle } = await openWins();
    expect(told('analytics', 'recordViewCart')).toMatchObject([[{ value: 42 }]]);

    // All lines start out ticked, so the first press clears them. That disables the checkout and
    // leaves no stored selection; the second press ticks them all again.
    await press('Select All', 'checkbox');
    expect(button('Secure Checkout')).toBeDisabled();
    expect(await auctionCartSelection.get()).toBeUndefined();

    await press('Select All', 'checkbox');
    shop.holdCall({ path: CART });
    await pullToRefresh();
    // Index 0 is Select All, so index 1 is the first line. It is unticked while the reload is
    // open, and the answer must not tick it again: 3 lines less 1 leaves 2.
    await fireEvent.press(screen.getAllByRole('checkbox')[1]!);
    shop.releaseCalls();
    await networkIdle();
    expect(screen.getByText('2 Items')).toBeOnTheScreen();
    expect(await auctionCartSelection.get()).toHaveLength(2);

    // Leaving ends the life of the ticks. On return all 3 lines are ticked again, although 2 were
    // stored.
    await goTo('DrawerNavigation');
    await goTo('Cart', { screen: 'auction' });
    expect(await screen.findByText('3 Items')).toBeOnTheScreen();
  });

  test('is still chosen after a look at one of its auctions', async () => {
    await openCart('complete');
    // The tab is chosen by a press here, not by a route parameter, so coming back can rely on
    // nothing but the page having kept the choice.
    await press(/^Auction Cart/, 'tab');
    const [picture] = await screen.findAllByText(/Tango/);
    await fireEvent.press(picture!);
    await arrivalAt('ZelvaAuctionProductDetail');
    await act(async () => navigationService.goBack());
    await arrivalAt('Cart');
    expect(screen.getByRole('tab', { name: /^Auction Cart/ })).toBeSelected();
  });

  test('ends its refresh indicator after a failure', async () => {
    const { shop, networkIdle } = await openWins();
    shop.failCall({ path: CART, status: 500 });
    await pullToRefresh();
    await networkIdle();

    await screen.findByText('Try Again');
    expect(isRefreshing()).toBe(false);
  });

  test('stays when the ticked lines cannot be stored', async () => {
    await openWins();
    // Here a failed write does stop the way to the checkout, unlike the guest's flag above:
    // without the stored selection it would not be known which lines are to be paid.
    failWrites('selectDataSkuData');
    await fireEvent.press(screen.getAllByRole('checkbox')[1]!);
    await press('Secure Checkout');

    await shown(AlertMessage.ServiceOff);
    expect(currentRoute().name).toBe('Cart');
  });

  test('invites a customer without wins to bid', async () => {
    await openCart('fullCart');
    await press('Auction Cart, 0', 'tab');
    await screen.findByText("You haven't won any auctions");
    await press('Bid Now');
    await arrivalAt('HomeAuctions');
  });
});

// Each change is made in the shop after the cart has been read, so the page leaves with old
// figures. An added product alters items and total, while added credit alters the total alone, and
// the notice must tell the two apart.
it.each<[string, change: (shop: OpenedShop['shop']) => unknown]>([
  [
    'Your items and total have changed.',
    (shop) => shop.putInCart({ customer: 'complete', sku: notable.withInstalments.sku }),
  ],
  [
    'Your total has changed.',
    (shop) => Object.assign(shop.customer({ customer: 'complete' }).cart, { credit: 500 }),
  ],
])('leads to a checkout that tells of changes since from elsewhere: %s', async (text, change) => {
  const { shop } = await openCart('complete');
  change(shop);
  await press('Secure Checkout');
  expect(await screen.findByText(`${text} Please check before you order.`)).toBeOnTheScreen();
});

describe('a change of shopper', () => {
  test("sees nothing of the customer's cart after a sign-out", async () => {
    const { shop } = await openCart('fullCart');
    // The next read is held so that it cannot clear the screen. The customer's lines must vanish
    // through the sign-out itself, and the guest's empty cart appears once the hold is lifted.
    shop.holdCall({ path: CART });
    await act(() => signOut());
    expect(screen.queryByText(notable.plain.name)).toBeNull();

    shop.clearFaults();
    await screen.findByText('Your cart is empty');
  });

  test('who signs in over the cart comes back to it with what the guest had typed', async () => {
    const { networkIdle } = await openCart('guest');
    await fillIn({ 'Enter Promo Code': 'private' });
    await goTo('Categories');
    await goTo('Cart', { cartType: 'fpc' });
    // The code was typed but not applied, so it is not in the shop's cart. It must survive the
    // visit to another page, and further down the sign-in as well.
    expect(await screen.findByLabelText('Enter Promo Code')).toHaveDisplayValue('private');
    await press('Secure Checkout');
    await screen.findByText('This promo code is not valid.');
    // Whoever taps on at once has not read that.
    await press('Secure Checkout');
    await networkIdle();
    expect(currentRoute().name).toBe('Cart');

    // The same press now counts, because the reason has been on show for REST_MS. The guest goes
    // on to the sign-in without the code.
    await act(() => pause(REST_MS));
    await press('Secure Checkout');
    const { email, password } = ACCOUNTS.complete;
    await fillIn({ 'Email Address / Phone Number': email, 'Password / PIN': password });
    await press('Log In');

    // The available credit shows that the cart is now the customer's, while the field still holds
    // what the guest had typed.
    await screen.findByText('Credit Available $25.00');
    expect(screen.getByLabelText('Enter Promo Code')).toHaveDisplayValue('private');
  });
});
