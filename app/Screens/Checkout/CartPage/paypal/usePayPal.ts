import { useRef, useState } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showSnackbar } from '@/foundation/messages/messages';
import { plainAmount } from '@/foundation/money';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { Amount } from '@/foundation/records/common';
import { useOnSignOut } from '@/state/listening';
import { PayPalMethod } from './PayPalMethod';
import { decisionAt, payPalOrderOf } from './payPalRules';

export type PayPal = ReturnType<typeof usePayPal>;

/** The two tokens with which an order is placed. */
export interface PayPalApproval {
  orderId: string;
  authToken?: string;
}

interface Attempt {
  order?: ReturnType<typeof payPalOrderOf>;
}

/** Creates a PayPal order and has the shopper approve it in `PayPalApprovalView`. */
export function usePayPal() {
  const [attempt, setAttempt] = useState<Attempt>();
  const resolveAttempt = useRef<(approval?: PayPalApproval) => void>(undefined);

  function end(approval?: PayPalApproval) {
    resolveAttempt.current?.(approval);
    resolveAttempt.current = undefined;
    setAttempt(undefined);
  }

  // The amount may have changed by the time the shopper is back.
  useOnFocus(() => () => end());
  useOnSignOut(() => end());

  async function createOrder(total: Amount | undefined) {
    const own = resolveAttempt.current;
    const order = payPalOrderOf(await PayPalMethod.createOrderMW(plainAmount(total)));
    if (resolveAttempt.current !== own) return;
    if (order) return setAttempt({ order });
    showSnackbar(AlertMessage.ServiceOff);
    end();
  }

  /**
   * Resolves with `undefined` when the shopper cancels or leaves, when the order call fails (which
   * is shown here), and at once while another attempt is running.
   */
  function requestApproval(total: Amount | undefined) {
    return new Promise<PayPalApproval | undefined>((resolve) => {
      if (resolveAttempt.current) return resolve(undefined);
      resolveAttempt.current = resolve;
      setAttempt({});
      void createOrder(total);
    });
  }

  function onUrlChange(url: string) {
    const decision = decisionAt(url);
    if (decision?.kind === 'cancelled') end();
    if (decision?.kind === 'approved') {
      end({ orderId: decision.orderId, authToken: attempt?.order?.authToken });
    }
  }

  return {
    requestApproval,
    /** From the order call until the approval view has closed. */
    pending: attempt !== undefined,
    approvalUrl: attempt?.order?.approvalUrl,
    onUrlChange,
    close: () => end(),
  };
}
