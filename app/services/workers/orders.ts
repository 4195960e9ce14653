import { AlertMessage } from '@/foundation/constants/alertMessages';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice } from './traits';

const instalment = { needsPayload: true, failsWith: 'bareError' } as const;

export const orderWorkers = {
  GET_ORDER_HISTORY_DATA: { ...load, request: APIService.getOrderHistory },
  GET_STAVIO_ORDER_HISTORY_DATA: { ...load, request: APIService.getStavioOrderHistory },
  GET_ORDER_DETAIL_DATA: { ...load, request: APIService.getOrderDetails },
  CANCEL_ORDER_DATA: {
    ...neverTwice,
    request: APIService.cancelOrder,
    failsWith: 'bareError',
    isSilent: true,
  },

  PAY_NOW_EMI: { ...instalment, request: APIService.payNowEMI },
  PAY_ALL_EMI: { ...instalment, request: APIService.payAllEMI, sharesLaneWith: 'PAY_NOW_EMI' },
  CHANGE_PAYMENT_METHOD: {
    request: APIService.changePaymentMethod,
    unconfirmed: AlertMessage.CardChangeUnconfirmed,
    failsWith: 'bareError',
  },
} satisfies Partial<Workers>;
