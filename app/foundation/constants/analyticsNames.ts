export const APPFirebaseEventNameKeys = {
  liveTVShop24HoursItemsButtonTapped: 'LIVE_TV_SHOP24HOURSITEMS_BUTTON_TAPPED',
  liveTVShopLast25ItemsButtonTapped: 'LIVE_TV_SHOPLAST25ITEMS_BUTTON_TAPPED',
  liveTVButtonTapped: 'LIVE_TV_BUTTON_TAPPED',
  homeWishlistSeeAllButtonTapped: 'HOME_WISHLIST_SEEALL_BUTTON_TAPPED',
  homeCartViewItemsButtonTapped: 'HOME_CART_VIEWITEMS_BUTTON_TAPPED',
  AddToCartButtonTapped: 'ADD_TO_CART_BUTTON_TAPPED',
  fastBuyButtonTapped: 'FAST_BUY_BUTTON_TAPPED',
  addAddressFailed: 'add_address_failed',
  editAddressFailed: 'edit_address_failed',
  deleteAddressFailed: 'delete_address_failed',
  addressListFailed: 'address_list_failed',
  addSavedPaymentFailed: 'add_saved_payment_failed',
  setDefaultAddressFailed: 'set_default_address_failed',
  savedPaymentListFailed: 'saved_payment_list_failed',
  storeCreditCartFailed: 'store_credit_cart_failed',
  loginFailed: 'login_failed',
  registerFailed: 'register_failed',
  addToCart: 'add_to_cart',
  addToCartFailed: 'add_to_cart_failed',
  cartFailed: 'cart_failed',
  applyCouponCartFailed: 'apply_coupon_cart_failed',
  removeCouponCartFailed: 'remove_coupon_cart_failed',
  purchaseFailed: 'purchase_failed',
  zaBidSuccess: 'za_bid_success',
  bannerTracking: 'banner_tracking',
} as const;

export const APPFirebaseEventParametersNameKeys = {} as const;

export const APPFirebaseRemoteConfigNameKeys = {
  isHotJarHidden: 'isHotJarHidden',
} as const;

/** Attribute names of the marketing-cloud profile. */
export const APPSFMCKeys = {
  name: 'MobileName',
  customerNumber: 'CO_ID',
  userID: 'Mobile_UserId',
  device: 'MobileDevice',
  deviceModel: 'MobileDeviceModel',
  channel: 'MobileChannel',
  timeZone: 'MobileTimeZone',
  firstName: 'First_Name',
  lastName: 'Last_Name',
  mobileNumber: 'Mobile_Number',
  emailAddress: 'Email_Address',
  appEnviroment: 'App_Enviroment',
  mobileUserType: 'Mobile_User_Type',
} as const;

export const APPSFMCValues = {
  device: 'Mobile',
  channel: 'iOS',
  iPadDeviceModel: 'iPad',
  iPhoneDeviceModel: 'iPhone',
  appEnviromentDev: 'Dev',
  appEnviromentProd: 'Prod',
  mobileUserTypeGuest: 'Guest',
  mobileUserTypeRegistered: 'Registered',
} as const;

/** User-property names of the session-recording profile. */
export const APPUXCAMKeys = {
  customerNumber: 'Customer Number',
  userID: 'User Id',
  firstName: 'First Name',
  lastName: 'Last Name',
  mobileNumber: 'Mobile Number',
  emailAddress: 'Email Address',
  appEnviroment: 'Enviroment',
  mobileUserType: 'Profile',
} as const;

export const APPUXCAMValues = APPSFMCValues;

/** Attribute names of the engagement service. */
export const APPISKeys = {
  emailAddress: 'email',
  emailAddress2: 'emailAddress',
  customerNumber: 'customerId',
  deviceID: 'deviceID',
} as const;

/** Event names of the engagement service. */
export const APPISValues = {
  viewedHomePage: 'Viewed Home',
  viewedLiveTVPage: 'Viewed WebTv',
  viewedCategoryPage: 'Viewed Category Page',
} as const;
