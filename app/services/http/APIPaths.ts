/** Each path is sent exactly as written here, with or without its leading "/". */
export const APIPaths = {
  // Sign-in, profile and app configuration
  LOGIN: '/api/v1/auth/login',
  REGISTER: 'api/v1/auth/register',
  Change_Pin_Password: '/api/v1/auth/changePassword',
  Forgot_Password: 'api/v1/auth/forgotPassword',
  RESET_PASSWORD: 'api/v1/auth/resetPassword',
  Logout_User: 'api/v1/auth/logout',
  REFRESH_TOKEN_API: 'api/v1/auth/refreshToken',
  OTP_REQUEST_MFA_METHOD: '/api/v1/mfa/request',
  OTP_VERIFY_MFA_METHOD: '/api/v1/mfa/verify',
  FAST_BUY_STATUS_GET: '/api/v1/profile/fastbuy',
  FAST_BUY_ENABLE: '/api/v1/profile/fastbuy',
  API_CHECK_APP_AVAILABLE_UPDATE: '/api/v1/config',
  PROFILE_GET: '/api/v1/profile/get',
  PROFILE_UPDATE: '/api/v1/profile/update',
  ACCOUNT_DELETE: '/api/v1/account/accountDelete',
  NOTIFICATION_LIST: '/api/v1/notification/get',
  NOTIFICATION_TYPE: '/api/v1/notification/type',
  FEEDBACK: '/api/v1/feedback',
  REMOTE_LOG: '/api/v1/config/mobile/logs',

  // Home, catalogue, search and live TV
  HOME_API: '/api/v1/home',
  HOME_RESOURCES_API: '/api/v1/home/resources',
  PRODUCT_CATEGORY: '/api/v1/product/categories',
  PRODUCT_LIST: '/api/v1/product/list',
  PRODUCT_DETAIL: '/api/v1/product/detail/{id}',
  PRODUCTSET_DISCOUNT_EXTRAOFF_PERCENTAGE: '/api/v1/product/productSetDiscount',
  PRODUCT_NOTIFYME: '/api/v1/product/notifyme',
  SUGGEST_SEARCH_API: '/api/v1/search/suggestions',
  LIVE_TV_ON_AIR: '/api/v1/livetv/liveAuction',
  TWENTY_FOUR_HOURS_PRODUCT: '/api/v1/livetv/hourly/24?mergeData=true',
  TWENTY_FOUR_ITEMS_PRODUCT: '/api/v1/livetv/products?mergeData=true',
  MESSAGE_TO_HOST: 'api/v1/comment/postMessageToHost',

  // Wishlist
  PRODUCT_GET_WISHLIST: '/api/v1/wishlist/get',
  PRODUCT_ADDTOWISHLIST: '/api/v1/wishlist/add',
  PRODUCT_REMOVE_WISHLIST: '/api/v1/wishlist/remove',
  CART_MOVETOWISHLIST_SAVETOLATER: 'api/v1/wishlist/moveToWishlistFromSaveForLater',

  // Cart and checkout
  CART: 'api/v1/cart',
  PRODUCT_ADDTOCART: '/api/v1/cart/add',
  PRODUCT_MOVETOCART: '/api/v1/cart/moveToCartFromWishlist',
  CART_REMOVE_PRODUCT: 'api/v1/cart/remove',
  CART_UPDATE: 'api/v1/cart/update',
  CART_UPDATE_SHIPPING_METHOD: 'api/v1/cart/update/method/shipping',
  CART_APPLY_COUPON: 'api/v1/cart/coupon',
  CART_REMOVE_COUPON: 'api/v1/cart/coupon',
  CART_STORE_CREDIT: 'api/v1/cart/credit',
  CART_GET_SAVE_FOR_LATER: 'api/v1/cart/getSaveForLater',
  CART_MOVETOCART_SAVETOLATER: 'api/v1/cart/moveToCartFromSaveForLater',
  API_SAVE_GIFT_MESSAGE: '/api/v1/cart/saveGiftMessage',
  CART_ADDRESS_LIST: 'api/v1/address',
  CART_PLACE_ORDER: 'api/v1/placeorder',
  GUEST_CHECKOUT_EMAIL: '/api/v1/placeorder/update/customer',
  FAST_BUY_PLACE_ORDER: '/api/v1/placeorder/fastbuy',
  PAYPAL_CREATE_ORDER: '/api/v1/placeorder/paypal/createOrder',

  // Addresses, saved cards, gift cards and store credit
  ADDRESS_LIST: 'api/v1/address',
  ADDRESS: '/api/v1/address',
  SET_DEFAULT_ADDRESS: '/api/v1/address/default',
  SAVED_PAYMENT_LIST: 'api/v1/wallet/list',
  ADD_PAYMENT_CARD: '/api/v1/wallet/add',
  SET_DEFAULT_PAYMENT: '/api/v1/wallet/setDefault',
  EDIT_SAVED_PAYMENT_METHOD: '/api/v1/wallet/update',
  DELETE_SAVED_PAYMENT_METHOD: '/api/v1/wallet/delete',
  REDEEM_GIFT_CARD_METHOD: '/api/v1/credits/redeem',
  STORE_CREDIT_BALANCE_METHOD: '/api/v1/credits',

  // Orders and instalments
  ORDER_LIST: '/api/v1/order',
  ORDER_DETAIL: '/api/v1/order/detail',
  ORDER_CANCEL: '/api/v1/order/cancel',
  STAVIO_PAY: '/api/v1/stavio/emi',
  STAVIO_CARD_UPDATE: '/api/v1/stavio/cardUpdate',

  // Auctions and Auto Pay
  ZA_PRODUCT_LIST_METHOD: '/api/v1/auction/list',
  ZA_PRODUCT_DETAIL_METHOD: '/api/v1/auction/detail/',
  ZA_BID_NOW_METHOD: '/api/v1/bid',
  ZA_MAX_BID_METHOD: '/api/v1/bid/maxBid',
  ZA_BUY_NOW_METHOD: '/api/v1/bid/buyNow',
  ZA_BID_HISTORY_METHOD: '/api/v1/bid/history',
  ZA_WATCHLIST_METHOD: '/api/v1/watchlist',
  ZA_FAVOURITES_PRODUCT_LIST_METHOD: '/api/v1/favourites',
  // The back end tells these two apart by the capital P.
  AUTOPAY_STATUS_GET_METHOD: '/api/v1/autopay',
  AUTOPAY_STATUS_ENABLE_UPDATE: '/api/v1/autoPay',
  AUTOPAY_COUNT_GET_METHOD: '/api/v1/bid/allCount',
  AUTOPAY_BANNERS_SLOT_GET: '/api/v1/auction/banner',

  // Personalisation service
  DY_CHOOSE: 'serve/user/choose',
  DY_COLLECT_EVENT: 'collect/user/event',
  DY_ENGAGEMENT: 'collect/user/engagement',

  // Address validation service
  APERTURE_ADDRESS_VALIDATION: '/address/search/v1',
  APERTURE_ADDRESS_VALIDATION_FORMAT: '/address/format/v1/',

  // TurnTo review service
  TURNTO_REVIEW_LIST: '/reviews',
  TURNTO_WRITE_REVIEW: '/reviews',
  TURNTO_REVIEW_VOTE_UP: '/reviews/{id}/voteup',
  TURNTO_REVIEW_VOTE_DOWN: '/reviews/{id}/votedown',
  TURNTO_REVIEW_FLAG: '/reviews/{id}/flag',

  // Yotpo review and question service
  YOTPO_REVIEW_LIST: '/v1/widget/{app_key}/products/{id}/reviews.json',
  YOTPO_WRITE_REVIEW: '/v1/widget/reviews',
  YOTPO_REVIEW_VOTE_UP: '/reviews/{id}/vote/up',
  YOTPO_REVIEW_VOTE_DOWN: '/reviews/{id}/vote/down',
  YOTPO_REVIEW_FLAG: '/reviews/{id}/flag',
  YOTPO_QNA_LIST: '/products/{app_key}/{sku}/questions',
  YOTPO_QNA_VOTE_UP: '/answers/{answer_id}/vote/up',
  YOTPO_QNA_VOTE_DOWN: '/answers/{answer_id}/vote/down',
  YOTPO_OAUTH_TOKEN: '/oauth/token',
  YOTPO_WRITE_QUESTION: '/questions?utoken={utoken}',
} as const;
