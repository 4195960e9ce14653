/*
 * Exercises the auction endpoints through a store and a stubbed shop. The first group checks the
 * requests sent, the reshaped results and the form of errors. The second checks how the cache
 * behaves with the session: one shared token refresh, and a reset at sign-out. A later stub is
 * answered before an earlier one, and once its `times` are used up the earlier stub applies again.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { getAuthToken } from '@/foundation/storage/accessors';
import { openShop } from '@/testing/openShop';
import { REFRESH } from '@/testing/sessionCalls';
import { signOut } from '../session/signOut';
import { auctionApi, useGetZABannersQuery } from './auctionApi';

const { endpoints } = auctionApi;
const LIST = { path: '/api/v1/auction/list' };
const BANNERS = { path: '/api/v1/auction/banner' };
const BID = { path: '/api/v1/bid' };
const bid = {
  customerName: 'Olivia',
  bidPrice: 5,
  stockcode: '1',
  auctionCode: '2',
  customer: '3',
};

/**
 * The successful bid is the standing answer; tests lay failures over it.
 */
async function openBidding() {
  const opened = await openShop({ as: 'complete' });
  opened.shop.stubCall({ ...BID, data: { status: true } });
  return { ...opened, placeBid: () => opened.store.dispatch(endpoints.bidAuction.initiate(bid)) };
}

describe('endpoints', () => {
  it('fail with the body of a list or banner response that has no data', async () => {
    const { shop, store } = await openShop();
    const body = { data: null, message: 'Auctions are paused.' };
    // Two uses cover one list call and one banner call.
    shop.stubCall({ path: '/api/v1/auction/*', body, times: 2 });

    const list = await store.dispatch(endpoints.getZAPRoducts.initiate({}));
    const banners = await store.dispatch(endpoints.getZABanners.initiate());

    // The HTTP status is 200, yet both calls fail, because these endpoints need `data` in the
    // body. The whole body is kept in the error, so its message can still be read.
    expect([list.error, banners.error]).toMatchObject(
      Array(2).fill({ status: 200, data: body, problem: { message: 'Auctions are paused.' } }),
    );
  });

  it('encode their queries and leave absent values out', async () => {
    const { shop, store } = await openShop();
    const { customerName, stockcode, auctionCode, customer } = bid;
    const maxBid = {
      customerName,
      stockcode,
      auctionCode,
      customer,
      maxBid: true,
      maxBidAmount: 9,
    } as const;
    // Only the requests matter in this test, so the results are not looked at.
    shop.stubCall({ path: '*' });

    // Page 0 is falsy but must still be sent, and the `=` and `:` inside the filter must be
    // escaped.
    await store.dispatch(endpoints.getZAPRoducts.initiate({ page: 0, filter: 'a=b:c=d' }));
    // The empty sort must vanish from the query, while the page size and the two flags are added
    // although the caller gave none.
    await store.dispatch(
      endpoints.ZAProductSearchList.initiate({ page: 1, sort: '', search: 'a b' }),
    );
    await store.dispatch(endpoints.auctionSuggestSearch.initiate({ keyword: 'black & white' }));
    await store.dispatch(endpoints.bidAuction.initiate(bid));
    await store.dispatch(endpoints.maxBidAuction.initiate(maxBid));

    expect(shop.receivedCalls().map(({ url, body }) => [url, body])).toEqual([
      ['/api/v1/auction/list?filter=a%3Db%3Ac%3Dd&page=0', undefined],
      [
        '/api/v1/auction/list?page=1&pageSize=60&isDeepLink=true&showBids=true&search=a%20b',
        undefined,
      ],
      ['/api/v1/search/suggestions?keyword=black%20%26%20white&getProduct=false', undefined],
      ['/api/v1/bid', bid],
      ['/api/v1/bid/maxBid', maxBid],
    ]);
  });

  it('give the list and the banners in the form the screens read', async () => {
    const { shop, store } = await openShop();
    const list = { products: [], sort: [], filter: [[]], totalPages: 2 };
    const banner = { type: 'list', aspectRatio: 2 };
    shop.stubCall({ ...LIST, data: { ...list, totalProduct: 61 } });
    // The first banner has a type that neither field takes, and the last is a second `list`, so
    // the result shows that the first match wins. With no `grid` entry, `categories` is undefined,
    // which `toEqual` treats as absent.
    shop.stubCall({ ...BANNERS, data: [{ type: 'enable' }, banner, { type: 'list' }] });

    expect(await store.dispatch(endpoints.getZAPRoducts.initiate({})).unwrap()).toEqual({
      ...list,
      totalProducts: 61,
    });
    expect(await store.dispatch(endpoints.getZABanners.initiate()).unwrap()).toEqual({
      banners: banner,
    });
  });

  it('fail with the status and body of the response, or the text of the failure', async () => {
    const { shop, placeBid } = await openBidding();

    shop.failCall({ ...BID, status: 400, message: 'Too low.' });
    expect(await placeBid()).toMatchObject({
      error: { status: 400, data: { message: 'Too low.' }, problem: { kind: 'refused' } },
    });
    // With no response there is no body to keep, so `data` holds the failure's text, while
    // `problem` carries the message meant for display.
    shop.dropCall(BID);
    expect(await placeBid()).toMatchObject({
      error: {
        data: 'Network Error',
        problem: { kind: 'failure', message: AlertMessage.ServiceOff },
      },
    });
  });
});

describe('the session', () => {
  it('is refreshed once for two bids that get a 401', async () => {
    const { shop, placeBid } = await openBidding();
    // One 401 for each bid; the retries then reach the successful stub from `openBidding`.
    shop.failCall({ ...BID, status: 401, times: 2 });

    // Both bids start together, so they meet the 401 side by side and must share one refresh.
    expect(await Promise.all([placeBid(), placeBid()])).toMatchObject([{ data: {} }, { data: {} }]);

    const token = await getAuthToken();
    expect(shop.receivedCalls(REFRESH)).toHaveLength(1);
    // Skips the two refused attempts; the two retries must carry the refreshed token in both
    // headers.
    expect(shop.receivedCalls(BID).slice(2)).toMatchObject(
      Array(2).fill({ headers: { authtoken: token, authorization: token } }),
    );
  });

  it('takes its responses with it at a sign-out, and a mounted query asks again as the guest', async () => {
    const { shop, store, placeBid, callReceived, networkIdle } = await openBidding();
    shop.stubCall({ ...BANNERS, data: [{ type: 'grid', aspectRatio: 1 }] });
    // Answers the first banner request once; the refetch after sign-out then gets the `grid` stub
    // above.
    shop.stubCall({ ...BANNERS, data: [{ type: 'list', aspectRatio: 1 }], times: 1 });
    const { result } = await renderHook(() => useGetZABannersQuery(), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
    await networkIdle();
    // Keeps the bid unanswered so that the sign-out happens while it is in flight.
    shop.holdCall(BID);
    const lateBid = placeBid();
    // Signing out before the bid has reached the shop would test a different case.
    await callReceived(BID);

    // The reset updates the mounted hook, so it has to run inside `act`.
    await act(() => signOut());
    shop.releaseCalls();
    await networkIdle();

    expect(await lateBid).toHaveProperty('error');
    // Entry 1 is the refetch, which must use the token stored after the sign-out.
    expect(shop.receivedCalls(BANNERS)[1]?.headers.authtoken).toBe(await getAuthToken());
    // The earlier `list` banner must be gone, not merged with the new answer.
    expect(result.current.data).toEqual({ categories: { type: 'grid', aspectRatio: 1 } });
  });
});
