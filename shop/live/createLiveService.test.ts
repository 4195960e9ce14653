import PubNub from 'pubnub';
import type { Shop } from '../createShop.ts';
import { openPorts, type ShopPorts } from '../openPorts.ts';
import { stillShop } from '../testing/visit.ts';

let shop: Shop;
let ports: ShopPorts;
let client: PubNub;

function connect(subscribeKey = shop.state.settings.subscribeKey) {
  const origin = `127.0.0.1:${ports.livePort}`;
  client = new PubNub({ subscribeKey, userId: 'viewer', origin, ssl: false });
}

const subscribe = (channels: string[]) =>
  new Promise<string>((resolve) => {
    client.addListener({ status: ({ category }) => resolve(category) });
    client.subscribe({ channels });
  });

beforeEach(async () => {
  shop = stillShop();
  ports = await openPorts();
  await ports.serve(shop);
});

afterEach(() => {
  client.destroy(true);
  ports.close();
});

it('brings the real client every new message of its channels, in order', async () => {
  const { publish } = shop.state.channels;
  const manyChannels = Array.from({ length: 200 }, (_, index) => `${9000000 + index}`);
  const heard: unknown[] = [];
  publish('tv', 'before it listened');
  connect();
  const heardAll = new Promise<void>((resolve) => {
    client.addListener({
      message({ channel, message }) {
        heard.push([channel, message]);
        if (heard.length === 2) publish('tv', { price: 8 });
        if (heard.length === 3) resolve();
      },
    });
  });

  expect(await subscribe(['tv', ...manyChannels])).toBe('PNConnectedCategory');
  publish('tv', { price: 9 });
  publish('elsewhere', { price: 1 });
  publish('9000199', { bid: 2 });
  await heardAll;

  expect(heard).toEqual([
    ['tv', { price: 9 }],
    ['9000199', { bid: 2 }],
    ['tv', { price: 8 }],
  ]);
});

it('keeps the newest message of a channel', async () => {
  shop.state.channels.publish('lot', { bid: 1 });
  shop.state.channels.publish('lot', { bid: 2 });
  connect();

  const { channels } = await client.fetchMessages({ channels: ['lot', 'silent'], count: 1 });
  expect(channels).toEqual({ lot: [expect.objectContaining({ message: { bid: 2 } })] });
});

it('refuses a foreign key', async () => {
  connect('sub-c-foreign');

  await expect(client.fetchMessages({ channels: ['lot'], count: 1 })).rejects.toMatchObject({
    status: { statusCode: 400 },
  });
});
