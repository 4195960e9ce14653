import type { FilterGroup } from '@/foundation/records/common';
import { filtersInForce, filterText, NO_FILTERS, withTap } from './filterChoices';

const group = (attributeId: string, values: string[], inForce = ''): FilterGroup => ({
  attributeId,
  category: attributeId,
  isSingleSelector: attributeId === 'price',
  params: values.map((value) => ({ label: value, value, selected: value === inForce })),
});

const metal = group('metal', ['Gold', 'Silver']);
const price = group('price', ['(0..50)', '(50..100)']);

test.each<[string, [FilterGroup, string][], string]>([
  [
    'values keep the order of the options',
    [
      [metal, 'Silver'],
      [metal, 'Gold'],
    ],
    'metal=Gold,Silver',
  ],
  [
    'a second tap unticks',
    [
      [metal, 'Gold'],
      [metal, 'Gold'],
    ],
    '',
  ],
  [
    'one value replaces another',
    [
      [price, '(0..50)'],
      [price, '(50..100)'],
    ],
    'price=(50..100)',
  ],
  [
    'the only value stays',
    [
      [price, '(0..50)'],
      [price, '(0..50)'],
    ],
    'price=(0..50)',
  ],
  [
    'a group keeps the place it was first chosen in',
    [
      [metal, 'Gold'],
      [price, '(0..50)'],
      [metal, 'Gold'],
      [metal, 'Silver'],
    ],
    'metal=Silver:price=(0..50)',
  ],
])('%s', (_, taps, text) => {
  const selected = taps.reduce((before, tap) => withTap(before, ...tap), NO_FILTERS);
  expect(filterText(selected)).toBe(text);
});

test('what is in force is what was applied, and what the response adds to it', () => {
  const applied = new Map([['brand', ['Orvane']]]);
  const groups = [group('metal', ['Gold', 'Silver'], 'Silver'), price];
  expect(filterText(filtersInForce(applied, groups))).toBe('brand=Orvane:metal=Silver');
});
