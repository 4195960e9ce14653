import type { AddressPayload } from './address';
import type { CartType, OrderSummary, OrderSummaryFormatted } from './cart';
import type { Amount, EmptyRecord } from './common';
import type { LoginData, RegisterRequest } from './session';
import type { CardInfo } from './wallet';

export interface GuestEmailRequest {
  email: string;
}

export interface GiftMessageRequest {
  isGift: boolean;
  giftMessage: string;
  cartCode?: string;
}

export type OrderType = 'CREDIT_CARD' | 'DW_APPLE_PAY' | 'GooglePay' | 'PayPal' | 'Express_PayPal';

/** A field is left out when it does not apply. */
export interface PlaceOrderRequest {
  cartType: CartType;
  orderType: OrderType;
  shippingAddressId?: string;
  billingAddressId?: string;
  /** A cart card's `tokenId`. */
  paymentMethodId?: string;
  signifydFingerprint?: string;
  isBillingAddressSame?: true;
  isNarvarSmsOpted?: true;
  createAccount?: true;
  register?: Omit<RegisterRequest, 'dob' | 'phone'>;
  /** A guest's addresses, as the device remembers them. */
  shippingAddress?: AddressPayload | null;
  billingAddress?: AddressPayload | null;
  wallet?: { type: 'CREDIT_CARD'; isDefault: true; cardInfo: CardInfo | EmptyRecord };
  /** With the next three, the parts of an Apple Pay token. */
  data?: string;
  header?: unknown;
  signature?: string;
  version?: string;
  c_googlePayToken?: string;
  /** PayPal's order token. */
  orderId?: string;
  /** PayPal's authorisation token. */
  authToken?: string;
}

export interface PlacedOrder {
  orderNumber: string;
  orderSummary: Pick<OrderSummary, 'totalPrice' | 'fullPayableAmount'>;
  orderSummaryFormatted: OrderSummaryFormatted;
  /** The new customer, when the order asked for an account. */
  user?: LoginData;
}

export interface PayPalOrderRequest {
  amount: Amount;
}

export interface PayPalOrderData {
  authToken: string;
  /** The one with `rel` "approve" is the approval page. */
  links: { rel: string; href: string }[];
}
