/*
 * Checks the rules of the current product without rendering anything. Each test builds a state
 * from short row texts, taps values in it, and answers the pending request with a record or a
 * failure. The states are immutable, so an earlier one can be kept and compared with or answered
 * later. Requests are compared as short texts, which show both the product id asked for and the
 * values sent along.
 */
import type {
  ProductDetailRecord,
  ProductVariantOption,
  ProductVariantValue,
} from '@/foundation/records/product';
import {
  received,
  markedPicks,
  notLoaded,
  opened,
  picked,
  productIdOf,
  reloaded,
  titleOf,
  type CurrentProduct,
  type ShownProduct,
} from './currentProduct';
import { canBuy, canFastBuy, needsSize, needsVariant, offerOf, purchaseOf } from './purchase';

/** "Red*" is marked, "9-" is not on offer. A value leads to the product "<prefix><value>". */
function row(id: string, values: string, prefix = ''): ProductVariantOption {
  // The last character is a mark only if it is "*" or "-". In `row('size', '7* 8', 'Red')` the
  // value "7" is selected and leads to "Red7". The values have no `id`, so across records a colour
  // is matched by its text.
  const valueOf = (text: string) => {
    const value = text.replace(/[*-]$/, '');
    const marks = { selected: text.endsWith('*'), hasAllValues: !text.endsWith('-') };
    return { value, productId: prefix + value, ...marks } as ProductVariantValue;
  };
  return { id, displayName: id, values: values.split(' ').map(valueOf) };
}

/**
 * The two names differ so that a test can tell which one `titleOf` has chosen.
 */
const record = (rows?: ProductVariantOption[], fields: Partial<ProductDetailRecord> = {}) =>
  ({
    sku: 'page',
    name: 'Full name',
    genericName: 'Family',
    isAvailable: true,
    multiLevelBaseOptions: rows,
    ...fields,
  }) as ProductDetailRecord;

/**
 * Answers the request that is pending, so there must be one. Without a record the answer is a
 * failure.
 */
const withResponse = (current: CurrentProduct, arrived?: ProductDetailRecord) =>
  received(current, current.request!, arrived ?? 'failed') as ShownProduct;

/**
 * Goes through a real opening: with no record yet, `reloaded` asks for "page", and the answer puts
 * the record on show.
 */
const showing = (rows?: ProductVariantOption[]) =>
  withResponse(reloaded(notLoaded('page')), record(rows));

/**
 * Takes the value from the record on show, even while another is on its way, just as a shopper can
 * only tap what is visible.
 */
function tap(current: CurrentProduct, rowId: string, text: string) {
  const { values } = current.record!.multiLevelBaseOptions.find(({ id }) => id === rowId)!;
  const value = values.find((each) => each.value === text)!;
  return picked(current, rowId, value) as ShownProduct;
}

const marks = (current: CurrentProduct) =>
  Object.fromEntries([...markedPicks(current)].map(([id, { value }]) => [id, value]));

/**
 * Gives the product id and then the pairs, in the order in which they are sent, such as "page a=x
 * b=v".
 */
function asked({ request }: CurrentProduct) {
  const { productID, selectedValues = [] } = request!.payload;
  return [productID, ...selectedValues.map((pair) => pair.join('='))].join(' ');
}

/**
 * What the back end would send for each choice: the sizes always lead to products of the marked
 * colour.
 */
const redIn7 = [row('color', 'Red* Blue'), row('size', '7* 8', 'Red')];
const blueIn7 = [row('color', 'Red Blue*'), row('size', '7* 8', 'Blue')];
const blueIn8 = [row('color', 'Red Blue*'), row('size', '7 8*', 'Blue')];

describe('a pick asks for its variant', () => {
  // With a single row, or a tap on a size, the tapped value's own product is asked for. Otherwise,
  // without sizes, it is the SKU that was opened. In the last case "b" comes first because it had
  // its pick before "a".
  test.each([
    ['one row', [row('color', 'Red* Blue')], 'color', 'Blue', 'Blue color=Blue'],
    ['sizes only', [row('size', '7* 9')], 'size', '9', '9 size=9'],
    ['two rows', [row('a', 'x* y'), row('b', 'u* v')], 'b', 'v', 'page a=x b=v'],
    ['an unmarked row', [row('a', 'x y'), row('b', 'u* v')], 'b', 'v', 'page b=v'],
    ['a row picked late', [row('a', 'x y'), row('b', 'u* v')], 'a', 'y', 'page b=u a=y'],
  ])('%s', (_, rows, rowId, value, request) => {
    expect(asked(tap(showing(rows), rowId, value))).toBe(request);
  });

  // The marked 7 isn't sent with Blue, as the shopper never tapped it. After the tap on 8, a
  // change to Red sends size=8, while the product id is still that of the size on show, Blue8.
  test('a size is named only once the shopper has tapped one', () => {
    const blue = tap(showing(redIn7), 'color', 'Blue');
    const eight = tap(withResponse(blue, record(blueIn7)), 'size', '8');
    const red = tap(withResponse(eight, record(blueIn8)), 'color', 'Red');
    expect([blue, eight, red].map(asked)).toEqual([
      'Red7 color=Blue',
      'Blue8 color=Blue',
      'Blue8 color=Red size=8',
    ]);
  });
});

// A lone value is picked on opening, but of two unmarked sizes neither is.
test.each([
  [[row('size', '7')], { size: '7' }],
  [[row('size', '7 8')], {}],
  [[row('color', 'Red'), row('size', '7 8')], { color: 'Red' }],
])('what has no alternative is picked: %#', (rows, picks) => {
  expect(marks(showing(rows))).toEqual(picks);
});

test('the last size of another colour is not picked for the shopper', () => {
  const blue = tap(
    showing([row('color', 'Red* Blue'), row('size', '7* 8', 'Red')]),
    'color',
    'Blue',
  );
  // Size 8 is now the only one, but the earlier pick was 7. Since there are earlier picks, a lone
  // value no longer counts as picked, and the size stays open.
  const rows = [row('color', 'Red Blue*'), row('size', '8', 'Blue')];
  expect(marks(withResponse(blue, record(rows)))).toEqual({ color: 'Blue' });
});

test('a pick is marked at once, and bought only when its record is on show', () => {
  // The marks come from the request's choice, but the title still comes from the record's own
  // choice, in which no row has been tapped.
  const picking = tap(showing(redIn7), 'color', 'Blue');
  expect(marks(picking)).toEqual({ color: 'Blue', size: '7' });
  expect([canBuy(picking), titleOf(picking)]).toEqual([false, 'Family']);

  const blue = withResponse(picking, record(blueIn7));
  expect([canBuy(blue), titleOf(blue), productIdOf(blue)]).toEqual([true, 'Full name', 'Blue7']);
});

test('quick taps in two rows both count, and only the last response does', () => {
  const first = tap(showing(redIn7), 'color', 'Blue');
  const second = tap(first, 'size', '8');
  // The size is tapped in the red record, hence Red8, but the colour is the Blue still on its way.
  expect(asked(second)).toBe('Red8 color=Blue');
  // An outdated answer, be it a record or a failure, returns the very same state.
  expect(received(second, first.request!, record(blueIn7))).toBe(second);
  expect(received(second, first.request!, 'failed')).toBe(second);
  expect(productIdOf(withResponse(second, record(blueIn8)))).toBe('Blue8');
});

test('after a failed pick all is that of the product on show', () => {
  const failed = withResponse(tap(tap(showing(redIn7), 'color', 'Blue'), 'size', '8'));
  expect(marks(failed)).toEqual({ color: 'Red', size: '7' });
  expect([canBuy(failed), titleOf(failed), productIdOf(failed)]).toEqual([true, 'Family', 'Red7']);
  // The failed tap on 8 is forgotten too, or size=8 would be sent along.
  expect(asked(tap(failed, 'color', 'Blue'))).toBe('Red7 color=Blue');
});

test("the record's marks overrule a pick; without marks the pick stays", () => {
  const picking = tap(showing(redIn7), 'size', '8');
  expect(productIdOf(withResponse(picking, record(redIn7)))).toBe('Red7');
  // Red8 isn't in this record, but just one value reads "8", so the pick moves on to Any8.
  expect(productIdOf(withResponse(picking, record([row('size', '7 8', 'Any')])))).toBe('Any8');
});

test('another product keeps nothing of this one, unless it fails to open', () => {
  const blue = withResponse(tap(showing(redIn7), 'color', 'Blue'), record(blueIn7));
  // The quantity of 3 shows which state survives: a failure brings it back, a successful opening
  // resets it to 1.
  const opening = opened({ ...blue, quantity: 3 }, 'other') as ShownProduct;
  expect(canBuy(opening)).toBe(false);
  // Taps are ignored during an opening, as they would belong to the product that is being left.
  expect(tap(opening, 'size', '8')).toBe(opening);
  expect(purchaseOf(withResponse(opening))).toMatchObject({ productId: 'Blue7', quantity: 3 });

  const other = withResponse(opening, record([row('size', '7 8')], { sku: 'other' }));
  expect([marks(other), titleOf(other), other.quantity]).toEqual([{}, 'Family', 1]);
  expect(asked(reloaded(other))).toBe('other');
});

test('a reload asks for the product on show, or again for a pick under way', () => {
  // The repeated request is still a pick, so buying stays blocked. A plain reload keeps the record
  // on show, which can be bought meanwhile.
  const picking = tap(showing(redIn7), 'color', 'Blue');
  const again = reloaded(picking, true) as ShownProduct;
  expect(again.request?.payload).toEqual({ ...picking.request?.payload, isRefresh: true });
  expect(canBuy(again)).toBe(false);

  const reloading = reloaded(withResponse(picking, record(blueIn7))) as ShownProduct;
  expect([asked(reloading), canBuy(reloading)]).toEqual(['Blue7', true]);
});

// Options that aren't an array count as none. Sizes marked "-" aren't on offer, so there is no
// size to ask for.
test.each([
  ['no options at all', undefined, 'nothing'],
  ['an object for its options', {} as never, 'nothing'],
  ['a text for its options', '' as never, 'nothing'],
  ['no marked variant', [row('color', 'Red Blue')], 'variant'],
  ['no marked size', [row('color', 'Red*'), row('size', '7 8')], 'size'],
  ['no size on offer', [row('size', '7- 8-')], 'nothing'],
])('a record with %s lacks', (_, rows, lack) => {
  const shown = showing(rows);
  expect(needsVariant(shown) ? 'variant' : needsSize(shown) ? 'size' : 'nothing').toBe(lack);
});

// The notice needs an empty array of options and a stock of zero or empty text. A null stock, a
// record with rows, and one without any options field all leave the purchase. Being on air goes
// before all of these.
test.each([
  [record([], { quantity: 0, isOnAir: true }), 'live TV'],
  [record([], { quantity: 0 }), 'notice'],
  [record([], { quantity: '' as never }), 'notice'],
  [record([], { quantity: '0' as never }), 'notice'],
  [record([], { quantity: null as never }), 'purchase'],
  [record([], { quantity: 2 }), 'purchase'],
  [record(redIn7, { quantity: 0 }), 'purchase'],
  [record(undefined, { quantity: 0 }), 'purchase'],
])('the action bar of record %# offers', (shown, offer) => {
  expect(offerOf(shown)).toBe(offer);
});

// Both values read "Gold", so the text can't decide between them. A colour is recognized by its
// `id` and a size by its `productId`.
describe.each(['color', 'size'])('of two values that read the same in the row %p', (id) => {
  const twins = (marked?: string) => {
    const values = ['first', 'second'].map((productId) => ({
      id: productId,
      productId,
      value: 'Gold',
      hasAllValues: true,
      selected: productId === marked,
    }));
    return [{ id, values }] as ProductVariantOption[];
  };

  test.each(['second', undefined])('the tapped one is bought when %p comes marked', (marked) => {
    const rows = twins('first');
    const picking = picked(showing(rows), id, rows[0]!.values[1]!);
    // `twins` builds new objects here, so the tapped value can't be found by identity, only by its
    // key or its mark.
    expect(purchaseOf(withResponse(picking, record(twins(marked)))).productId).toBe('second');
  });
});

// A missing or zero price rules out Fast Buy only; the ordinary purchase stays possible in all
// three cases.
test.each([
  [undefined, false],
  [{ current: 0 }, false],
  [{ current: '$5' }, true],
])('with the price %j, Fast Buy is possible: %p', (price, isPossible) => {
  const shown = withResponse(reloaded(notLoaded('page')), record([], { price: price as never }));
  expect([canBuy(shown), canFastBuy(shown)]).toEqual([true, isPossible]);
});
