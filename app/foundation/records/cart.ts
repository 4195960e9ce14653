import type { AddressItem } from './address';
import type { Amount, EmptyRecord } from './common';
import type { CardTypeCode } from './wallet';

/** The fixed-price cart and the cart of won auctions. */
export type CartType = 'Regular' | 'zelvaauction';

export interface OrderSummary {
  totalPrice: Amount;
  formattedTotalPrice: string;
  /** Due today when there are instalment lines. */
  fullPayableAmount: Amount;
  deliveryCost: { formattedValue: string };
  totalTax: Amount;
  totalDiscounts: Amount;
  isGiftOrder: boolean;
  giftMessage: string | null;
}

/** The rows of a summary, shown in the order in which they arrive. */
export interface OrderSummaryFormatted {
  SubTotal: string;
  'S&H': string;
  Tax: string;
  storeCreditUsed: string;
  Discount: string;
}

export interface DeliveryMode {
  id: string;
  name: string;
  description: string | null;
}

export interface Voucher {
  couponCode: string;
  couponLineItemID: string | null;
}

export interface CartData<Line extends AnyCartLine = AnyCartLine> {
  cartCode: string;
  products: Line[];
  orderSummary: OrderSummary;
  orderSummaryFormatted: OrderSummaryFormatted;
  totalSavingPrice: { formattedValue: string };
  deliveryItems: number;
  deliveryCountry: string;
  /** The id of the mode in force. */
  deliveryMode: string;
  shippingData: Record<string, DeliveryMode[]>;
  voucherCode: Voucher[];
  /** Only in the response to a coupon that was just accepted. */
  couponMessage?: { title: string; description: string };
  storeCredit: Amount;
  storeCreditUsed: Amount;
  /** Won auctions waiting for payment, in the responses of both carts. */
  auctionProductsQuantity: number;
  /** One record each, despite the names; a guest has neither. */
  address?: {
    shippingAddresses?: AddressItem | EmptyRecord;
    billingAddresses?: AddressItem | EmptyRecord;
  };
  selectedBasketAddresses: {
    shippingAddress: AddressItem | EmptyRecord;
    billingAddress: AddressItem | EmptyRecord;
  };
  card?: CartCard[];
  selectedPaymentMethods: SelectedPaymentMethod[];
}

export interface CartLine {
  entryId: string;
  quantity: number;
  /** Bought in instalments. */
  isSvEntry: boolean;
  totalPrice: { value: Amount; formattedValue: string };
  product: {
    sku: string;
    name: string;
    productData: { name: string };
    image: string;
    /** Of one unit. */
    price: { value: Amount };
    stock: { stockLevel: number };
    maxQtyPurchasable: number;
    isPreOrder: boolean;
    isLiveTVProduct: boolean;
    isStavio: boolean;
    numberOfEmi: number;
    emiPrice: Amount;
    /** HTML. */
    promotionBanners: string[];
  };
}

export interface AuctionCartLine {
  auctionId: string;
  quantity: number;
  isSvEntry: false;
  totalPrice: { value: Amount };
  image: string;
  product: {
    sku: string;
    name: string;
    image: string;
    formattedPrice: string;
    price: { value: Amount };
    isBuyNow: boolean;
    /** The time to pay by, ISO 8601. */
    expirationTime: string;
    isLiveTVProduct: false;
  };
}

export type AnyCartLine = CartLine | AuctionCartLine;

export interface CartCard {
  /** The wallet's `cardId`. */
  amsCardID: string;
  tokenId: string;
  isDefault: boolean;
  /** Masked. */
  cardNumber: string;
  nameOnCard: string;
  cardTypeCode: CardTypeCode;
}

export interface SelectedPaymentMethod {
  maskedCreditCardNumber: string;
  owner: string;
  type: CardTypeCode;
  tokenId?: string;
}

export interface CartQuery {
  cartType: CartType;
  getAddress?: boolean;
  getCards?: boolean;
  refresh?: boolean;
  /** Skus of won auctions, joined by commas. */
  selectedProducts?: string;
  orderId?: string;
  paypalAuthToken?: string;
}

/** The body of an add is a list of these; equal ids add up. */
export interface CartAddItem {
  productId: string;
  quantity: number;
  productSetID?: string;
}

/** The query of an add that buys all of an item that has left the air. */
export interface MissedBuyAllQuery {
  misAuctBuyAllDiscount: number;
  /** -1 for none. */
  misAuctShippingCharges: number;
  isBuyAll: true;
}

export interface CartUpdateRequest {
  isStavio: boolean;
  quantity?: number;
  productId?: string;
  entryId?: string;
}

/** With both flags false the line is removed, with one true it is moved. */
export interface CartRemoveRequest {
  saveForLater: boolean;
  addToWishlist: boolean;
  productId?: string;
  entryId?: string;
}

export interface CouponRequest {
  cartCode?: string;
  coupon: string;
}

export interface CouponRemoveRequest {
  cartCode?: string;
  couponLineItemID: string | null;
  cartType?: CartType;
}

export interface StoreCreditRequest {
  amount: Amount;
  cartType?: CartType;
}

export interface ShippingMethodRequest {
  id: string;
}

export interface SavedForLaterEntry {
  productData: {
    sku: string;
    name: string;
    image: string;
    price: { current: Amount; sale: { preSaleValue: Amount } };
    stock: { stockLevel: number };
  };
  isClearance: boolean;
  selectedQuantity: number;
}

export interface SavedForLaterData {
  totalSaveForLaterItems: number;
  updatedProductList: SavedForLaterEntry[];
}

/** The body of a move back to the cart is a list of these. */
export interface SavedToCartItem {
  /** The sku as a number. */
  productId: number;
  quantity?: number;
}
