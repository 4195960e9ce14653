/*
 * Checks what becomes of a record once live messages are laid over it: the labels on offer, the
 * picks that survive, the figures, the SKU shown first and the order or cart lines. `itemOf` folds
 * the messages through `withMessage` in their order and hands the result to `onAirItem`. Most
 * cases share two records, `sizes` with one level of attributes and `dresses` with two. Record,
 * SKU and message carry different prices, so an expected number shows which of them won.
 */
import type { LiveTv, LiveTvTreeGroup, OnAirProduct } from '@/foundation/records/liveTv';
import { withMessage, type LiveMessage } from './liveValues';
import {
  availableStock,
  choicesOf,
  firstToShow,
  onAirItem,
  optionsOf,
  pickedSkus,
  stillOffered,
  type ItemOptions,
} from './onAirItem';
import type { Picks } from './picks';
import { cartLines, fastBuyItem } from './purchase';

/**
 * The instalment of 10.01 is not a third of 30, which tells an amount taken from the SKU apart
 * from one worked out as 10.00.
 */
const sku = (ID: string, attributes: string[], more: object = {}) =>
  ({
    ID,
    attributes,
    images: [`${ID}.webp`],
    stock: 5,
    price: 30,
    startPrice: 90,
    isStavio: true,
    stavioNo: 3,
    emiPrice: 10.01,
    ...more,
  }) as OnAirProduct;

const record = (products: OnAirProduct[], hasStavio = true): LiveTv => ({
  products,
  productIDs: products.map(({ ID }) => ID),
  currentPrice: '$33',
  startPrice: 99,
  stavioInfo: { hasStavio, installmentsNumber: 3, installmentsAmount: 11 },
});

/**
 * Under a group named "Buy All" the stock goes into `productStockBuyAll`, and `productStock` gets
 * 99, which would show up if the wrong field were read. A one-level tree has an empty group label,
 * so its bundle row keeps its stock in `productStock`.
 */
const group = (label: string, ...rows: [string, stock: number, price?: number][]) =>
  ({
    productAttributeValue: label,
    products: rows.map(([productAttributeValue, stock, price = 20]) => ({
      productAttributeValue,
      productStock: label === 'Buy All' ? 99 : stock,
      productStockBuyAll: label === 'Buy All' ? stock : 0,
      price,
      startPrice: 80,
    })),
  }) as LiveTvTreeGroup;

const update = (...productTree: LiveTvTreeGroup[]): LiveMessage => ({
  currentPrice: 20,
  stavio: { isSVAuction: true, emiCount: 4, emiPrice: 5 },
  productTree,
});

function itemOf(from: LiveTv, messages: LiveMessage[] = [], options?: ItemOptions) {
  const live = messages.reduce((held, message) => withMessage(held, message), {});
  return onAirItem(from, live, options)!;
}

/**
 * "Size 1" is the beginning of "Size 10" and "Size 11", so these labels match correctly only when
 * compared whole. The bundle comes first in the record, but is offered last.
 */
const sizes = record([
  sku('all', ['Buy All $90'], { price: 90 }),
  sku('1', ['Size 1']),
  sku('10', ['Size 10'], { stock: 2 }),
  sku('11', ['Size 11'], { stock: 0 }),
]);

/**
 * The bundle has a `stock` of 0 and is still on offer, because a two-level bundle counts
 * `productStockBuyAll`.
 */
const dresses = record([
  sku('rs', ['Red', 'S']),
  sku('rm', ['Red', 'M'], { stock: 0 }),
  sku('ws', ['Red Wine', 'S']),
  sku('as', ['Buy All', 'S'], { stock: 0, productStockBuyAll: 4, productIds: [['rs', 'ws']] }),
]);

describe('labels', () => {
  const labels = (...source: Parameters<typeof itemOf>) =>
    optionsOf(itemOf(...source)).map(({ label }) => label);

  test('the record offers what is in stock, with the bundle last', () => {
    expect(labels(sizes)).toEqual(['Size 1', 'Size 10', 'Buy All $90']);
    expect(labels(dresses)).toEqual(['Red', 'Red Wine', 'Buy All']);
    expect(choicesOf(itemOf(dresses), 'Red')).toEqual([{ value: 'S', label: 'S' }]);
  });

  // Rows of the tree replace the record's offer altogether, so the bundle is not moved to the end.
  // "Size 1" drops out with a stock of 0.
  test('a message offers its own, in its order, once each, with their prices', () => {
    const tree = group('', ['Buy All', 1, 60.5], ['Size 1', 0], ['Size 11', 3], ['Size 11', 1]);
    expect(labels(sizes, [update(tree)])).toEqual(['Buy All $60.50', 'Size 11 $20']);
  });

  test('a SKU without attributes offers nothing, and breaks nothing', () => {
    expect(labels(record([{ ID: 'a', stock: 1 }, { ID: 'b' }] as OnAirProduct[]))).toEqual([]);
  });
});

describe('picks under a message', () => {
  test.each<[string, Picks, LiveTvTreeGroup, Picks]>([
    ['a shorter label sells out', { option: 'Size 10' }, group('', ['Size 1', 0], ['Size 10', 1]), { option: 'Size 10' }],
    ['the bundle sells out', { option: 'Size 1' }, group('', ['Size 1', 1], ['Buy All', 0]), { option: 'Size 1' }],
    ['its label is repeated', { option: 'Size 1' }, group('', ['Size 1', 1], ['Size 1', 1]), { option: 'Size 1' }],
    ['the pick sells out', { option: 'Size 1' }, group('', ['Size 1', 0], ['Size 10', 1]), {}],
  ])('%s', (_, picks, tree, left) => {
    expect(stillOffered(itemOf(sizes, [update(tree)]), picks)).toEqual(left);
  }); // prettier-ignore

  test('a choice that sells out leaves its option, unless it was the last', () => {
    const item = itemOf(dresses, [
      update(group('Red', ['S', 0], ['M', 1]), group('Red Wine', ['S', 0])),
    ]);
    expect(stillOffered(item, { option: 'Red', choice: 'S' })).toEqual({ option: 'Red' });
    expect(stillOffered(item, { option: 'Red Wine', choice: 'S' })).toEqual({});
  });
});

// The option is filled in for two-level items only, and only if all SKUs share it. `dresses` has
// three options, so its picks stay empty.
test('an option without an alternative needs no pick, unless it has sold out', () => {
  const red = record([sku('rs', ['Red', 'S']), sku('rm', ['Red', 'M'])]);
  expect(stillOffered(itemOf(red), {})).toEqual({ option: 'Red' });
  expect(stillOffered(itemOf(red, [update(group('Red', ['S', 0], ['M', 0]))]), {})).toEqual({});
  expect(stillOffered(itemOf(dresses), {})).toEqual({});
});

describe('figures', () => {
  const sizeTree = group('', ['Size 1', 0], ['Size 10', 7, 22], ['Buy All', 1, 61]);
  const dressTree = [group('Red', ['S', 2, 21]), group('Buy All', ['S', 3, 41])];
  // It still carries a count and an amount, so the flag alone must take the offer away.
  const withdrawn = { stavio: { isSVAuction: false, emiCount: 4, emiPrice: 5 } };
  const card = { quotesFirstSku: true, dividesInstalments: true };
  const bundleInS = { option: 'Buy All', choice: 'S' };

  // The figures are price, instalment count, instalment amount and stock. An amount in quotes was
  // worked out from the price, as 22 / 4 gives "5.50"; a bare number was taken as it came. So Red
  // in S keeps the message's 5 although its price is 21. A later price of 16 without a tree
  // replaces the 22 of "Size 10" but leaves its stock of 7, while the bundle keeps 61, since a
  // message's own price is that of one unit.
  test.each<[string, ReturnType<typeof itemOf>, Picks, unknown[]]>([
    ['the record, unpicked', itemOf(dresses), {}, ['$33', 3, 11, 5]],
    ['the record, unpicked, on the card', itemOf(dresses, [], card), {}, [30, 3, 10.01, 5]],
    ['the record, picked', itemOf(sizes), { option: 'Size 10' }, [30, 3, 10.01, 2]],
    ['the record, picked, on the card', itemOf(sizes, [], card), { option: 'Size 10' }, [30, 3, '10.00', 2]],
    ["the record's two-level bundle", itemOf(dresses), bundleInS, [30, 3, 10.01, 4]],
    ['live, unpicked', itemOf(dresses, [update(...dressTree)]), {}, [20, 4, 5, 2]],
    ['live, one level', itemOf(sizes, [update(sizeTree)]), { option: 'Size 10' }, [22, 4, '5.50', 7]],
    ['live, two levels', itemOf(dresses, [update(...dressTree)]), { option: 'Red', choice: 'S' }, [21, 4, 5, 2]],
    ['a live two-level bundle', itemOf(dresses, [update(...dressTree)]), bundleInS, [41, 4, '10.25', 3]],
    ['a price without a tree', itemOf(sizes, [update(sizeTree), { currentPrice: 16 }]), { option: 'Size 10' }, [16, 4, '4.00', 7]],
    ['the same for a bundle', itemOf(sizes, [update(sizeTree), { currentPrice: 16 }]), { option: 'Buy All' }, [61, 4, '15.25', 1]],
    ['an only SKU that the tree does not name', itemOf(record([sku('a', [])]), [update(sizeTree)]), {}, [20, 4, '5.00', 5]],
    ['no `hasStavio`', itemOf(record(sizes.products, false)), { option: 'Size 1' }, [30, undefined, undefined, 5]],
    ['no `isStavio`', itemOf(record([sku('a', ['One'], { isStavio: false })])), {}, [30, undefined, undefined, 5]],
    ['no `isSVAuction`', itemOf(sizes, [update(sizeTree), withdrawn]), { option: 'Size 10' }, [22, undefined, undefined, 7]],
  ])('%s: price, instalments and stock', (_, item, picks, figures) => {
    // Without a picked SKU the item's own quote counts, and the stock is that of the first SKU
    // that has any.
    const { price, stavio } = pickedSkus(item, picks)[0]?.quote ?? item.quote;
    expect([price, stavio?.count, stavio?.price, availableStock(item, picks)]).toEqual(figures);
  }); // prettier-ignore
});

// The ids are the positions in the list. A SKU with stock and pictures comes first, then one with
// stock alone, and if all are sold out, the first of the record.
test.each<[object[], string]>([
  [[{ stock: 0 }, { images: [] }, {}], '2'],
  [[{ stock: 0 }, { images: [] }, { images: null }], '1'],
  [[{ stock: 0 }, { stock: 0 }], '0'],
])('of %j, SKU %s is shown first', (skus, id) => {
  const item = itemOf(record(skus.map((more, index) => sku(`${index}`, [`${index}`], more))));
  expect(firstToShow(item).id).toBe(id);
});

// The SKU already shown stays only if it belongs to the option: "rs" gives way to "ws" under Red
// Wine, while "rm" stays under Red although it is sold out.
test('an option shows its own SKU before the choice is made', () => {
  const item = itemOf(dresses);
  expect(firstToShow(item, 'Red Wine', 'rs').id).toBe('ws');
  expect(firstToShow(item, 'Red', 'rm').id).toBe('rm');
});

describe('buying two', () => {
  // The live tree can offer a label for which the record has no SKU, and then there is nothing to
  // order.
  const unknown = [update(group('', ['Size 12', 1]))];

  test.each<[string, ReturnType<typeof itemOf>, Picks, boolean, string | string[] | undefined]>([
    ['a size', itemOf(sizes), { option: 'Size 1' }, false, '1'],
    ['an only SKU', itemOf(record([sku('a', [])])), {}, false, 'a'],
    ['a one-level bundle', itemOf(sizes), { option: 'Buy All' }, false, ['1', '10', '11']],
    ['the same from the card', itemOf(sizes), { option: 'Buy All' }, true, ['1', '10']],
    ['a two-level bundle', itemOf(dresses), { option: 'Buy All', choice: 'S' }, false, ['rs', 'ws']],
    ['a label that the record lacks', itemOf(sizes, unknown), { option: 'Size 12' }, false, undefined],
  ])('%s', (_, item, picks, skipsSoldOutMembers, productId) => {
    const wanted = { picks, quantity: 2, skipsSoldOutMembers };
    const isBuyAll = Array.isArray(productId);
    // A fast buy of a bundle is expected with a quantity of 1, while each of its cart lines
    // carries the wanted 2.
    const quantity = isBuyAll ? 1 : 2;

    expect(fastBuyItem(item, wanted)?.order).toEqual(productId && { productId, quantity, isBuyAll });
    // An undefined id becomes an empty list here, so no cart lines are expected.
    expect(cartLines(item, wanted)).toEqual(
      [productId ?? []].flat().map((id) => ({ productId: id, quantity })),
    );
  }); // prettier-ignore
});
