/*
 * Follows a product from its detail page to notifications and the wishlist, as a signed-in
 * customer whose account starts out empty. Every test has its own shop, since prices, stock and
 * wishes are changed along the way. The products are chosen from the catalogue for one trait each,
 * such as a sold-out size, and the shop's controls bring about what a customer cannot, such as
 * going on air.
 */
import type { ProductListData } from '@/foundation/records/catalogue';
import type { ProductDetailRecord } from '@/foundation/records/product';
import type { WishlistAddData, WishlistData } from '@/foundation/records/wishlist';
import { notable, rubySuite } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { TV_ITEMS } from '../seed/television.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
let customer: Visitor;
beforeEach(() => {
  shop = stillShop();
  customer = visit(shop, 'empty');
});

const detail = async (path: string) =>
  (await customer.get<ProductDetailRecord>(`product/detail/${path}`)).data;

/**
 * Gives one list for each level of options, so a colour and a size read [["Navy"], ["M"]]. An
 * empty inner list would mean that nothing is picked at that level.
 */
const picksOf = ({ multiLevelBaseOptions }: ProductDetailRecord) =>
  multiLevelBaseOptions.map(({ values }) => values.filter((v) => v.selected).map((v) => v.value));

/**
 * Puts the levels together in one list, since the values alone tell which level they belong to.
 */
const soldOutOf = ({ multiLevelBaseOptions }: ProductDetailRecord) =>
  multiLevelBaseOptions.flatMap(({ values }) =>
    values.filter((v) => !v.selectable).map((v) => v.value),
  );

describe('the detail', () => {
  it('opens with the first variant in stock', async () => {
    const record = await detail(notable.sizesOnly.sku);

    expect(record).toMatchObject({ sku: notable.sizesOnly.sku, isAvailable: true });
    // Size 5 is sold out, so the page must open with 6 and not simply with the first size.
    expect([picksOf(record), soldOutOf(record)]).toEqual([[['6']], ['5']]);
  });

  it('follows picks from the variant chosen before', async () => {
    const medium = await detail(`${notable.colourAndSize.sku}?selectedValues={"size":"M"}`);
    // Starts from the variant that the first request found. The text "undefined" stands for a
    // level without a new pick, so the size must stay M while the colour changes.
    const forest = await detail(
      `${medium.sku}?selectedValues={"color":"Forest","size":"undefined"}`,
    );

    expect([picksOf(medium), soldOutOf(medium)]).toEqual([[['Navy'], ['M']], ['2X']]);
    // What is sold out depends on the other pick: 2X was missing in Navy, and S is missing in
    // Forest.
    expect([picksOf(forest), soldOutOf(forest)]).toEqual([[['Forest'], ['M']], ['S']]);
    expect(forest.images).not.toEqual(medium.images);
  });

  it('costs what the show says while it is on air', async () => {
    const { sku } = TV_ITEMS.oneSku;
    shop.control.putOnAir({ sku });
    // The price is set once the product is on air, and holds only until the show ends. After that
    // the seeded price must be back.
    shop.control.setTvPrice({ price: 150 });
    expect(await detail(sku)).toMatchObject({ isOnAir: true, price: { current: 150 } });
    shop.control.goOffAir();
    expect((await detail(sku)).price.current).toBe(TV_ITEMS.oneSku.price);
  });

  it('writes the saving as a text, where lists write a number', async () => {
    const { sku } = notable.clearance;
    const { data } = await customer.get<ProductListData>(`product/list?search=${sku}`);

    // The same saving is the text "27%" here and the number 27 in a list. A product without a
    // saving has an empty text instead of "0%".
    expect((await detail(sku)).price.sale).toEqual({
      preSaleValue: 129.99,
      savedPercentage: '27%',
    });
    expect(data.products).toMatchObject([{ price: { sale: { savedPercentage: 27 } } }]);
    expect((await detail(notable.plain.sku)).price.sale.savedPercentage).toBe('');
  });

  it('puts the product first in its set, which has a discount only as a whole', async () => {
    // Asks for the second member, so that its first place in the set cannot come from the usual
    // order.
    const skus = (await detail(rubySuite.members[1]!.sku)).productSetDetails.map(({ sku }) => sku);
    // An array written into a text is joined with commas, which is the form the query takes.
    const discount = async (ids: string[]) =>
      (await customer.get(`product/productSetDiscount?productIds=${ids}`)).data;

    expect(skus[0]).toBe(rubySuite.members[1]!.sku);
    expect(await discount(skus)).toEqual({ discount: 15 });
    // With one member left out the set is no longer whole, and the discount falls to 0 instead of
    // shrinking.
    expect(await discount(skus.slice(1))).toEqual({ discount: 0 });
  });

  // Here 404 is a SKU that does not exist, not a status. The second path has a known SKU, but its
  // picks are broken JSON. Both are answered with 400.
  it.each(['404', `${notable.plain.sku}?selectedValues={oops`])('refuses %s', async (path) => {
    expect((await customer.get(`product/detail/${path}`)).status).toBe(400);
  });
});

it('mails those who asked when a product is back, once', async () => {
  const { sku } = notable.outOfStock;
  const { message, data } = await customer.put(`product/notifyme/${sku}`);
  shop.control.setStock({ sku, quantity: 2 });
  // The second rise in stock must not send another mail: the list below has to hold exactly one.
  shop.control.setStock({ sku, quantity: 3 });

  expect(data).toEqual({ message });
  expect(shop.control.mails()).toMatchObject([{ to: 'noah@example.com' }]);
  expect(await detail(sku)).toMatchObject({ quantity: 3, isAvailable: true });
});

describe('the wishlist', () => {
  const { sku, variants } = notable.singleLevel;
  // The second variant is used, because its SKU must differ from the product's for these tests to
  // tell the two apart.
  const variant = variants[1]!.sku;

  it('fills the hearts of a product when one of its variants is wished for', async () => {
    const { data } = await customer.post<WishlistAddData>('wishlist/add', { productCode: variant });

    // A variant was added, but the answer names the product it belongs to.
    expect(data.products).toMatchObject([{ product: { sku } }]);
    expect((await detail(sku)).wishlistInfo.isInWishlist).toBe(true);

    // Removing by the product's SKU must also clear the wish made for its variant, which the next
    // line reads through the variant.
    await customer.post('wishlist/remove', { productCode: sku });
    expect((await detail(variant)).wishlistInfo.isInWishlist).toBe(false);
  });

  it('moves the variant that was wished for, and keeps what is sold out', async () => {
    const move = (productId: string) =>
      customer.post('cart/moveToCartFromWishlist', { productId, quantity: 1 });
    await customer.post('wishlist/add', { productCode: variant });
    await customer.post('wishlist/add', { productCode: notable.outOfStock.sku });

    expect((await move(variant)).status).toBe(200);
    // A sold-out product cannot go into the cart, and the refusal must leave it on the wishlist.
    expect((await move(notable.outOfStock.sku)).status).toBe(400);
    expect(shop.control.cart({ customer: 'empty' }).products).toMatchObject([
      { product: { sku: variant } },
    ]);
    // Only the sold-out product is left, so this also shows that the moved variant has gone from
    // the wishlist.
    expect((await customer.get<WishlistData>('wishlist/get?page=0')).data.products).toMatchObject([
      { product: { sku: notable.outOfStock.sku, stock: { stockLevel: 0 } } },
    ]);
  });

  it('is closed to guests', async () => {
    // A visit without an account name is a guest's.
    expect((await visit(shop).post('wishlist/add', { productCode: sku })).status).toBe(403);
  });
});
