import type { CartData } from '@/foundation/records/cart';
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
let guest: Visitor;
beforeEach(() => {
  shop = stillShop();
  guest = visit(shop);
});

const statusOf = async (path: string) => (await guest.get(path)).status;

it('fails a call as often as told, through the control route', async () => {
  const payload = { path: '/api/v1/config', status: 422, message: 'No.', times: 2 };
  await shop.api.inject({ method: 'POST', url: '/control/failCall', payload });

  expect(await guest.get('config')).toMatchObject({
    status: 422,
    message: 'No.',
    data: { errorMessage: 'No.' },
  });
  expect([await statusOf('config'), await statusOf('config')]).toEqual([422, 200]);
});

it.each([
  [{ host: '127.0.0.1:4600' }, 200],
  [{ origin: 'http://localhost:8081' }, 403],
  [{ host: 'rebound.example:4600' }, 403],
])('answers a command with the headers %j by %i', async (headers, status) => {
  const response = await shop.api.inject({ method: 'POST', url: '/control/goOffAir', headers });
  expect(response.statusCode).toBe(status);
  expect(shop.control.onAir().products.length === 0).toBe(status === 200);
});

it.each([
  [{ path: '/api/*' }, 500],
  [{ path: 'api/v1/config' }, 500],
  [{ path: '/api/v1/config?page=2' }, 500],
  [{ path: '/api/v1/config?page=1' }, 200],
  [{ path: '/api/v1/conf' }, 200],
  [{ path: '/api/v1/config', method: 'POST' as const }, 200],
])('matches %j', async (pattern, status) => {
  shop.control.failCall(pattern);

  expect(await statusOf('config?page=2&link=rings')).toBe(status);
});

it('answers for a route that the shop lacks, and keeps what was sent', async () => {
  shop.control.stubCall({ path: '/api/v1/feedback', data: { id: 7 }, message: 'Thanks.' });

  expect(await guest.post('feedback?from=home', { stars: 5 })).toMatchObject({
    data: { id: 7 },
    message: 'Thanks.',
    errorCode: null,
  });
  expect(shop.control.receivedCalls({ method: 'POST' })).toMatchObject([
    { path: '/api/v1/feedback', query: { from: 'home' }, body: { stars: 5 }, status: 200 },
  ]);
});

it('holds a response until it is released, while other calls pass', async () => {
  shop.control.holdCall({ path: '/api/v1/config?held=1' });
  const held = statusOf('config?held=1');
  await statusOf('config');
  expect(shop.control.receivedCalls().map((call) => call.status)).toEqual([undefined, 200]);

  shop.control.releaseCalls();
  expect([await held, await statusOf('config?held=1')]).toEqual([200, 200]);
});

it('answers late', async () => {
  shop.control.delayCall({ path: '/api/v1/config?slow=1', milliseconds: 200 });
  const late = statusOf('config?slow=1');
  await statusOf('config');
  expect(shop.control.receivedCalls().map((call) => call.status)).toEqual([undefined, 200]);

  shop.state.clock.advance(200);
  expect(await late).toBe(200);
});

it('performs a call and loses the response', async () => {
  shop.control.loseResponse({ path: '/api/v1/cart/add' });

  await expect(
    guest.post('cart/add', [{ productId: notable.plain.sku, quantity: 1 }]),
  ).rejects.toThrow();
  shop.control.clearFaults();
  expect((await guest.get<CartData>('cart?cartType=Regular')).data.products).toHaveLength(1);
});

it('loses the connection', async () => {
  shop.control.dropCall({ path: '/api/v1/config', times: 1 });

  await expect(guest.get('config')).rejects.toThrow();
  expect(await statusOf('config')).toBe(200);
});
