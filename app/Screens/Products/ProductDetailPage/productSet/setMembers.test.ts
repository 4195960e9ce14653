import type { Amount } from '@/foundation/records/common';
import type { ProductSetItem } from '@/foundation/records/product';
import { membersOf, setAmounts, setLines, toggled } from './setMembers';

const priced = (...prices: Amount[]) =>
  membersOf(
    prices.map((current, index): ProductSetItem => ({
      sku: `${index + 1}`,
      name: 'Ring',
      price: { current },
      images: { medium: [] },
      variants: [],
    })),
  );

test.each<[prices: Amount[], percent: number, buyAll: string, struck?: string]>([
  [[19.99, '30.00'], 10, '$44.99', '$49.99'],
  [[19.99, '30.00'], 0, '$49.99', undefined],
  [[19.99, '30.00'], -5, '$49.99', undefined],
  [['$1,299.00', '1,000'], 15, '$1,954.15', '$2,299.00'],
  [[2.01], 50, '$1.01', '$2.01'],
  [['on request', 5], 0, '$5.00', undefined],
])('%j less %d%% is %s, from %s', (prices, percent, buyAll, struck) => {
  expect(setAmounts(priced(...prices), percent)).toEqual({ buyAll, struck });
});

test('the first member cannot be unticked, and a set without an id sends none', () => {
  const members = toggled(toggled(priced(1, 2, 3), 0), 1);
  expect(setLines(members, null)).toStrictEqual([
    { productId: '1', quantity: 1 },
    { productId: '3', quantity: 1 },
  ]);
});
