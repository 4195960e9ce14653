import type {
  CardAddRequest,
  AddressFormPayload,
  DeleteAccountPayload,
  EditProfilePayload,
  FeedbackPayload,
  LoginPayload,
  NotificationPayload,
  ResetPasswordPayload,
} from '@/foundation/payloads/account';
import type { AuctionDetailPayload, BidHistoryPayload } from '@/foundation/payloads/auctions';
import type {
  ApplyCouponPayload,
  AuctionCartPayload,
  CartPayload,
  LiveTvAddToCartRequest,
  SaveForLaterPayload,
} from '@/foundation/payloads/cart';
import type {
  ListPayload,
  PagePayload,
  ProductDetailPayload,
  ProductIdPayload,
  ProductListPayload,
  WishlistPagePayload,
  WishlistChangePayload,
} from '@/foundation/payloads/catalogue';
import type {
  OrderDetailPayload,
  OrderHistoryPayload,
  StavioOrderHistoryPayload,
} from '@/foundation/payloads/orders';
import type {
  AddressFormatPayload,
  AddressSearchPayload,
  DYCollectEventPayload,
  DYCustomCodePayload,
  DYEngagementPayload,
  DYPageViewPayload,
  ReviewIdPayload,
  ReviewListPayload,
  SkuPayload,
  TurnToReviewPayload,
  YotPoQuestionRequest,
  YotPoVoteRequest,
} from '@/foundation/payloads/partners';
import type {
  AddressFormatResult,
  AddressLists,
  AddressSearchResult,
  DefaultAddressData,
  DefaultAddressRequest,
  OneTimeCodeData,
  VerifyCodeRequest,
} from '@/foundation/records/address';
import type {
  AuctionBannerSlot,
  AuctionCountsData,
  AuctionDetailData,
  AuctionListData,
  BidHistoryData,
  BidOutcome,
  BidRequest,
  BuyItNowRequest,
  FavouritesData,
  MaxBidRequest,
  WatchlistData,
} from '@/foundation/records/auction';
import type {
  StoreCreditRequest,
  AuctionCartLine,
  CartAddItem,
  CartData,
  CartLine,
  CartRemoveRequest,
  CartUpdateRequest,
  CouponRemoveRequest,
  SavedForLaterData,
  SavedToCartItem,
  ShippingMethodRequest,
} from '@/foundation/records/cart';
import type {
  CategoriesData,
  ProductListData,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import type {
  GiftMessageRequest,
  GuestEmailRequest,
  PlaceOrderRequest,
  PlacedOrder,
} from '@/foundation/records/checkout';
import type { ApiResponse, MessageData, StatusData } from '@/foundation/records/common';
import type {
  AutoPayStatus,
  AutoPayEnableDisableRequest,
  FastBuyOrderData,
  FastBuyOrderRequest,
  FastBuyStatus,
  FastBuyEnableRequest,
} from '@/foundation/records/fastBuy';
import type { HomeResources, HomeSection } from '@/foundation/records/home';
import type {
  MessageToHostRequest,
  LiveTvData,
  RecentlyOnAirHourSlot,
  RecentItemsData,
} from '@/foundation/records/liveTv';
import type {
  CancelOrderRequest,
  InstalmentCardRequest,
  OrderDetailData,
  OrderHistoryData,
  PaidInstalmentsData,
  EmiPaymentRequest,
} from '@/foundation/records/orders';
import type { DYChooseResponse } from '@/foundation/records/personalisation';
import type { ProductDetailRecord, ProductSetDiscountData } from '@/foundation/records/product';
import type { NotificationGroup, ProfileData } from '@/foundation/records/profile';
import type {
  QuestionList,
  ReviewList,
  ReviewToken,
  VoteResult,
  YotPoReviewRequest,
} from '@/foundation/records/reviews';
import type {
  ChangePasswordRequest,
  ConfigData,
  ForgotPasswordData,
  ForgotPasswordRequest,
  LoginData,
  RegisterRequest,
} from '@/foundation/records/session';
import type {
  DefaultCardRequest,
  DeleteCardRequest,
  GiftCardRedeemRequest,
  StoreCreditData,
  UpdateCardData,
  CardEditRequest,
  WalletData,
} from '@/foundation/records/wallet';
import type {
  MoveToCartRequest,
  WishlistAddData,
  WishlistChangeRequest,
  WishlistData,
} from '@/foundation/records/wishlist';
import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
import type { Family } from './actionTypes';

/** `ResponseBody` is what arrives; `Kept` is what SUCCESS carries, usually that body. */
interface Call<Sent, ResponseBody = unknown, Kept = ResponseBody> {
  payload: Sent;
  body: ResponseBody;
  result: Kept;
}

type Nothing = undefined;
type Backend<Sent, Data = unknown> = Call<Sent, ApiResponse<Data>>;
type KeepsEnvelope<Sent, ResponseBody = unknown> = Call<
  Sent,
  ResponseBody,
  ResolvedEnvelope<ResponseBody>
>;
type KeepsResponse<Sent, ResponseBody extends { response: unknown }> = Call<
  Sent,
  ResponseBody,
  ResponseBody['response']
>;

/** What each request sends and gets back. Creators, slices, workers and hooks are typed by it. */
interface Requests {
  API_LOGIN: Backend<LoginPayload | Nothing, LoginData>;
  API_REGISTER: Backend<RegisterRequest, LoginData>;
  API_CHANGE_PIN_PASSWORD: Backend<ChangePasswordRequest, StatusData>;
  API_FORGOT_PASSWORD: Backend<ForgotPasswordRequest, ForgotPasswordData>;
  API_RESET_PASSWORD: Backend<ResetPasswordPayload>;
  API_LOGOUT: Call<Nothing, ApiResponse<StatusData>, boolean>;

  GET_PROFILE_DATA: Backend<Nothing, ProfileData>;
  EDIT_PROFILE_DATA: Backend<EditProfilePayload>;
  GET_NOTIFICATION_LIST: Backend<Nothing, NotificationGroup[]>;
  ENABLE_NOTIFICATION: Backend<NotificationPayload, NotificationGroup[]>;
  DISABLE_NOTIFICATION: Backend<NotificationPayload, NotificationGroup[]>;
  API_DELETE_ACCOUNT: Backend<DeleteAccountPayload>;
  OTP_REQUEST_METHOD: Backend<Nothing, OneTimeCodeData>;
  OTP_REQUEST_METHOD_RESEND: Backend<Nothing, OneTimeCodeData>;
  OTP_VERIFY_METHOD: Backend<VerifyCodeRequest>;

  API_GET_CONFIG_CHECK_UPDATE: Backend<Nothing, ConfigData>;
  SUBMIT_FEEDBACKS: Backend<FeedbackPayload>;
  API_HOME: Backend<Nothing, HomeSection[]>;
  API_HOME_RESOURCES: Backend<Nothing, HomeResources>;

  API_DY_CUSTOM_CODE: Call<DYCustomCodePayload, DYChooseResponse>;
  API_DY_CUSTOM_CODE_PROMOTION_BAR: Call<DYCustomCodePayload, DYChooseResponse>;
  API_DY_PAGE_VIEW: Call<DYPageViewPayload, DYChooseResponse>;
  API_DY_COLLECT_EVENT: Call<DYCollectEventPayload>;
  API_DY_ENGAGEMENT: Call<DYEngagementPayload>;

  API_PRODUCT_CATEGORY: Backend<Nothing, CategoriesData>;
  API_PRODUCT_LIST: Backend<ProductListPayload, ProductListData>;
  API_PRODUCT_DETAIL: Backend<ProductDetailPayload, ProductDetailRecord>;
  API_BMSM_PRODUCT_DETAIL: Backend<ProductDetailPayload, ProductDetailRecord>;
  /** Sends the skus of a set, joined by commas. */
  API_PRODUCT_DETAIL_DISCOUNT_EXTRA: Backend<string, ProductSetDiscountData>;
  API_PRODUCT_NOTIFYME: Backend<ProductIdPayload, MessageData>;
  SUGGEST_SEARCH: Backend<string, SuggestSearchResult>;
  AUCTION_SUGGEST_SEARCH: Backend<string, SuggestSearchResult>;

  API_GET_WISHLIST: Backend<WishlistPagePayload, WishlistData>;
  API_PRODUCT_ADDTOWISHLIST: Backend<WishlistChangePayload, Pick<WishlistAddData, 'products'>>;
  API_PRODUCT_REMOVE_WISHLIST: Backend<WishlistChangePayload>;
  API_PRODUCT_MOVETOCART: Backend<MoveToCartRequest>;
  API_PRODUCT_ADDTOCART: Backend<CartAddItem[]>;
  API_FAST_BUY_STATUS: Backend<Nothing, FastBuyStatus>;
  API_FAST_BUY_ENABLE: Backend<FastBuyEnableRequest, FastBuyStatus>;
  API_FAST_BUY_PLACE_ORDER: Backend<FastBuyOrderRequest, FastBuyOrderData>;

  API_YOTPO_REVIEW_LIST: KeepsResponse<ReviewListPayload, ReviewList>;
  API_YOTPO_REVIEW_VOTE_UP: Call<YotPoVoteRequest<'reviewID'>>;
  API_YOTPO_REVIEW_VOTE_DOWN: Call<YotPoVoteRequest<'reviewID'>>;
  API_YOTPO_REVIEW_FLAG: Call<ReviewIdPayload>;
  API_YOTPO_WRITE_REVIEW: KeepsEnvelope<YotPoReviewRequest>;
  API_YOTPO_QNA_LIST: KeepsResponse<SkuPayload, QuestionList>;
  API_YOTPO_QNA_VOTE_UP: KeepsResponse<YotPoVoteRequest<'answer_id'>, VoteResult>;
  API_YOTPO_QNA_VOTE_DOWN: KeepsResponse<YotPoVoteRequest<'answer_id'>, VoteResult>;
  API_YOTPO_OAUTH_TOKEN: KeepsEnvelope<Nothing, ReviewToken>;
  API_YOTPO_WRITE_QUESTION: KeepsEnvelope<YotPoQuestionRequest>;
  API_TURNTO_REVIEW_LIST: Call<ReviewListPayload>;
  API_TURNTO_REVIEW_VOTE_UP: Call<ReviewIdPayload>;
  API_TURNTO_REVIEW_VOTE_DOWN: Call<ReviewIdPayload>;
  API_TURNTO_REVIEW_FLAG: Call<ReviewIdPayload>;
  API_TURNTO_WRITE_REVIEW: KeepsEnvelope<TurnToReviewPayload>;

  API_CART: Backend<CartPayload | Nothing, CartData<CartLine>>;
  API_CART_UPDATE: Backend<CartUpdateRequest, CartData<CartLine>>;
  API_CART_REMOVE_PRODUCT: Backend<CartRemoveRequest, CartData<CartLine>>;
  API_CART_UPDATE_SHIPPING_METHOD: Backend<ShippingMethodRequest, CartData>;
  API_CART_APPLY_COUPON: Backend<ApplyCouponPayload, CartData>;
  API_CART_REMOVE_COUPON: Backend<CouponRemoveRequest, CartData>;
  API_CART_STORE_CREDIT: Backend<StoreCreditRequest, CartData>;
  API_CART_SAVE_FOR_LATER: Backend<SaveForLaterPayload | Nothing, SavedForLaterData>;
  API_MOVE_CART_FROM_SAVE_FOR_LATER: Backend<SavedToCartItem[], CartData<CartLine>>;
  API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER: Backend<WishlistChangeRequest, CartData<CartLine>>;
  API_CART_ADDRESS: Backend<Nothing, AddressLists>;
  API_GUEST_CHECKOUT_EMAIL: Backend<GuestEmailRequest, CartData<CartLine>>;
  SAVE_GIFT_MESSAGE: Backend<GiftMessageRequest>;
  API_CART_PLACE_ORDER: Backend<PlaceOrderRequest, PlacedOrder>;
  GET_AUCTION_CART_LIST: Backend<AuctionCartPayload | Nothing, CartData<AuctionCartLine>>;
  API_CART_STORE_CREDIT_FOR_ZA: Backend<
    StoreCreditRequest & { cartType: 'zelvaauction' },
    CartData
  >;
  API_AUCTION_CART_PLACE_ORDER: Backend<PlaceOrderRequest, PlacedOrder>;

  API_ADDRESS: Backend<Nothing, AddressLists>;
  ADD_NEW_ADDRESS: Backend<AddressFormPayload, AddressLists>;
  EDIT_ADDRESS: Backend<AddressFormPayload, AddressLists>;
  /** Sends the address's id. */
  DELETE_ADDRESS: Backend<string, AddressLists>;
  API_SET_DEFAULT_ADDRESS: Call<
    DefaultAddressRequest,
    ApiResponse<DefaultAddressData>,
    DefaultAddressData
  >;
  API_ADDRESS_VALIDATION: Call<AddressSearchPayload, AddressSearchResult>;
  API_ADDRESS_VALIDATION_FORMAT: Call<AddressFormatPayload, AddressFormatResult>;

  API_SAVED_PAYMENT: Backend<Nothing, WalletData>;
  ADD_PAYMENT_CARD: Backend<CardAddRequest, WalletData>;
  API_EDIT_SAVED_PAYMENTMETHOD: Backend<CardEditRequest, UpdateCardData>;
  API_SET_DEFAULT_PAYMENTMETHOD: Backend<DefaultCardRequest>;
  DELETE_SAVED_PAYMENT_METHOD: Backend<DeleteCardRequest>;
  STORE_CREDIT_BALANCE_METHOD: KeepsEnvelope<Nothing, ApiResponse<StoreCreditData>>;
  REDEEM_GIFT_CARD_METHOD: KeepsEnvelope<GiftCardRedeemRequest, ApiResponse>;

  GET_ORDER_HISTORY_DATA: Backend<OrderHistoryPayload, OrderHistoryData>;
  GET_STAVIO_ORDER_HISTORY_DATA: Backend<StavioOrderHistoryPayload, OrderHistoryData>;
  GET_ORDER_DETAIL_DATA: Backend<OrderDetailPayload, OrderDetailData>;
  CANCEL_ORDER_DATA: Backend<CancelOrderRequest>;
  PAY_NOW_EMI: Backend<EmiPaymentRequest, PaidInstalmentsData>;
  PAY_ALL_EMI: Backend<EmiPaymentRequest, PaidInstalmentsData>;
  CHANGE_PAYMENT_METHOD: Backend<InstalmentCardRequest>;

  GET_LIVETV_AUCTION: Backend<Nothing, LiveTvData>;
  MESSAGE_TO_HOST: Backend<MessageToHostRequest, MessageData>;
  API_TWENTY_FOUR_HOURS_PRODUCT: Backend<Nothing, RecentlyOnAirHourSlot[]>;
  API_TWENTY_FOUR_ITEMS_FROM_PRODUCT: Backend<Nothing, RecentItemsData>;
  API_LIVETV_ADDTOCART: Backend<LiveTvAddToCartRequest>;
  API_LIVETV_FASTBUY_STATUS: Backend<Nothing, FastBuyStatus>;
  API_LIVETV_FASTBUY_PLACEORDER: Backend<FastBuyOrderRequest, FastBuyOrderData>;

  ZA_PRODUCT_LIST_METHOD: Backend<ListPayload, AuctionListData>;
  ZA_PRODUCT_SEARCH_LIST_METHOD: Backend<ListPayload, AuctionListData>;
  ZA_PLP_BANNER_METHOD: Backend<Nothing, AuctionBannerSlot[]>;
  ZA_PRODUCT_DETAIL_METHOD: Backend<AuctionDetailPayload, AuctionDetailData>;
  ZA_PRODUCT_DETAIL_BID_HISTORY: Backend<AuctionDetailPayload, AuctionDetailData>;
  ZA_BID_NOW_METHOD: Backend<BidRequest, BidOutcome>;
  ZA_MAX_BID_METHOD: Backend<MaxBidRequest, BidOutcome>;
  ZA_BUY_NOW_METHOD: Backend<BuyItNowRequest>;
  ZA_WATCHLIST_METHOD: Backend<PagePayload, WatchlistData>;
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: Backend<ListPayload, FavouritesData>;
  BID_HISTORY_METHOD: Backend<BidHistoryPayload, BidHistoryData>;

  API_GET_AUTOPAY_STATUS: Backend<Nothing, AutoPayStatus>;
  API_AUTOPAY_STATUS_ENABLE_UPDATE: Backend<AutoPayEnableDisableRequest>;
  API_GET_AUTOPAY_COUNT: Backend<Nothing, AuctionCountsData>;
  API_GET_AUTOPAY_BANNER_SLOT: Backend<Nothing, AuctionBannerSlot[]>;
}

export type Payload<F extends Family> = Requests[F]['payload'];
export type Body<F extends Family> = Requests[F]['body'];
export type Result<F extends Family> = Requests[F]['result'];
