/* What the shopper has chosen in one visit of the checkout, and what a loaded cart changes in it. */
import type { CardEntry } from '@/features/paymentCards/cardRules';
import type { CartType, PaymentMethod } from '@/foundation/constants/kinds';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import type { AddressItem } from '@/foundation/records/address';
import type { CartCard, CartData, SelectedPaymentMethod } from '@/foundation/records/cart';
import type { EmptyRecord } from '@/foundation/records/common';
import { asText } from '@/foundation/text';
import type { Wallet } from '@/platform/payments/sheetRecords';
import { amountDueOf, hasStavioLine, linesOf, needsPayment } from '../blocks/cartFacts';

export interface CheckoutState {
  cartType?: CartType;
  isLogin: boolean;
  /** PayPal was approved in the cart, so the way to pay is fixed. */
  isExpressPaypal: boolean;
  payPalOrderId?: string;
  payPalAuthToken?: string;

  cart?: CartData;
  savedGiftMessage?: string;

  selectedShippingAddress?: AddressItem;
  /** The cart's own. `billingAddressOf` gives the order's. */
  cartBillingAddress?: AddressItem;
  selectedSameAsShippinAddress: boolean;
  isNarvarSmsOpted: boolean;

  /** A customer's saved cards, or the card that a guest has given. */
  cards: CheckoutCard[];
  selectedCard?: CheckoutCard;
  selectedPaymentMethod?: PaymentMethod;
  /** The card that was entered in this visit. It is held nowhere else. */
  newCardRequest?: CardEntry;

  isCreateAccount: boolean;
}

export type CheckoutCard = CartCard | SelectedPaymentMethod;

const CHOICES = [
  'selectedPaymentMethod',
  'selectedSameAsShippinAddress',
  'isNarvarSmsOpted',
  'isCreateAccount',
] as const satisfies (keyof CheckoutState)[];

/** What the shopper has chosen and only this page knows. */
export type Choices = Partial<Pick<CheckoutState, (typeof CHOICES)[number]>>;

export const choicesAmong = (changes: Partial<CheckoutState>): Choices =>
  Object.fromEntries(
    CHOICES.filter((choice) => choice in changes).map((choice) => [choice, changes[choice]]),
  );

export function openingState(
  params: PaymentOrderParams,
  isLogin: boolean,
  choices?: Choices,
): CheckoutState {
  const state: CheckoutState = {
    cartType: params.cartType ?? undefined,
    isLogin,
    isExpressPaypal: params.expressPaypal === true,
    selectedSameAsShippinAddress: false,
    isNarvarSmsOpted: false,
    ...choices,
    ...(params.expressPaypal === true && {
      payPalOrderId: params.paypalorderId,
      payPalAuthToken: params.paypaltoken,
      selectedPaymentMethod: 'payPal',
    }),
    cards: [],
    isCreateAccount: !isLogin && choices?.isCreateAccount === true,
  };
  const guestCart = params.cartGuestData?.data;
  return guestCart && !isLogin ? withCart(state, guestCart) : state;
}

/** An empty record means "no address". Without a record, the response says nothing about it. */
function addressFrom(record: AddressItem | EmptyRecord | undefined, former?: AddressItem) {
  if (!record) return former;
  return Object.keys(record).length > 0 ? (record as AddressItem) : undefined;
}

function addressesFrom(state: CheckoutState, { address, selectedBasketAddresses }: CartData) {
  const basket = state.cartType === 'fpc' ? selectedBasketAddresses : undefined;
  const [shipping, billing] = state.isLogin
    ? [address?.shippingAddresses ?? basket?.shippingAddress, address?.billingAddresses]
    : [basket?.shippingAddress, basket?.billingAddress];
  return {
    selectedShippingAddress: addressFrom(shipping, state.selectedShippingAddress),
    cartBillingAddress: addressFrom(billing, state.cartBillingAddress),
  };
}

function paymentFrom(state: CheckoutState, cart: CartData): Partial<CheckoutState> {
  const listed = state.isLogin ? cart.card : cart.selectedPaymentMethods;
  const cards: CheckoutCard[] = Array.isArray(listed) ? listed : state.cards;
  const method = state.selectedPaymentMethod;
  const paysWithoutCard = method !== undefined && method !== 'creditCard';
  // Instalments need a card, so a line that has changed to them ends any other choice.
  if (state.isExpressPaypal || (paysWithoutCard && !hasStavioLine(cart))) return { cards };

  const selectedCard = state.isLogin
    ? cards.find((card) => 'isDefault' in card && card.isDefault === true)
    : cards[0];
  const isGuestCard = !state.isLogin && selectedCard !== undefined;
  return { cards, selectedCard, selectedPaymentMethod: isGuestCard ? 'creditCard' : undefined };
}

/** The response to a coupon, a credit or a shipping method has no addresses and cards: those stay. */
export function withCart(state: CheckoutState, cart: CartData): CheckoutState {
  const { isGiftOrder, giftMessage } = cart.orderSummary ?? {};
  const loaded = { ...state, cart };
  return {
    ...loaded,
    ...addressesFrom(state, cart),
    ...paymentFrom(state, cart),
    savedGiftMessage: isGiftOrder ? asText(giftMessage) : undefined,
    isCreateAccount: state.isCreateAccount || isAccountMandatory(loaded),
  };
}

export const isAccountMandatory = ({ isLogin, cart }: CheckoutState) =>
  !isLogin && hasStavioLine(cart);

export const billingAddressOf = (state: CheckoutState) =>
  state.selectedSameAsShippinAddress ? state.selectedShippingAddress : state.cartBillingAddress;

/** The rows under "Payment Method". */
export function offeredMethods(state: CheckoutState, wallets: Wallet[]): PaymentMethod[] {
  if (state.isExpressPaypal) return ['payPal'];
  return hasStavioLine(state.cart) ? ['creditCard'] : ['creditCard', 'payPal', ...wallets];
}

/** The first thing that the order still lacks. */
export function missingForOrder(state: CheckoutState) {
  const { selectedCard, selectedPaymentMethod: method } = state;
  if (linesOf(state.cart).length === 0) return 'lines';
  if (amountDueOf(state.cart) === '') return 'total';
  if (!state.selectedShippingAddress) return 'shippingAddress';
  if (!billingAddressOf(state)) return 'billingAddress';
  if (
    needsPayment(state.cart) &&
    !selectedCard &&
    (method === undefined || method === 'creditCard')
  )
    return 'payment';
  return undefined;
}
