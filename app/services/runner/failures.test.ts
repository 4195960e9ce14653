import { AlertMessage } from '@/foundation/constants/alertMessages';
import { setOffline } from '@/foundation/messages/failures';
import { DeleteAddressAction } from '@/state/actions/addresses';
import { CartAPIAction, CartApplyCouponAPIAction } from '@/state/actions/cart';
import { AddPaymentCardAction } from '@/state/actions/wallet';
import { customEvents } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { messagesOnShow, recordActions } from '@/testing/recorders';

const message = 'The shop says no.';
const deletion = DeleteAddressAction('a1');
const coupon = CartApplyCouponAPIAction({ coupon: 'old' });
const card = AddPaymentCardAction({
  cardInfo: { type: 'visa', cvv: '1', month: '1', year: '30', cardName: 'Ada', cardNumber: '4' },
});

it.each<[{ type: string }, number | 'nothing', string[]]>([
  [card, 400, [`snackbar: ${message}`]],
  [deletion, 400, [`snackbar: ${message}`]],
  [coupon, 500, [`snackbar: ${message}`]],
  [coupon, 'nothing', [`snackbar: ${AlertMessage.ServiceOff}`]],
  // Nobody has asked for it, and a page shows a failed load itself.
  [CartAPIAction(), 500, []],
])('%j answered with %s shows %j', async (action, status, shown) => {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  if (status === 'nothing') shop.dropCall({ path: '*' });
  else shop.failCall({ path: '*', status, message });

  store.dispatch(action);
  await networkIdle();

  expect(messagesOnShow()).toEqual(shown);
});

it('leaves the explanation to the offline sheet, and gives its text to the screens', async () => {
  const { store, shop } = await openShop({ as: 'complete' });
  shop.dropCall({ path: '*' });
  setOffline(true);

  const outcome = await store.dispatch(deletion);
  setOffline(false);

  expect(outcome).toMatchObject({ kind: 'failure', message: AlertMessage.Offline });
  expect(messagesOnShow()).toEqual([]);
});

it('refuses a 200 with an error code, which reaches the slices as a success', async () => {
  const { store, shop, networkIdle } = await openShop({ as: 'complete' });
  const { types } = recordActions(store);
  shop.stubCall({ path: '*', body: { errorCode: 'E1', message, data: null } });

  const outcome = await store.dispatch(deletion);
  await networkIdle();

  expect(outcome).toMatchObject({ kind: 'refused', message, httpStatus: 200 });
  expect(types('DELETE_ADDRESS')).toEqual(['DELETE_ADDRESS_LOAD', 'DELETE_ADDRESS_SUCCESS']);
  expect(messagesOnShow()).toEqual([`snackbar: ${message}`]);
});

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
  expect(customEvents('apply_coupon_cart_failed')).toEqual(Array(times).fill(report));
});
