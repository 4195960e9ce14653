/*
 * Brings a new shop to its opening state. Customers come first because orders, auctions, the cart
 * and wishes need them. Orders and auctions are then played, and the stock records are cleared
 * only afterwards, so what those sales used up does not count. The cart and wishes follow the
 * clearing.
 */
import { shelfAt } from '../catalogue/categories.ts';
import { notable } from '../catalogue/notable.ts';
import type { Product } from '../catalogue/product.ts';
import { productNamed } from '../catalogue/products.ts';
import type { Customer } from '../model/customers.ts';
import { sellable, wholeProduct } from '../model/inventory.ts';
import { lineFor } from '../model/offers.ts';
import { COUPON, type Line } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { addWish } from '../model/wishlists.ts';
import { seedAuctions } from './auctions.ts';
import { seedCustomers } from './customers.ts';
import { GIFT_CARDS } from './giftCards.ts';
import { seedOrders } from './orders.ts';
import { seedTelevision, TV_ITEMS } from './television.ts';

function fillCart(shop: ShopState, customer: Customer) {
  const line = (product: Product, quantity?: number) =>
    lineFor(shop, wholeProduct(product), quantity);
  const lines: Line[] = [
    line(notable.plain, 2),
    { ...line(notable.withInstalments), inInstalments: true },
    line(TV_ITEMS.oneLevel),
    // It sold out while it lay in the cart.
    line(notable.outOfStock),
  ];
  // Each line is copied and given an id of its own, since the cart tells its entries apart by id.
  customer.cart.entries = lines.map((each) => ({ ...each, id: `entry-${shop.nextId('entry')}` }));
  customer.cart.coupon = COUPON;

  const saved = [
    notable.clearance,
    notable.outOfStock,
    ...shelfAt('under-50').products.slice(3, 8),
  ];
  customer.savedForLater = saved.map((product) => ({
    article: sellable(shop, wholeProduct(product)),
    quantity: 1,
  }));
}

/** The past is played through by the shop's own rules. */
export function seedShop(shop: ShopState) {
  const { complete, fullCart } = seedCustomers(shop);
  seedOrders(shop, complete);
  seedAuctions(shop, complete);
  // Newest first: a later placedAt makes the difference negative for the order that holds it.
  shop.orders.sort((one, other) => other.placedAt - one.placedAt);
  // The catalogue gives the stock that is left after all that.
  shop.stock.clear();

  // The shop gets copies, so a change to a card's value stays in this shop and leaves GIFT_CARDS
  // as it was.
  shop.giftCards = Object.values(GIFT_CARDS).map((card) => ({ ...card }));
  seedTelevision(shop);
  fillCart(shop, fullCart);
  const wished = [notable.outOfStock, ...['Cornflower', 'Primrose', 'Dewdrop'].map(productNamed)];
  for (const product of wished) addWish(shop, complete, wholeProduct(product));
}
