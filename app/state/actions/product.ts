import { clear, load, marker } from '../actionRecords';

export const ProductCategoryAPIAction = load('API_PRODUCT_CATEGORY');
export const ProductCategoryDataClearAction = clear('API_PRODUCT_CATEGORY');
export const ProductListAPIAction = load('API_PRODUCT_LIST');
export const ProductListDataClearAction = clear('API_PRODUCT_LIST');

export const ProductDetailAPIAction = load('API_PRODUCT_DETAIL');
export const ProductDetailDataClearAction = clear('API_PRODUCT_DETAIL');
/** The detail of one item of a "Buy More, Save More" set. */
export const ProductDetailBMSMAPIAction = load('API_BMSM_PRODUCT_DETAIL');
export const ProductDetailBMSMDataClearAction = clear('API_BMSM_PRODUCT_DETAIL');
export const ProductDetailDataDiscountExtraAction = load('API_PRODUCT_DETAIL_DISCOUNT_EXTRA');
export const NotifyProductDataAction = load('API_PRODUCT_NOTIFYME');
export const NotifyProductDataClearAction = clear('API_PRODUCT_NOTIFYME');

export const ProductGetWishlistAPIAction = load('API_GET_WISHLIST');
export const ProductGetWishlistDataClearAction = clear('API_GET_WISHLIST');
export const ProductAddWishlistAPIAction = load('API_PRODUCT_ADDTOWISHLIST');
export const ProductAddWishlistDataClearAction = clear('API_PRODUCT_ADDTOWISHLIST');
export const ProductRemoveWishlistAPIAction = load('API_PRODUCT_REMOVE_WISHLIST');
export const ProductRemoveWishlistDataClearAction = clear('API_PRODUCT_REMOVE_WISHLIST');

export const ProductAddToCartAction = load('API_PRODUCT_ADDTOCART');
export const ProductAddToCartDataClearAction = clear('API_PRODUCT_ADDTOCART');
export const ProductMoveToCartAction = load('API_PRODUCT_MOVETOCART');
export const ProductMoveToCartDataClearAction = clear('API_PRODUCT_MOVETOCART');

export const TwentyFourHoursAction = load('API_TWENTY_FOUR_HOURS_PRODUCT');
export const TwentyFourItemsAction = load('API_TWENTY_FOUR_ITEMS_FROM_PRODUCT');

export type FastBuyScreen = 'PDPSCREEN' | 'HOMEPAGESCREEN' | 'LIVETVSCREEN';

export const FastBuyStatusGetAction = load('API_FAST_BUY_STATUS');
export const FastBuyStatusGetClearAction = clear('API_FAST_BUY_STATUS');
export const FastBuyEnableAction = load('API_FAST_BUY_ENABLE');
export const FastBuyEnableClearAction = clear('API_FAST_BUY_ENABLE');
export const FastBuyPlaceOrderAction = load('API_FAST_BUY_PLACE_ORDER');
export const FastBuyPlaceOrderClearAction = clear('API_FAST_BUY_PLACE_ORDER');
export const FastBuyPlaceOrderScreenTypeAction = marker<FastBuyScreen>(
  'API_FAST_BUY_PLACE_SCREEN_TYPE_ORDER',
);
