import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signOut } from '@/services/session/signOut';
import { openShop } from '@/testing/openShop';
import { ProductGetWishlistAPIAction } from './actions/product';
import { usePagedList } from './usePagedList';

const pageCall = (page: number) => ({ path: `/api/v1/wishlist/get?page=${page}` });

/** A wishlist of three pages, with the first one loaded. */
async function start() {
  const opened = await openShop({ as: 'complete' });
  const { shop, store } = opened;
  function serve(skus: string) {
    shop.clearFaults();
    for (const page of [0, 1, 2]) {
      const products = [...skus.slice(2 * page, 2 * page + 2)].map((sku) => ({ product: { sku } }));
      shop.stubCall({ ...pageCall(page), data: { products, totalPages: 3 } });
    }
  }

  const { result } = await renderHook(
    () =>
      usePagedList(ProductGetWishlistAPIAction, {
        payloadOf: (page) => ({ page, pageSize: 2 }),
        pageOf: ({ data }) => data && { entries: data.products, totalPages: data.totalPages },
      }),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  const list = () => result.current;
  const shown = () =>
    list()
      .entries.map(({ product }) => product.sku)
      .join('');

  serve('abcdef');
  await act(() => list().load());
  return { ...opened, serve, list, shown };
}

test('each page is requested once, and none past the last', async () => {
  const { shop, list, shown } = await start();
  for (let end = 0; end < 3; end++) {
    await act(() => Promise.all([list().loadMore(), list().loadMore()]));
  }
  expect(shown()).toBe('abcdef');
  expect(shop.receivedCalls({ path: '/api/v1/wishlist/get' })).toHaveLength(3);
});

test('a response without a list is a failure that can be tried again', async () => {
  const { shop, serve, list, shown } = await start();
  shop.clearFaults();
  shop.stubCall({ ...pageCall(1), data: null });
  const { entries } = list();
  await act(() => list().loadMore());
  // With a new array, the list view would report its end and repeat the request for ever.
  expect(list().entries).toBe(entries);
  expect([shown(), list().failed?.kind]).toEqual(['ab', 'more']);

  serve('abcdef');
  await act(() => list().retry());
  expect([shown(), list().failed]).toEqual(['abcd', undefined]);
});

test('no entry is skipped when the reload after a removal has failed', async () => {
  const { shop, serve, list, shown } = await start();
  shop.clearFaults();
  shop.failCall(pageCall(0));
  await act(async () => list().remove(({ product }) => product.sku === 'a'));
  await act(() => list().reloadPage());

  serve('bcdef');
  await act(() => list().loadMore());
  expect(shown()).toBe('bcde');
});

test('a refresh keeps every page and the place', async () => {
  const { serve, list, shown } = await start();
  await act(() => list().loadMore());
  const { edition } = list();
  serve('xbcdef');
  await act(() => list().refresh());
  expect([shown(), list().edition]).toEqual(['xbcd', edition]);
});

test('a sign-out empties the list', async () => {
  const { list, networkIdle } = await start();
  await act(async () => {
    await signOut();
    await networkIdle();
  });
  expect(list()).toMatchObject({ isLoaded: false, entries: [] });
});
