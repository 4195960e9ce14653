/*
 * Builds the requests that place orders, read order history and details, cancel orders and pay or
 * change instalments. The reads put their parameters into an encoded query string, while the other
 * calls hand their argument over as the request body. Order placement and instalment payments go
 * through `Method.purchase`, which waits up to 120 seconds where an ordinary read gives up after
 * 30. Nothing is kept between calls.
 */
import type {
  OrderDetailPayload,
  OrderHistoryPayload,
  StavioOrderHistoryPayload,
} from '@/foundation/payloads/orders';
import type { PlacedOrder, PlaceOrderRequest } from '@/foundation/records/checkout';
import type { FastBuyOrderData, FastBuyOrderRequest } from '@/foundation/records/fastBuy';
import type {
  CancelOrderRequest,
  InstalmentCardRequest,
  OrderDetailData,
  OrderHistoryData,
  PaidInstalmentsData,
  EmiPaymentRequest,
} from '@/foundation/records/orders';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { withEncodedQuery } from '../http/urls';

/**
 * Shared by the cart and the auction cart, so a change here reaches both.
 */
const placeOrder = (body: PlaceOrderRequest) =>
  Method.purchase<PlacedOrder>(APIPaths.CART_PLACE_ORDER, body);

const payInstalments = (body: EmiPaymentRequest) =>
  Method.purchase<PaidInstalmentsData>(APIPaths.STAVIO_PAY, body);

export const orderRequests = {
  cartPlaceOrderAPI: placeOrder,

  auctionCartPlaceOrderAPI: placeOrder,

  fastBuyPlaceOrderAPI: (body: FastBuyOrderRequest) =>
    Method.purchase<FastBuyOrderData>(APIPaths.FAST_BUY_PLACE_ORDER, body),

  getOrderHistory: ({ filter, page, size }: OrderHistoryPayload) =>
    Method.dataGet<OrderHistoryData>(withEncodedQuery(APIPaths.ORDER_LIST, { filter, page, size })),

  // Reads the same path as the plain history; `isStavio` travels under the name `sv`.
  getStavioOrderHistory: ({ filter, isStavio, page, size }: StavioOrderHistoryPayload) =>
    Method.dataGet<OrderHistoryData>(
      withEncodedQuery(APIPaths.ORDER_LIST, { filter, sv: isStavio, page, size }),
    ),

  // A non-empty `code` wins and `id` is then left out: `{ id: '7', code: 'X' }` asks with `code`
  // alone, and an empty `code` falls back to `id`.
  getOrderDetails: ({ id, code }: OrderDetailPayload) =>
    Method.dataGet<OrderDetailData>(
      withEncodedQuery(APIPaths.ORDER_DETAIL, code ? { code } : { id }),
    ),

  cancelOrder: (body: CancelOrderRequest) => Method.dataPost(APIPaths.ORDER_CANCEL, body),

  payNowEMI: payInstalments,

  payAllEMI: payInstalments,

  changePaymentMethod: (body: InstalmentCardRequest) =>
    Method.dataPost(APIPaths.STAVIO_CARD_UPDATE, body),
};
