/*
 * Drives the Fast Buy button through the opened app and checks which calls the shop received,
 * which page is on show and which messages appear. A press reads the fast-buy status and checks
 * the product's record again before an order goes out, and a payment sheet comes in between where
 * there is something to choose or to agree to. The tests steer this by stubbing, holding or
 * failing one of those three calls. They do so after the page has opened, because opening it loads
 * the same product record.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { navigationService } from '@/foundation/navigation/navigationService';
import { signOut } from '@/services/session/signOut';
import { changeAppState } from '@/testing/facilities/appState';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { notable } from '../../../../shop/catalogue/notable.ts';

const STATUS = { path: '/api/v1/profile/fastbuy' };
const ORDER = { path: '/api/v1/placeorder/fastbuy' };
const DETAIL = { path: '/api/v1/product/detail/*' };

const button = (name: string) => screen.findByRole('button', { name });
const radio = (name: RegExp) => screen.findByRole('radio', { name });
const pageIs = (name: string) => waitFor(() => expect(currentRoute().name).toBe(name));
/**
 * The whole list is compared, so a second message on show fails the test as well.
 */
const snackbarSays = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toEqual([expect.stringContaining(text)]));

/**
 * Waits until the network is idle, so that a call held or stubbed afterwards is one that the
 * test's own steps have caused.
 */
async function openProduct({ sku } = notable.plain, as: 'complete' | 'guest' = 'complete') {
  const app = await openApp({ as, at: ['ProductDetail', { sku }] });
  await waitFor(async () => expect(await button('Fast Buy')).toBeEnabled());
  await app.networkIdle();
  return app;
}

/**
 * The question after an unconfirmed order comes in a sheet with its own payment choice, even for a
 * product without instalments. Waiting for the radio also waits for the sheet.
 */
async function orderAgain() {
  await fireEvent.press(await radio(/^1 Payment/));
  await press('Place Order Again');
}

/** Two presses that both land before the screen is drawn again. */
async function pressTwice(name: string) {
  // The handler is read once and called twice inside one act, so both calls see the values of the
  // same render. Two ordinary presses would let the screen update in between, and a button
  // disabled by then would hide a missing guard.
  const { onClick } = (await button(name)).props;
  const click = { nativeEvent: {}, stopPropagation() {} };
  await act(async () => [click, click].forEach((event) => onClick(event)));
}

const goBack = () => act(async () => navigationService.goBack());

/**
 * The third way ends on a route of the same name, so a page that looks only at the route's name
 * would not notice that the shopper has left.
 */
const WAYS_TO_LEAVE: [string, () => Promise<void>][] = [
  ['closes the page', goBack],
  ['opens another page', () => goTo('Cart')],
  ['is linked to another product', () => goTo('ProductDetail', { sku: notable.withBadge.sku })],
];

test('a product without instalments is ordered at once, and once', async () => {
  const { shop } = await openProduct();
  await pressTwice('Fast Buy');
  await pageIs('OrderConfirmation');

  // The second press is stopped before it even reads the status, not just before the order.
  expect(shop.receivedCalls(STATUS)).toHaveLength(1);
  expect(shop.receivedCalls(ORDER).map(({ body }) => body)).toEqual([
    {
      productId: notable.plain.sku,
      quantity: 1,
      isBuyAll: false,
      isStavio: false,
      signifydFingerprint: expect.stringMatching(/./),
    },
  ]);
  expect(currentRoute().params).toEqual({
    fromScreen: 'PDP',
    isLiveTVEntry: false,
    order: expect.objectContaining({ orderNumber: shop.newOrders()[0]?.orderNumber }),
  });
});

test('a status that arrives as text is understood', async () => {
  const { shop } = await openProduct();
  // The flag is the text 'true' here, not a boolean.
  shop.stubCall({ ...STATUS, data: { enabled: 'true' } });
  await press('Fast Buy');
  await pageIs('OrderConfirmation');
});

test('a guest is sent to sign in', async () => {
  const { shop } = await openProduct(notable.plain, 'guest');
  await press('Fast Buy');
  await pageIs('Login');
  // A guest is stopped before the first call.
  expect(shop.receivedCalls(STATUS)).toEqual([]);
});

test('closing the payment sheet orders nothing and forgets the choice', async () => {
  const { shop } = await openProduct(notable.withInstalments);
  await press('Fast Buy');
  await press(/^2 X \$/, 'radio');
  await press('Close');

  await press('Fast Buy');
  // The choice of two payments went with the closed sheet: the new one starts at one payment, and
  // the order below has isStavio false.
  expect(await radio(/^1 Payment of \$99.99/)).toBeChecked();
  await pressTwice('Done');
  await pageIs('OrderConfirmation');
  // An array given to toMatchObject must match in length too, so this also shows that pressing
  // Done twice sent a single order.
  expect(shop.receivedCalls(ORDER)).toMatchObject([{ body: { isStavio: false } }]);
  expect(messagesOnShow()).toEqual([]);
});

test('the payment sheet names the size, which the shop may have chosen', async () => {
  await openProduct(notable.colourAndSize);
  await press('Fast Buy');
  // No size was picked in this test, so the sheet has to say which one would be bought.
  expect(await screen.findByText(/^Garden Party .* in Navy, Size: S$/)).toBeOnTheScreen();
});

test('a record that arrives after the tap changes neither the sheet nor the order', async () => {
  const { sku } = notable.withInstalments;
  const { shop, store, networkIdle } = await openProduct(notable.withInstalments);
  const record = store.getState().ProductReducer.prodDetailsData?.data;
  await goTo('Cart');
  // The record asked for on the way back is held, so the sheet opens on the old one. The late
  // record has another sku and a price of 5, which makes any mix-up visible in the sheet or in the
  // order.
  shop.holdCall({ ...DETAIL, times: 1 });
  shop.stubCall({ ...DETAIL, data: { ...record, sku: '1', price: { current: 5 } }, times: 1 });
  await goBack();

  await press('Fast Buy');
  await radio(/^1 Payment of \$99.99/);
  shop.releaseCalls();
  await networkIdle();
  // Proves that the new record has reached the page below the sheet, which is hidden from
  // accessibility while the sheet is open. Only then does the unchanged $99.99 in the sheet mean
  // anything.
  await screen.findByText('$5', { includeHiddenElements: true });
  await radio(/^1 Payment of \$99.99/);
  await press('Done');
  await pageIs('OrderConfirmation');
  expect(shop.receivedCalls(ORDER)).toMatchObject([{ body: { productId: sku } }]);
});

test('an item that goes elsewhere than the page says is ordered only once the shopper agrees', async () => {
  const { shop, store } = await openProduct();
  const record = store.getState().ProductReducer.prodDetailsData?.data;
  // Only the place differs from the record on show, so the question can't come from the price.
  const delivery = { ...record?.delivery, location: 'Sarasota, FL 34236' };
  shop.stubCall({ ...DETAIL, data: { ...record, delivery } });
  await press('Fast Buy');
  await screen.findByText(/It is now: Sarasota, FL 34236/);
  expect(shop.receivedCalls(ORDER)).toEqual([]);

  // Closing orders nothing, but the page now shows the new place. The next press finds page and
  // record in agreement and orders without asking.
  await press('Close');
  await screen.findByText('Sarasota, FL 34236');
  await press('Fast Buy');
  await pageIs('OrderConfirmation');
});

describe('the price on the page is old', () => {
  // The stub repeats the loaded record with nothing but its price replaced, and has no limit of
  // times, so later checks get the new price too. The price is untyped because the tests send both
  // text, '$9,999.00', and plain numbers.
  async function openOldPage(product = notable.plain) {
    const app = await openProduct(product);
    const record = app.store.getState().ProductReducer.prodDetailsData?.data;
    const changePrice = (current: unknown) =>
      app.shop.stubCall({ ...DETAIL, data: { ...record, price: { current } } });
    return { ...app, changePrice };
  }

  test('a higher one is shown, and ordered only once the shopper agrees', async () => {
    const { shop, changePrice } = await openOldPage();
    changePrice('$9,999.00');
    await press('Fast Buy');
    await screen.findByText(/The price has gone up/);
    // The sheet asks about the new price and not the one that the shopper saw when pressing.
    expect(await radio(/^1 Payment of \$9,999.00/)).toBeChecked();
    expect(screen.queryByText('Stavio Authorization')).toBeNull();
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    // After closing, the page itself carries the higher price and has it read out. The next press
    // therefore needs no further question.
    await press('Close');
    await screen.findByText('$9,999.00');
    const speak = AccessibilityInfo.announceForAccessibilityWithOptions;
    await waitFor(() => expect(speak).toHaveBeenCalledWith('Price: $9,999.00', { queue: true }));
    await press('Fast Buy');
    await pageIs('OrderConfirmation');
  });

  test('a lower one needs no question', async () => {
    const { changePrice } = await openOldPage();
    changePrice(1);
    await press('Fast Buy');
    await pageIs('OrderConfirmation');
  });

  // Three different ways to end up without a price: an error status, a body that carries an error
  // code, and a record whose price is null.
  test.each([
    ['fails', { status: 500 }],
    ['is refused', { body: { data: null, errorCode: 'E1' } }],
    ['has no price', { data: { sku: '1', price: null } }],
  ])('the last one is shown if the check %s', async (_, response) => {
    const { shop } = await openOldPage();
    shop.stubCall({ ...DETAIL, ...response });
    await press('Fast Buy');
    await screen.findByText(/couldn't check the price/);
    // The notice stands in the sheet, where the shopper decides; a snackbar would say it twice.
    expect(messagesOnShow()).toEqual([]);
    await press('Done');
    await pageIs('OrderConfirmation');
  });

  test('it is checked again for a payment sheet that was open while the phone slept', async () => {
    const { shop, changePrice } = await openOldPage(notable.withInstalments);
    await press('Fast Buy');
    await radio(/^1 Payment of \$99.99/);
    // The price changes while the app is in the background. The first Done must then show $150
    // instead of ordering at $99.99, and only the second Done orders.
    await changeAppState('background');
    changePrice(150);
    await changeAppState('active');
    await press('Done');
    await radio(/^1 Payment of \$150/);
    expect(shop.receivedCalls(ORDER)).toEqual([]);

    await press('Done');
    await pageIs('OrderConfirmation');
  });
});

test.each(WAYS_TO_LEAVE)(
  'a shopper who %s first hears that nothing was ordered',
  async (_, leave) => {
    const { shop, networkIdle, callReceived } = await openProduct();
    // With the status held, the shopper leaves before any order can have been sent.
    shop.holdCall(STATUS);
    await press('Fast Buy');
    await callReceived(STATUS);
    await leave();
    await snackbarSays('so nothing was ordered');
    // Opens the same product again before the old answer arrives. That late answer must neither
    // order for the new page nor leave its button disabled.
    await goTo('ProductDetail', { sku: notable.plain.sku });
    shop.releaseCalls();
    await networkIdle();

    expect(shop.receivedCalls(ORDER)).toEqual([]);
    expect(await button('Fast Buy')).toBeEnabled();
  },
);

test.each(WAYS_TO_LEAVE)('a shopper who %s hears of an order already sent', async (_, leave) => {
  const { shop, callReceived } = await openProduct();
  // Here the order itself is held, so it has reached the shop and leaving can't take it back. The
  // shopper has to hear of it by its number, and must not be pulled to the confirmation page.
  shop.holdCall(ORDER);
  await press('Fast Buy');
  await callReceived(ORDER);
  await leave();
  shop.releaseCalls();

  await snackbarSays(`Your order ${shop.newOrders()[0]?.orderNumber} has been placed.`);
  expect(currentRoute().name).not.toBe('OrderConfirmation');
});

test('a second page cannot order while the first order is under way, and says so', async () => {
  const { shop, callReceived } = await openProduct();
  shop.holdCall(ORDER);
  await press('Fast Buy');
  await callReceived(ORDER);
  await goTo('ProductDetail', { sku: notable.withoutInstalments.sku });
  // The button of the second page is enabled, so it is the press that is turned down, with a
  // message, and not a disabled button that ignores it.
  await waitFor(async () => expect(await button('Fast Buy')).toBeEnabled());
  await press('Fast Buy');

  await snackbarSays(AlertMessage.PurchaseUnderWay);
  expect(shop.receivedCalls(ORDER)).toHaveLength(1);
});

// The button is awaited before the sign-out, so its absence afterwards means that the sheet was
// closed and not that it never opened.
test('a sign-out closes the payment sheet', async () => {
  await openProduct(notable.withInstalments);
  await press('Fast Buy');
  await button('Done');
  await act(() => signOut());
  expect(screen.queryByRole('button', { name: 'Done' })).toBeNull();
});

// A reason given by the shop is shown as it is. Where the answer has none, as with an empty 204 or
// the page of a gateway, the message says that the order is unconfirmed.
test.each([
  ['is not placed', { data: {}, message: 'Only 2 are left.' }, 'Only 2 are left.'],
  ['is not placed, without a reason', { body: { data: {} } }, AlertMessage.OrderUnconfirmed],
  ['has no data', { body: { message: 'Try later.' } }, 'Try later.'],
  ['is answered without content', { body: '', status: 204 }, AlertMessage.OrderUnconfirmed],
  ['is refused', { body: { message: 'Card declined.' }, status: 400 }, 'Card declined.'],
  ['times out at a gateway', { body: '<html></html>', status: 504 }, AlertMessage.OrderUnconfirmed],
])('an order that %s is told, and can be tried again', async (_, response, message) => {
  const { shop } = await openProduct();
  shop.stubCall({ ...ORDER, ...response, times: 1 });
  await press('Fast Buy');
  await snackbarSays(message);
  expect(currentRoute().name).toBe('ProductDetail');

  await press('Fast Buy');
  // After an unconfirmed order the next press asks first, since the order may exist. After a plain
  // refusal such as "Card declined." it goes straight through.
  if (message === AlertMessage.OrderUnconfirmed) await orderAgain();
  await pageIs('OrderConfirmation');
  // The stub answered the first attempt in place of the shop, so only the second one made an
  // order.
  expect(shop.newOrders()).toHaveLength(1);
});

test('nothing is ordered when the status cannot be read', async () => {
  const { shop } = await openProduct();
  // The failure has no limit of times, so trying the status again would not get past it either.
  shop.failCall({ ...STATUS, status: 500, message: 'Out of order.' });
  await press('Fast Buy');
  await snackbarSays('Out of order.');
  expect(await button('Fast Buy')).toBeEnabled();
  expect(shop.receivedCalls(ORDER)).toEqual([]);
});

test('an order whose response is lost is not called failed, and the next one asks first', async () => {
  const { shop } = await openProduct();
  // The shop takes the order and only its answer is lost, unlike a stubbed refusal, which makes
  // none.
  shop.loseResponse({ ...ORDER, times: 1 });
  await press('Fast Buy');
  await snackbarSays('Please check your orders before you try again.');

  await press('Fast Buy');
  await screen.findByText(/^We couldn't confirm your last order of this item/);
  // Still one: the second press has only opened the question.
  expect(shop.newOrders()).toHaveLength(1);
  await orderAgain();
  await pageIs('OrderConfirmation');
  // Two orders are right here, because the shopper was asked and chose to order again.
  expect(shop.newOrders()).toHaveLength(2);
  expect(messagesOnShow()).toEqual([]);
});
