import { digitsOnly } from '@/components/fields/checks';
import { secondLineOf } from '@/features/addresses/addressRules';
import type { CardEntry } from '@/features/paymentCards/cardRules';
import type { AddressItem, AddressPayload } from '@/foundation/records/address';
import type { PlaceOrderRequest } from '@/foundation/records/checkout';
import type { CardBrand } from '@/foundation/records/wallet';
import { asText, capitalizeFirstLetter } from '@/foundation/text';
import type { ApplePayToken } from '@/platform/payments/sheetRecords';
import { billingAddressOf, type CheckoutState } from '../checkoutState';

/** The part of the request that the way to pay decides. */
export type Payment =
  | { orderType: 'CREDIT_CARD' }
  | ({ orderType: 'DW_APPLE_PAY' } & ApplePayToken)
  | { orderType: 'GooglePay'; c_googlePayToken: string }
  | { orderType: 'PayPal' | 'Express_PayPal'; orderId?: string; authToken?: string };

export type OrderExtras = Pick<PlaceOrderRequest, 'register' | 'signifydFingerprint'>;

function addressPayload(address: AddressItem | undefined, kind: 'shipping' | 'billing') {
  if (!address) return undefined;
  const state = asText(address.state || address.region?.isocode);
  const isCanadian = /^ca$/i.test(address.country?.isoCode);
  return {
    firstName: address.firstName,
    lastName: address.lastName,
    titleCode: 'mr',
    address1: address.line1,
    address2: secondLineOf(address) || undefined,
    city: address.town,
    state,
    regionId: state,
    postcode: address.postalCode,
    country: isCanadian ? 'Canada' : 'USA',
    countryId: isCanadian ? 'CA' : 'US',
    phone: address.phone || undefined,
    shippingAddress: kind === 'shipping',
    billingAddress: kind === 'billing',
    defaultAddress: address.isDefault === true,
  } satisfies AddressPayload;
}

const walletOf = (card: CardEntry): PlaceOrderRequest['wallet'] => ({
  type: 'CREDIT_CARD',
  cardInfo: {
    type: capitalizeFirstLetter(card.type) as CardBrand | '',
    cvv: card.cvv,
    expirationMonth: card.month,
    expirationYear: card.year,
    name: card.cardName,
    cardNumber: digitsOnly(card.cardNumber),
  },
  isDefault: true,
});

function cardFields({ selectedCard, selectedPaymentMethod, newCardRequest }: CheckoutState) {
  // Only a guest's card goes with "creditCard": a customer's new card is a saved one by now.
  const newCard = selectedPaymentMethod === 'creditCard' ? newCardRequest : undefined;
  return {
    paymentMethodId: selectedCard?.tokenId || undefined,
    wallet: newCard && walletOf(newCard),
  };
}

function guestFields(state: CheckoutState, register: OrderExtras['register']) {
  const shippingAddress = addressPayload(state.selectedShippingAddress, 'shipping');
  return {
    ...(register && { createAccount: true as const, register }),
    shippingAddress,
    billingAddress: state.selectedSameAsShippinAddress
      ? shippingAddress
      : addressPayload(state.cartBillingAddress, 'billing'),
  };
}

/** The body of an order, for either cart and every way to pay. Undefined fields are not sent. */
export function placeOrderRequest(
  state: CheckoutState,
  payment: Payment,
  { register, signifydFingerprint }: OrderExtras,
): PlaceOrderRequest {
  const isAuction = state.cartType === 'auction';
  const isPayPal = payment.orderType === 'PayPal';
  return {
    cartType: isAuction ? 'zelvaauction' : 'Regular',
    ...payment,
    shippingAddressId: state.selectedShippingAddress?.id || undefined,
    billingAddressId: billingAddressOf(state)?.id || undefined,
    ...(payment.orderType === 'CREDIT_CARD' && cardFields(state)),
    ...(!state.isLogin && guestFields(state, register)),
    ...((!isAuction || isPayPal) && {
      isBillingAddressSame: state.selectedSameAsShippinAddress || undefined,
    }),
    ...(!isPayPal && {
      signifydFingerprint: signifydFingerprint || undefined,
      isNarvarSmsOpted: state.isNarvarSmsOpted || undefined,
    }),
  };
}
