/*
 * Checks the card rules as plain functions, without rendering. Small builders make partial items,
 * and three shared fixtures stand for a bundle, an item with one level of options and an item with
 * groups of choices. The tables run the same picks through several rules, so that what a card
 * shows, what it lists and what it buys are held to agree. The last tests cover the "Buy All"
 * bundle and hidden offers.
 */
import type { Picks } from '@/features/onAir/picks';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import {
  addToCartEvent,
  cartRequest,
  fastBuyItem,
  pickersOf,
  shownRecord,
  stillOffered,
  unfinishedPick,
} from './cardRules';

/**
 * `more` is spread last, so it adds fields and could also replace the two named ones. Stock codes
 * come as numbers and as text, because the rules have to take both.
 */
const variant = (brainstormText: string, stockCode: string | number, more?: object) => ({
  brainstormText,
  stockCode,
  ...more,
});

/**
 * The cast lets a test give only the fields that matter to it. Unless `fields` says otherwise, the
 * item itself has stock code 100, which tells it apart from every variant.
 */
const picked = (fields: object, picks: Picks = {}) => ({
  item: { stockCode: 100, name: 'Scarf', ...fields } as unknown as RecentlyOnAirItem,
  picks,
});

/**
 * Its own stock code "set" is not among its members, so a test can see whether the bundle or its
 * members were used.
 */
const BUNDLE = variant('Buy All', 'set', {
  name: 'All Scarves',
  productIds: [101, '102'],
  price: { current: '$45.50' },
  stavio: { count: 2, price: '$22.75' },
});
const ONE_LEVEL = { singleGroup: [variant('Red', 101), variant(' Blue ', '102'), BUNDLE] };
/**
 * "Red" is in both S and M under different codes, so a choice can be resolved only within its
 * group. L has null for its variants, which has to read as an empty group.
 */
const TWO_LEVELS = {
  multiGroup: [
    { groupBrainstormText: 'S ', auctionItem: [variant('Red', '111'), variant(' Blue', '112')] },
    { groupBrainstormText: 'M', auctionItem: [variant('Red', '121')] },
    { groupBrainstormText: 'L', auctionItem: null },
  ],
};

test.each<[string, object, Picks, string]>([
  ['an item whose groups are null', { singleGroup: null, multiGroup: null }, {}, '100'],
  ['one level', ONE_LEVEL, { option: 'Red' }, '101'],
  ['a label with outer blanks', ONE_LEVEL, { option: 'Blue' }, '102'],
  ['a choice that two options have', TWO_LEVELS, { option: 'M', choice: 'Red' }, '121'],
  ['blanks on both levels', TWO_LEVELS, { option: 'S', choice: 'Blue' }, '112'],
  ['both kinds of group', { ...ONE_LEVEL, ...TWO_LEVELS }, { option: 'S', choice: 'Red' }, '111'],
])('%s: the card buys the record that it shows', (_, fields, picks, productId) => {
  // All three outcomes are compared for the same picks. The cart takes the product id as text,
  // while Fast Buy keeps the type of the record's stock code. `toEqual` passes over keys that are
  // undefined, such as a price these fixtures lack.
  const card = picked(fields, picks);
  expect(unfinishedPick(card)).toBeUndefined();
  expect(String(shownRecord(card).stockCode)).toBe(productId);
  expect(cartRequest(card)).toEqual({ products: [{ productId, quantity: 1 }] });
  expect(fastBuyItem(card)?.order).toEqual({
    productId: shownRecord(card).stockCode,
    quantity: 1,
    isBuyAll: false,
  });
});

// The message depends on the number of levels and on how far the shopper has got: with S picked,
// only the choice is still asked for.
test.each<[string, object, Picks]>([
  ['Please select option first', ONE_LEVEL, {}],
  ['Please select option and choices first', TWO_LEVELS, {}],
  ['Please select choices data', TWO_LEVELS, { option: 'S' }],
])('nothing is bought that was not picked: "%s"', (text, fields, picks) => {
  expect(unfinishedPick(picked(fields, picks))).toBe(text);
});

// A sole entry is picked only if nothing was picked before: with just Red on offer, no pick
// becomes Red, but a stale Blue becomes no pick. In the two-level rows, S with Green keeps S and
// drops Green, and M gains Red because M has nothing else.
test.each<[object, Picks, Picks]>([
  [ONE_LEVEL, { option: 'Red' }, { option: 'Red' }],
  [ONE_LEVEL, { option: 'Green' }, {}],
  [{ singleGroup: [variant('Red', 101)] }, {}, { option: 'Red' }],
  [{ singleGroup: [variant('Red', 101)] }, { option: 'Blue' }, {}],
  [TWO_LEVELS, { option: 'S', choice: 'Green' }, { option: 'S' }],
  [TWO_LEVELS, { option: 'M' }, { option: 'M', choice: 'Red' }],
])('a pick lasts while it is offered, and what has no alternative is picked (%#)', (...row) => {
  const [fields, picks, left] = row;
  expect(stillOffered(picked(fields, picks))).toEqual(left);
});

// `undefined` choices mean a one-level item, whereas an empty list means a two-level item with no
// choices to show yet, or a group without any. With both kinds of group present, the two-level one
// wins.
test.each<[object, Picks, string[], string[] | undefined]>([
  [{}, {}, [], undefined],
  [ONE_LEVEL, {}, ['Red', 'Blue', 'Buy All'], undefined],
  [{ ...ONE_LEVEL, ...TWO_LEVELS }, {}, ['S', 'M', 'L'], []],
  [TWO_LEVELS, { option: 'S' }, ['S', 'M', 'L'], ['Red', 'Blue']],
  [TWO_LEVELS, { option: 'L' }, ['S', 'M', 'L'], []],
])('the pickers list options and choices (%#)', (fields, picks, options, choices) => {
  const pickers = pickersOf(picked(fields, picks));
  expect(pickers.options.map(({ label }) => label)).toEqual(options);
  expect(pickers.choices?.map(({ label }) => label)).toEqual(choices);
});

describe('"Buy All"', () => {
  const buyAll = (terms: object) => picked({ ...ONE_LEVEL, ...terms }, { option: 'Buy All' });

  // A shipping charge of 0 or none is sent as -1, and a discount that is null as 0. A charge of 4
  // goes through unchanged.
  test.each([
    [{ buyAllDiscount: 12.5, shippingCharges: 4 }, 12.5, 4],
    [{ buyAllDiscount: 0, shippingCharges: 0 }, 0, -1],
    [{ buyAllDiscount: null }, 0, -1],
  ])('on the terms %j', (terms, discount, shipping) => {
    expect(cartRequest(buyAll(terms))).toEqual({
      products: [101, '102'].map((productId) => ({ productId, quantity: 1 })),
      missedBuyAll: `?misAuctBuyAllDiscount=${discount}&misAuctShippingCharges=${shipping}&isBuyAll=true`,
    });
    // Prices lose their dollar sign and figures become text: "$45.50" gives "45.50" and the count
    // 2 gives "2". The member ids keep their mixed types.
    expect(fastBuyItem(buyAll(terms))?.order).toEqual({
      productId: [101, '102'],
      quantity: 1,
      currentPrice: '45.50',
      stavioNumber: '2',
      stavioAmount: '22.75',
      isBuyAll: true,
      buyAllDiscount: discount,
      shippingCharges: shipping,
      missedBuyAll: true,
    });
  });

  test('is reported once, as itself', () => {
    // One line of quantity 1 is expected although the cart request has a line for each of the two
    // members. The value is the bundle's own price as a number.
    expect(addToCartEvent(buyAll({}), 'list')).toEqual({
      currency: 'USD',
      value: 45.5,
      items: [
        {
          item_list_id: 'LiveTV',
          item_id: 'set',
          item_name: 'All Scarves',
          quantity: 1,
          price: 45.5,
        },
      ],
    });
  });

  test('buys nothing without members', () => {
    // Null members count as none, and then neither way of buying yields a request.
    const empty = buyAll({ singleGroup: [variant('Buy All', 'set', { productIds: null })] });
    expect([cartRequest(empty), fastBuyItem(empty)]).toEqual([undefined, undefined]);
  });
});

// With `status` false, the count 4 and price 5 must reach neither the order nor the sheet's item.
// Both are undefined in the result, which `toEqual` treats as absent.
test('Fast Buy makes no offer that the card hides', () => {
  const tapped = fastBuyItem(picked({ stavio: { count: 4, price: 5, status: false } }));
  const order = { productId: 100, quantity: 1, isBuyAll: false };
  expect(tapped).toEqual({ order, name: 'Scarf' });
});
