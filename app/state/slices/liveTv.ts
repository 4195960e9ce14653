import type { LiveTvData } from '@/foundation/records/liveTv';
import type { Rejection } from '../actionRecords';
import { resultOf, empty, noError, noStatus, tableSlice } from '../tableSlice';
import { addToCartRow } from './addToCartRow';

export const LiveTvAuctionReducer = tableSlice(
  { onLoad: false, error: noError, result: empty<LiveTvData>() },
  {
    GET_LIVETV_AUCTION: {
      flag: 'onLoad',
      error: 'error',
      LOAD: { result: null },
      SUCCESS: ({ result }) => ({ result: result?.data }),
      FAIL: { result: null },
      CLEAR: { result: null },
    },
  },
);

export const MessageToHostReducer = tableSlice(
  { onLoad: false, error: noError, result: resultOf<'MESSAGE_TO_HOST'>(), status: noStatus },
  {
    MESSAGE_TO_HOST: {
      flag: 'onLoad',
      result: 'result',
      status: 'status',
      error: 'error',
      FAIL: { error: null },
    },
  },
);

export const LiveTVProductReducer = tableSlice(
  {
    onLoad: false,
    result: empty<unknown>(),
    status: noStatus,
    addCartData: resultOf<'API_LIVETV_ADDTOCART'>(),
    addCartDataError: empty<Rejection['error']>(),
    fastBuyStatusData: resultOf<'API_LIVETV_FASTBUY_STATUS'>(),
    fastBuyPlaceOrdereData: resultOf<'API_LIVETV_FASTBUY_PLACEORDER'>(),
    screenType: empty<'RecentlyOnAir'>(),
  },
  {
    API_LIVETV_ADDTOCART: addToCartRow,
    API_LIVETV_FASTBUY_STATUS: { flag: 'onLoad', shared: 'result', result: 'fastBuyStatusData' },
    API_LIVETV_FASTBUY_PLACEORDER: {
      flag: 'onLoad',
      shared: 'result',
      result: 'fastBuyPlaceOrdereData',
    },
  },
  {
    API_LIVETV_FASTBUY_PLACE_SCREEN_TYPE_ORDER: ({ payload }) => ({
      screenType: payload,
      onLoad: false,
    }),
  },
);
