import type { OrderDetailsParams } from './orders';

/** With `fromPageName` "orderDetails" the page is a card picker for that order. */
export type SavePaymentParams = {
  fromPageName?: string;
  status?: string;
  fullOrderDetils?: OrderDetailsParams;
};

export type AddAddressParams = {
  pageTitle: string;
  isShippingAddress: boolean;
  isBillingAddress: boolean;
  isNewAddress: boolean;
};
