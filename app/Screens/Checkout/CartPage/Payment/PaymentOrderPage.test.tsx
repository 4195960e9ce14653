/*
 * Runs the payment page inside the whole app against a simulated shop. The tests press and type by
 * the labels on show, then check the page, the current route, the messages and the calls that the
 * shop received. Many change the shop's data or set a fault between two steps, so the order of the
 * steps is part of what is tested: a fault has to be in place before the press that should meet
 * it. The thread through them is that an order is sent only for what the page shows, and that a
 * lost response is not taken for a failure.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import { auctionCartSelection } from '@/foundation/storage/selections';
import { sessionRecording } from '@/platform/sessionRecording/sessionRecording';
import { signOut } from '@/services/session/signOut';
import { ProductAddToCartAction } from '@/state/actions/product';
import { changeAppState } from '@/testing/facilities/appState';
import {
  answerPaymentSheet,
  APPLE_PAY_TOKEN,
  GOOGLE_PAY_TOKEN,
  nativePayments,
} from '@/testing/facilities/payments';
import { isHiddenFromRecording, told } from '@/testing/journal';
import { currentRoute, goTo, openPages, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';
import { namedCustomer } from '../../../../../shop/control/sessions.ts';
import { findCustomer } from '../../../../../shop/model/customers.ts';
import { ACCOUNTS, type AccountName } from '../../../../../shop/seed/accounts.ts';
import { AUCTIONS } from '../../../../../shop/seed/auctions.ts';

/**
 * These descriptions of calls serve both to set faults and to count what was received. The method
 * is pinned where a path is also used for writing: saving an address posts to the path that
 * ADDRESSES reads, and must not be counted with it.
 */
const CART = { path: '/api/v1/cart', method: 'GET' } as const;
const ORDER = { path: '/api/v1/placeorder' };
const ADDRESSES = { path: '/api/v1/address', method: 'GET' } as const;
const GIFT = { path: '/api/v1/cart/saveGiftMessage' };
const CODE = { path: '/api/v1/mfa/request' };
/**
 * Spread into a stub that sets no status, this gives a response that succeeds as HTTP but carries
 * an error code. The page has to treat it as a refusal.
 */
const REFUSAL = { body: { errorCode: 'E1', message: 'Not this time.', data: {} } };
const FIXED_PRICE: PaymentOrderParams = { cartType: 'fpc', screen: 'Cart' };

const placeOrderButton = () => screen.findByRole('button', { name: 'Place Order' });
/**
 * The button can be present and still disabled while the cart loads, so finding it is not enough.
 * This repeats the check until it is enabled, and thereby also waits for a load to end.
 */
const canOrder = () => waitFor(async () => expect(await placeOrderButton()).toBeEnabled());
const radio = (name: string | RegExp) => screen.getByRole('radio', { name });
const pageIs = (name: string) => waitFor(() => expect(currentRoute().name).toBe(name));
/**
 * Compares the whole list, so exactly one message may be on show and a second one fails the test.
 * `says` differs from this: it looks for text on the page itself.
 */
const messageSays = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toEqual([expect.stringContaining(text)]));
const says = (text: string | RegExp) => screen.findByText(text);
const goBack = () => act(async () => navigationService.goBack());

/** Without a touch, the first press after another total only tells it. */
async function orderAfterHearing() {
  await press('Place Order');
  // This waits for a second of real time, with `act` around it so that updates falling into the
  // pause are applied before the next press.
  await act(() => pause(1000));
  await press('Place Order');
}

/**
 * The item is put in the cart before the app is rendered, so that the first load finds it. Waiting
 * for the network to be idle gives the tests a fixed start: one cart call has been received, and
 * later counts such as 2 or 3 build on that.
 */
async function openCheckout(as: AccountName = 'complete', quantity = 1) {
  const app = await openShop({ as });
  app.shop.putInCart({ customer: as, sku: notable.plain.sku, quantity });
  await renderApp(app, ['PaymentOrder', FIXED_PRICE]);
  await placeOrderButton();
  await app.networkIdle();
  return app;
}

/**
 * Ends with the press on Done and does not wait for the outcome, because some callers expect the
 * address to be refused or the load after it to fail.
 */
async function addShippingAddress(street: string) {
  await press('Add New Address, Shipping');
  await fillIn({ 'First Name': 'Noah', 'Last Name': 'Reed', 'Street Address': street });
  await fillIn({ ZIP: '78704', City: 'Austin', STATE: 'TX' });
  await press('Done');
}

/**
 * Month and Year are menus, so each takes two presses, one to open it and one to choose. As with
 * the address, the outcome is left to the caller.
 */
async function addCard() {
  await press(/^Credit Card/, 'radio');
  await fillIn({ 'Name on Card': 'Noah Reed', 'Card Number': '378282246310005', CVV: '9876' });
  await press(/^Month/);
  await press('11', 'menuitem');
  await press(/^Year/);
  await press('2060', 'menuitem');
  await press('Done');
}

// Undoes the spies and also the replaced platform, which would otherwise leak into the tests that
// follow.
afterEach(() => jest.restoreAllMocks());

describe('the cart of a visit', () => {
  it('is loaded at every focus, and cannot be ordered until that has succeeded', async () => {
    const { shop } = await openCheckout();
    await press('terms', 'link');
    await pageIs('StaticWeb');
    shop.putInCart({ customer: 'complete', sku: notable.withBadge.sku });
    // Set after leaving the page and before returning, so that the one failure hits the load at
    // focus. The retry then finds a working shop.
    shop.failCall({ ...CART, status: 500, times: 1 });
    await goBack();

    await screen.findByText("We couldn't update your order.");
    expect(await placeOrderButton()).toBeDisabled();
    await press('Try Again');
    await canOrder();
    const { formattedTotalPrice } = shop.cart({ customer: 'complete' }).orderSummary;
    // The total stands in two places on the page, and both must show the one that includes the
    // item added meanwhile.
    expect(screen.getAllByText(formattedTotalPrice)).toHaveLength(2);
  });

  it('offers a retry, and no order, when its first load is refused', async () => {
    const app = await openShop({ as: 'fullCart' });
    app.shop.stubCall({ ...CART, ...REFUSAL, times: 1 });
    await renderApp(app, ['PaymentOrder', FIXED_PRICE]);
    await screen.findByText('Try Again');
    // A first load that fails leaves nothing to show, so the button is missing altogether. After a
    // later failure the sections remain and the button is merely disabled.
    expect(screen.queryByRole('button', { name: 'Place Order' })).toBeNull();
    await press('Try Again');
    await canOrder();
  });

  it('keeps the way to pay at a new opening, and is gone after a sign-out', async () => {
    await openCheckout();
    await press(/^PayPal/, 'radio');
    // Opens the same page with the same params again. The choice of PayPal has to survive this,
    // whereas the sign-out below must clear the page, including the name of the customer.
    await goTo('PaymentOrder', FIXED_PRICE);
    await canOrder();
    expect(radio(/^PayPal/)).toBeChecked();

    await act(() => signOut());
    await screen.findByText('There is nothing to pay for');
    expect(screen.queryByText(/Olivia/)).toBeNull();
  });

  it('cannot be ordered without an amount on show', async () => {
    const app = await openShop({ as: 'complete' });
    app.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    // The lines are complete and just the summary is missing. The cart therefore counts as loaded,
    // yet without a total the shopper would not know what is being paid.
    const cart = { ...app.shop.cart({ customer: 'complete' }), orderSummary: null };
    app.shop.stubCall({ ...CART, data: cart, times: 1 });
    await renderApp(app, ['PaymentOrder', FIXED_PRICE]);

    await screen.findByText("We couldn't get your total.");
    expect(await placeOrderButton()).toBeDisabled();
    await press('Try Again');
    await canOrder();
  });

  it('waits for an item that another page is still adding', async () => {
    const { shop, store, callReceived } = await openCheckout();
    const ADD = { path: '/api/v1/cart/add' };
    shop.holdCall(ADD);
    await act(async () => {
      void store.dispatch(ProductAddToCartAction([{ productId: notable.plain.sku, quantity: 1 }]));
    });
    await callReceived(ADD);
    await goTo('PaymentOrder', FIXED_PRICE);

    // No cart load is under way and the shop has received just the one from the opening. So it is
    // the pending addition that the page waits for, and the second load may start only when that
    // has ended.
    expect(store.getState().CartReducer.onLoad).toBe(false);
    expect(shop.receivedCalls(CART)).toHaveLength(1);
    shop.releaseCalls();
    await canOrder();
    expect(shop.receivedCalls(CART)).toHaveLength(2);
  });

  it('keeps the won auctions that it was opened with', async () => {
    const app = await openShop({ as: 'complete' });
    const wins = app.shop.auctionCart({ customer: 'complete' }).products;
    await auctionCartSelection.set(wins.slice(0, 1));
    await renderApp(app, ['PaymentOrder', { cartType: 'auction', screen: 'Cart' }]);
    await canOrder();
    await press('terms', 'link');
    await pageIs('StaticWeb');
    // The stored selection grows from one win to all of them while the page is covered. Equal
    // queries in both cart calls prove that the page did not read the selection anew.
    await auctionCartSelection.set(wins);
    await goBack();
    await canOrder();

    const [first, second] = app.shop.receivedCalls(CART);
    expect(second?.query).toEqual(first?.query);
  });

  it('is loaded again when a change of an auction cart gets no clear response', async () => {
    const app = await openShop({ as: 'complete' });
    const { sku } = app.shop.auctionCart({ customer: 'complete' }).products[0]!.product;
    await renderApp(app, ['PaymentOrder', { cartType: 'auction', screen: 'ZelvaAuction', sku }]);
    await canOrder();
    // A 504 leaves open whether the shipping method was changed, so the page has to read the cart
    // again. That second call must still name the win, or it could return another selection.
    app.shop.failCall({ path: '*/method/shipping', status: 504 });
    await press(/^Express/, 'radio');
    expect((await app.callReceived(CART, 2)).url).toContain(`selectedProducts=${sku}`);
  });
});

describe('an attempt', () => {
  it('keeps the page open, and is confirmed over a page that a link has opened', async () => {
    const { shop, callReceived } = await openCheckout();
    // Holding the order keeps the attempt open for as long as the test needs. Going back and going
    // to Home are both refused during that time, but Search may open on top, and the confirmation
    // then has to appear over it.
    shop.holdCall(ORDER);
    await press('Place Order');
    await callReceived(ORDER);
    await goBack();
    await goTo('Home');
    expect(currentRoute().name).toBe('PaymentOrder');

    await goTo('Search');
    shop.releaseCalls();
    await pageIs('OrderConfirmation');
    expect(currentRoute().params).toMatchObject({
      affiliation: 'FPC',
      isLiveTVEntry: false,
      order: { orderNumber: shop.newOrders()[0]?.orderNumber },
    });
  });

  it('is not confirmed by a 200 with an error code', async () => {
    const { shop } = await openCheckout();
    // The stub has no limit on its uses, so the order is refused for as long as the test runs. The
    // reason stands on the page and not in a passing message, and choosing PayPal counts as the
    // change that clears it.
    shop.stubCall({ ...ORDER, ...REFUSAL });
    await press('Place Order');
    await says('Not this time.');
    await canOrder();
    // The message stays until the order changes.
    expect(messagesOnShow()).toEqual([]);
    expect(screen.getByText('Not this time.')).toBeOnTheScreen();
    await press(/^PayPal/, 'radio');
    expect(screen.queryByText('Not this time.')).toBeNull();
    expect(currentRoute().name).toBe('PaymentOrder');
  });

  it('for more than there is leads back to the cart', async () => {
    const { shop } = await openCheckout('complete', 2);
    // The page was opened with two items while they were in stock. Lowering the stock to 1
    // afterwards makes the order itself fail, not the load.
    shop.setStock({ sku: notable.plain.sku, quantity: 1 });
    await press('Place Order');
    await says(/we have only 1 of this item/);
    await press('Back to Cart');
    await pageIs('Cart');
  });

  it('in doubt leaves a warning, a way to the orders and a cart that was read again', async () => {
    const { shop, networkIdle } = await openCheckout();
    shop.failCall({ ...ORDER, status: 500 });
    await press('Place Order');
    await says(AlertMessage.OrderUnconfirmed);
    await networkIdle();
    // The three loads are the one at the opening, the one that checks the cart before ordering,
    // and the one after the failed order, which shows whether the cart still has its lines.
    expect(shop.receivedCalls(CART)).toHaveLength(3);
    expect(screen.getByRole('button', { name: 'Place Order Again' })).toBeEnabled();
    await press('My Orders');
    await pageIs('OrderHistory');

    // The doubt has to outlive the page: a new opening with a fresh params object still shows the
    // warning and the changed button title.
    await goTo('PaymentOrder', { ...FIXED_PRICE });
    await waitFor(() =>
      expect(screen.getByRole('button', { name: 'Place Order Again' })).toBeEnabled(),
    );
    await says(AlertMessage.OrderUnconfirmed);
    shop.clearFaults();
    await press('Place Order Again');
    await pageIs('OrderConfirmation');
    // The failed attempt created no order in the shop, so the second press leaves exactly one.
    expect(shop.newOrders()).toHaveLength(1);
  });
});

describe('an order is what the page shows', () => {
  const { sku } = notable.plain;
  const customer = 'complete';

  it('asks for a second press when the cart has changed elsewhere', async () => {
    const { shop } = await openCheckout();
    // The page does not know of this item yet. The press on Place Order reads the cart first,
    // finds the difference and stops before any order call, and the new item is on show for the
    // shopper to check.
    shop.putInCart({ customer, sku: notable.withInstalments.sku });
    await press('Place Order');
    await says('Your items and total have changed. Please check before you order.');
    expect(screen.getByText(notable.withInstalments.name)).toBeOnTheScreen();
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    await orderAfterHearing();
    await pageIs('OrderConfirmation');
    expect(shop.newOrders()[0]?.lines).toHaveLength(2);
  });

  it("says that its items have changed until that is accepted, whatever the shopper's own changes", async () => {
    const { shop, networkIdle } = await openCheckout();
    shop.putInCart({ customer, sku: notable.withInstalments.sku });
    // Choosing another card is the shopper's own change, but the load that follows it brings in
    // the foreign item too. The notice has to stay through further choices, since none of them
    // shows that the shopper has seen the item.
    await press(/4444/, 'radio');
    await says('Your items have changed. Please check before you order.');
    await networkIdle();
    await press(/4242/, 'radio');
    await networkIdle();
    await says('Your items have changed. Please check before you order.');

    // Pressing Place Order accepts the changed items even though the payment is declined. After
    // the next choice of a card, neither the refusal nor the old notice may come back.
    shop.failCall({ ...ORDER, status: 400, message: 'Declined.', times: 1 });
    await press('Place Order');
    await says('Declined.');
    await press(/4444/, 'radio');
    await waitFor(() => expect(screen.queryByText('Declined.')).toBeNull());
    expect(screen.queryByText(/have changed/)).toBeNull();
  });

  it('leaves nothing when the cart cannot be read', async () => {
    const { shop } = await openCheckout();
    // With the page already loaded, this failure meets the cart check that comes before an order.
    // Without a fresh cart to compare, no order may be sent.
    shop.failCall({ ...CART, status: 500, times: 1 });
    await press('Place Order');
    await says("We couldn't update your order.");
    await press('Try Again');
    await canOrder();
    expect(shop.receivedCalls(ORDER)).toEqual([]);
  });

  it('shows a change as soon as the phone wakes', async () => {
    const { shop } = await openCheckout();
    await changeAppState('background');
    // The same item is added a second time while the app is in the background, so 1 + 1 gives the
    // "2 ×" of the line and the "2 Items" of the title.
    shop.putInCart({ customer, sku });
    await changeAppState('active');
    await says(/items and total have changed/);
    expect(screen.getByText(`2 × ${notable.plain.name}`)).toBeOnTheScreen();
    expect(screen.getByText('2 Items')).toBeOnTheScreen();
  });

  it('does not follow a total that changed while its payment sheet was open', async () => {
    const { shop, networkIdle } = await openCheckout();
    await press(/^Google Pay/, 'radio');
    answerPaymentSheet('pay');
    // The real function is taken before the spy replaces it, so that the mock can still call it.
    // The cart thus changes at the moment the sheet opens, after the page's own check has passed.
    const { show } = nativePayments;
    jest.spyOn(nativePayments, 'show').mockImplementationOnce((...request) => {
      shop.putInCart({ customer, sku });
      return show(...request);
    });
    await press('Place Order');
    await says(/items and total have changed/);
    await networkIdle();
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    await orderAfterHearing();
    await pageIs('OrderConfirmation');
    // Looks at the first argument of the latest sheet. Its total must be the new one, written with
    // two decimals as a string, and equal to the total of the order that was placed.
    expect(told('payments', 'show').at(-1)?.[0]).toMatchObject({
      transactionInfo: { totalPrice: shop.newOrders()[0]?.total.toFixed(2) },
    });
  });

  it('pays for the wins on the page, whatever another page has selected since', async () => {
    const app = await openShop({ as: customer });
    const [win] = app.shop.auctionCart({ customer }).products;
    const wanted = win!.product.sku;
    await renderApp(app, [
      'PaymentOrder',
      { cartType: 'auction', screen: 'ZelvaAuction', sku: wanted },
    ]);
    await canOrder();
    expect(screen.getByText(win!.product.name)).toBeOnTheScreen();
    // Wipes the selection that the shop itself keeps for its customers. The order must still
    // contain the win that the page was opened with, so the page cannot rely on that selection.
    app.shopState.customers.forEach(({ auctionCart }) => delete auctionCart.selectedSkus);
    await press('Place Order');
    await pageIs('OrderConfirmation');
    expect(app.shop.newOrders()[0]?.lines).toMatchObject([{ sku: wanted }]);
  });

  it('shows all chosen wins also if another device has chosen one of them meanwhile', async () => {
    const app = await openShop({ as: customer });
    const wins = app.shop.auctionCart({ customer }).products;
    await auctionCartSelection.set(wins);
    await renderApp(app, ['PaymentOrder', { cartType: 'auction', screen: 'Cart' }]);
    await canOrder();
    // The shop's selection shrinks to one win, as if chosen on another device. Changing the
    // shipping makes the page load again, and the full choice has to come through without a notice
    // of change.
    namedCustomer(app.shopState, customer).auctionCart.selectedSkus = [wins[0]!.product.sku];
    await press(/^Express/, 'radio');
    await app.networkIdle();

    expect(screen.queryByText(/can no longer be paid|have changed/)).toBeNull();
    for (const { product } of wins) expect(screen.getByText(product.name)).toBeOnTheScreen();
  });

  it('says so when a chosen win has passed its deadline', async () => {
    const app = await openShop({ as: customer });
    await auctionCartSelection.set(app.shop.auctionCart({ customer }).products);
    await renderApp(app, ['PaymentOrder', { cartType: 'auction', screen: 'Cart' }]);
    await canOrder();
    // The deadline passes for one of the three chosen wins after the page has loaded. The press
    // then finds both a changed total and a win that is gone, and the two are told separately.
    app.shop.passPayDeadline({ auction: AUCTIONS.wonUnpaid });
    await press('Place Order');
    await says(/items and total have changed/);
    await says('1 of the 3 wins you chose can no longer be paid for.');
    expect(app.shop.receivedCalls(ORDER)).toEqual([]);

    // Once the deadlines of the other wins have passed too, no line is left. The page gives way to
    // NothingToPay, whose text for emptied auction carts is expected here.
    for (const { auction } of app.shop.wins({ customer })) app.shop.passPayDeadline({ auction });
    await press('Place Order');
    await says(/the time to pay for them has run out/);
  });

  it('needs no way to pay when store credit covers it', async () => {
    const app = await openShop({ as: 'empty' });
    const [account] = app.shopState.customers.filter(({ email }) => email === ACCOUNTS.empty.email);
    account!.storeCredit = 10_000;
    // The credit is set on the account and on its cart, and is far above the price of the item.
    // The total therefore becomes 0, and the page offers no cards or PayPal at all.
    account!.cart.credit = 10_000;
    app.shop.putInCart({ customer: 'empty', sku });
    await renderApp(app, ['PaymentOrder', FIXED_PRICE]);
    await addShippingAddress('1 Elm St');
    await press('Same as Shipping Address', 'checkbox');
    await canOrder();
    expect(screen.queryByRole('radio', { name: /PayPal|Credit Card/ })).toBeNull();
    await press('Place Order');
    await pageIs('OrderConfirmation');
    expect(app.shop.newOrders()).toMatchObject([{ total: 0 }]);
  });

  it('takes along a gift message that was typed and not saved', async () => {
    const { shop } = await openCheckout();
    await press(/Buying for a loved one/, 'radio');
    // "With love" has 9 characters and is padded to 136, one more than the 135 allowed. The press
    // has to stop at this error before it sends either the message or the order.
    await fillIn({ 'Gift Message': 'With love'.padEnd(136, '!') });
    await press('Place Order');
    await messageSays('Nothing was ordered, because your gift message is too long.');
    expect(screen.getByText('At most 135 characters')).toBeOnTheScreen();
    expect(shop.receivedCalls(GIFT)).toEqual([]);

    await fillIn({ 'Gift Message': 'With love' });
    // The unsaved text is sent to the shop before the order. If that is refused, the order must
    // not follow, or it would go out without its message. The refusal applies once, so the next
    // press gets through.
    shop.stubCall({ ...GIFT, ...REFUSAL, times: 1 });
    await press('Place Order');
    await messageSays('Not this time.');
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    await press('Place Order');
    await pageIs('OrderConfirmation');
    expect(shop.newOrders()).toMatchObject([{ giftMessage: 'With love' }]);
  });

  it('takes no gift message that was saved and then emptied', async () => {
    const { shop } = await openCheckout();
    await press(/Buying for a loved one/, 'radio');
    await fillIn({ 'Gift Message': 'With love' });
    await press('Save Gift Message');
    await messageSays('Your gift message is saved.');
    // A lone space counts as no message, so there is nothing to save. The order then has to drop
    // the message saved a moment ago instead of sending what the shop still holds.
    await fillIn({ 'Gift Message': ' ' });
    expect(screen.getByRole('button', { name: 'Save Gift Message' })).toBeDisabled();

    await press('Place Order');
    await pageIs('OrderConfirmation');
    expect(shop.newOrders()[0]?.giftMessage).toBeUndefined();
  });

  it('leaves no finished checkout beneath its confirmation', async () => {
    await openCheckout();
    await press('Place Order');
    await pageIs('OrderConfirmation');
    // With the page gone from the stack, going back from the confirmation cannot lead to a
    // checkout that is already paid.
    expect(openPages()).not.toContain('PaymentOrder');
  });
});

describe('the payment sheets', () => {
  test('Google Pay says why nothing was paid, and then pays with its token', async () => {
    const { shop } = await openCheckout();
    // Apple Pay is not offered here; its own test has to switch the platform to iOS first.
    expect(screen.queryByRole('radio', { name: /^Apple Pay/ })).toBeNull();
    await press(/^Google Pay/, 'radio');
    // Each of these answers must end without an order. The last one is a sheet that reports
    // success but hands over no token, and it is told in the same words as a technical failure.
    for (const [answer, message] of [
      ['unavailable', 'Google Pay is not available'],
      ['fail', 'due to some technical issue'],
      ['cancel', 'Google Pay payment process canceled by buyer.'],
      ['payWithoutToken', 'due to some technical issue'],
    ] as const) {
      answerPaymentSheet(answer);
      await press('Place Order');
      await messageSays(message);
    }
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    answerPaymentSheet('pay');
    await press('Place Order');
    await pageIs('OrderConfirmation');
    expect(shop.receivedCalls(ORDER)[0]?.body).toMatchObject({
      c_googlePayToken: GOOGLE_PAY_TOKEN,
    });
    expect(told('payments', 'show').at(-1)?.[0]).toMatchObject({
      transactionInfo: { totalPrice: shop.newOrders()[0]?.total.toFixed(2) },
    });
  });

  test('nothing is ordered when the session ends while a sheet is open', async () => {
    const { shop, networkIdle } = await openCheckout();
    const { show } = nativePayments;
    // The session ends inside the call that opens the sheet, and the sheet then still pays. One
    // sheet and no order call prove that the page checks the session again after the sheet has
    // closed.
    jest.spyOn(nativePayments, 'show').mockImplementation(async (...request) => {
      await signOut();
      return show(...request);
    });
    answerPaymentSheet('pay');
    await press(/^Google Pay/, 'radio');
    await press('Place Order');
    await screen.findByText('There is nothing to pay for');
    await networkIdle();
    expect(told('payments', 'show')).toHaveLength(1);
    expect(shop.receivedCalls(ORDER)).toEqual([]);
  });

  // The table holds functions instead of finished spies, so that spying starts within the test,
  // after the page has opened normally. Both errors arise before an order is sent, hence the empty
  // list of order calls.
  it.each([
    ['the session recording', () => jest.spyOn(sessionRecording, 'logEvent')],
    ["the phone's payment module", () => jest.spyOn(nativePayments, 'canMakePayments')],
  ])('says so if %s throws, and can be left or ordered again', async (_name, spyOn) => {
    const { shop, networkIdle } = await openCheckout();
    await press(/^Google Pay/, 'radio');
    answerPaymentSheet('pay');
    const spy = spyOn().mockImplementation(() => {
      throw new Error('Full');
    });
    await press('Place Order');
    await says(AlertMessage.ServiceOff);
    await networkIdle();
    expect(shop.receivedCalls(ORDER)).toEqual([]);
    await press('Back');
    await pageIs('Cart');

    // Removes the error before the second attempt. The page must not be stuck in its busy state:
    // leaving it worked, and a new checkout can now order.
    spy.mockRestore();
    await press('Secure Checkout');
    await press('Place Order');
    await pageIs('OrderConfirmation');
  });

  test("Apple Pay's sheet is completed with the order's outcome", async () => {
    const { shop, callReceived } = await openCheckout();
    // Replacing the property does not render anything by itself. The choice of PayPal changes the
    // page, after which the Apple Pay option can be found.
    jest.replaceProperty(Platform, 'OS', 'ios');
    await press(/^PayPal/, 'radio');
    await press(/^Apple Pay/, 'radio');
    // No answer has been set for the sheet at this point, and it counts as canceled by the buyer.
    await press('Place Order');
    await messageSays('Apple Pay payment process canceled by buyer.');

    answerPaymentSheet('pay');
    shop.failCall({ ...ORDER, status: 400, message: 'Declined.', times: 1 });
    await press('Place Order');
    await says('Declined.');

    shop.holdCall(ORDER);
    await press('Place Order');
    // Waits for the second order call, as the declined attempt was the first. While this one is
    // held, the sheet has heard just the earlier failure; its success may be told only after the
    // shop has answered.
    expect((await callReceived(ORDER, 2)).body).toMatchObject(APPLE_PAY_TOKEN);
    expect(told('payments', 'complete')).toEqual([['fail']]);
    shop.releaseCalls();
    await pageIs('OrderConfirmation');
    expect(told('payments', 'complete')).toEqual([['fail'], ['success']]);
  });
});

describe('cards', () => {
  test('the mark moves only when the new default has been loaded', async () => {
    const { shop } = await openCheckout();
    // A refused change must leave the mark on the old card, and the order possible.
    shop.stubCall({ path: '*/setDefault', ...REFUSAL, times: 1 });
    await press(/4444/, 'radio');
    await messageSays('Not this time.');
    await canOrder();
    expect(radio(/4242/)).toBeChecked();

    // Now the change itself succeeds, but the cart load after it is held. Until that load has
    // finished, the page does not know the new default for certain, so the order stays disabled.
    shop.holdCall(CART);
    await press(/4444/, 'radio');
    expect(await placeOrderButton()).toBeDisabled();
    shop.clearFaults();
    await canOrder();
    expect(radio(/4444/)).toBeChecked();
    expect(screen.getByText('Paying with Master Card ending in 4444')).toBeOnTheScreen();
    // Pressing the card that is already chosen must not start another change, which is why the
    // button is enabled straight away.
    await press(/4444/, 'radio');
    expect(await placeOrderButton()).toBeEnabled();
  });

  test.each(['loseResponse', 'dropCall'] as const)(
    'a choice says that it failed only if it did: %s',
    async (fault) => {
      const { shop, networkIdle } = await openCheckout();
      // With `loseResponse` the shop makes the change and the answer gets lost; with `dropCall`
      // the change is not made. The page sees an error in both cases and can tell them apart only
      // by reading the data again.
      shop[fault]({ path: '*/setDefault' });
      await press(/^PayPal/, 'radio');
      await press(/4444/, 'radio');
      await networkIdle();

      const isMade = fault === 'loseResponse';
      await waitFor(() => expect(radio(isMade ? /4444/ : /4242/)).toBeChecked());
      // A choice that was made after all gets no error message, since it would contradict the mark
      // on the page.
      expect(messagesOnShow()).toEqual(isMade ? [] : [`snackbar: ${AlertMessage.ServiceOff}`]);
    },
  );

  test('say when they expire, as the wallet knows it', async () => {
    const app = await openShop({ as: 'complete' });
    app.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    const [visa, master] = app.shop.customer({ customer: 'complete' }).cards;
    // Only the wallet's copy of the first card is given a past year; the cart is left as it was.
    // The expected texts therefore show that the expiry is taken from the wallet.
    const cards = [{ ...visa, expiryYear: '2020' }, master];
    app.shop.stubCall({ path: '/api/v1/wallet/list', data: { cards } });
    await renderApp(app, ['PaymentOrder', FIXED_PRICE]);

    expect(await says(/^Expired \d\d\/2020$/)).toBeOnTheScreen();
    expect(screen.getAllByText(/Expires/)).toHaveLength(1);
    expect(screen.getByText('Your Visa ending in 4242 has expired.')).toBeOnTheScreen();
    await press(/4444/, 'radio');
    await says('Paying with Master Card ending in 4444');
  });

  test('closing the card sheet chooses nothing, and keeps the gift message', async () => {
    await openCheckout();
    await press(/Buying for a loved one/, 'radio');
    await fillIn({ 'Gift Message': 'With love' });
    await press(/^Credit Card/, 'radio');
    // Done on the empty form brings up its errors, so the sheet is closed with nothing valid in
    // it.
    await press('Done');
    expect(screen.getByText('Please enter CVV')).toBeOnTheScreen();
    await press('Close');

    // Pressing Credit Card and closing its sheet leaves no usable way to pay, so the order is
    // disabled even though the account has saved cards.
    expect(await placeOrderButton()).toBeDisabled();
    expect(screen.getByLabelText('Gift Message')).toHaveDisplayValue('With love');
  });
});

describe('addresses', () => {
  const customer = 'complete';
  const { email } = ACCOUNTS[customer];

  test('only the first shipping address needs no code', async () => {
    const { shop, callReceived } = await openCheckout('empty');
    // The address gets saved, but the cart load after it fails. The page is then out of date: it
    // shows no address while the shop has one.
    shop.failCall({ ...CART, status: 500, times: 1 });
    await addShippingAddress('1 Elm St');
    await screen.findByText("We couldn't update your order.");
    expect(shop.receivedCalls(CODE)).toEqual([]);

    // The page still shows no address, but no load says so any more.
    await addShippingAddress('2 Oak St');
    // The second address asks for a code although the page looks as if it were the first. The code
    // is not entered, so the account keeps one address.
    await callReceived(CODE);
    expect(shop.customer({ customer: 'empty' }).shippingAddresses).toHaveLength(1);
  });

  test('saved addresses can be chosen although none is the default', async () => {
    const app = await openShop({ as: customer });
    const { shippingAddresses, billingAddresses } = findCustomer(app.shopState, email)!;
    // Clears the default marks in the shop's own data before the page opens. The page has no
    // address to show then, and offers the saved ones under another button than "Change".
    for (const address of [...shippingAddresses, ...billingAddresses]) address.isDefault = false;
    app.shop.putInCart({ customer, sku: notable.plain.sku });
    await renderApp(app, ['PaymentOrder', FIXED_PRICE]);

    await press('Saved Shipping Addresses');
    await press(/Harbor View/, 'radio');
    await app.networkIdle();
    await press('Done');
    await screen.findByRole('button', { name: 'Change, Shipping' });
    expect(screen.getByText(/Harbor View/)).toBeOnTheScreen();
    // Choosing a shipping address settles that section alone. Billing still has no default and
    // keeps its button for the saved addresses.
    expect(screen.getByRole('button', { name: 'Saved Billing Addresses' })).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Saved Shipping Addresses' })).toBeNull();
  });

  test('a refused address stays in its sheet, with the reason, until it is accepted', async () => {
    const { shop } = await openCheckout('empty');
    // Limited to POST, so that reading the addresses goes on as usual, and to one use, so that
    // pressing Done again with the same input succeeds.
    shop.stubCall({ path: '/api/v1/address', method: 'POST', ...REFUSAL, times: 1 });
    await addShippingAddress('1 Elm St');
    await says('Not this time.');
    expect(messagesOnShow()).toEqual([]);
    expect(screen.getByLabelText('Street Address')).toHaveDisplayValue('1 Elm St');
    await press('Done');
    await waitFor(() => expect(screen.queryByLabelText('Street Address')).toBeNull());
    expect(shop.customer({ customer: 'empty' }).shippingAddresses).toHaveLength(1);
  });

  test('a new address or card counts as saved if only the response was lost', async () => {
    const { shop, networkIdle } = await openCheckout('empty');
    // The address reaches the shop but the answer does not come back. The sheet may close only
    // because a later read finds the new address, and no error may be shown.
    shop.loseResponse({ path: '/api/v1/address', method: 'POST' });
    await addShippingAddress('1 Elm St');
    await waitFor(() => expect(screen.queryByLabelText('Street Address')).toBeNull());
    await says(/1 Elm St/);

    shop.loseResponse({ path: '/api/v1/wallet/add' });
    await addCard();
    await networkIdle();
    await waitFor(() => expect(screen.queryByLabelText('CVV')).toBeNull());
    expect(shop.customer({ customer: 'empty' }).cards).toHaveLength(1);
    expect(messagesOnShow()).toEqual([]);
  });

  test('a new card that was not saved keeps its form, although another one is saved', async () => {
    const { shop, networkIdle } = await openCheckout();
    // The call does not reach the shop, so the card is really missing. This account already has
    // saved cards, and finding one of those must not be mistaken for the new card; the typed input
    // has to stay.
    shop.dropCall({ path: '/api/v1/wallet/add' });
    await addCard();
    await networkIdle();
    expect(await screen.findByText(AlertMessage.ServiceOff)).toBeOnTheScreen();
    expect(screen.getByLabelText('CVV')).toHaveDisplayValue('9876');
  });

  test('a saved address that cannot be made the default loses its mark again', async () => {
    const { shop } = await openCheckout();
    shop.stubCall({ path: '/api/v1/address/default', ...REFUSAL });
    await press('Change, Shipping');
    await press(/Harbor View/, 'radio');
    await messageSays('Not this time.');
    // The mark may move ahead of the answer, but after the refusal it has to return to the address
    // that is still the default.
    await waitFor(() => expect(radio(/Juniper/)).toBeChecked());
  });

  test('a failed load of the saved addresses counts as a failure of the cart', async () => {
    const { shop } = await openCheckout();
    // The addresses were already read once at the opening. The press on "Change" reads them again,
    // and it is this second read that fails.
    expect(shop.receivedCalls(ADDRESSES)).toHaveLength(1);
    shop.failCall({ ...ADDRESSES, status: 400, message: 'No addresses now.', times: 1 });
    await press('Change, Shipping');
    await screen.findByText('Try Again');
    // Searches the recorded events as text, so the test does not depend on where in an event the
    // name stands.
    expect(JSON.stringify(told('analytics', 'recordCustomEvent'))).toContain('cart_failed');

    await press('Try Again');
    await waitFor(() => expect(radio(/Juniper/)).toBeChecked());
  });

  test('an address that is also the billing address is shown once', async () => {
    await openCheckout();
    // A function, not a value, because the buttons have to be looked up again after the checkbox
    // has changed the page. The count goes from two to the one for shipping.
    const changesOf = () => screen.queryAllByRole('button', { name: /^Change, / });
    expect(changesOf()).toHaveLength(2);
    await press('Same as Shipping Address', 'checkbox');
    expect(changesOf()).toEqual([screen.getByRole('button', { name: 'Change, Shipping' })]);
  });

  test('an address in Canada comes with the notice on duties', async () => {
    // The notice comes from the address stored with this account; nothing has to be chosen for it.
    await openCheckout('canadian');
    expect(screen.getByText(/collect the required shipping duties/)).toBeOnTheScreen();
  });
});

test("a guest's account form is hidden from recording, and forgets Canada when unticked", async () => {
  // Opened without an account, so this cart belongs to a guest, who is the one to be offered the
  // form.
  const app = await openShop();
  app.shop.putInCart({ sku: notable.plain.sku });
  await renderApp(app, ['PaymentOrder', FIXED_PRICE]);
  await press('Create Account', 'checkbox');
  expect(isHiddenFromRecording()).toBe(true);
  await press(/resident of Canada/, 'checkbox');

  // Unticking closes the form and ends the hiding. Ticking again must start with an empty choice,
  // or the residence in Canada would be carried over unseen.
  await press('Create Account', 'checkbox');
  await waitFor(() => expect(isHiddenFromRecording()).toBe(false));
  await press('Create Account', 'checkbox');
  expect(screen.getByRole('checkbox', { name: /resident of Canada/ })).not.toBeChecked();
});

test('"Cancel" withdraws a gift message that was saved in this visit, and sends nothing otherwise', async () => {
  const { shop } = await openCheckout();
  const savedMessage = () => shop.cart({ customer: 'complete' }).orderSummary.giftMessage;
  await press(/Buying for a loved one/, 'radio');
  expect(screen.getByText(/^Without a message/)).toBeOnTheScreen();
  await fillIn({ 'Gift Message': 'Draft' });
  expect(screen.queryByText(/^Without a message/)).toBeNull();
  // The draft was typed but not saved, so the shop knows nothing of it and no call is needed to
  // discard it.
  await press('Cancel');
  expect(shop.receivedCalls(GIFT)).toEqual([]);

  await press(/Buying for a loved one/, 'radio');
  await fillIn({ 'Gift Message': 'X' });
  await press('Save Gift Message');
  await messageSays('Your gift message is saved.');
  expect(savedMessage()).toBe('X');

  // Cancel is disabled while the checkout is busy, and saving the message can keep it so for a
  // moment. Without this wait the press could come too early and do nothing.
  await canOrder();
  await press('Cancel');
  await messageSays('Your gift message is removed.');
  // This time the shop did hold the message "X", so canceling has to send its removal, and the
  // summary goes back to null.
  expect(savedMessage()).toBeNull();
});
