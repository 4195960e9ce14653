import { useRef, useState } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { OrderDetailPayload } from '@/foundation/payloads/orders';
import type {
  EmiPaymentRequest,
  OrderDetail,
  PaidInstalmentsData,
} from '@/foundation/records/orders';
import {
  GetOrderDetailsDataAction,
  PayAllEMIAction,
  PayNowEMIAction,
} from '@/state/actions/orders';
import { useAppDispatch } from '@/state/hooks';
import { usePurchase } from '@/state/usePurchase';
import { showDoubt } from '../changeInDoubt';
import { includesPayment, isSameSchedule, paidMessage, type PaymentOffer } from './schedule';

const LEFT_TOO_SOON = 'You left the page before your payment was sent, so nothing was paid.';

export function useInstalmentPayment({ id, code }: OrderDetailPayload) {
  const dispatch = useAppDispatch();
  // Only a look at the order tells whether there is a doubt.
  const options = { showDoubt: () => {} };
  const payNow = usePurchase(PayNowEMIAction, options);
  const payAll = usePurchase(PayAllEMIAction, options);
  const confirmation = useSheet<PaidInstalmentsData>();
  const [hasPaid, setHasPaid] = useState(false);
  const { run, busy } = useOneAtATime();
  // False also when the route is still focused, but has moved on to another order.
  const isVisible = useRef(false);

  useOnFocus(() => {
    isVisible.current = true;
    return () => {
      isVisible.current = false;
    };
  });

  const read = () => dispatch(GetOrderDetailsDataAction({ id, code }));

  /** Another device may have changed the card, or paid. */
  async function isAsShown(order: OrderDetail) {
    const outcome = await read();
    if ('message' in outcome) showPurchaseMessage(`Nothing was paid. ${outcome.message}`);
    if (outcome.kind !== 'success') return false;
    if (!isVisible.current) {
      showPurchaseMessage(LEFT_TOO_SOON);
      return false;
    }
    const isSame = isSameSchedule(order, outcome.result.data?.orderDetail);
    if (!isSame) showPurchaseMessage(AlertMessage.InstalmentsChanged);
    return isSame;
  }

  async function isPaid(body: EmiPaymentRequest) {
    const outcome = await read();
    return outcome.kind === 'success' && includesPayment(outcome.result.data?.orderDetail, body);
  }

  async function pay({ title, body }: PaymentOffer, order: OrderDetail) {
    if (!(await isAsShown(order))) return;
    const outcome = await (title === 'Pay All' ? payAll : payNow).send(body);
    // Whoever believed that it had failed would pay the next instalment with a second try.
    if (outcome.kind === 'inDoubt') {
      if (await isPaid(body)) showPurchaseMessage(paidMessage({}));
      else showDoubt(outcome.message, (newer) => includesPayment(newer, body));
    }
    if (outcome.kind !== 'placed') return;
    setHasPaid(true);
    if (isVisible.current) confirmation.open(outcome.result.data);
    else showPurchaseMessage(paidMessage(outcome.result.data));
  }

  return {
    /** Pays what `order` shows, or nothing if that has changed. */
    payEMI: (offer: PaymentOffer, order: OrderDetail) =>
      void run(offer.title, () => pay(offer, order)),
    pending: busy,
    /** The receipt has made way for the other instalments. */
    hasJustPaid: hasPaid && !confirmation.isOpen,
    receipt: confirmation.subject,
    closeReceipt: confirmation.close,
  };
}
