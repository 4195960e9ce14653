/*
 * Serves the routes that read a cart, add to it, note a guest's e-mail address and page through
 * the saved list. Any shopper has a regular cart, whereas the auction cart needs a signed-in
 * customer. Items to add are first turned into checked lines and then handed to the model
 * together, so a bad item stops the whole request. Reading the auction cart also writes: it stores
 * the selection that a later order pays for.
 */
import type { CartAddItem, CartData, SavedForLaterData } from '@/foundation/records/cart';
import type { GuestEmailRequest } from '@/foundation/records/checkout';
import { cents, dollarText } from '../core/money.ts';
import { pageOf } from '../core/paging.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, queryNumber, readList } from '../http/fields.ts';
import { signedIn, type RouteResponse, type Call, type Routes } from '../http/router.ts';
import { addToCart } from '../model/carts.ts';
import { isCustomer, isEmail } from '../model/customers.ts';
import { articleFor, lineName, stockOf } from '../model/inventory.ts';
import { asBuyAll, asSet, lineFor } from '../model/offers.ts';
import type { ShopState } from '../model/state.ts';
import { MISSED_BUY_ALL_PERCENT } from '../model/television.ts';
import { mainPicture } from '../model/urls.ts';
import { auctionCart, regularCart } from '../responses/carts.ts';
import { isClearance } from '../responses/products.ts';

/** The client repeats the offer that it was shown; it does not get to make one. */
function checkMissedOffer(query: Call['query']) {
  // The percentage is compared as a number, the shipping charge as exact text. A missing discount
  // becomes NaN, which equals nothing, so it is refused as well.
  const isAsOffered =
    Number(query.misAuctBuyAllDiscount) === MISSED_BUY_ALL_PERCENT &&
    query.misAuctShippingCharges === '-1';
  if (!isAsOffered) refuse('This offer has changed. Please reload the list.');
}

/**
 * Builds the lines without touching the cart, so a refusal at any item leaves the cart as it was.
 */
function linesToAdd(shop: ShopState, { body, query }: Call) {
  const items = readList(body).map((item) => fieldsOf<CartAddItem>(item));
  const lines = items.map((item) =>
    lineFor(shop, articleFor(item.id('productId')), item.count('quantity')),
  );
  // Buying the whole list takes precedence: set ids in such a request are ignored.
  if (query.isBuyAll === 'true') {
    checkMissedOffer(query);
    return asBuyAll(shop, lines);
  }
  // The first set id found speaks for the whole request. asSet receives all the lines, including
  // those of items that named no set.
  const setId = items.find((item) => item.has('productSetID'))?.id('productSetID');
  return setId ? asSet(lines, setId) : lines;
}

export const cartRoutes: Routes = (shop, on) => {
  on.shopper('GET /api/v1/cart', ({ query, shopper }): RouteResponse<CartData> => {
    const extras = {
      withAddresses: query.getAddress === 'true',
      withCards: query.getCards === 'true',
    };
    // There is no default here: a request without a cart type is refused as an unknown cart.
    if (query.cartType === 'Regular') return { data: regularCart(shop, shopper, extras) };
    if (query.cartType !== 'zelvaauction') refuse('There is no such cart.');

    // Guests are turned away before the selection is stored. Each read replaces the last
    // selection: "a,b" keeps two skus, and a read without selectedProducts clears the choice.
    const customer = signedIn(shopper);
    // An auction order names no lines: it pays for those that were read last.
    customer.auctionCart.selectedSkus = query.selectedProducts?.split(',');
    return { data: auctionCart(shop, customer, extras) };
  });

  on.shopper('POST /api/v1/cart/add', (call): RouteResponse<CartData> => {
    addToCart(shop, call.shopper.cart, linesToAdd(shop, call));
    return { data: regularCart(shop, call.shopper), message: 'Added to your cart.' };
  });

  on.shopper(
    'PUT /api/v1/placeorder/update/customer',
    ({ body, shopper }): RouteResponse<CartData> => {
      const email = fieldsOf<GuestEmailRequest>(body).text('email');
      // Both checks come before the assignment, so a refused request leaves an earlier address in
      // place. The first one also narrows the shopper to a guest.
      if (isCustomer(shopper)) refuse('You are signed in already.');
      if (!isEmail(email)) refuse('Please enter a valid email address.');
      shopper.email = email;
      return { data: regularCart(shop, shopper, { withAddresses: true, withCards: true }) };
    },
  );

  on.shopper(
    'GET /api/v1/cart/getSaveForLater',
    ({ query, shopper }): RouteResponse<SavedForLaterData> => {
      // Only customers have a saved list; a guest gets an empty one instead of a refusal.
      const saved = isCustomer(shopper) ? shopper.savedForLater : [];
      const size = queryNumber(query.pageSize, 5, 1);
      const { items } = pageOf(saved, queryNumber(query.pageIndex, 0), size);
      const updatedProductList = items.map(({ article, quantity }) => {
        const { product, unit } = article;
        // A product without a former price is shown with an amount of zero.
        const preSaleValue = dollarText(cents(product.wasPrice ?? 0));
        return {
          productData: {
            sku: unit.sku,
            name: lineName(article),
            image: mainPicture(shop, unit),
            price: { current: unit.price, sale: { preSaleValue } },
            stock: { stockLevel: stockOf(shop, article) },
          },
          isClearance: isClearance(product),
          selectedQuantity: quantity,
        };
      });
      // The total covers the whole list and not the page: with seven saved items and a size of
      // five, page 1 reports 7 and holds 2.
      return { data: { totalSaveForLaterItems: saved.length, updatedProductList } };
    },
  );
};
