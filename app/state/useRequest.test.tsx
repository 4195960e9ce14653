import { act, render, renderHook, screen } from '@testing-library/react-native';
import { useEffect, type PropsWithChildren } from 'react';
import { Freeze } from 'react-freeze';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { signOut } from '@/services/session/signOut';
import { openShop } from '@/testing/openShop';
import { messagesOnShow, recordActions } from '@/testing/recorders';
import type { RequestCreator } from './actionRecords';
import { OtpVerifyAPIAction } from './actions/account';
import { CartPlaceOrderAPIAction } from './actions/cart';
import { GetOrderDetailsDataAction } from './actions/orders';
import type { Family } from './actionTypes';
import { useAuth } from './signInFlag';
import { useRequest } from './useRequest';
import { useWishlist, useWishlistChanges } from './useWishlist';

const detailOf = (id: string) => ({ path: `/api/v1/order/detail?id=${id}` });
const ORDER = { path: '/api/v1/placeorder' };
const order = { cartType: 'Regular', orderType: 'CREDIT_CARD' } as const;

async function start() {
  const opened = await openShop({ as: 'complete' });
  const { store, shop } = opened;
  shop.stubCall({ path: '/api/v1/home/resources' });
  ['A', 'B', 'C'].forEach((id) => shop.stubCall({ ...detailOf(id), data: `order ${id}` }));

  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );

  /** A screen with one request. `received` fills with what its callbacks get. */
  async function screenWith<F extends Family>(creator: RequestCreator<F>) {
    const received: unknown[] = [];
    const note = (outcome: unknown) => received.push(outcome);
    const { result, ...rendered } = await renderHook(
      () => useRequest(creator, { onSuccess: note, onFailure: note }),
      { wrapper },
    );
    const send = (...payload: Parameters<typeof result.current.send>) =>
      act(() => void result.current.send(...payload));
    return { ...rendered, received, send, request: () => result.current };
  }

  async function release() {
    shop.releaseCalls();
    await opened.networkIdle();
  }

  return { ...opened, ...recordActions(store), wrapper, screenWith, release };
}

const response = (id: string) => ({ payload: { id }, result: { data: `order ${id}` } });

it('is pending until its outcome, which it receives once and keeps through a failed reload', async () => {
  const { shop, screenWith, release, networkIdle } = await start();
  const { send, request, received } = await screenWith(GetOrderDetailsDataAction);
  const firstSend = request().send;
  shop.holdCall(detailOf('A'));

  await send({ id: 'A' });
  expect(request()).toMatchObject({ pending: true, pendingFor: [{ id: 'A' }], result: undefined });
  await release();
  expect(received).toMatchObject([response('A')]);

  shop.failCall({ ...detailOf('B'), status: 400, message: 'No such order.' });
  await send({ id: 'B' });
  await networkIdle();
  const failure = {
    kind: 'refused',
    payload: { id: 'B' },
    httpStatus: 400,
    message: 'No such order.',
  };
  expect(received).toMatchObject([response('A'), failure]);
  expect(request()).toMatchObject({
    pending: false,
    result: { data: 'order A' },
    resultFor: { id: 'A' },
    failure,
  });

  shop.holdCall(detailOf('C'));
  await send({ id: 'C' });
  expect(request().failure).toBeUndefined();
  expect(request().send).toBe(firstSend);
});

it('keeps its ticket out of the body, and ends a purchase pressed three times', async () => {
  const { shop, screenWith, release } = await start();
  const { send, request, received } = await screenWith(CartPlaceOrderAPIAction);
  shop.stubCall(ORDER);
  shop.holdCall(ORDER);

  for (let press = 0; press < 3; press++) await send(order);
  expect(request().pending).toBe(true);
  await release();

  expect(shop.receivedCalls(ORDER).map(({ body }) => body)).toEqual([order]);
  expect(received).toHaveLength(1);
  expect(request().pending).toBe(false);
});

it('receives a one-time code that the store forgets at once', async () => {
  const { store, shop, screenWith, networkIdle } = await start();
  const { send, received } = await screenWith(OtpVerifyAPIAction);
  shop.stubCall({ path: '/api/v1/mfa/verify', message: 'OTP verified successfully.' });

  await send({ code: '123456' });
  await networkIdle();

  expect(received).toMatchObject([{ result: { message: 'OTP verified successfully.' } }]);
  expect(store.getState().MFAReducer.otpVerifyData).toBeNull();
});

describe('a request that is replaced', () => {
  it('by its own screen is not received', async () => {
    const { shop, screenWith, release } = await start();
    const { send, request, received } = await screenWith(GetOrderDetailsDataAction);
    shop.holdCall(detailOf('A'));

    await send({ id: 'A' });
    await send({ id: 'B' });
    expect(request().pendingFor).not.toContainEqual({ id: 'A' });
    await release();

    expect(received).toMatchObject([response('B')]);
  });

  it.each([200, 422])('by another screen is received by its own alone, with %i', async (status) => {
    const { store, shop, screenWith, release, types } = await start();
    const beneath = await screenWith(GetOrderDetailsDataAction);
    const onTop = await screenWith(GetOrderDetailsDataAction);
    shop.stubCall({ ...detailOf('A'), status });
    shop.holdCall(detailOf('A'));

    await beneath.send({ id: 'A' });
    await onTop.send({ id: 'B' });
    await release();

    expect(beneath.received).toMatchObject([
      { kind: status === 200 ? 'success' : 'refused', payload: { id: 'A' } },
    ]);
    expect(onTop.received).toMatchObject([response('B')]);
    expect(types().slice(2)).toEqual(['GET_ORDER_DETAIL_DATA_SUCCESS']);
    expect(store.getState().GetOrderHistoryDataReducer.result?.data).toBe('order B');
    expect(messagesOnShow()).toEqual([]);
  });

  it("by another screen never overwrites its own screen's newer response", async () => {
    const { shop, screenWith, release } = await start();
    const mine = await screenWith(GetOrderDetailsDataAction);
    const other = await screenWith(GetOrderDetailsDataAction);
    shop.holdCall(detailOf('A'));

    await mine.send({ id: 'A' });
    await other.send({ id: 'B' });
    await mine.send({ id: 'C' });
    await release();

    expect(mine.received).toMatchObject([response('C')]);
  });
});

it('lets a screen send one request after another, but not once it is gone', async () => {
  const { shop, screenWith, release } = await start();
  const first = await screenWith(GetOrderDetailsDataAction);
  const second = await screenWith(GetOrderDetailsDataAction);
  const both = async () => {
    const outcome = await first.request().send({ id: 'A' });
    if (outcome.kind === 'success') await second.request().send({ id: 'B' });
  };

  await act(both);
  expect(second.received).toMatchObject([response('B')]);

  shop.holdCall(detailOf('A'));
  await act(() => void both());
  await first.unmount();
  await release();
  expect([first.received.length, second.received.length]).toEqual([1, 1]);
});

it.each([
  ['a sign-out', () => signOut()],
  ['a reset', (reset: () => void) => reset()],
])('forgets its result and what is under way at %s', async (_name, forget) => {
  const { shop, screenWith, networkIdle, release } = await start();
  const { send, request, received } = await screenWith(GetOrderDetailsDataAction);
  await send({ id: 'A' });
  await networkIdle();
  shop.holdCall(detailOf('B'));
  await send({ id: 'B' });

  await act(async () => forget(request().reset));
  expect(request()).toMatchObject({ pending: false, result: undefined });
  await release();

  expect(received).toMatchObject([response('A')]);
  expect(request().result).toBeUndefined();
});

it('receives its outcome while its screen is covered, with the props of its last render', async () => {
  const { shop, wrapper, release } = await start();
  const received: string[] = [];
  function Order({ label }: { label: string }) {
    const { send, pending } = useRequest(GetOrderDetailsDataAction, {
      onSuccess: () => received.push(label),
    });
    useEffect(() => void send({ id: 'A' }), [send]);
    return <Text>{pending ? 'Loading' : 'Ready'}</Text>;
  }
  const page = (label: string, covered: boolean) => (
    <Freeze freeze={covered}>
      <Order label={label} />
    </Freeze>
  );
  shop.holdCall(detailOf('A'));

  await render(page('old', false), { wrapper });
  await screen.rerender(page('new', false));
  await screen.rerender(page('new', true));
  await release();
  expect(received).toEqual(['new']);

  await screen.rerender(page('new', false));
  expect(screen.getByText('Ready')).toBeOnTheScreen();
  expect(shop.receivedCalls(detailOf('A'))).toHaveLength(1);
});

it('shows a sign-out that starts outside React in the sign-in flag', async () => {
  const { wrapper } = await start();
  const { result } = await renderHook(useAuth, { wrapper });
  expect(result.current.isLoggedIn).toBe(true);

  await act(() => signOut());

  expect(result.current.isLoggedIn).toBe(false);
});

function useList(changes: string[]) {
  useWishlistChanges(({ productCode, isInWishlist }) =>
    changes.push(`${isInWishlist ? '+' : '-'}${productCode}`),
  );
  return useWishlist();
}

describe('hearts', () => {
  const WISHLIST = { path: '/api/v1/wishlist/*' };

  async function withTwoLists() {
    const started = await start();
    started.shop.stubCall({ ...WISHLIST, message: 'Done' });
    const list = async () => {
      const changes: string[] = [];
      return {
        changes,
        ...(await renderHook(() => useList(changes), { wrapper: started.wrapper })),
      };
    };
    return { ...started, one: await list(), other: await list() };
  }

  it('are sent one after another, past a failure, and reach every list', async () => {
    const { shop, one, other, callReceived, release } = await withTwoLists();
    shop.failCall({ ...WISHLIST, status: 400, times: 1 });
    shop.holdCall(WISHLIST);

    await act(() => {
      void one.result.current.add('A');
      void one.result.current.add('B');
      void other.result.current.remove('B');
      void other.result.current.add('C');
    });
    await callReceived(WISHLIST);
    expect(shop.receivedCalls(WISHLIST)).toHaveLength(1);
    expect(one.result.current.pendingCodes).toEqual(['A', 'B']);
    await release();

    expect(one.changes).toEqual(['+B', '-B', '+C']);
    expect(other.changes).toEqual(one.changes);
    expect(other.result.current.pending).toBe(false);
  });

  it('that wait their turn are not sent as the guest', async () => {
    const { shop, one, callReceived, release } = await withTwoLists();
    shop.holdCall(WISHLIST);
    await act(() => ['A', 'B'].forEach((sku) => void one.result.current.add(sku)));
    await callReceived(WISHLIST);

    await act(() => signOut());
    await release();

    expect(shop.receivedCalls(WISHLIST)).toHaveLength(1);
    expect(one.changes).toEqual([]);
    expect(one.result.current.pending).toBe(false);
  });
});
