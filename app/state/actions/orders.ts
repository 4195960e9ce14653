import { clear, load } from '../actionRecords';

export const GetOrderHistoryDataAction = load('GET_ORDER_HISTORY_DATA');
export const ClearOrderHistoryDataAction = clear('GET_ORDER_HISTORY_DATA');
export const GetStavioOrderHistoryDataAction = load('GET_STAVIO_ORDER_HISTORY_DATA');
export const ClearStavioOrderHistoryDataAction = clear('GET_STAVIO_ORDER_HISTORY_DATA');
export const GetOrderDetailsDataAction = load('GET_ORDER_DETAIL_DATA');
export const CancelOrderDataAction = load('CANCEL_ORDER_DATA');
export const CancelOrderDataActionClear = clear('CANCEL_ORDER_DATA');

export const PayNowEMIAction = load('PAY_NOW_EMI');
export const PayAllEMIAction = load('PAY_ALL_EMI');
export const ChangePaymentMethodAction = load('CHANGE_PAYMENT_METHOD');
export const ChangePaymentMethodClearAction = clear('CHANGE_PAYMENT_METHOD');
