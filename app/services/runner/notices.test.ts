/*
 * Checks which notice a failed action brings up, toast or snackbar, and whose text it carries: the
 * shop's or the app's own. The same failure may be announced differently depending on the action
 * and the HTTP status, and some snackbars come only after a delay, so the table runs on frozen
 * timers. The last two tests leave the notices aside and look at the outcome handed to a screen
 * and at the logged events.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { DeleteAccountAPIAction } from '@/state/actions/account';
import { CartAPIAction, CartApplyCouponAPIAction } from '@/state/actions/cart';
import { CheckUpdateAvailableAPIAction } from '@/state/actions/common';
import { HomeAPIAction } from '@/state/actions/home';
import {
  AddPaymentCardAction,
  redeemGiftCardAction,
  storeCreditBalanceAction,
} from '@/state/actions/wallet';
import { customEvents } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { freezeTimers } from '@/testing/timers';

const { ServiceOff } = AlertMessage;
const message = 'The shop says no.';
const deletion = DeleteAccountAPIAction({ password: 'wrong' });
const card = AddPaymentCardAction({
  cardInfo: { type: 'visa', cvv: '1', month: '1', year: '30', cardName: 'Ada', cardNumber: '4' },
});

// A toast falls back to the general text where it finds no message in the shape it reads. A
// refused card shows this side by side: its toast has the general text, its snackbar the shop's.
it.each<[{ type: string }, number | 'nothing', string[]]>([
  [HomeAPIAction(), 422, [`toast: ${message}`]],
  [HomeAPIAction(), 400, [`toast: ${ServiceOff}`]],
  [HomeAPIAction(), 'nothing', [`toast: ${ServiceOff}`]],
  [CartAPIAction(), 204, [`toast: ${ServiceOff}`]],
  [CartAPIAction(), 500, [`snackbar: ${message}`]],
  [CartAPIAction(), 'nothing', ['snackbar: Network Error']],
  [CartApplyCouponAPIAction({ coupon: 'old' }), 400, [`snackbar: ${message}`]],
  [card, 400, [`toast: ${ServiceOff}`, `snackbar: ${message}`]],
  [deletion, 400, [`toast: ${message}`]],
  [deletion, 'nothing', [`toast: ${ServiceOff}`]],
  [CheckUpdateAvailableAPIAction(), 202, [`toast: ${message}`]],
  [CheckUpdateAvailableAPIAction(), 422, [`toast: ${ServiceOff}`]],
])('%j answered with %s shows %j', async (action, status, shown) => {
  const { store, shop, allAnswered } = await openShop({ as: 'complete' });
  if (status === 'nothing') shop.dropCall({ path: '*' });
  else shop.failCall({ path: '*', status, message });
  // Frozen only after the shop has opened, so that opening it runs on real timers.
  freezeTimers();

  store.dispatch(action);
  await allAnswered();
  // The slowest snackbar waits 1000 ms after the failure, so a shorter step would miss it.
  await jest.advanceTimersByTimeAsync(1000);

  expect(messagesOnShow()).toEqual(shown);
});

it("hands the server's message to a screen whatever its shape, and no other text", async () => {
  const { store, shop } = await openShop({ as: 'complete' });
  const redeem = () =>
    store.dispatch(redeemGiftCardAction({ giftcardnumber: '1', giftcardpin: '2' }));
  const readBalance = () => store.dispatch(storeCreditBalanceAction());

  for (const [send, status] of [
    [redeem, 400],
    [redeem, 429],
    [readBalance, 422],
    [readBalance, 401],
  ] as const) {
    // Set anew for each pair, as the status differs from one round to the next.
    shop.failCall({ path: '/api/v1/credits*', status, message });
    expect(await send()).toMatchObject({ kind: 'failure', message });
  }

  shop.dropCall({ path: '/api/v1/credits*' });
  // The transport's own error has a text as well, but it does not come from the server, so the
  // screen must get undefined.
  expect(await redeem()).toMatchObject({ kind: 'failure', status: 7, message: undefined });
});

it('does not count a refusal that has no request id', async () => {
  const { store, shop } = await openShop();
  // The body has a message but no `requestId`, and without one the failure could not be looked up,
  // so no event is logged.
  shop.answerCall({ path: '*', status: 400, body: { message } });

  expect(await store.dispatch(CartAPIAction())).toMatchObject({ status: 13 });
  expect(customEvents('cart_failed')).toEqual([]);
});
