/*
 * Checks and stores cards, and turns gift cards into store credit. A new card goes through
 * `savedCardOf`, which returns a record without the full number or the CVV, and then to `addCard`,
 * which attaches it to the shopper. The checks come before the changes, so a refusal leaves the
 * shopper and the gift card as they were.
 */
import type { CardInfo, CardTypeCode, SavedCard } from '@/foundation/records/wallet';
import type { Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { isCustomer, makeDefault, type Customer, type Shopper } from './customers.ts';
import type { ShopState } from './state.ts';

export interface GiftCard {
  number: string;
  pin: string;
  /** Nothing once it has been redeemed. */
  value: Cents;
}

export type NewCard = Omit<CardInfo, 'type'> & { type: string };

/**
 * Digits only, so a number typed with spaces does not match. The keys double as the list of
 * accepted brands.
 */
const NUMBERS: Record<CardTypeCode, RegExp> = {
  Visa: /^4\d{15}$/,
  'Master Card': /^[25]\d{15}$/,
  Amex: /^3[47]\d{13}$/,
  Discover: /^6\d{15}$/,
};

/**
 * `hasOwn` keeps inherited names such as `toString` from passing as a brand.
 */
const isAccepted = (brand: string): brand is CardTypeCode => Object.hasOwn(NUMBERS, brand);

/** The Luhn check. */
function hasValidCheckDigit(number: string) {
  // Counted from the right, every second digit is doubled, and a result above 9 loses 9: 8 becomes
  // 16, then 7. For 4242 the values are 2, 8, 2 and 8, whose sum of 20 passes.
  const values = [...number].reverse().map((digit, index) => Number(digit) * (1 + (index % 2)));
  return values.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0;
}

/** A card is good until the end of its month. */
export function checkExpiry(shop: ShopState, month: string, year: string, status?: number) {
  const isDate = /^(0?[1-9]|1[0-2])\/\d{4}$/.test(`${month}/${year}`);
  // `Date.UTC` counts months from 0, so a month counted from 1 gives the start of the next one:
  // 12/2030 becomes 1 January 2031, UTC. A malformed date is refused with the same message.
  if (!isDate || Date.UTC(Number(year), Number(month)) <= shop.clock.now()) {
    refuse('This card has expired.', status);
  }
}

/** Only the last four digits are kept. */
export function savedCardOf(shop: ShopState, card: NewCard): SavedCard {
  const { type, cardNumber, cvv, expirationMonth, expirationYear } = card;
  if (!isAccepted(type)) refuse('We accept Visa, Mastercard, American Express and Discover.');
  if (!NUMBERS[type].test(cardNumber) || !hasValidCheckDigit(cardNumber)) {
    refuse('This card number is not valid.');
  }
  if (!(type === 'Amex' ? /^\d{4}$/ : /^\d{3}$/).test(cvv)) refuse('This CVV is not valid.');
  checkExpiry(shop, expirationMonth, expirationYear);

  const id = shop.nextId('card');
  // `isDefault` starts as false because `addCard` decides on it, knowing the customer's other
  // cards.
  return {
    cardId: id,
    paymentId: `payment-${id}`,
    tokenId: `token-${id}`,
    cardTypeCode: type,
    cardNumber: `************${cardNumber.slice(-4)}`,
    nameOnCard: card.name,
    expiryMonth: expirationMonth,
    expiryYear: expirationYear,
    isDefault: false,
  };
}

/** A guest has one card, which stays with the cart. */
export function addCard(shopper: Shopper, card: SavedCard, asDefault: boolean) {
  if (isCustomer(shopper)) {
    shopper.cards.push(card);
    // The first card becomes the default even if nobody asked for that.
    if (asDefault || shopper.cards.length === 1) makeDefault(shopper.cards, card);
    return;
  }
  shopper.card = card;
}

export const cardWith = (customer: Customer, key: 'cardId' | 'paymentId', id: string) =>
  customer.cards.find((card) => card[key] === id) ?? refuse('This card no longer exists.', 422);

export function removeCard(customer: Customer, card: SavedCard) {
  if (card.isDefault) refuse('The default card cannot be removed.', 422);
  // Compared by identity, so pass the object that `cardWith` returns, not a copy.
  customer.cards = customer.cards.filter((other) => other !== card);
}

export function redeemGiftCard(shop: ShopState, customer: Customer, number: string, pin: string) {
  const card =
    shop.giftCards.find((each) => each.number === number && each.pin === pin) ??
    refuse('This gift card number or PIN is not correct.');
  if (card.value === 0) refuse('This gift card has already been redeemed.');
  // The credit has to be added before the value is cleared, or nothing would be credited. The zero
  // then blocks a second redemption.
  customer.storeCredit += card.value;
  card.value = 0;
}
