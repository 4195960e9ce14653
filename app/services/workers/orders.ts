import { APIService } from '../api/APIService';
import { serverToast, silent, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { neverTwice, purchase } from './traits';

const instalment = { ...purchase, needsPayload: true, failsWith: 'bareError' } as const;

export const orderWorkers = {
  GET_ORDER_HISTORY_DATA: { request: APIService.getOrderHistory },
  GET_STAVIO_ORDER_HISTORY_DATA: { request: APIService.getStavioOrderHistory },
  // The order page shows a failure itself, and a toast would cover its back arrow.
  GET_ORDER_DETAIL_DATA: { request: APIService.getOrderDetails, notify: silent },
  CANCEL_ORDER_DATA: {
    ...neverTwice,
    request: APIService.cancelOrder,
    failsWith: 'bareError',
    notify: serverToast,
  },

  PAY_NOW_EMI: { ...instalment, request: APIService.payNowEMI },
  PAY_ALL_EMI: { ...instalment, request: APIService.payAllEMI, sharesLaneWith: 'PAY_NOW_EMI' },
  CHANGE_PAYMENT_METHOD: {
    request: APIService.changePaymentMethod,
    failsWith: 'bareError',
    notify: snackbar,
  },
} satisfies Partial<Workers>;
