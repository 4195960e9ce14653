import type { RecentlyOnAirFilter } from '@/foundation/constants/recentlyOnAir';
import type { CartData } from '@/foundation/records/cart';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { ApiResponse } from '@/foundation/records/common';
import type { CartParams } from './cart';

/** A PayPal payment that was approved in the cart. */
export type ExpressPaypalParams = {
  expressPaypal?: boolean;
  paypaltoken?: string;
  paypalorderId?: string;
};

export type PaymentOrderParams = ExpressPaypalParams & {
  cartType?: CartParams['cartType'];
  /** "Cart", "ZelvaAuction" (with `sku`) or "ZelvaAuctionBidHistoryPage" (with `selectedData`). */
  screen?: string;
  /** The one won auction to pay. */
  sku?: string;
  /** The bid history rows to pay, or that list as JSON. */
  selectedData?: { sku?: string | null }[] | string;
  /** What the cart page showed at the press that led here. */
  shownInCart?: { items: string; total: string };
  /** The cart of a guest who has just given an e-mail address. */
  cartGuestData?: ApiResponse<CartData>;
  guestEmail?: string;
};

export type OrderConfirmationParams = {
  order?: PlacedOrder;
  /** Where a Fast Buy began. An order from the checkout has none. */
  fromScreen?: 'PDP' | 'LIVETV' | 'HOME' | 'RecentlyOnAir' | 'RecentlyOnAirPLP';
  isLiveTVEntry?: boolean;
  isFastBuyOrder?: boolean;
  filter?: RecentlyOnAirFilter;
  /** From the checkout: the cart as it was ordered. */
  cart?: CartData;
  /** The page was opened before, and has reported its purchase. */
  isReopened?: boolean;
  /** From the checkout: "FPC" for the fixed-price cart, "ZA" for won auctions. */
  affiliation?: 'FPC' | 'ZA';
};
