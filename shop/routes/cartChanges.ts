/*
 * Changes carts that are already in use, and moves items between the cart, the saved list and the
 * wishlist. A route first settles which cart or entry is meant, then changes the shopper's state,
 * and builds the response last so that it shows the result. Guests can work on the regular cart,
 * but the auction cart, the saved list, the wishlist and store credit need a signed-in customer.
 * An item that moves is added to its new place before it leaves the old one, so a refusal on the
 * way does not lose it.
 */
import type {
  CouponRequest,
  StoreCreditRequest,
  CartData,
  CartRemoveRequest,
  CartType,
  CartUpdateRequest,
  CouponRemoveRequest,
  SavedToCartItem,
  ShippingMethodRequest,
} from '@/foundation/records/cart';
import type { WishlistChangeRequest } from '@/foundation/records/wishlist';
import { cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, readList } from '../http/fields.ts';
import { signedIn, type RouteResponse, type Routes } from '../http/router.ts';
import {
  applyCredit,
  changeEntry,
  dropSaved,
  removeEntry,
  savedEntryFor,
  saveForLater,
} from '../model/cartChanges.ts';
import { addToCart, couponIdOf, type Cart } from '../model/carts.ts';
import type { Shopper } from '../model/customers.ts';
import { lineFor } from '../model/offers.ts';
import { COUPON, DELIVERIES } from '../model/pricing.ts';
import { addWish } from '../model/wishlists.ts';
import { auctionCart, regularCart } from '../responses/carts.ts';

/**
 * Finds the entry by its own id if one is sent, and otherwise by the product's sku. An entry id
 * that matches nothing is refused even if the product id would match. The result is the cart's own
 * entry and not a copy, so callers can pass it on to be changed or removed.
 */
function namedEntry({ entries }: Cart, body: unknown) {
  const fields = fieldsOf<CartUpdateRequest>(body);
  const entry = fields.has('entryId')
    ? entries.find(({ id }) => id === fields.id('entryId'))
    : entries.find(({ article }) => article.unit.sku === fields.id('productId'));
  return entry ?? refuse('This item is no longer in your cart.');
}

/**
 * The default covers only a missing value; anything else that is not one of the two types is
 * refused.
 */
function readCartType(value: unknown = 'Regular'): CartType {
  return value === 'Regular' || value === 'zelvaauction' ? value : refuse('There is no such cart.');
}

/**
 * A guest who names the auction cart is stopped by signedIn before any cart is touched.
 */
const cartOfType = (shopper: Shopper, type: CartType) =>
  type === 'Regular' ? shopper.cart : signedIn(shopper).auctionCart;

/** Every change responds with the whole cart. */
export const cartChangeRoutes: Routes = (shop, on) => {
  const wholeCart = (shopper: Shopper, type: CartType = 'Regular'): CartData =>
    type === 'Regular' ? regularCart(shop, shopper) : auctionCart(shop, signedIn(shopper));

  on.shopper('POST /api/v1/cart/update', ({ body, shopper }): RouteResponse<CartData> => {
    const fields = fieldsOf<CartUpdateRequest>(body);
    const entry = namedEntry(shopper.cart, body);
    // Without a quantity the present one is kept, so a switch to or from instalments can be sent
    // alone.
    changeEntry(shop, shopper.cart, entry, {
      quantity: fields.has('quantity') ? fields.count('quantity') : entry.quantity,
      inInstalments: fields.flag('isStavio'),
    });
    return { data: wholeCart(shopper) };
  });

  on.shopper('POST /api/v1/cart/remove', ({ body, shopper }): RouteResponse<CartData> => {
    const fields = fieldsOf<CartRemoveRequest>(body);
    const entry = namedEntry(shopper.cart, body);
    // Saving wins if both flags are set; with neither, the line is simply removed. signedIn runs
    // before the removal, so a guest who tries to save a line gets a refusal and keeps it.
    if (fields.flag('saveForLater')) saveForLater(signedIn(shopper), entry);
    else if (fields.flag('addToWishlist')) addWish(shop, signedIn(shopper), entry.article);
    removeEntry(shopper.cart, entry);
    return { data: wholeCart(shopper) };
  });

  on.shopper('POST /api/v1/cart/coupon', ({ body, query, shopper }): RouteResponse<CartData> => {
    const type = readCartType(query.cartType);
    const code = fieldsOf<CouponRequest>(body).optionalText('coupon');
    // An empty field gets its own message, apart from the one for a wrong code.
    if (code === '') refuse('Please enter a promo code.');
    if (code !== COUPON.code) refuse('This promo code is not valid.');
    // Only the chosen cart gets the coupon; the customer's other cart stays as it is.
    cartOfType(shopper, type).coupon = COUPON;
    const couponMessage = {
      title: `${code.toUpperCase()} applied`,
      description: `You save ${COUPON.percentOff}% on this order`,
    };
    return { data: { ...wholeCart(shopper, type), couponMessage } };
  });

  on.shopper('DELETE /api/v1/cart/coupon', ({ body, shopper }): RouteResponse<CartData> => {
    const fields = fieldsOf<CouponRemoveRequest>(body);
    // The cart type comes from the body here, whereas applying a coupon reads it from the query.
    const type = readCartType(fields.raw('cartType'));
    const cart = cartOfType(shopper, type);
    // The id must be that of the coupon on this very cart, so an outdated id, or a removal aimed
    // at the wrong cart, is refused. The first test keeps couponIdOf from being asked about a cart
    // without a coupon.
    if (!cart.coupon || fields.id('couponLineItemID') !== couponIdOf(cart)) {
      refuse('This promo code is not applied to your cart.');
    }
    cart.coupon = undefined;
    return { data: wholeCart(shopper, type), message: 'Promo code removed.' };
  });

  on.customer('POST /api/v1/cart/credit', ({ body, query, customer }): RouteResponse<CartData> => {
    const type = readCartType(query.cartType);
    const amount = fieldsOf<StoreCreditRequest>(body).raw('amount');
    // Only a real number counts: 20 is accepted, "20" as text is not. Zero is valid and takes the
    // credit off again.
    if (typeof amount !== 'number' || amount < 0) return refuse('Please enter a valid amount.');
    // The model gets the customer and not just one cart, because both carts draw on the same
    // credit.
    applyCredit(customer, type, cents(amount));
    const message = amount > 0 ? 'Store credit applied.' : 'Store credit removed.';
    return { data: wholeCart(customer, type), message };
  });

  on.shopper(
    'PUT /api/v1/cart/update/method/shipping',
    ({ body, shopper }): RouteResponse<CartData> => {
      const id = fieldsOf<ShippingMethodRequest>(body).id('id');
      const modeIn = (type: CartType) => DELIVERIES[type].find((mode) => mode.id === id);
      // The request does not say which cart it means, so the id decides, with the regular methods
      // tried first. "auction-express" is not among them and selects the auction cart. An id found
      // in neither list also ends up at the auction type, where the second lookup finds nothing
      // and refuses it.
      const type = modeIn('Regular') ? 'Regular' : 'zelvaauction';
      const mode = modeIn(type) ?? refuse('We do not offer this shipping method.');
      cartOfType(shopper, type).delivery = mode;
      return { data: wholeCart(shopper, type), message: 'Shipping method updated.' };
    },
  );

  on.customer('POST /api/v1/cart/moveToCartFromSaveForLater', ({ body, customer }) => {
    // Every item is looked up before anything changes, so one that is not on the saved list stops
    // the whole move. Without a quantity of its own, an item returns with the saved one.
    const moves = readList(body).map((item) => {
      const fields = fieldsOf<SavedToCartItem>(item);
      const { article, quantity } = savedEntryFor(customer, fields.id('productId'));
      return { article, quantity: fields.has('quantity') ? fields.count('quantity') : quantity };
    });
    const lines = moves.map(({ article, quantity }) => lineFor(shop, article, quantity));
    addToCart(shop, customer.cart, lines);
    // Items leave the saved list only once the cart has taken all of them. If addToCart refuses,
    // the list is still complete.
    for (const { article } of moves) dropSaved(customer, article);
    return { data: wholeCart(customer) };
  });

  on.customer('POST /api/v1/wishlist/moveToWishlistFromSaveForLater', ({ body, customer }) => {
    const sku = fieldsOf<WishlistChangeRequest>(body).id('productCode');
    const { article } = savedEntryFor(customer, sku);
    // The wish is added first, so a failure there leaves the item on the saved list.
    addWish(shop, customer, article);
    dropSaved(customer, article);
    return { data: wholeCart(customer) };
  });
};
