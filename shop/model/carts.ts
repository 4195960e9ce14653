/*
 * Creates carts and puts lines into them. Both ways in, adding lines and taking over a guest's
 * cart, end in `merge`, which keeps one entry for each article. Only `addToCart` compares
 * quantities with the stock.
 */
import type { CartType } from '@/foundation/records/cart';
import { sumOf } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { shortageOf } from './inventory.ts';
import { DELIVERIES, type Line, type Terms } from './pricing.ts';
import type { ShopState } from './state.ts';

export interface CartEntry extends Line {
  id: string;
}

export interface Cart extends Terms {
  code: string;
  /** One for each sku. */
  entries: CartEntry[];
  giftMessage?: string;
}

export const createCart = (shop: ShopState, type: CartType): Cart => ({
  code: shop.nextId('cart'),
  entries: [],
  delivery: DELIVERIES[type][0],
});

export const couponIdOf = ({ code }: Pick<Cart, 'code'>) => `coupon-${code}`;

const sameArticle = (one: Line, other: Line) => one.article.unit === other.article.unit;

/** More of the same article joins its entry, which takes the newer price. */
function merge(cart: Cart, added: CartEntry) {
  const entry = cart.entries.find((each) => sameArticle(each, added));
  if (!entry) {
    cart.entries.push(added);
    return;
  }
  // The entry keeps its own id, so references to it stay valid; the id of the added line is
  // dropped.
  entry.quantity += added.quantity;
  entry.price = added.price;
  entry.origin = added.origin;
  entry.bundle = added.bundle ?? entry.bundle;
}

/** All of the lines or none. A cart reserves nothing, but cannot hold more than there is. */
export function addToCart(shop: ShopState, cart: Cart, lines: Line[]) {
  for (const line of lines) {
    // Counts what the cart holds and all lines of this call: 2 in the cart and two lines of 1 make
    // 4. Everything is checked before the first merge, so a refusal leaves the cart as it was.
    const alike = [...cart.entries, ...lines].filter((other) => sameArticle(other, line));
    const wanted = sumOf(alike, ({ quantity }) => quantity);
    const shortage = shortageOf(shop, line.article, wanted);
    if (shortage) refuse(shortage);
  }
  for (const line of lines) merge(cart, { ...line, id: `entry-${shop.nextId('entry')}` });
}

export function takeOverCart(cart: Cart, guestCart: Cart) {
  if (guestCart.entries.length === 0) return;
  // `splice` empties the guest's cart while handing over its entries, so a second call finds
  // nothing to add.
  for (const entry of guestCart.entries.splice(0)) merge(cart, entry);
  cart.delivery = guestCart.delivery;
  cart.coupon = guestCart.coupon ?? cart.coupon;
  cart.giftMessage = guestCart.giftMessage ?? cart.giftMessage;
}
