import type { CouponRequest, CartAddItem, CartType } from '../records/cart';

export interface CartPayload {
  /** Despite its name, a whole query: "cartType=Regular&getAddress=true". */
  cartType?: string;
}

export interface AuctionCartPayload {
  cartPayload?: CartPayload;
}

export interface LiveTvAddToCartRequest {
  products: CartAddItem[];
  /** The query of a missed "Buy All", with its "?". */
  missedBuyAll?: string;
}

export interface SaveForLaterPayload {
  pageSize?: number;
  /** From 0. */
  pageIndex?: number;
}

export interface ApplyCouponPayload extends CouponRequest {
  cartType?: CartType;
}
