import { useEffect } from 'react';
import { leadToTitle } from '@/components/basics/PageTitle';
import { messageOf } from '@/foundation/messageOf';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import type { OrderDetail } from '@/foundation/records/orders';
import { CancelOrderDataAction, CancelOrderDataActionClear } from '@/state/actions/orders';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Outcome } from '@/state/outcome';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';
import { showDoubt } from './changeInDoubt';
import { useCardChange } from './instalments/useCardChange';
import { useInstalmentPayment } from './instalments/useInstalmentPayment';
import { cancelRequest } from './orderFacts';
import { useOrder } from './useOrder';

/** From the store, because a page that has since been closed may have sent the change. */
const isChangingOrder = (state: RootState) =>
  state.CancelOrderDataReducer.onLoad ||
  state.PayNowAndPayAllEMIReducer.onLoad ||
  state.ChangePaymentMethodReducer.onLoad;

const UNCONFIRMED =
  "We couldn't confirm this cancellation. Please check your orders before you try again.";

function showOutcome(outcome: Outcome<'CANCEL_ORDER_DATA'>, shown: OrderDetail | undefined) {
  if (outcome.kind === 'dropped' && outcome.wasIgnored) return;
  const message = outcome.kind === 'success' ? messageOf(outcome.result) : undefined;
  if (outcome.kind === 'refused') showPurchaseMessage(outcome.message);
  else if (message) showPurchaseMessage(message);
  // Without a response, or cut off by the end of the session, it may have worked.
  else if (outcome.kind !== 'success' && shown?.status !== 'Cancelled') {
    showDoubt(
      UNCONFIRMED,
      ({ orderId, status }) => orderId === shown?.orderId && status === 'Cancelled',
    );
  }
}

/** An order and the changes that a customer can make to it, one at a time. */
export function useOrderPage(params: OrderDetailsParams) {
  const dispatch = useAppDispatch();
  const payment = useInstalmentPayment(params);
  const cancellation = useRequest(CancelOrderDataAction, {
    onSettled: (outcome) => {
      showOutcome(outcome, order);
      dispatch(CancelOrderDataActionClear());
    },
  });
  // "Cancel Order" is about to go.
  useEffect(() => {
    if (cancellation.result) leadToTitle();
  }, [cancellation.result]);
  const isChanging = useAppSelector(isChangingOrder) || payment.pending;
  const { order, state, isUpToDate, reload } = useOrder(params, isChanging);
  const card = useCardChange(params, isUpToDate ? order : undefined);

  return {
    // In another time zone than the shop's, the record's own date can be a day off that in the list.
    order: order && { ...order, date: params.orderDate ?? order.date },
    state,
    reload,
    payment,
    card,
    canChange: isUpToDate && !card.isPicked,
    isCancelling: cancellation.pending,
    cancel(reasonText: string) {
      if (order) void cancellation.send(cancelRequest(order, reasonText));
    },
  };
}
