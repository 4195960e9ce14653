import { APIService } from '../api/APIService';
import { snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { neverTwice } from './traits';

const instalment = { ...neverTwice, needsPayload: true, failsWith: 'a bare ERROR' } as const;

export const orderWorkers = {
  GET_ORDER_HISTORY_DATA: { ask: APIService.getOrderHistory },
  GET_STAVIO_ORDER_HISTORY_DATA: { ask: APIService.getStavioOrderHistory },
  GET_ORDER_DETAIL_DATA: { ask: APIService.getOrderDetails },
  CANCEL_ORDER_DATA: { ask: APIService.cancelOrder, failsWith: 'a bare ERROR' },

  PAY_NOW_EMI: { ...instalment, ask: APIService.payNowEMI },
  PAY_ALL_EMI: { ...instalment, ask: APIService.payAllEMI, sharesLaneWith: 'PAY_NOW_EMI' },
  CHANGE_PAYMENT_METHOD: {
    ask: APIService.changePaymentMethod,
    failsWith: 'a bare ERROR',
    tell: snackbar,
  },
} satisfies Partial<Workers>;
