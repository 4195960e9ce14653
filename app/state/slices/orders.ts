import { resultOf, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const usual = { flag: 'onLoad', result: 'result', error: 'error' } as const;

export const GetOrderHistoryDataReducer = tableSlice(
  {
    onLoad: false,
    error: noError,
    result: resultOf<'GET_ORDER_HISTORY_DATA' | 'GET_ORDER_DETAIL_DATA'>(),
    stavioData: resultOf<'GET_STAVIO_ORDER_HISTORY_DATA'>(),
  },
  {
    GET_ORDER_HISTORY_DATA: usual,
    GET_ORDER_DETAIL_DATA: usual,
    GET_STAVIO_ORDER_HISTORY_DATA: {
      ...usual,
      SUCCESS: ({ result }) => ({ stavioData: result, result: KEPT }),
    },
  },
);

export const CancelOrderDataReducer = tableSlice(
  { onLoad: false, error: noError, result: resultOf<'CANCEL_ORDER_DATA'>(), status: noStatus },
  {
    CANCEL_ORDER_DATA: {
      ...usual,
      status: 'status',
      FAIL: { status: null },
      ERROR: { status: null },
      CLEAR: { status: null },
    },
  },
);

export const ChangePaymentMethodReducer = tableSlice(
  { onLoad: false, error: noError, result: resultOf<'CHANGE_PAYMENT_METHOD'>() },
  { CHANGE_PAYMENT_METHOD: usual },
);

export const PayNowAndPayAllEMIReducer = tableSlice(
  { onLoad: false, error: noError, result: resultOf<'PAY_NOW_EMI'>(), status: noStatus },
  { PAY_NOW_EMI: { ...usual, status: 'status' }, PAY_ALL_EMI: usual },
);
