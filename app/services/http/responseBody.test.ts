import { ResultCode } from '@/foundation/resultEnvelope';
import { openShop } from '@/testing/openShop';
import { auctionApi } from '../auctionCache/auctionApi';
import { Method } from './Method';
import { DYMethod, YotPoMethod } from './partnerClients';

const ANY = { path: '*' };

async function start(body: unknown) {
  const { store, shop } = await openShop();
  shop.stubCall({ ...ANY, body });
  const cached = () =>
    store.dispatch(auctionApi.endpoints.auctionSuggestSearch.initiate({ keyword: 'ring' }));
  return { cached };
}

it('drops null entries from every list, and keeps null fields and other empty values', async () => {
  const { cached } = await start({
    data: { rows: [null, { sizes: [0, null, '', false], price: null }, [null]] },
  });
  const data = { data: { rows: [{ sizes: [0, '', false], price: null }, []] } };

  expect((await Method.dataGet('/api/v1/home')).result.data).toEqual(data);
  expect((await DYMethod.dataPost('serve/user/choose', {})).result.data).toEqual(data);
  expect((await cached()).data).toEqual(data);
});

it('reads a list that comes as "" or {} as an empty one, and leaves texts and records alone', async () => {
  const { cached } = await start({
    data: { products: '', images: { swatch: {} }, options: [{ values: '' }], name: '', price: {} },
  });
  const data = {
    data: { products: [], images: { swatch: [] }, options: [{ values: [] }], name: '', price: {} },
  };

  expect((await Method.dataGet('/api/v1/home')).result.data).toEqual(data);
  expect((await cached()).data).toEqual(data);
});

it('reads a flag that comes as text, and leaves other texts alone', async () => {
  const { cached } = await start({
    data: {
      mustUpdate: 'false',
      cards: [{ isDefault: 'true' }],
      content: 'true',
      status: 'trueish',
    },
  });
  const data = {
    data: { mustUpdate: false, cards: [{ isDefault: true }], content: 'true', status: 'trueish' },
  };

  expect((await Method.dataGet('/api/v1/home')).result.data).toEqual(data);
  expect((await cached()).data).toEqual(data);
});

it.each(['<html>Sign in to the Wi-Fi</html>', 'null', '{"data": [', 'true'])(
  'fails on a 200 with the body %s',
  async (body) => {
    const { cached } = await start(body);

    await expect(Method.dataGet('/api/v1/home')).rejects.toMatchObject({
      status: ResultCode.noResponse,
    });
    await expect(YotPoMethod.dataPost('/v1/widget/reviews', {})).rejects.toBeDefined();
    expect(await cached()).toMatchObject({ isError: true });
  },
);

it("accepts an empty 200 only as a partner service's acknowledgement", async () => {
  await start('');

  await expect(YotPoMethod.dataPost('/reviews/7/vote/up', {})).resolves.toBeDefined();
  await expect(YotPoMethod.dataGet('/products/7/questions')).rejects.toBeDefined();
  await expect(Method.dataPost('/api/v1/wishlist/add', {})).rejects.toBeDefined();
});
