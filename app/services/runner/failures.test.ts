/*
 * Puts a simulated shop into trouble, dispatches store actions against it, and checks what the
 * shopper reads, what is logged and which outcome the dispatch resolves with. Each test opens a
 * shop of its own, sets the faults before it dispatches, and then looks at the messages on show or
 * at the shop's own data. The second half is about changes whose response is lost: the outcome
 * must then follow from what the shop really holds, and a repeated try must not make the change
 * twice. Reads that follow a change may outlast its dispatch, hence the waits for `networkIdle`.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { dismissAllMessages } from '@/foundation/messages/messageStore';
import { setOffline } from '@/foundation/messages/offline';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { LoadAction } from '@/state/actionRecords';
import {
  DisableNotificationAction,
  EditProfileDataAction,
  GetProfileDataAction,
} from '@/state/actions/account';
import {
  AddNewAddressAction,
  DeleteAddressAction,
  EditNewAddressAction,
  SetDefaultAddresstAction,
} from '@/state/actions/addresses';
import { AutoPayEnableDisableAction } from '@/state/actions/auctions';
import { CartAPIAction, CartApplyCouponAPIAction } from '@/state/actions/cart';
import {
  FastBuyEnableAction,
  ProductAddToCartAction,
  ProductAddWishlistAPIAction,
  ProductRemoveWishlistAPIAction,
} from '@/state/actions/product';
import {
  AddPaymentCardAction,
  DeletePaymentMethodAPIAction,
  EditSavedPayMethodAPIAction,
  SetDefaultPayMethodAPIAction,
} from '@/state/actions/wallet';
import type { Family } from '@/state/actionTypes';
import { customEvents } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { messagesOnShow, recordActions } from '@/testing/recorders';
import { notable } from '../../../shop/catalogue/notable.ts';
import { namedCustomer } from '../../../shop/control/sessions.ts';
import type { Customer } from '../../../shop/model/customers.ts';

/**
 * The text the shop's faults carry. It differs from the app's own texts, so an expectation shows
 * which of the two the shopper got.
 */
const message = 'The shop says no.';
const deletion = DeleteAddressAction('a1');
const coupon = CartApplyCouponAPIAction({ coupon: 'old' });
const addition = ProductAddToCartAction([{ productId: '1', quantity: 1 }]);
const card = AddPaymentCardAction({
  cardInfo: { type: 'visa', cvv: '1', month: '1', year: '30', cardName: 'Ada', cardNumber: '4' },
});

// 'nothing' stands for no response at all. The shop's own text is shown where there is one;
// without a response, a coupon gets the general apology, but an addition to the cart gets a text
// that leaves open whether it was made.
it.each<[{ type: string }, number | 'nothing', string[]]>([
  [card, 400, [`snackbar: ${message}`]],
  [deletion, 400, [`snackbar: ${message}`]],
  [coupon, 500, [`snackbar: ${message}`]],
  [coupon, 'nothing', [`snackbar: ${AlertMessage.ServiceOff}`]],
  [addition, 'nothing', [`snackbar: ${AlertMessage.CartUnconfirmed}`]],
  // Nobody has asked for it, and a page shows a failed load itself.
  [CartAPIAction(), 500, []],
])('%j answered with %s shows %j', async (action, status, shown) => {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  if (status === 'nothing') shop.dropCall({ path: '*' });
  else shop.failCall({ path: '*', status, message });

  store.dispatch(action);
  // The dispatch is not awaited, so this is what makes sure that the answer, and any read it sets
  // off, is in before the messages are compared.
  await networkIdle();

  expect(messagesOnShow()).toEqual(shown);
});

// An apology belongs to the action that failed. The addition to the cart leaves the coupon's
// message on show, and only a second try of the coupon takes it away.
it('ends an apology once the same is tried again', async () => {
  const { store, shop } = await openShop({ as: 'complete' });
  shop.failCall({ path: '*', status: 500, message });
  await store.dispatch(coupon);
  void store.dispatch(addition);
  expect(messagesOnShow()).toEqual([`snackbar: ${message}`]);

  // Not awaited on purpose: the message has to go as the new try starts, not when its answer
  // arrives.
  void store.dispatch(coupon);
  expect(messagesOnShow()).toEqual([]);
});

// Two failures in a row compete for the shopper's attention. The reason why the change failed
// matters more than the failed load of the cart after it, so the load must not replace that
// message.
it('leaves the reason for a failed change on show when its page cannot be read again', async () => {
  const { store, shop } = await openShop({ as: 'complete' });
  shop.dropCall({ path: '*' });
  await store.dispatch(addition);
  // A ticket whose owner says that it does not show the failure itself, so that the load has a
  // reason to speak up. A plain load would be silent anyway and prove nothing.
  const ticket = { owner: Symbol(), showsFailure: () => false };
  await store.dispatch({ ...CartAPIAction(), meta: { ticket } });
  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.CartUnconfirmed}`]);

  // The counter-check: with no message on show, the very same load does apologise. Its silence
  // above was therefore due to the earlier message and not to the ticket.
  dismissAllMessages();
  await store.dispatch({ ...CartAPIAction(), meta: { ticket } });
  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ServiceOff}`]);
});

// Failures in a tunnel are kept back and told once the phone is online. A deletion gets the
// general text about a lost change, an addition to the cart its own text, and a load nothing. In
// the second row the load that fails after the addition adds no second message.
it.each([
  ['begins meanwhile', [deletion], [AlertMessage.ChangeLost]],
  ['has a text of its own', [addition, CartAPIAction()], [AlertMessage.CartUnconfirmed]],
  ['only loads', [CartAPIAction()], []],
])('tells after a tunnel that a change was lost which %s', async (_case, actions, told) => {
  const { store, shop } = await openShop({ as: 'complete' });
  shop.dropCall({ path: '*' });
  setOffline(true);
  // One after the other, so that the failures come in the order of the list.
  for (const action of actions) {
    const outcome = await store.dispatch(action);
    expect(outcome).toMatchObject({ kind: 'failure' });
  }
  // While the phone is offline, not even a lost change is announced.
  expect(messagesOnShow()).toEqual([]);

  // The messages are compared right after this call, so they must be shown synchronously on the
  // way back online.
  setOffline(false);
  expect(messagesOnShow()).toEqual(told.map((text) => `snackbar: ${text}`));
});

// Here the change fails while the app still believes it is online, as happens at the entrance of a
// tunnel. Its message is dismissed during the offline spell, so the shopper might have missed it,
// and it is told again afterwards.
it('tells again after a tunnel what had failed just before it', async () => {
  const { store, shop } = await openShop({ as: 'complete' });
  shop.dropCall({ path: '*' });
  await store.dispatch(deletion);
  setOffline(true);
  dismissAllMessages();
  setOffline(false);
  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ChangeLost}`]);
});

// The two readers of a result disagree here by design of the test: the caller of `dispatch` learns
// of a refusal, while the slices receive LOAD and SUCCESS as for any HTTP 200.
it('refuses a 200 with an error code, which reaches the slices as a success', async () => {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  const { types } = recordActions(store);
  // The stub answers every path, so a read that follows the deletion gets the same error code. The
  // shopper must still see just one message.
  shop.stubCall({ path: '*', body: { errorCode: 'E1', message, data: null } });

  const outcome = await store.dispatch(deletion);
  await networkIdle();

  expect(outcome).toMatchObject({ kind: 'refused', message, httpStatus: 200 });
  expect(types('DELETE_ADDRESS')).toEqual(['DELETE_ADDRESS_LOAD', 'DELETE_ADDRESS_SUCCESS']);
  expect(messagesOnShow()).toEqual([`snackbar: ${message}`]);
});

// A failure is counted if it has both a text and a request id, whatever its HTTP status. The text
// may be at the top of the body or in `data.errorMessage`. A null in either place counts as
// absent, as in the last two rows.
it.each([
  [400, { message, requestId: 'r1' }, 1],
  [500, { message, requestId: 'r1' }, 1],
  [200, { message, requestId: 'r1', errorCode: 'E1' }, 1],
  [400, { data: { errorMessage: message }, requestId: 'r1' }, 1],
  [400, { message, requestId: null }, 0],
  [400, { message: null, requestId: 'r1' }, 0],
])('counts a %i with %j %i times', async (status, body, times) => {
  const { store, shop } = await openShop();
  shop.stubCall({ path: '*', status, body });

  await store.dispatch(coupon);

  const report = { failed_message: message, request_id: 'r1' };
  // With 0 times the expected array is empty, so the same line also proves that nothing was
  // logged.
  expect(customEvents('apply_coupon_cart_failed')).toEqual(Array(times).fill(report));
});

describe('a change whose response is lost', () => {
  const autoPay = { shippingMethod: '0', termsConditions: true };
  // The number is written in groups, as a shopper may type it. The new card must still be
  // recognised in the customer's list when the response to the POST is lost.
  const cardInfo = {
    type: 'mastercard',
    cvv: '123',
    month: '11',
    year: '2061',
    cardName: 'Ada Byron',
    cardNumber: '5555 5555 5555 4444',
  };
  // The space after the first name is deliberate input: an address with such a text must still be
  // found again among the customer's addresses after a lost response.
  const address: AddressFormPayload = {
    firstName: 'Ada ',
    lastName: 'Byron',
    address1: '1 Mill Lane',
    city: 'Austin',
    state: 'TX',
    regionId: 'TX',
    postcode: '78704',
    country: 'USA',
    countryId: 'US',
    phone: '5125550100',
    shippingAddress: true,
    billingAddress: false,
    defaultAddress: true,
  };

  // Each change is a function of the customer, because the ids of cards, addresses and wishes can
  // be read only after the test has opened its shop.
  it.each<[string, (customer: Customer) => LoadAction<Family>]>([
    ['Fast Buy', () => FastBuyEnableAction({ enabled: false })],
    ['Auto Pay', () => AutoPayEnableDisableAction({ ...autoPay, autoPayEnable: true })],
    ['a consent', () => EditProfileDataAction({ bySms: true })],
    ['a birthday', () => EditProfileDataAction({ dob: '1990-04-01' })],
    ['a muted notification', () => DisableNotificationAction({ deviceId: '1', id: 'deals' })],
    ['a default card', ({ cards }) => SetDefaultPayMethodAPIAction({ cardId: cards[1]!.cardId })],
    [
      'a removed card',
      ({ cards }) =>
        DeletePaymentMethodAPIAction({
          isDefault: false,
          paymentInstrumentId: cards[1]!.paymentId,
        }),
    ],
    [
      'a default address',
      ({ shippingAddresses }) =>
        SetDefaultAddresstAction({
          addressId: shippingAddresses[1]!.id,
          shippingAddress: true,
          billingAddress: false,
        }),
    ],
    ['a new wish', () => ProductAddWishlistAPIAction({ productCode: notable.plain.sku })],
    [
      'a removed wish',
      ({ wishlist }) =>
        ProductRemoveWishlistAPIAction({ productCode: wishlist[0]!.article.product.sku }),
    ],
    ['a removed address', ({ shippingAddresses }) => DeleteAddressAction(shippingAddresses[1]!.id)],
    ['a new address', () => AddNewAddressAction(address)],
    [
      "an address's new street",
      ({ shippingAddresses }) =>
        EditNewAddressAction({ ...address, addressId: shippingAddresses[1]!.id }),
    ],
    ['a new card', () => AddPaymentCardAction({ cardInfo })],
    [
      "a card's new expiry date",
      ({ cards: [card] }) =>
        EditSavedPayMethodAPIAction({
          ...card!,
          type: 'Visa',
          name: 'Ada',
          expiryMonth: '11',
          expiryYear: '2061',
        }),
    ],
  ])('succeeds only if it was made: %s', async (_name, changeOf) => {
    const { store, shop, shopState, networkIdle } = await openShop({ as: 'complete' });
    const change = changeOf(namedCustomer(shopState, 'complete'));
    // Counts attempts to change something and leaves out the reads by which the app finds out
    // whether a change was made.
    const isChange = ({ method, path }: { method: string; path: string }) =>
      method !== 'GET' && path.startsWith('/api/');

    // A dropped call never takes effect, and GET is left working. The app can therefore see that
    // nothing was changed, and must report a failure.
    for (const method of ['POST', 'PUT', 'DELETE'] as const) shop.dropCall({ path: '*', method });
    expect(await store.dispatch(change)).toMatchObject({ kind: 'failure' });
    expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ServiceOff}`]);

    dismissAllMessages();
    // Without this the first faults would still drop the calls, and the second part would repeat
    // the first.
    shop.clearFaults();
    // Now the shop carries out the change and only its answer goes missing. The same dispatch must
    // end as a success, without any message.
    for (const method of ['POST', 'PUT', 'DELETE'] as const)
      shop.loseResponse({ path: '*', method });
    expect(await store.dispatch(change)).toMatchObject({ kind: 'success' });
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);
    // One call for each of the two dispatches. A third would mean that the app had resent a change
    // by itself.
    expect(shop.receivedCalls().filter(isChange)).toHaveLength(2);
  });

  // The action is built once per row and dispatched five times, so each try asks for the very same
  // entry.
  it.each<[string, LoadAction<Family>, (customer: Customer) => unknown[]]>([
    ['address', AddNewAddressAction(address), ({ shippingAddresses }) => shippingAddresses],
    ['card', AddPaymentCardAction({ cardInfo }), ({ cards }) => cards],
  ])(
    'is not made twice if nothing could tell at first, or it arrives late: a new %s',
    async (_name, change, listOf) => {
      const { store, shop, shopState, networkIdle } = await openShop({ as: 'complete' });
      // This is the shop's own array and not a copy: it grows when the shop adds an entry, and the
      // test edits it below. That is why the length is noted as a number beforehand.
      const entries = listOf(namedCustomer(shopState, 'complete'));
      const before = entries.length;
      // The entry is made, but neither the answer nor a read of the list gets through. The app
      // cannot tell, so it has to report a failure.
      shop.loseResponse({ path: '*', method: 'POST' });
      shop.dropCall({ path: '*', method: 'GET' });

      expect(await store.dispatch(change)).toMatchObject({ kind: 'failure' });
      shop.clearFaults();
      // The POST would work again by now, but the list is still unreadable. Sending the change
      // blindly could create a second entry, so this try must fail too.
      shop.failCall({ path: '*', method: 'GET', status: 429 });
      expect(await store.dispatch(change)).toMatchObject({ kind: 'failure' });
      await networkIdle();
      shop.clearFaults();
      expect(await store.dispatch(change)).toMatchObject({ kind: 'success' });
      // Three tries, one entry: with 2 at first there are now 3, and not 4 or 5. The last try
      // succeeded because the list could be read and already held the entry.
      expect(entries).toHaveLength(before + 1);

      // Taking the entry out makes the shop look as if the first request had not arrived yet. The
      // next try is dropped and fails; putting the entry back then plays the late arrival, which
      // the last try must notice instead of adding another.
      const late = entries.pop();
      shop.dropCall({ path: '*', method: 'POST', times: 1 });
      expect(await store.dispatch(change)).toMatchObject({ kind: 'failure' });
      entries.push(late);
      expect(await store.dispatch(change)).toMatchObject({ kind: 'success' });
      expect(entries).toHaveLength(before + 1);
    },
  );

  // The list can never confirm anything here, yet the shopper must not be locked out for good.
  // After a 404 the second try succeeds; after a 403 the second still fails and the third
  // succeeds.
  it.each([
    [404, ['failure', 'success']],
    [403, ['failure', 'failure', 'success']],
  ])('can be made again although its list always answers %i: %j', async (status, kinds) => {
    const { store, shop } = await openShop({ as: 'empty' });
    // Only the first POST is dropped. A later failure therefore comes from the unreadable list and
    // not from the change itself.
    shop.dropCall({ path: '*', method: 'POST', times: 1 });
    shop.failCall({ path: '/api/v1/address', method: 'GET', status });
    for (const kind of kinds) {
      expect(await store.dispatch(AddNewAddressAction(address))).toMatchObject({ kind });
    }
    // The dropped POST left no trace, and the later tries together added exactly one address.
    expect(shop.customer({ customer: 'empty' }).shippingAddresses).toHaveLength(1);
  });

  // The app checks a lost change by reading the profile, and a page may ask for the same profile
  // meanwhile. The page's newer request must not cost the change its proof.
  it('succeeds also if a page reads the same data at that moment', async () => {
    const { store, shop, callReceived } = await openShop({ as: 'complete' });
    const PROFILE = { path: '/api/v1/profile/get' };
    shop.loseResponse({ path: '/api/v1/profile/update' });
    shop.holdCall(PROFILE);

    const outcome = store.dispatch(EditProfileDataAction({ bySms: true }));
    // The first read to arrive is the one the change makes for itself. Waiting for it fixes the
    // order, so that the page's read is surely the later one.
    await callReceived(PROFILE);
    void store.dispatch(GetProfileDataAction());
    // Both reads are now held at the shop together, which is the overlap under test. Releasing
    // them earlier could let the first finish alone.
    await callReceived(PROFILE, 2);
    shop.releaseCalls();

    expect(await outcome).toMatchObject({ kind: 'success' });
  });
});

// A refusal such as that for an unknown address suggests that the page shows entries the shop no
// longer has, so the list is fetched once more.
it('reads the data of a refused change again, because the page may be out of date', async () => {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });

  expect(await store.dispatch(DeleteAddressAction('gone'))).toMatchObject({ kind: 'refused' });
  // The outcome may be known before the read has ended, so the call is counted only when the
  // network is quiet.
  await networkIdle();

  expect(shop.receivedCalls({ path: '/api/v1/address', method: 'GET' })).toHaveLength(1);
});
