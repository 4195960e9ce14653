/*
 * Every action type of the client. A request is a family of types, one per phase:
 * LOAD starts it, SUCCESS, FAIL or ERROR ends it, and CLEAR or RESET discards its result.
 */

const plainFamilies = [
  // Sign-in and account
  'API_LOGIN',
  'API_REGISTER',
  'API_CHANGE_PIN_PASSWORD',
  'API_LOGOUT',
  'API_DELETE_ACCOUNT',
  'GET_PROFILE_DATA',
  'EDIT_PROFILE_DATA',
  'GET_NOTIFICATION_LIST',
  'ENABLE_NOTIFICATION',
  'DISABLE_NOTIFICATION',
  // Start, home and personalisation
  'API_GET_CONFIG_CHECK_UPDATE',
  'API_HOME',
  'API_HOME_RESOURCES',
  'API_DY_CUSTOM_CODE',
  'API_DY_CUSTOM_CODE_PROMOTION_BAR',
  'API_DY_PAGE_VIEW',
  'API_DY_COLLECT_EVENT',
  'API_DY_ENGAGEMENT',
  // Recently on air
  'API_TWENTY_FOUR_HOURS_PRODUCT',
  'API_TWENTY_FOUR_ITEMS_FROM_PRODUCT',
  // Reviews and questions
  'API_YOTPO_REVIEW_VOTE_UP',
  'API_YOTPO_REVIEW_VOTE_DOWN',
  'API_YOTPO_REVIEW_FLAG',
  'API_YOTPO_QNA_LIST',
  'API_YOTPO_QNA_VOTE_UP',
  'API_YOTPO_QNA_VOTE_DOWN',
  'API_YOTPO_OAUTH_TOKEN',
  'API_TURNTO_REVIEW_LIST',
  'API_TURNTO_REVIEW_VOTE_UP',
  'API_TURNTO_REVIEW_VOTE_DOWN',
  'API_TURNTO_REVIEW_FLAG',
  // Carts
  'API_CART_REMOVE_PRODUCT',
  'API_CART_SAVE_FOR_LATER',
  'API_CART_UPDATE',
  'API_MOVE_CART_FROM_SAVE_FOR_LATER',
  'API_MOVE_WISHLIST_FROM_SAVE_FOR_LATER',
  'API_CART_ADDRESS',
  'GET_AUCTION_CART_LIST',
  // Addresses, cards and credit
  'ADD_NEW_ADDRESS',
  'EDIT_ADDRESS',
  'DELETE_ADDRESS',
  'API_ADDRESS_VALIDATION',
  'API_ADDRESS_VALIDATION_FORMAT',
  'API_SAVED_PAYMENT',
  'ADD_PAYMENT_CARD',
  'DELETE_SAVED_PAYMENT_METHOD',
  'STORE_CREDIT_BALANCE_METHOD',
  // Orders
  'GET_ORDER_DETAIL_DATA',
  'PAY_NOW_EMI',
  'PAY_ALL_EMI',
  // Auctions
  'ZA_PRODUCT_LIST_METHOD',
  'ZA_PRODUCT_DETAIL_BID_HISTORY',
  'ZA_PLP_BANNER_METHOD',
  'ZA_FAVOURITES_PRODUCT_LIST_METHOD',
  'BID_HISTORY_METHOD',
] as const;

const familiesWithClear = [
  // Account
  'OTP_REQUEST_METHOD',
  'OTP_REQUEST_METHOD_RESEND',
  'OTP_VERIFY_METHOD',
  'SUBMIT_FEEDBACKS',
  // Catalogue, wishlist and Fast Buy
  'API_PRODUCT_CATEGORY',
  'API_PRODUCT_LIST',
  'API_PRODUCT_DETAIL',
  'API_BMSM_PRODUCT_DETAIL',
  'API_PRODUCT_DETAIL_DISCOUNT_EXTRA',
  'API_PRODUCT_NOTIFYME',
  'API_GET_WISHLIST',
  'API_PRODUCT_ADDTOWISHLIST',
  'API_PRODUCT_REMOVE_WISHLIST',
  'API_PRODUCT_ADDTOCART',
  'API_PRODUCT_MOVETOCART',
  'API_FAST_BUY_STATUS',
  'API_FAST_BUY_ENABLE',
  'API_FAST_BUY_PLACE_ORDER',
  // Reviews and questions
  'API_YOTPO_REVIEW_LIST',
  'API_YOTPO_WRITE_REVIEW',
  'API_YOTPO_WRITE_QUESTION',
  'API_TURNTO_WRITE_REVIEW',
  // Carts and checkout
  'API_CART',
  'API_CART_UPDATE_SHIPPING_METHOD',
  'API_CART_APPLY_COUPON',
  'API_CART_REMOVE_COUPON',
  'API_CART_STORE_CREDIT',
  'API_CART_STORE_CREDIT_FOR_ZA',
  'API_CART_PLACE_ORDER',
  'API_AUCTION_CART_PLACE_ORDER',
  'API_GUEST_CHECKOUT_EMAIL',
  'SAVE_GIFT_MESSAGE',
  // Addresses, cards and credit
  'API_ADDRESS',
  'API_SET_DEFAULT_ADDRESS',
  'API_SET_DEFAULT_PAYMENTMETHOD',
  'API_EDIT_SAVED_PAYMENTMETHOD',
  'REDEEM_GIFT_CARD_METHOD',
  // Orders
  'GET_ORDER_HISTORY_DATA',
  'GET_STAVIO_ORDER_HISTORY_DATA',
  'CANCEL_ORDER_DATA',
  'CHANGE_PAYMENT_METHOD',
  // Live TV
  'GET_LIVETV_AUCTION',
  'MESSAGE_TO_HOST',
  'API_LIVETV_ADDTOCART',
  'API_LIVETV_FASTBUY_STATUS',
  'API_LIVETV_FASTBUY_PLACEORDER',
  // Auctions and Auto Pay
  'ZA_PRODUCT_SEARCH_LIST_METHOD',
  'ZA_PRODUCT_DETAIL_METHOD',
  'ZA_BID_NOW_METHOD',
  'ZA_MAX_BID_METHOD',
  'ZA_BUY_NOW_METHOD',
  'ZA_WATCHLIST_METHOD',
  'API_GET_AUTOPAY_STATUS',
  'API_AUTOPAY_STATUS_ENABLE_UPDATE',
  'API_GET_AUTOPAY_COUNT',
  'API_GET_AUTOPAY_BANNER_SLOT',
] as const;

const familiesWithReset = [
  'API_FORGOT_PASSWORD',
  'API_RESET_PASSWORD',
  'SUGGEST_SEARCH',
  'AUCTION_SUGGEST_SEARCH',
] as const;

const singles = [
  'USER_LOGOUT',
  'API_RESET_LOGIN',
  'API_SCREEN_TYPE_LOGIN',
  'API_CLEAR_ALL_REDUCER_DATA',
  'API_CLEAR_DELETEACCOUNT_REDUCER_DATA',
  'API_FAST_BUY_PLACE_SCREEN_TYPE_ORDER',
  'API_LIVETV_FASTBUY_PLACE_SCREEN_TYPE_ORDER',
  'API_CART_SAVE_FOR_LATER',
  'SET_LANGUAGE_LOCALIZATION',
  'UNDER_MAINTENANCE',
  'HOTJAR_MODAL_RESET',
  'CHECK_APP_SHORTCUT_BACK_NAVIGATION',
  'CHECK_INTERNET_AVAILABLE_VALUE',
  'REMOVE_INTNET_AVAILABLE_VALUE',
] as const;

const requestPhases = ['LOAD', 'SUCCESS', 'FAIL', 'ERROR'] as const;

export const families = [...plainFamilies, ...familiesWithClear, ...familiesWithReset];

export type Family = (typeof families)[number];
export type FamilyWithClear = (typeof familiesWithClear)[number];
export type FamilyWithReset = (typeof familiesWithReset)[number];
export type Single = (typeof singles)[number];
export type Phase = (typeof requestPhases)[number] | 'CLEAR' | 'RESET';

/** The phase is the suffix, but precedes "_FOR_ZA": `API_CART_STORE_CREDIT_LOAD_FOR_ZA`. */
export type TypeOf<F extends Family, P extends Phase> = F extends `${infer Stem}_FOR_ZA`
  ? `${Stem}_${P}_FOR_ZA`
  : `${F}_${P}`;

export type ActionType =
  | TypeOf<Family, (typeof requestPhases)[number]>
  | TypeOf<FamilyWithClear, 'CLEAR'>
  | TypeOf<FamilyWithReset, 'RESET'>
  | Single;

export function typeOf<F extends Family, P extends Phase>(family: F, phase: P) {
  return family.replace(/(_FOR_ZA)?$/, `_${phase}$1`) as TypeOf<F, P>;
}

const types = [
  ...families.flatMap((family) => requestPhases.map((phase) => typeOf(family, phase))),
  ...familiesWithClear.map((family) => typeOf(family, 'CLEAR')),
  ...familiesWithReset.map((family) => typeOf(family, 'RESET')),
  ...singles,
];

export const APIContants = Object.fromEntries(types.map((type) => [type, type])) as {
  readonly [Type in ActionType]: Type;
};
