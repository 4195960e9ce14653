/*
 * Reads and changes wishlists, in which wishes are matched by product and not by variant. Guests
 * have an empty list, so lookups work for any shopper, while changes need a customer.
 */
import type { Product } from '../catalogue/product.ts';
import { refuse } from '../core/refusal.ts';
import { isCustomer, type Customer, type Shopper } from './customers.ts';
import type { Article } from './inventory.ts';
import type { ShopState } from './state.ts';

/** A product is wished for once, whichever variant it was: all its hearts fill together. */
export interface Wish {
  id: string;
  article: Article;
}

export const wishlistId = (shopper: Shopper) => `wishlist-${shopper.userId}`;

export const wishesOf = (shopper: Shopper) => (isCustomer(shopper) ? shopper.wishlist : []);

export const wishFor = (shopper: Shopper, product: Product) =>
  wishesOf(shopper).find((wish) => wish.article.product === product);

export const ownWish = (customer: Customer, { product }: Article) =>
  wishFor(customer, product) ?? refuse('This product is not in your wishlist.');

/**
 * Without a wish nothing is removed, which `addWish` relies on for a product that is new to the
 * list.
 */
export function removeWish(customer: Customer, wish?: Wish) {
  customer.wishlist = customer.wishlist.filter((other) => other !== wish);
}

export function addWish(shop: ShopState, customer: Customer, article: Article) {
  // Removing the earlier wish first keeps the product from being listed twice. Wishing again thus
  // moves it to the top, with a new id and the variant chosen last.
  removeWish(customer, wishFor(customer, article.product));
  customer.wishlist.unshift({ id: `wish-${shop.nextId('entry')}`, article });
}
