/*
 * Checks how requests that overlap are sorted out: where the latest one wins, where the first one
 * blocks the rest, where they queue, and what a sign-out does to those under way. The tests hold
 * calls at the simulated shop to force an overlap, release them, and compare three things: the
 * outcome of each dispatch, the actions that reached the store, and the calls that reached the
 * shop. A superseded or ignored request resolves as `dropped` and leaves the store alone.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { getCustomerNumber } from '@/foundation/storage/accessors';
import { load } from '@/state/actionRecords';
import { ZABidNowAction } from '@/state/actions/auctions';
import { CartAPIAction, CartPlaceOrderAPIAction } from '@/state/actions/cart';
import { CheckUpdateAvailableAPIAction } from '@/state/actions/common';
import { HomeAPIAction } from '@/state/actions/home';
import { ProductListAPIAction } from '@/state/actions/product';
import { typeOf, type Family } from '@/state/actionTypes';
import type { Payload } from '@/state/requests';
import { openShop } from '@/testing/openShop';
import { messagesOnShow, recordActions } from '@/testing/recorders';
import { CONFIG, REFRESH } from '@/testing/sessionCalls';
import { freezeTimers } from '@/testing/timers';
import { signOut } from '../session/signOut';

const LIST = { path: '/api/v1/product/list' };
const HOME = { path: '/api/v1/home' };
const CART = { path: '/api/v1/cart' };
const ORDER = { path: '/api/v1/placeorder' };

const order = CartPlaceOrderAPIAction({ cartType: 'Regular', orderType: 'CREDIT_CARD' });
/**
 * The cast lets a table name any family and give it a payload that does not fit, or none, which
 * the types would otherwise forbid.
 */
const loadOf = (family: Family, payload?: object) => load(family)(payload as Payload<Family>);

/**
 * Recording starts once the shop is open, so the first recorded action is the first one the test
 * dispatches.
 */
async function start() {
  const opened = await openShop({ as: 'complete' });
  return { ...opened, ...recordActions(opened.store) };
}

describe('the latest request wins', () => {
  it.each([200, 500])('over an earlier one that is answered later, with %i', async (status) => {
    const { store, shop, types, networkIdle } = await start();
    shop.stubCall({ path: `${LIST.path}?page=0`, data: 'first', status });
    shop.stubCall({ path: `${LIST.path}?page=1`, data: 'second' });
    // Only page 0 is held, so page 1 overtakes it although it was asked for later.
    shop.holdCall({ path: `${LIST.path}?page=0` });
    freezeTimers();

    const first = store.dispatch(ProductListAPIAction({ page: 0 }));
    expect(store.getState().ProductReducer.onLoad).toBe(true);
    // Ends while the first request is still held. From here on the answer for page 0 is out of
    // date, be it a 200 or a 500.
    await store.dispatch(ProductListAPIAction({ page: 1 }));
    shop.releaseCalls();
    await networkIdle();
    // Gives a delayed snackbar the time to appear, so that the empty list of messages below means
    // something for the 500.
    await jest.advanceTimersByTimeAsync(1000);

    expect(await first).toEqual({ kind: 'dropped' });
    expect(shop.receivedCalls(LIST)).toHaveLength(2);
    // The first two actions are the LOADs of both requests. After them comes a single SUCCESS, so
    // the late answer reached no reducer.
    expect(types().slice(2)).toEqual(['API_PRODUCT_LIST_SUCCESS']);
    expect(store.getState().ProductReducer.productListData?.data).toBe('second');
    expect(messagesOnShow()).toEqual([]);
  });

  // Requests compete only within one auction. Of the three bids the second is dropped, because the
  // third is for the same watch, while the bid on the ring is left alone.
  it('among the bids on one auction only', async () => {
    const { store, shop, actions } = await start();
    shop.stubCall({ path: '/api/v1/bid', data: { status: true } });
    const bid = (auctionCode: string) =>
      store.dispatch(
        ZABidNowAction({
          auctionCode,
          bidPrice: 5,
          customer: '1',
          customerName: 'Ada',
          stockcode: 'A',
        }),
      );

    const outcomes = await Promise.all([bid('ring'), bid('watch'), bid('watch')]);

    expect(outcomes.map(({ kind }) => kind)).toEqual(['success', 'dropped', 'success']);
    // An action without an `auctionCode` becomes an empty array and vanishes in `flatMap`. What
    // remains is one action per bid that counted, and none for the dropped one.
    expect(actions.flatMap(({ auctionCode }) => auctionCode ?? [])).toEqual(['ring', 'watch']);
  });
});

// The opposite rule to the one above: the first request stands and a second is dropped, because
// sending both could charge, order or redeem twice.
describe('a request that must not happen twice', () => {
  // Most rows pair a family with itself. The others show that different families can share one
  // lock: the two Fast Buy orders, and paying one or all instalments, in either order.
  it.each<[Family, Family]>([
    ['API_CART_PLACE_ORDER', 'API_CART_PLACE_ORDER'],
    ['API_AUCTION_CART_PLACE_ORDER', 'API_AUCTION_CART_PLACE_ORDER'],
    ['API_FAST_BUY_PLACE_ORDER', 'API_FAST_BUY_PLACE_ORDER'],
    ['API_LIVETV_FASTBUY_PLACEORDER', 'API_LIVETV_FASTBUY_PLACEORDER'],
    ['ZA_BUY_NOW_METHOD', 'ZA_BUY_NOW_METHOD'],
    ['API_FAST_BUY_PLACE_ORDER', 'API_LIVETV_FASTBUY_PLACEORDER'],
    ['REDEEM_GIFT_CARD_METHOD', 'REDEEM_GIFT_CARD_METHOD'],
    ['CANCEL_ORDER_DATA', 'CANCEL_ORDER_DATA'],
    ['ADD_PAYMENT_CARD', 'ADD_PAYMENT_CARD'],
    ['ADD_NEW_ADDRESS', 'ADD_NEW_ADDRESS'],
    ['OTP_VERIFY_METHOD', 'OTP_VERIFY_METHOD'],
    ['PAY_NOW_EMI', 'PAY_ALL_EMI'],
    ['PAY_ALL_EMI', 'PAY_NOW_EMI'],
  ])('%s under way ignores %s, and only for that long', async (first, second) => {
    const { store, shop, types } = await start();
    const body = { cardInfo: { cardNumber: '4111' }, address1: '1 Main St' };
    shop.stubCall({ path: '*' });

    // `map` dispatches both before either can be answered, so the second surely meets the first
    // under way.
    const outcomes = await Promise.all(
      [first, second].map((family) => store.dispatch(loadOf(family, body))),
    );

    expect(outcomes.map(({ kind }) => kind)).toEqual(['success', 'dropped']);
    expect(shop.receivedCalls()).toHaveLength(1);
    expect(types().slice(0, 2)).toEqual([typeOf(first, 'LOAD'), typeOf(first, 'SUCCESS')]);
    // The lock has to open when the first request ends, or the shopper could not try again.
    expect(await store.dispatch(loadOf(second, body))).toMatchObject({ kind: 'success' });
  });
});

// Changes to the cart from different families share one queue, and a refused one must not hold up
// or fail those behind it.
it('sends changes to the cart one by one, and reports each outcome', async () => {
  const { store, shop, callReceived } = await start();
  const UPDATE = { path: '/api/v1/cart/update' };
  const changes: Family[] = [
    'API_CART_UPDATE',
    'API_CART_UPDATE',
    'API_CART_REMOVE_PRODUCT',
    'API_MOVE_CART_FROM_SAVE_FOR_LATER',
    'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER',
  ];
  shop.stubCall({ path: '*' });
  // Fails one time only, so that the second update to the same path succeeds.
  shop.failCall({ ...UPDATE, status: 400, times: 1 });
  shop.holdCall(UPDATE);

  const outcomes = Promise.all(changes.map((family) => store.dispatch(loadOf(family, {}))));
  await callReceived(UPDATE);
  // All five are dispatched, but while the first is held the other four have not been sent.
  expect(shop.receivedCalls()).toHaveLength(1);
  shop.releaseCalls();

  const [first, ...others] = (await outcomes).map(({ kind }) => kind);
  expect([first, others]).toEqual(['refused', Array(4).fill('success')]);
});

it.each<Family>(['API_DELETE_ACCOUNT', 'PAY_NOW_EMI', 'PAY_ALL_EMI'])(
  '%s without a payload fails at once, unsent and unspoken',
  async (family) => {
    const { store, shop, types, networkIdle } = await start();

    void store.dispatch(loadOf(family));

    // Compared before anything is awaited, so LOAD and FAIL must both be dispatched synchronously.
    expect(types()).toEqual([typeOf(family, 'LOAD'), typeOf(family, 'FAIL')]);
    await networkIdle();
    expect(shop.receivedCalls()).toEqual([]);
    expect(messagesOnShow()).toEqual([]);
  },
);

// The builder needs a payload and gets none, so it throws a TypeError before there is any
// response. The slices must still get an end to the LOAD, or the page would go on loading.
it('ends a request whose builder throws as an ERROR without a code', async () => {
  const { store, actions } = await start();

  const outcome = await store.dispatch(loadOf('API_YOTPO_REVIEW_LIST'));

  expect(outcome).toMatchObject({ kind: 'failure' });
  expect(actions[1]).toMatchObject({
    type: 'API_YOTPO_REVIEW_LIST_ERROR',
    error: expect.any(TypeError),
  });
});

describe('a sign-out', () => {
  // Both requests belong to the customer who leaves. The load is dropped at once, but the order is
  // followed to its end, and neither may write to the store of whoever uses the app next.
  it("keeps the former customer's late responses from the store, and sends nothing again", async () => {
    const { store, shop, types, callReceived, networkIdle } = await start();
    shop.stubCall({ ...CART, data: { products: ['his ring'] } });
    shop.failCall({ ...ORDER, status: 400 });
    shop.holdCall(CART);
    shop.holdCall(ORDER);
    const outcomes = Promise.all([store.dispatch(CartAPIAction()), store.dispatch(order)]);
    await callReceived(ORDER);
    freezeTimers();

    await signOut();
    shop.releaseCalls();
    // A purchase waits for its response, which may prove that nothing was bought.
    expect(await outcomes).toMatchObject([{ kind: 'dropped' }, { kind: 'refused' }]);
    await networkIdle();
    await jest.advanceTimersByTimeAsync(1000);

    // The prefix matches both families, and two LOADs are all there is: no SUCCESS or failure came
    // after the sign-out.
    expect(types('API_CART')).toEqual(['API_CART_LOAD', 'API_CART_PLACE_ORDER_LOAD']);
    // As no closing action arrives, the loading flags can only be false if the sign-out itself has
    // cleared them.
    expect(store.getState().CartReducer).toMatchObject({ onLoad: false, onLoadPlaceOrder: false });
    expect([...shop.receivedCalls(CART), ...shop.receivedCalls(ORDER)]).toHaveLength(2);
    expect(messagesOnShow()).toEqual([]);
  });

  // Catalogue pages exist for guests too, so a sign-out repeats their requests rather than
  // dropping them.
  it('resends catalogue requests as the guest, and lets the configuration arrive', async () => {
    const { store, shop, callReceived, networkIdle } = await start();
    shop.stubCall({ ...HOME, data: 'for the guest' });
    // Answers the first call only; the repeated one then gets the guest's stub above.
    shop.stubCall({ ...HOME, data: 'for the customer', times: 1 });
    shop.holdCall({ ...HOME, times: 1 });
    shop.holdCall(CONFIG);
    const home = store.dispatch(HomeAPIAction());
    const config = store.dispatch(CheckUpdateAvailableAPIAction());
    await callReceived(CONFIG);

    // Not awaited, so that the held answers are released while the sign-out is under way.
    void signOut();
    shop.releaseCalls();
    await networkIdle();

    expect(await home).toMatchObject({ result: { data: 'for the guest' } });
    expect(await config).toMatchObject({ kind: 'success' });
    expect(store.getState().HomeReducer.homeData?.data).toBe('for the guest');
    // The first call has the customer's header and the second lacks it, which proves that it was
    // really sent as a guest.
    expect(shop.receivedCalls(HOME).map(({ headers }) => 'customerno' in headers)).toEqual([
      true,
      false,
    ]);
  });

  // The page gets a 401, the refresh of the session is refused, and the app signs out. The request
  // is then sent again as a guest and succeeds, so the shopper sees the page and one message about
  // the sign-out.
  it('forced by a refused refresh still fills the page that ran into it', async () => {
    const { store, shop } = await start();
    shop.stubCall(HOME);
    shop.failCall({ ...HOME, status: 401, times: 1 });
    shop.endSessions();

    expect(await store.dispatch(HomeAPIAction())).toMatchObject({ kind: 'success' });
    expect(await getCustomerNumber()).toBeFalsy();
    expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.SignedOut}`]);
  });

  // The 401 has no limit here, so the guest's request fails as well. The outcome must be a refusal
  // after a single sign-out, not another round of refreshing and signing out.
  it('does not go round in circles when the guest is refused as well', async () => {
    const { store, shop, types, networkIdle } = await start();
    shop.failCall({ ...HOME, status: 401 });
    shop.failCall({ ...REFRESH, status: 401 });

    expect(await store.dispatch(HomeAPIAction())).toMatchObject({
      kind: 'refused',
      httpStatus: 401,
    });
    await networkIdle();
    expect(types('USER_LOGOUT')).toHaveLength(1);
  });
});
