/*
 * Describes how order history, cancellation and instalment requests are run. Cancelling is the one
 * entry here with its own recovery, which reads the order again to see whether the change took
 * effect. The two instalment calls take the same settings and share one lane.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { GetOrderDetailsDataAction } from '@/state/actions/orders';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice, shownBy } from './traits';

const instalment = { needsPayload: true, failsWith: 'bareError' } as const;

export const orderWorkers = {
  GET_ORDER_HISTORY_DATA: { ...load, request: APIService.getOrderHistory },
  GET_STAVIO_ORDER_HISTORY_DATA: { ...load, request: APIService.getStavioOrderHistory },
  GET_ORDER_DETAIL_DATA: { ...load, request: APIService.getOrderDetails },
  CANCEL_ORDER_DATA: {
    ...neverTwice,
    request: APIService.cancelOrder,
    // The check is built anew for each request, because reading the order needs the id and code
    // from that request's payload. Only the exact status 'Cancelled' yields the order with the
    // message; any other status yields false.
    recovers: (sent) => {
      const { orderId: id, orderCode: code } = sent.payload;
      return shownBy(
        () => GetOrderDetailsDataAction({ id, code }),
        (current) =>
          current.data?.orderDetail?.status === 'Cancelled' && {
            ...current,
            message: 'Your order has been cancelled.',
          },
      )(sent);
    },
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
