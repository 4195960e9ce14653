import { clear, load, marker } from '../actionRecords';

export const GetLiveTvAuctionAction = load('GET_LIVETV_AUCTION');
export const GetLiveTvAuctionClearAction = clear('GET_LIVETV_AUCTION');
export const MessageToHostAPIAction = load('MESSAGE_TO_HOST');
export const MessageToHostAPIClearAction = clear('MESSAGE_TO_HOST');

/** For recently aired items: the product creators' names, with action types of their own. */
export const LiveTVProductActions = {
  ProductAddToCartAction: load('API_LIVETV_ADDTOCART'),
  ProductAddToCartDataClearAction: clear('API_LIVETV_ADDTOCART'),
  FastBuyStatusGetAction: load('API_LIVETV_FASTBUY_STATUS'),
  FastBuyStatusGetClearAction: clear('API_LIVETV_FASTBUY_STATUS'),
  FastBuyPlaceOrderAction: load('API_LIVETV_FASTBUY_PLACEORDER'),
  FastBuyPlaceOrderClearAction: clear('API_LIVETV_FASTBUY_PLACEORDER'),
  FastBuyPlaceOrderScreenTypeAction: marker<'RecentlyOnAir'>(
    'API_LIVETV_FASTBUY_PLACE_SCREEN_TYPE_ORDER',
  ),
};
