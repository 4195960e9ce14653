import { useRef } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { PaidInstalmentsData } from '@/foundation/records/orders';
import { PayAllEMIAction, PayNowEMIAction } from '@/state/actions/orders';
import { usePurchase } from '@/state/usePurchase';
import { paidMessage, type PaymentOffer } from './schedule';

export function useInstalmentPayment() {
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

  async function payEMI({ title, body }: PaymentOffer) {
    const outcome = await (title === 'Pay All' ? payAll : payNow).send(body);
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
