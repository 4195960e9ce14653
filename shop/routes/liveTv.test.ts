/*
 * Follows an item through live television: on air, sold, off air, and bought afterwards as a
 * missed item. The shop tells clients about it in two ways, a record to fetch and messages on a
 * channel, and much of the testing is that both say the same. Each test gets a fresh shop, and the
 * control plays the part of the studio.
 */
import type {
  LiveTvData,
  LiveTvUpdateMessage,
  RecentlyOnAirHourSlot,
  RecentItemsData,
} from '@/foundation/records/liveTv';
import type { Shop } from '../createShop.ts';
import { TV_ITEMS } from '../seed/television.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
let viewer: Visitor;
beforeEach(() => {
  shop = stillShop();
  viewer = visit(shop, 'complete');
});

/**
 * The first data is the visitor's answer, the second a field of the record itself.
 */
const onAir = async () => (await viewer.get<LiveTvData>('livetv/liveAuction')).data.data.liveTv;
const lastItems = async () =>
  (await viewer.get<RecentItemsData>('livetv/products?mergeData=true')).data.productList;
/**
 * Reads the newest message on the channel, so it has to be called after the action under test.
 */
const lastMessage = () =>
  shop.state.channels.latestOn(shop.state.settings.tvChannel)?.message as LiveTvUpdateMessage;

// The numbers are the groups in the message's tree and the "Buy All" entries in the record: a
// single item has one group and no bundle, the two-level one has four groups and five bundles.
it.each([
  ['oneSku', 1, 0],
  ['oneLevel', 1, 1],
  ['twoLevel', 4, 5],
] as const)('tells the same of a %s item in record and message', async (shape, groups, bundles) => {
  shop.control.putOnAir({ sku: TV_ITEMS[shape].sku });
  shop.control.setTvPrice({ price: 39.99 });
  const { products, productIDs } = await onAir();
  const { productID, productTree, currentPrice } = lastMessage();
  const entries = productTree.flatMap((group) => group.products);

  expect([currentPrice, products[0]?.price]).toEqual([39.99, 39.99]);
  expect(productIDs).toContain(productID);
  expect(productTree).toHaveLength(groups);
  expect(products.filter((each) => each.productStockBuyAll > 0)).toHaveLength(bundles);
  // Record and message use different field names, so both are cut down to the same four values.
  // The comparison covers the order of the entries too.
  expect(
    entries.map((e) => [e.productID, e.productAttributeValue, e.price, e.productStock]),
  ).toEqual(products.map((p) => [p.ID, p.attributes.at(-1), p.price, p.stock]));
});

it('sells at the price of the moment, and tells viewers what is left', async () => {
  const sku = (await onAir()).productIDs[0]!;
  // With one piece left, a single purchase is enough to bring the stock to 0.
  shop.control.setStock({ sku, quantity: 1 });
  shop.control.setTvPrice({ price: 50 });
  const order = { productId: sku, quantity: 1, isBuyAll: false, isStavio: false };
  await viewer.post('placeorder/fastbuy', order);

  expect(shop.control.newOrders()[0]?.lines).toMatchObject([{ sku, price: 50 }]);
  // Once one member is gone the bundle cannot be sold either, so "Buy All" stays listed with a
  // stock of 0.
  expect(lastMessage().productTree[0]?.products.slice(-2)).toMatchObject([
    { productID: sku, productStock: 0 },
    { productAttributeValue: 'Buy All', productStock: 0, price: 150 },
  ]);
});

it('changes the record before it announces the end, and lists what has left the air', async () => {
  let recordAtMessage: unknown;
  // Takes a snapshot of the record at the moment a message goes out. A look after goOffAir would
  // not show which of the two changed first.
  shop.state.channels.listen(() => {
    recordAtMessage = shop.control.onAir().products;
  });
  shop.control.goOffAir();
  const { data: slots } = await viewer.get<RecentlyOnAirHourSlot[]>(
    'livetv/hourly/24?mergeData=true',
  );

  expect([lastMessage().status, recordAtMessage]).toEqual([11, []]);
  expect(await lastItems()).toHaveLength(25);
  expect((await lastItems())[0]?.stockCode).toBe(TV_ITEMS.oneLevel.sku);
  expect(slots[0]?.stockListDetail[0]?.stockCode).toBe(TV_ITEMS.oneLevel.sku);
  expect(slots[0]?.calendarDate).toEqual({
    date: '03/09/2027 12:00',
    meridiem: 'PM',
    timeZone: 'CST',
  });
  expect(slots.length).toBeGreaterThan(3);
});

it('charges for a missed "Buy All" what its card shows, and takes no better offer', async () => {
  const item = (await lastItems()).find(({ multiGroup }) => multiGroup.length > 0)!;
  // Takes the "Buy All" entry of the first missed item that has groups; its product ids become the
  // lines, one piece each.
  const bundle = item.multiGroup[0]!.auctionItem.find((each) => each.brainstormText === 'Buy All')!;
  const lines = bundle.productIds.map((productId) => ({ productId, quantity: 1 }));
  const add = (discount: number) =>
    viewer.post(
      `cart/add?misAuctBuyAllDiscount=${discount}&misAuctShippingCharges=-1&isBuyAll=true`,
      lines,
    );

  // A discount other than the card's is refused and must add nothing, or the total below would be
  // too high.
  expect((await add(90)).status).toBe(400);
  expect((await add(item.buyAllDiscount)).status).toBe(200);
  const { totalPrice, totalTax } = shop.control.cart({ customer: 'complete' }).orderSummary;
  // The card shows its price before tax, so the tax comes off the total first. The comparison
  // allows for rounding in the subtraction.
  expect(Number(totalPrice) - Number(totalTax)).toBeCloseTo(Number(bundle.price.current));
});

// The contact field takes a phone number despite its name, but not just any word, and a comment of
// blanks counts as missing.
it.each([
  [{ userComments: 'Lovely!', customerEmailAddress: '5125550134' }, 200],
  [{ userComments: 'Lovely!', customerEmailAddress: 'me' }, 400],
  [{ userComments: ' ' }, 400],
])('takes the message %j to the host with %i', async (body, status) => {
  expect((await viewer.post('comment/postMessageToHost', body)).status).toBe(status);
});
