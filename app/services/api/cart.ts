import type {
  ApplyCouponPayload,
  AuctionCartPayload,
  CartPayload,
  LiveTvAddToCartRequest,
  SaveForLaterPayload,
} from '@/foundation/payloads/cart';
import { withQuery } from '@/foundation/queries';
import type {
  StoreCreditRequest,
  AuctionCartLine,
  CartAddItem,
  CartData,
  CartLine,
  CartRemoveRequest,
  CartType,
  CartUpdateRequest,
  CouponRemoveRequest,
  SavedForLaterData,
  SavedToCartItem,
  ShippingMethodRequest,
} from '@/foundation/records/cart';
import type { GiftMessageRequest, GuestEmailRequest } from '@/foundation/records/checkout';
import type { MoveToCartRequest, WishlistChangeRequest } from '@/foundation/records/wishlist';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';

type FixedPriceCart = CartData<CartLine>;

/** The checkout passes its own complete query string. */
const cartPath = (cartType: CartType, payload?: CartPayload) =>
  payload?.cartType
    ? `${APIPaths.CART}?${payload.cartType}`
    : withQuery(APIPaths.CART, { cartType });

export const cartRequests = {
  cartAPI: (payload?: CartPayload) => Method.dataGet<FixedPriceCart>(cartPath('Regular', payload)),

  getAuctionCartList: (payload?: AuctionCartPayload) =>
    Method.dataGet<CartData<AuctionCartLine>>(cartPath('zelvaauction', payload?.cartPayload)),

  productAddToCart: (items: CartAddItem[]) => Method.dataPost(APIPaths.PRODUCT_ADDTOCART, items),

  liveTVProductAddToCart: ({ products, missedBuyAll = '' }: LiveTvAddToCartRequest) =>
    Method.dataPost(APIPaths.PRODUCT_ADDTOCART + missedBuyAll, products),

  productMoveToCart: (body: MoveToCartRequest) =>
    Method.dataPost(APIPaths.PRODUCT_MOVETOCART, body),

  cartRemoveProductAPI: (body: CartRemoveRequest) =>
    Method.dataPost<FixedPriceCart>(APIPaths.CART_REMOVE_PRODUCT, body),

  cartUpdateAPI: (body: CartUpdateRequest) =>
    Method.dataPost<FixedPriceCart>(APIPaths.CART_UPDATE, body),

  cartUpdateShippingMethodAPI: (body: ShippingMethodRequest) =>
    Method.dataPut<CartData>(APIPaths.CART_UPDATE_SHIPPING_METHOD, body),

  cartApplyCouponAPI: ({ cartType, cartCode, coupon }: ApplyCouponPayload) =>
    Method.dataPost<CartData>(
      withQuery(APIPaths.CART_APPLY_COUPON, cartType === 'zelvaauction' ? { cartType } : {}),
      { cartCode, coupon },
    ),

  cartRemoveCouponAPI: (body: CouponRemoveRequest) =>
    Method.dataDelete<CartData>(APIPaths.CART_REMOVE_COUPON, body),

  cartStoreCreditAPI: (body: StoreCreditRequest) =>
    Method.dataPost<CartData>(
      withQuery(APIPaths.CART_STORE_CREDIT, { cartType: body.cartType ?? 'Regular' }),
      body,
    ),

  cartGetSaveForLaterAPI: ({ pageSize, pageIndex = 0 }: SaveForLaterPayload = {}) =>
    Method.dataGet<SavedForLaterData>(
      withQuery(APIPaths.CART_GET_SAVE_FOR_LATER, { pageSize: pageSize || 5, pageIndex }),
    ),

  cartMoveToCartFromSaveForLaterAPI: (items: SavedToCartItem[]) =>
    Method.dataPost<FixedPriceCart>(APIPaths.CART_MOVETOCART_SAVETOLATER, items),

  cartMoveToWishlistFromSaveForLaterAPI: (body: WishlistChangeRequest) =>
    Method.dataPost<FixedPriceCart>(APIPaths.CART_MOVETOWISHLIST_SAVETOLATER, body),

  guestEmailCheckout: (body: GuestEmailRequest) =>
    Method.dataPut<FixedPriceCart>(APIPaths.GUEST_CHECKOUT_EMAIL, body),

  SaveGiftMessageAPI: ({ isGift, giftMessage, cartCode }: GiftMessageRequest) =>
    Method.dataPost(APIPaths.API_SAVE_GIFT_MESSAGE, { isGift, giftMessage, cartCode }),
};
