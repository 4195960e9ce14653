import {
  asksHowToPay,
  singlePayLabel,
  stavioLabel,
  withRecords,
  type FastBuyItem,
} from './fastBuyRules';

const order = { productId: '1', quantity: 1, isBuyAll: false };

test.each<[FastBuyItem['price'], string]>([
  [19.5, '1 Payment of $19.50'],
  ['$1,299.00', '1 Payment of $1,299.00'],
  [undefined, '1 Payment of $'],
])('one payment of %p reads %p', (price, label) => {
  expect(singlePayLabel({ order, price })).toBe(label);
});

test.each<[FastBuyItem['stavio'], asks: boolean, label: string | undefined]>([
  [{ count: 4, price: 17.5 }, true, '4 X $17.50'],
  [{ count: '5', price: '$1,259.80' }, true, '5 X $1,259.80'],
  [{ count: 4, price: 17.5, status: false }, false, undefined],
  [{ count: 3, price: 0 }, true, undefined],
  [{ count: 0, price: 17.5 }, false, undefined],
  [{ count: '', price: '' }, false, undefined],
  [undefined, false, undefined],
])('the plan %j: asks how to pay %p, and offers %p', (stavio, asks, label) => {
  expect(asksHowToPay({ order, stavio })).toBe(asks);
  expect(stavioLabel({ order, stavio })).toBe(label);
});

test('for several pieces both labels say what is charged', () => {
  const item = {
    order: { ...order, quantity: 2 },
    price: '$189.99',
    stavio: { count: 3, price: 63.33 },
  };
  expect([singlePayLabel(item), stavioLabel(item)]).toEqual([
    '1 Payment of $379.98',
    '3 X $126.66',
  ]);
});

describe('the records, loaded again,', () => {
  const record = (current: string | number | null, isOnAir = false) => ({
    price: { current, original: 0, sale: { preSaleValue: 0 } } as never,
    isOnAir,
    delivery: {},
  });
  const bundle = {
    order: { productId: ['1', '2'], quantity: 1, isBuyAll: true, currentPrice: '90' },
    price: 90,
    membersPrice: '100.00',
  };

  test.each([
    ['at the same prices', [record(40), record(60)], 90, '90'],
    ['with a member that costs more', [record(40), record('$65')], '105.00', '105.00'],
    ['back on air, without its discount', [record(50, true), record(50, true)], '100.00', '100.00'],
  ])('give the price of a bundle %s', (_, records, price, currentPrice) => {
    expect(withRecords(bundle, records)).toMatchObject({ price, order: { currentPrice } });
  });

  test('give nothing without a price', () => {
    expect(withRecords(bundle, [record(40), record(null)])).toBeUndefined();
  });
});
