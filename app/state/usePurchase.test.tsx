import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { logoutHandler, signOut } from '@/services/session/signOut';
import { storeCustomerSignIn } from '@/services/session/storedSession';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { load } from './actionRecords';
import type { PurchaseFamily } from './purchaseOutcome';
import { useIsPurchasing, usePurchase } from './usePurchase';

const { BuyNowUnconfirmed, OrderUnconfirmed, PaymentUnconfirmed, PurchaseUnderWay, ServiceOff } =
  AlertMessage;
const ANY = { path: '/api/v1/*', method: 'POST' } as const;
const ORDER = { path: '/api/v1/placeorder' };
const order = { orderNumber: '7' };
const payment = { salesOrderCode: '7', TodaysPayment: '9.99' };

async function start(family: PurchaseFamily = 'API_CART_PLACE_ORDER') {
  const opened = await openShop({ as: 'complete' });
  const creator = load(family);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={opened.store}>{children}</Provider>
  );

  async function openScreen(showRefusal?: (message: string) => void) {
    const { result, unmount } = await renderHook(
      () => ({
        ...usePurchase(creator, { subjectOf: () => 'cart', showRefusal }),
        isBusy: useIsPurchasing(creator),
      }),
      { wrapper },
    );
    const outcomes: object[] = [];
    const buy = () =>
      act(() => void result.current.send({} as never).then((outcome) => outcomes.push(outcome)));
    return { buy, outcomes, unmount, state: () => result.current };
  }

  return { ...opened, openScreen };
}

const body = (fields: object) => ({ body: fields });
const failed = (status: number, fields: object | string = '') => ({ status, body: fields });

describe.each<[PurchaseFamily, record: object | null, unconfirmed: string]>([
  ['API_CART_PLACE_ORDER', order, OrderUnconfirmed],
  ['API_AUCTION_CART_PLACE_ORDER', order, OrderUnconfirmed],
  ['API_FAST_BUY_PLACE_ORDER', order, OrderUnconfirmed],
  ['API_LIVETV_FASTBUY_PLACEORDER', order, OrderUnconfirmed],
  ['PAY_NOW_EMI', payment, PaymentUnconfirmed],
  ['PAY_ALL_EMI', payment, PaymentUnconfirmed],
  ['ZA_BUY_NOW_METHOD', null, BuyNowUnconfirmed],
])('%s', (family, data, unconfirmed) => {
  const withoutRecord: [object, string, string][] = [
    [body({ data: {}, message: 'Only 2 left.' }), 'refused', 'Only 2 left.'],
    [body({ data: {} }), 'inDoubt', unconfirmed],
    [body({ data: { queued: true }, message: 'Thanks.' }), 'inDoubt', unconfirmed],
  ];

  it.each<[object, string, string | undefined]>([
    [body({ data, message: 'Thanks.', errorCode: null }), 'placed', undefined],
    [body({ data: { ...data, errorMessage: 'No.' }, errorCode: 'E1' }), 'refused', 'No.'],
    [failed(204), 'inDoubt', unconfirmed],
    [failed(400, { message: 'Declined.' }), 'refused', 'Declined.'],
    [failed(409, { data: { errorMessage: 'Paid.' } }), 'refused', 'Paid.'],
    [failed(404, '<html></html>'), 'refused', ServiceOff],
    [failed(202, { message: 'Accepted.' }), 'inDoubt', unconfirmed],
    [failed(500, { message: 'Oops.' }), 'inDoubt', unconfirmed],
    [failed(502), 'inDoubt', unconfirmed],
    [failed(200, '<html>Wi-Fi</html>'), 'inDoubt', unconfirmed],
    ...(data ? withoutRecord : []),
  ])('with the response %j is %s', async (response, kind, message) => {
    const { shop, openScreen, networkIdle } = await start(family);
    const { buy, outcomes } = await openScreen();
    shop.stubCall({ ...ANY, ...response });

    await buy();
    await networkIdle();

    expect(outcomes).toMatchObject([{ kind }]);
    expect(messagesOnShow()).toEqual(message ? [expect.stringContaining(message)] : []);
  });
});

it('allows one attempt at a time, across screens', async () => {
  const { shop, openScreen, callReceived, networkIdle } = await start();
  const [first, second] = [await openScreen(), await openScreen()];
  shop.stubCall({ ...ORDER, data: order });
  shop.holdCall(ORDER);

  await first.buy();
  await first.buy();
  await callReceived(ORDER);
  expect(messagesOnShow()).toEqual([]);
  expect(first.state().pending).toBe(true);
  await second.buy();
  expect(second.state()).toMatchObject({ pending: false, isBusy: true });
  expect(messagesOnShow()).toEqual([expect.stringContaining(PurchaseUnderWay)]);
  shop.releaseCalls();
  await networkIdle();

  expect(first.outcomes).toMatchObject([{ kind: 'ignored' }, { kind: 'placed' }]);
  expect(second.outcomes).toEqual([{ kind: 'ignored' }]);
  expect(second.state().isBusy).toBe(false);
  expect(shop.receivedCalls(ORDER)).toHaveLength(1);
});

it('leaves a refusal to the screen while that is open, and shows it once it has closed', async () => {
  const { shop, openScreen, networkIdle } = await start();
  const showRefusal = jest.fn();
  const { buy, outcomes, unmount } = await openScreen(showRefusal);
  shop.failCall({ ...ORDER, status: 400, message: 'Declined.' });

  await buy();
  await networkIdle();
  expect(messagesOnShow()).toEqual([]);
  shop.holdCall(ORDER);
  await buy();
  await unmount();
  shop.releaseCalls();
  await networkIdle();

  expect(showRefusal.mock.calls).toEqual([['Declined.']]);
  expect(outcomes).toMatchObject([{ kind: 'refused' }, { kind: 'refused' }]);
  expect(messagesOnShow()).toEqual([expect.stringContaining('Declined.')]);
});

it('is in doubt after a sign-out, and blocks the next one until its call has settled', async () => {
  const { shop, openScreen, callReceived, networkIdle } = await start();
  const { buy, outcomes } = await openScreen();
  shop.stubCall({ ...ORDER, data: order });
  shop.holdCall(ORDER);
  await buy();
  await callReceived(ORDER);

  await act(() => signOut());
  await buy();
  shop.releaseCalls();
  await networkIdle();
  expect(messagesOnShow()).toEqual([expect.stringContaining(OrderUnconfirmed)]);
  await buy();
  await networkIdle();

  expect(outcomes).toMatchObject([{ kind: 'ignored' }, { kind: 'inDoubt' }, { kind: 'placed' }]);
  expect(shop.receivedCalls(ORDER)).toHaveLength(2);
});

it.each([
  [true, 'carried out', {}],
  [false, 'refused', failed(401)],
])('in doubt: %s, if the session ends while an order is %s', async (isInDoubt, _, response) => {
  const { shop, openScreen, callReceived, networkIdle } = await start();
  const { buy, state } = await openScreen();
  shop.stubCall({ ...ORDER, data: order, ...response });
  shop.holdCall(ORDER);
  await buy();
  await callReceived(ORDER);
  await act(() => logoutHandler('customer'));
  shop.releaseCalls();
  await networkIdle();

  await act(() => storeCustomerSignIn(shop.signIn({ customer: 'complete' })));
  expect(state().mayBeBought('cart')).toBe(isInDoubt);
});

it.each([
  ['doubt', 'their session has ended', failed(502), () => logoutHandler('customer')],
  ['doubt', 'they have logged out', failed(502), () => signOut()],
  ['purchase', 'they have logged out', { data: order }, () => signOut()],
])(
  "remembers a customer's %s for them alone once %s",
  async (remembered, _, response, endSession) => {
    const { shop, openScreen, networkIdle } = await start();
    const { buy, state } = await openScreen();
    const remembers = () =>
      remembered === 'doubt' ? state().mayBeBought('cart') : state().wasBought('cart');
    shop.stubCall({ ...ORDER, ...response });
    await buy();
    await networkIdle();
    expect(remembers()).toBe(true);

    for (const customer of ['empty', 'complete'] as const) {
      await act(endSession);
      expect(remembers()).toBe(false);
      await act(() => storeCustomerSignIn(shop.signIn({ customer })));
      expect(remembers()).toBe(customer === 'complete');
    }
  },
);

it('remembers a doubt on every screen until it is placed', async () => {
  const { shop, openScreen, networkIdle } = await start();
  const closed = await openScreen();
  const { buy, state } = await openScreen();
  const respond = async (response: object, send = buy) => {
    shop.stubCall({ ...ORDER, ...response });
    await send();
    await networkIdle();
    return state().mayBeBought('cart');
  };

  expect(await respond(failed(502), closed.buy)).toBe(true);
  await closed.unmount();
  expect(await respond(failed(400, { message: 'Declined.' }))).toBe(true);
  expect(state().mayBeBought('another cart')).toBe(false);
  expect(state().wasJustBought('cart')).toBe(false);
  expect(await respond({ data: order })).toBe(false);
  expect(messagesOnShow()).toEqual([]);
  expect(state().wasJustBought('cart')).toBe(true);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31_000);
  expect(state().wasJustBought('cart')).toBe(false);
  now.mockRestore();
});
