export type Wallet = 'applePay' | 'googlePay';

export interface SheetItem {
  label: string;
  /** US dollars, without "$" and commas. */
  value: string;
}

export interface ApplePayRequest {
  id: string;
  merchantIdentifier: string;
  supportedNetworks: ('Visa' | 'Mastercard' | 'Amex' | 'Discover')[];
  /** Asks for 3-D Secure alone. By default debit and credit are named too. */
  onlyThreeDSecure?: boolean;
  requestBilling: boolean;
  displayItems: SheetItem[];
  total: SheetItem;
}

export interface ApplePayToken {
  data: string;
  header: unknown;
  signature: string;
  version: string;
}

/** A `PaymentDataRequest` of the Google Pay API, which gets it as it is. */
export interface GooglePayRequest {
  apiVersion: 2;
  apiVersionMinor: 0;
  allowedPaymentMethods: object[];
  merchantInfo: { merchantId: string; merchantName: string };
  transactionInfo: { totalPrice: string; totalPriceLabel: string } & Record<string, string>;
}

export type SheetFailure = 'unavailable' | 'cancelled' | 'failed';

export type ApplePayOutcome =
  /** The sheet stays open until `complete` tells it whether the payment went through. */
  { token: ApplePayToken; complete: (wasPaid: boolean) => void } | { failure: SheetFailure };

/** The token is the card gateway's. */
export type GooglePayOutcome = { token: string } | { failure: SheetFailure };
