import type { PlacedOrder } from './checkout';
import type { EmptyRecord } from './common';

/** What the account must hold before it can order without a checkout. */
export interface OrderingDefaults {
  isShippingAddressSelected: boolean;
  isBillingAddressSelected: boolean;
  isPaymentMethodSelected: boolean;
}

export interface FastBuyStatus extends OrderingDefaults {
  enabled: boolean;
}

export interface FastBuyEnableRequest {
  enabled: boolean;
}

export interface FastBuyOrderRequest {
  /** A list means all members of a "Buy All", whatever `isBuyAll` says. */
  productId: string | number | (string | number)[];
  quantity: number;
  isBuyAll: boolean;
  isStavio: boolean;
  signifydFingerprint?: string;
  /** From here on: only for items that have left the air, as their card shows them. */
  currentPrice?: string;
  stavioNumber?: string;
  stavioAmount?: string;
  buyAllDiscount?: number;
  /** -1 for none. */
  shippingCharges?: number;
  missedBuyAll?: true;
}

/** Empty when the order was not placed; the response's message then says why. */
export type FastBuyOrderData = PlacedOrder | EmptyRecord;

export interface AutoPayStatus extends OrderingDefaults {
  enable: boolean;
}

export interface AutoPayEnableDisableRequest {
  shippingMethod: string;
  termsConditions: boolean;
  autoPayEnable: boolean;
}
