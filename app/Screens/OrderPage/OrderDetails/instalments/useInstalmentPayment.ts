import { useRef } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { OrderDetailPayload } from '@/foundation/payloads/orders';
import type { EmiPaymentRequest, PaidInstalmentsData } from '@/foundation/records/orders';
import {
  GetOrderDetailsDataAction,
  PayAllEMIAction,
  PayNowEMIAction,
} from '@/state/actions/orders';
import { useAppDispatch } from '@/state/hooks';
import { usePurchase } from '@/state/usePurchase';
import { includesPayment, paidMessage, type PaymentOffer } from './schedule';

export function useInstalmentPayment({ id, code }: OrderDetailPayload) {
  const dispatch = useAppDispatch();
  const payNow = usePurchase(PayNowEMIAction);
  const payAll = usePurchase(PayAllEMIAction);
  const confirmation = useSheet<PaidInstalmentsData>();
  // False also when the route is still focused, but has moved on to another order.
  const isVisible = useRef(false);

  useOnFocus(() => {
    isVisible.current = true;
    return () => {
      isVisible.current = false;
    };
  });

  async function isPaid(body: EmiPaymentRequest) {
    const outcome = await dispatch(GetOrderDetailsDataAction({ id, code }));
    return outcome.kind === 'success' && includesPayment(outcome.result.data?.orderDetail, body);
  }

  async function payEMI({ title, body }: PaymentOffer) {
    const outcome = await (title === 'Pay All' ? payAll : payNow).send(body);
    // Whoever believed that it had failed would pay the next instalment with a second try.
    if (outcome.kind === 'inDoubt' && (await isPaid(body))) showPurchaseMessage(paidMessage({}));
    if (outcome.kind !== 'placed') return;
    if (isVisible.current) confirmation.open(outcome.result.data);
    else showPurchaseMessage(paidMessage(outcome.result.data));
  }

  return {
    payEMI,
    pending: payNow.pending || payAll.pending,
    receipt: confirmation.subject,
    closeReceipt: confirmation.close,
  };
}
