import { JOURNAL_LIMIT } from '@/platform/journal';
import { monitoring } from '@/platform/monitoring';
import { told, toldInOrder } from '@/testing/journal';
import { logViewItemEvent, shortItemName } from './firebaseEvents';
import { favorite, purchase } from './insiderEvents';
import { startReporting } from './startReporting';
import { stopManualNetworkTrace } from './traces';
import { uxCamPurchase } from './uxCamEvents';

const order = { orderNumber: 'M-1', orderSummary: { totalPrice: '59.98' } };

test('fields without a value are left out of an event and its items, but zero stays', () => {
  logViewItemEvent({
    value: Number.NaN,
    currency: undefined,
    items: [
      {
        item_list_id: 'FPC',
        item_id: undefined,
        item_name: shortItemName('x'.repeat(50)),
        price: 0,
      },
    ],
  });

  expect(told('analytics', 'recordViewItem')).toStrictEqual([
    [{ items: [{ item_list_id: 'FPC', item_name: 'x'.repeat(39), price: 0 }] }],
  ]);
});

test.each([
  [404, 404],
  ['503', 503],
  [undefined, 0],
])('a network trace that ends with %p reports %p', (status, reported) => {
  stopManualNetworkTrace(status);
  expect(told('performance', 'stopManualNetworkTrace')).toEqual([[reported]]);
});

test("a purchase carries the cart's lines in order, with the fields that they have", () => {
  const products = [
    { quantity: 2, totalPrice: { value: 59.98 }, product: { sku: '100' } },
    { product: { sku: '200' } },
  ];
  purchase({ products }, order);

  expect(told('engagement', 'purchase')).toStrictEqual([
    [[{ price: 59.98, quantity: 2, sku: '100' }, { sku: '200' }], '59.98', 'M-1'],
  ]);
});

test.each([undefined, { products: [] }])(
  'an order with the cart %p reaches session recording only',
  (cart) => {
    purchase(cart, order);
    uxCamPurchase(order);

    expect(toldInOrder('engagement')).toEqual([]);
    expect(told('sessionRecording', 'logEvent')).toEqual([
      ['purchase_complete', { order_ID: 'M-1', total_price: '59.98' }],
    ]);
  },
);

test('a service that fails to start keeps neither the app nor the others from starting', () => {
  jest.spyOn(monitoring!, 'start').mockImplementationOnce(() => {
    throw new Error('no key');
  });
  startReporting();

  expect(toldInOrder('sessionRecording')).toEqual([
    ['optIntoSchematicRecordings'],
    [
      'startWithConfiguration',
      expect.objectContaining({ enableAutomaticScreenNameTagging: false }),
    ],
  ]);
  expect(toldInOrder('marketingCloud')).toEqual([['enableLogging']]);
});

test('the journal forgets its oldest entries', () => {
  for (let count = 0; count <= JOURNAL_LIMIT; count++) favorite(String(count));

  expect(told('engagement', 'favorite')).toHaveLength(JOURNAL_LIMIT);
  expect(told('engagement', 'favorite')[0]).toEqual(['1']);
});
