/*
 * Drives the offers through the opened app: the tests press tiers, boxes and sheet rows by their
 * accessible names, then compare the cart calls that the shop received. Two helpers do the common
 * steps of opening a two-unit tier and picking a value, and the expected cart lines are looked up
 * in the same catalogue product that is on show. A failing or stubbed detail call has to be set up
 * before the pick it is meant for, because picking an option asks for its sizes at once.
 */
import { screen } from '@testing-library/react-native';
import { openApp } from '@/testing/openApp';
import { DETAIL } from '@/testing/openProduct';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { notable } from '../../../../../shop/catalogue/notable.ts';
import type { Product } from '../../../../../shop/catalogue/product.ts';

const CART = { path: '/api/v1/cart/add' };
const ADD = /^Add To Cart: BUY/;
const { buyMoreSaveMore: candle, buyMoreByColour: scarf, buyMoreByColourAndSize: dress } = notable;

const button = (name: string) => screen.findByRole('button', { name });

/**
 * Without a size it matches only a variant that has none, so one helper serves both kinds of
 * product. An unknown pair gives '' instead of throwing.
 */
const lineOf = ({ variants }: Product, color: string, size?: string) => ({
  productId:
    variants.find(({ choices }) => choices.color === color && choices.size === size)?.sku ?? '',
  quantity: 1,
});

/**
 * The tier is pressed by its text, since the widget opens on the second tier wherever there are
 * several.
 */
async function openTwoOf({ sku }: Product) {
  const app = await openApp({ at: ['ProductDetail', { sku }] });
  await press(/^BUY 2/, 'radio');
  return app;
}

/**
 * The box is matched by the start of its label, because the rest changes with the value, as in
 * "Option of item 1, Select Color".
 */
async function pick(box: 'Option' | 'Size', item: number, name: string) {
  await press(new RegExp(`^${box} of item ${item}`));
  await press(name, 'radio');
}

test('a product without options goes into the cart once for each unit of the second tier', async () => {
  const { callReceived } = await openApp({ at: ['ProductDetail', { sku: candle.sku }] });
  await press(ADD);
  expect((await callReceived(CART)).body).toEqual(
    Array(3).fill({ productId: candle.sku, quantity: 1 }),
  );
});

test('picks outlast another tier and a refusal, and go once they are in the cart', async () => {
  const { shop, networkIdle, callReceived } = await openTwoOf(scarf);
  await pick('Option', 1, 'Teal');
  await press(ADD);
  // Once, not twice: item 1 already has Teal, so only the row of item 2 lacks a pick.
  expect(screen.getAllByText('Please Select The Variants')).toHaveLength(1);

  // The rows of this tier have keys of their own, "501" and on, so item 1 is empty here while Teal
  // waits under "201".
  await press(/^BUY 5/, 'radio');
  await button('Option of item 1, Select Color');
  expect(screen.queryByText('Please Select The Variants')).toBeNull();
  await press(/^BUY 2/, 'radio');
  await pick('Option', 2, 'Dove');

  // A refused call must leave the picks alone, so the second press can send the same two lines
  // without any new pick.
  shop.failCall({ ...CART, status: 400, times: 1 });
  await press(ADD);
  await networkIdle();
  await press(ADD);
  expect((await callReceived(CART, 2)).body).toEqual([
    lineOf(scarf, 'Teal'),
    lineOf(scarf, 'Dove'),
  ]);
  await button('Option of item 1, Select Color');
  expect(screen.queryByText('Please Select The Variants')).toBeNull();
});

test('a size needs an option: a row without one takes the option picked last', async () => {
  const { callReceived } = await openTwoOf(dress);
  await press(/^Size of item 1/);
  expect(messagesOnShow()).toEqual(['snackbar: Please select option first']);

  await pick('Option', 1, 'Forest');
  await pick('Size', 1, 'Size M');
  // A new option drops the row's size: Size M belonged to Forest, and keeping it would buy the
  // Forest product.
  await pick('Option', 1, 'Black');
  await button('Size of item 1, Select Size');
  // Item 2 has no option yet, so it takes Black, the last one picked, and stores it together with
  // Size L.
  await pick('Size', 2, 'Size L');
  await pick('Size', 1, 'Size S');
  await press(ADD);
  expect((await callReceived(CART)).body).toEqual([
    lineOf(dress, 'Black', 'S'),
    lineOf(dress, 'Black', 'L'),
  ]);
});

test("sizes that never arrived are asked for again, and another option's are not offered", async () => {
  const { shop, networkIdle } = await openTwoOf(dress);
  shop.sellOut({ sku: lineOf(dress, 'Forest', 'L').productId });
  shop.failCall({ ...DETAIL, status: 500, times: 1 });
  await pick('Option', 1, 'Forest');
  await networkIdle();
  // Black's sizes arrive while Forest's are still unknown. The sheet of item 1 must not fall back
  // on them.
  await pick('Option', 2, 'Black');
  await networkIdle();

  shop.failCall({ ...DETAIL, status: 500, times: 1 });
  await press(/^Size of item 1/);
  await button('Try Again');
  expect(screen.queryByRole('radio', { name: /^Size / })).toBeNull();
  await press('Try Again');
  expect(await screen.findByRole('radio', { name: 'Size L (SOLD OUT)' })).toBeDisabled();
  expect(shop.receivedCalls(DETAIL).at(-1)?.query).toEqual({
    selectedValues: '{"color":"Forest"}',
  });
});

const unmarked = { id: 'size', values: [{ productId: '1', value: 'S', displayValue: 'S' }] };

test.each([
  ['has no rows', []],
  ['marks no size as complete', [unmarked]],
])('an option whose response %s still needs a size', async (_name, multiLevelBaseOptions) => {
  const { shop, networkIdle } = await openTwoOf(dress);
  shop.stubCall({ ...DETAIL, data: { sku: dress.sku, multiLevelBaseOptions } });
  await pick('Option', 1, 'Forest');
  await pick('Option', 2, 'Forest');
  await networkIdle();

  await press(ADD);
  await networkIdle();
  // Neither response may be read as "this option has no sizes", which would let the option's own
  // product into the cart. One message for each of the two rows shows that a size is still
  // required.
  expect(screen.getAllByText('Please Select The Variants And Size')).toHaveLength(2);
  expect(shop.receivedCalls(CART)).toEqual([]);
});

test('whoever has picked units is told before the bar buys something else', async () => {
  const { shop, callReceived } = await openTwoOf(scarf);
  await press('Camel', 'radio');
  await pick('Option', 1, 'Teal');
  await press('Add To Cart');
  expect(messagesOnShow()).toEqual([expect.stringContaining('Press again to go on.')]);
  expect(shop.receivedCalls(CART)).toEqual([]);

  await press('Add To Cart');
  // The bar buys the colour chosen on the page, Camel, and not the unit's Teal.
  expect((await callReceived(CART)).body).toEqual([lineOf(scarf, 'Camel')]);
});
