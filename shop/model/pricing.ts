import type { CartType, DeliveryMode } from '@/foundation/records/cart';
import { cents, percentOf, sumOf, type Cents } from '../core/money.ts';
import type { Article } from './inventory.ts';

const TAX_PERCENT = 8.25;

export interface Delivery extends DeliveryMode {
  cost: Cents;
  /** Free of charge if the goods cost more than this. */
  freeOver?: Cents;
}

const STANDARD = { name: 'Standard', description: '5 to 7 business days', cost: cents(5.99) };
const EXPRESS = { name: 'Express', description: '2 business days', cost: cents(14.99) };

/** The ids differ between the carts, because a change of mode names no cart. */
export const DELIVERIES: Record<CartType, [usual: Delivery, ...others: Delivery[]]> = {
  Regular: [
    { id: 'standard', ...STANDARD, freeOver: cents(50) },
    { id: 'express', ...EXPRESS },
  ],
  zelvaauction: [
    { id: 'auction-standard', ...STANDARD },
    { id: 'auction-express', ...EXPRESS },
  ],
};

export interface Coupon {
  code: string;
  percentOff: number;
}

/** The only code that the shop accepts. */
export const COUPON: Coupon = { code: 'sparkle10', percentOff: 10 };

/** Articles that are cheaper for as long as all of them are bought together. */
export interface Bundle {
  skus: string[];
  percentOff: number;
}

export interface Line {
  article: Article;
  quantity: number;
  /** Of one unit, as offered when it was chosen. */
  price: Cents;
  /** How many payments were offered; 0 for none. */
  instalments: number;
  inInstalments: boolean;
  origin: 'catalogue' | 'tv' | 'auction';
  bundle?: Bundle;
}

export interface Terms {
  delivery: Delivery;
  coupon?: Coupon;
  /** How much store credit the shopper wants to spend. */
  credit?: Cents;
}

export interface Totals {
  subtotal: Cents;
  discount: Cents;
  shipping: Cents;
  tax: Cents;
  credit: Cents;
  total: Cents;
  /** Less than the total when later instalments are to come. */
  dueToday: Cents;
}

export const lineTotal = (line: Line): Cents => line.price * line.quantity;

export const instalmentOf = (price: Cents, count: number): Cents =>
  count > 0 ? Math.round(price / count) : 0;

/** The better of a complete bundle and a "buy more, save more" tier. */
export function percentOffLine({ article, bundle, origin }: Line, lines: Line[]) {
  if (origin === 'auction') return 0;
  const { product } = article;
  const units = sumOf(lines, (line) => (line.article.product === product ? line.quantity : 0));
  const tiers = product.buyMoreSaveMore.filter((tier) => tier.units <= units);
  const isComplete = bundle?.skus.every((sku) => lines.some((l) => l.article.unit.sku === sku));
  const offers = bundle && isComplete ? [bundle, ...tiers] : tiers;
  return Math.max(0, ...offers.map((offer) => offer.percentOff));
}

export function totalsOf(lines: Line[], { delivery, coupon, credit = 0 }: Terms): Totals {
  function net(line: Line) {
    const reduced = lineTotal(line) - percentOf(lineTotal(line), percentOffLine(line, lines));
    return reduced - percentOf(reduced, coupon?.percentOff ?? 0);
  }
  const deferred = (line: Line) =>
    line.inInstalments ? net(line) - instalmentOf(net(line), line.instalments) : 0;

  const subtotal = sumOf(lines, lineTotal);
  const goods = sumOf(lines, net);
  const isFree = lines.length === 0 || goods > (delivery.freeOver ?? Infinity);
  const shipping = isFree ? 0 : delivery.cost;
  const tax = percentOf(goods, TAX_PERCENT);
  const creditSpent = Math.min(credit, goods + shipping + tax);
  const total = goods + shipping + tax - creditSpent;
  return {
    subtotal,
    discount: subtotal - goods,
    shipping,
    tax,
    credit: creditSpent,
    total,
    dueToday: Math.max(0, total - sumOf(lines, deferred)),
  };
}
