import type { LiveTvData } from '@/foundation/records/liveTv';
import type { Rejection } from '../actionRecords';
import { answerOf, empty, noError, noStatus, tableSlice } from '../tableSlice';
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
  { onLoad: false, error: noError, result: answerOf<'MESSAGE_TO_HOST'>(), status: noStatus },
  {
    MESSAGE_TO_HOST: {
      flag: 'onLoad',
      answer: 'result',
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
    addCartData: answerOf<'API_LIVETV_ADDTOCART'>(),
    addCartDataError: empty<Rejection['error']>(),
    fastBuyStatusData: answerOf<'API_LIVETV_FASTBUY_STATUS'>(),
    fastBuyPlaceOrdereData: answerOf<'API_LIVETV_FASTBUY_PLACEORDER'>(),
    screenType: empty<'RecentlyOnAir'>(),
  },
  {
    API_LIVETV_ADDTOCART: addToCartRow,
    API_LIVETV_FASTBUY_STATUS: { flag: 'onLoad', shared: 'result', answer: 'fastBuyStatusData' },
    API_LIVETV_FASTBUY_PLACEORDER: {
      flag: 'onLoad',
      shared: 'result',
      answer: 'fastBuyPlaceOrdereData',
    },
  },
  {
    API_LIVETV_FASTBUY_PLACE_SCREEN_TYPE_ORDER: ({ payload }) => ({
      screenType: payload,
      onLoad: false,
    }),
  },
);
