/* Finds what differs between the order on the page and the one that the back end would place. */
import { addressLines } from '@/features/addresses/addressRules';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { AddressItem } from '@/foundation/records/address';
import type { AnyCartLine } from '@/foundation/records/cart';
import { contentsOf } from '../blocks/cartFacts';
import { nameLine } from './addresses/AddressText';
import { billingAddressOf, type CheckoutState } from './checkoutState';
import { cardFactsOf } from './methods/cardFacts';

const addressFacts = (address: AddressItem | undefined) =>
  address && [nameLine(address), ...addressLines(address)];

const FACTS = {
  items: ({ cart }) => contentsOf(cart).items,
  total: ({ cart }) => contentsOf(cart).total,
  'shipping address': (state) => addressFacts(state.selectedShippingAddress),
  'billing address': (state) => addressFacts(billingAddressOf(state)),
  'way to pay': ({ selectedCard, selectedPaymentMethod }) =>
    selectedCard ? cardFactsOf(selectedCard).number : selectedPaymentMethod,
} satisfies Record<string, (state: CheckoutState) => unknown>;

export type Part = keyof typeof FACTS;

const PARTS = Object.keys(FACTS) as Part[];

/** The parts in which two states of a checkout would make different orders. */
export const changesBetween = (shown: CheckoutState, current: CheckoutState) =>
  PARTS.filter(
    (part) => JSON.stringify(FACTS[part](shown)) !== JSON.stringify(FACTS[part](current)),
  );

export function changeText(parts: Part[]) {
  if (parts.length === 0) return '';
  const last = parts.at(-1);
  const others = parts.slice(0, -1).join(', ');
  const have = parts.length > 1 || last === 'items' ? 'have' : 'has';
  return `Your ${others ? `${others} and ${last}` : last} ${have} changed. Please check before you order.`;
}

/** How the wins in an auction cart differ from those that the shopper chose to pay for. */
export function winsText(chosen: string[], lines: AnyCartLine[]) {
  const left = [...chosen];
  const others = lines.filter(({ product }) => {
    const index = left.indexOf(String(product?.sku));
    if (index >= 0) left.splice(index, 1);
    return index < 0;
  });
  return [
    others.length > 0 &&
      `Your other unpaid ${others.length > 1 ? 'wins' : 'win'} of the same item will be paid too.`,
    left.length > 0 &&
      `${left.length} of the ${chosen.length} wins you chose can no longer be paid for.`,
  ]
    .filter(Boolean)
    .join(' ');
}

/** For an order that may have been placed. A guest has no list of orders to look into. */
export const doubtText = (guestEmail: string) =>
  guestEmail
    ? `We couldn't confirm this order. If it was placed, its confirmation goes to ${guestEmail}.`
    : AlertMessage.OrderUnconfirmed;
