/*
 * Checks changes to a filled cart: quantities, moves between the lists, coupons, shipping, store
 * credit and PayPal orders. Each test starts with a new shop in which one customer already has
 * three pieces of a plain product. The shop's control object sets up state and inspects it behind
 * the routes, while the changes under test go through HTTP.
 */
import type { CartData, CartLine, SavedForLaterData } from '@/foundation/records/cart';
import type { PayPalOrderData } from '@/foundation/records/checkout';
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

type Cart = CartData<CartLine>;

const productId = notable.plain.sku;

let shop: Shop;
let customer: Visitor;
beforeEach(() => {
  shop = stillShop();
  customer = visit(shop, 'complete');
  shop.control.putInCart({ customer: 'complete', sku: productId, quantity: 3 });
});

/**
 * The body is spread last, so a case can override isStavio or add an entryId next to the valid
 * product id.
 */
const update = (body: object) =>
  customer.post<Cart>('cart/update', { isStavio: false, productId, ...body });
const credit = (cartType: string, amount: unknown) =>
  customer.post<Cart>(`cart/credit?cartType=${cartType}`, { amount });
const savedSkus = async () => {
  const { data } = await customer.get<SavedForLaterData>('cart/getSaveForLater');
  return data.updatedProductList.map(({ productData }) => productData.sku);
};

it('lets a quantity fall, but not rise, beyond the stock', async () => {
  // The stock drops to 1 while three pieces are in the cart. Going up to 4 is refused, but going
  // down to 2 is allowed, although that is still more than the stock.
  shop.control.setStock({ sku: productId, quantity: 1 });

  expect((await update({ quantity: 4 })).message).toBe('Sorry, we have only 1 of this item.');
  expect((await update({ quantity: 2 })).data.products).toMatchObject([{ quantity: 2 }]);
});

// The last case also sends a product id that is in the cart: an unknown entry id is refused and
// does not fall back to the product.
it.each([{ quantity: 0 }, { isStavio: true }, { entryId: 'entry-0' }])(
  'refuses the update %j',
  async (body) => expect((await update(body)).status).toBe(400),
);

it('moves a line to the saved list, back to the cart, and on to the wishlist', async () => {
  const save = { productId, saveForLater: true, addToWishlist: false };
  expect((await customer.post<Cart>('cart/remove', save)).data.products).toEqual([]);
  expect(await savedSkus()).toEqual([productId]);

  // The id is sent as a number here and as text elsewhere; both must find the same item. No
  // quantity is given, so the three saved pieces come back.
  const move = [{ productId: Number(productId) }];
  const moved = await customer.post<Cart>('cart/moveToCartFromSaveForLater', move);
  expect(moved.data.products).toMatchObject([{ quantity: 3 }]);
  expect(await savedSkus()).toEqual([]);

  // The move to the cart emptied the saved list, so the line is saved again before it can go on to
  // the wishlist.
  await customer.post('cart/remove', save);
  await customer.post('wishlist/moveToWishlistFromSaveForLater', { productCode: productId });
  expect(await savedSkus()).toEqual([]);
  expect(shop.control.wishlist({ customer: 'complete' })[0]).toBe(productId);
});

it("keeps a guest's line that cannot be saved", async () => {
  const guest = visit(shop);
  shop.control.putInCart({ sku: productId });
  const save = { productId, saveForLater: true, addToWishlist: false };

  expect((await guest.post('cart/remove', save)).status).toBe(403);
  // The refusal has to come before the line is removed, or the guest would lose it.
  expect(shop.control.cart().products).toHaveLength(1);
});

it('keeps coupon and shipping method apart for the two carts', async () => {
  const applied = await customer.post<Cart>('cart/coupon?cartType=zelvaauction', {
    coupon: 'sparkle10',
  });
  // This request names no cart; the id alone leads to the auction cart.
  const shipped = await customer.put<Cart>('cart/update/method/shipping', {
    id: 'auction-express',
  });
  expect(applied.data.couponMessage).toBeDefined();
  // One empty object in the array stands for exactly one coupon, whatever its fields.
  expect(shipped.data).toMatchObject({ deliveryMode: 'auction-express', voucherCode: [{}] });
  expect(shop.control.cart({ customer: 'complete' })).toMatchObject({
    deliveryMode: 'standard',
    voucherCode: [],
  });

  // Without a cart type the removal looks at the regular cart, where this coupon is not applied,
  // so it is refused.
  const removal = { couponLineItemID: applied.data.voucherCode[0]?.couponLineItemID };
  expect((await customer.delete('cart/coupon', removal)).status).toBe(400);
  const removed = await customer.delete<Cart>('cart/coupon', {
    ...removal,
    cartType: 'zelvaauction',
  });
  expect(removed.data.voucherCode).toEqual([]);
});

it('lets the two carts spend the store credit only once', async () => {
  // The customer has 25.00 of credit, so one cent more is refused. After 20 on the regular cart,
  // 10 on the auction cart leaves 15 for the regular one: the later request wins.
  expect((await credit('Regular', 25.01)).status).toBe(400);
  expect((await credit('Regular', 20)).data.storeCreditUsed).toBe(20);
  expect((await credit('zelvaauction', 10)).data.storeCreditUsed).toBe(10);
  expect(shop.control.cart({ customer: 'complete' }).storeCreditUsed).toBe(15);
});

it('creates a PayPal order without key or session, and remembers it', async () => {
  // The request is injected directly instead of through a visitor, so it carries neither key nor
  // session.
  const create = (amount: string) =>
    shop.api.inject({
      method: 'POST',
      url: '/api/v1/placeorder/paypal/createOrder',
      payload: { amount },
    });
  // An amount formatted for display is refused; plain "59.98" is accepted and remembered as a
  // number.
  expect((await create('$1,299.00')).statusCode).toBe(400);

  const { data } = (await create('59.98')).json<{ data: PayPalOrderData }>();
  const token = new URL(data.links[0]!.href).searchParams.get('token');
  expect(shop.control.payPalOrders()).toEqual([
    { token, authToken: data.authToken, amount: 59.98 },
  ]);
});
