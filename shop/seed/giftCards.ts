import { cents } from '../core/money.ts';
import type { GiftCard } from '../model/wallet.ts';

/** Any customer can redeem each of these, once. */
export const GIFT_CARDS = {
  fifty: { number: '6006490000000050', pin: '11112222', value: cents(50) },
  hundred: { number: '60064900000000000100', pin: '33334444', value: cents(100) },
  partlySpent: { number: '6006490000001250', pin: '55556666', value: cents(12.5) },
  spent: { number: '6006490000000000', pin: '77778888', value: 0 },
} satisfies Record<string, GiftCard>;
