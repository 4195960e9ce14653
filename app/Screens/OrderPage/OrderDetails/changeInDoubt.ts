import { showPurchaseMessage } from '@/foundation/messages/messages';
import type { OrderDetail } from '@/foundation/records/orders';

type Order = Pick<OrderDetail, 'orderId' | 'status' | 'stavioDetails'>;
type Proof = (order: Order) => boolean;

let inDoubt: { isMade: Proof; end: () => void } | undefined;

/** Says that a change could not be confirmed, until an order page reads that it was made. */
export function showDoubt(message: string, isMade: Proof) {
  showPurchaseMessage(message, (end) => {
    const doubt = { isMade, end };
    inDoubt = doubt;
    return () => {
      if (inDoubt === doubt) inDoubt = undefined;
    };
  });
}

export function endDoubtBy(order: Order) {
  if (inDoubt?.isMade(order)) inDoubt.end();
}
