/*
 * Types the order history, the detail of one order, and the requests that cancel it or deal with
 * its instalments. An order carries both an `id` and a customer-facing `orderId`, and the requests
 * rename them, so check which one a field wants before filling it. Instalments come with the
 * detail in `stavioDetails` and supply the values for the payment and card requests.
 */
import type { OrderSummaryFormatted } from './cart';
import type { Amount } from './common';

/**
 * Matched exactly, letter case included. Some members differ only slightly: a test for 'DLDV' does
 * not catch 'DLVD' or 'Delivered', so code that groups statuses must list each spelling it means.
 */
export type OrderStatus =
  | 'Authorization Success'
  | 'Payment Taken'
  | 'Invoiced'
  | 'Partial Manifest'
  | 'Manifested'
  | 'INTR'
  | 'Shipped'
  | 'OOD'
  | 'Out of Delivery'
  | 'DLDV'
  | 'DLVD'
  | 'Delivered'
  | 'Cancelled'
  | 'Authorization Failed'
  | 'returned';

export interface OrderHistoryRow {
  id: string;
  /** The code that the customer sees. */
  orderId: string;
  /** "03/09/2024 6:05 PM". */
  date: string;
  status: OrderStatus;
  isStavio: boolean;
  /** `images` is one address. */
  products: { images: string }[];
}

export interface OrderHistory {
  totalRecord: number;
  totalPages: number;
  orders: OrderHistoryRow[];
}

/** A range of dates. */
export interface OrderFilterOption {
  filterId: string;
  title: string;
  selected: boolean;
}

export interface OrderHistoryData {
  orderHistory: OrderHistory;
  filters: OrderFilterOption[];
}

export interface OrderProduct {
  /** One address. */
  images: string;
  name: string;
  price: Amount;
  quantity: number;
  /** The sku. */
  productId: string;
}

export interface TrackingEvent {
  /** ISO 8601. */
  date: string;
  carrier_code_description: string;
  location: { city: string; state: string; country: string };
}

/**
 * Spelled differently from the wallet's types, which have 'Master Card' or 'American-express'
 * where this has 'Mastercard' and 'Amex'. Convert before comparing a card here with a saved one.
 */
type CardType = 'Visa' | 'Mastercard' | 'Amex' | 'Discover';

export interface Instalment {
  id: string;
  number: number;
  title: string;
  status: 'Paid' | 'Pending';
  date: string;
  amount: Amount;
  cardType: CardType;
  lastFourDigits: string;
  paymentId: string;
}

export interface StavioDetails {
  amountPaid: Amount;
  amountDue: Amount;
  emiDetails: Instalment[];
}

export interface OrderDetail {
  id: string;
  orderId: string;
  /** ISO 8601. */
  date: string;
  status: OrderStatus;
  totalAmount: Amount;
  quantity: number;
  products: OrderProduct[];
  orderSummaryFormatted: OrderSummaryFormatted;
  shippingAddress: {
    street: string;
    street2: string | null;
    country: string;
    shippingMethod: string;
  };
  paymentMethod: {
    /** "GooglePay", "ApplePay", "PayPal"; anything else is a card. */
    paymentType: string;
    creditCardType?: CardType;
    lastCardDigit?: string;
  };
  trackingDetail: { trackingUrl: string | null; narvarData: { events: TrackingEvent[] } };
  stavioDetails?: StavioDetails;
}

export interface OrderDetailData {
  orderDetail: OrderDetail;
}

export interface CancelOrderRequest {
  /** The detail's `id`. */
  orderId: string;
  /** The detail's `orderId`. */
  orderCode: string;
  reasonText: string;
  /**
   * The text 'false', not the boolean, which would not compile here. As a non-empty string it is
   * truthy, so don't test it with a plain condition.
   */
  isEmail: 'false';
  isGuestTrack: 'false';
}

export interface EmiPaymentRequest {
  emiDetails: { staviodetailId: string; emiNo: number }[];
  /** The id of an instalment, despite the name: the last one paid. */
  salesOrderId: string;
}

export interface PaidInstalmentsData {
  salesOrderCode: string;
  TodaysPayment: Amount;
  /**
   * Text here but a number in `EmiPaymentRequest` and `InstalmentCardRequest`, so convert it
   * before a strict comparison: `'2' === 2` is false.
   */
  emiNo: string;
  paidAmount: Amount;
}

export interface InstalmentCardRequest {
  orderCode: string;
  /** The chosen card's `cardId`, else the instalment's `paymentId`. */
  paymentId: string;
  emiNo: number;
}
