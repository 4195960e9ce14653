import type { LiveTvEndMessage } from '@/foundation/records/liveTv';
import { notable, rubySuite } from '../catalogue/notable.ts';
import type { Product } from '../catalogue/product.ts';
import { products } from '../catalogue/products.ts';
import { cents, percentOf, type Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import type { ShopState } from './state.ts';

/** Off a "Buy All" of an item that has left the air. */
export const MISSED_BUY_ALL_PERCENT = 10;

const OPENING_PERCENT = 95;

export interface OnAir {
  product: Product;
  /** Of one unit. */
  price: Cents;
  startPrice: Cents;
  instalments: number;
  since: number;
}

export interface Airing {
  product: Product;
  endedAt: number;
}

export interface Television {
  onAir?: OnAir;
  /** Newest first, each product once. */
  aired: Airing[];
}

// A product on air cannot be bought from its page, which would spoil the notable ones for tests.
const reserved = new Set([...Object.values(notable), ...rubySuite.members]);

/** What the hosts present, in turn. */
export const programme = products.filter((product) => !reserved.has(product));

export const isOnAir = (shop: ShopState, product: Product) => shop.tv.onAir?.product === product;

export const hasAired = (shop: ShopState, product: Product) =>
  shop.tv.aired.some((airing) => airing.product === product);

const currentItem = (shop: ShopState) => shop.tv.onAir ?? refuse('Nothing is on air.');

/** Prices on TV end in 99 cents. */
export const tvPrice = (price: Cents): Cents => Math.max(1, Math.round(price / 100)) * 100 - 1;

export function announce(shop: ShopState) {
  shop.announceOnAir(currentItem(shop));
}

function shelveItem({ tv, clock }: ShopState) {
  if (tv.onAir) tv.aired.unshift({ product: tv.onAir.product, endedAt: clock.now() });
  tv.onAir = undefined;
}

export function putOnAir(shop: ShopState, product: Product) {
  shelveItem(shop);
  shop.tv.aired = shop.tv.aired.filter((airing) => airing.product !== product);
  shop.tv.onAir = {
    product,
    price: tvPrice(percentOf(cents(product.price), OPENING_PERCENT)),
    startPrice: cents(product.retailValue),
    instalments: product.instalments,
    since: shop.clock.now(),
  };
  announce(shop);
}

/** The first item of the programme that has not been shown, else the one shown longest ago. */
export function presentNextItem(shop: ShopState) {
  const shown = [shop.tv.onAir, ...shop.tv.aired].map((airing) => airing?.product);
  const next =
    programme.find((product) => !shown.includes(product)) ??
    shown.findLast((product) => product && !reserved.has(product));
  if (next) putOnAir(shop, next);
}

export function goOffAir(shop: ShopState) {
  const { product } = currentItem(shop);
  shelveItem(shop);
  const message: LiveTvEndMessage = { status: 11, productID: (product.variants[0] ?? product).sku };
  shop.channels.publish(shop.settings.tvChannel, message);
}

export function changeOffer(shop: ShopState, offer: Partial<Pick<OnAir, 'price' | 'instalments'>>) {
  Object.assign(currentItem(shop), offer);
  announce(shop);
}
