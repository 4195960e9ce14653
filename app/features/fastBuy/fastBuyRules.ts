import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showAmount, toCents } from '@/foundation/money';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { Amount } from '@/foundation/records/common';
import type { FastBuyOrderRequest } from '@/foundation/records/fastBuy';
import { ResultCode } from '@/foundation/resultEnvelope';
import type { Outcome } from '@/state/outcome';

/** What one tap buys, with the figures that were on show at that moment. */
export interface FastBuyItem {
  order: Omit<FastBuyOrderRequest, 'isStavio' | 'signifydFingerprint'>;
  price?: Amount | null;
  stavio?: { count?: number | string | null; price?: Amount | null } | null;
}

export type PaymentChoice = 'singlePay' | 'stavio';

export const asksHowToPay = ({ stavio }: FastBuyItem) => Number(stavio?.count) > 0;

export const singlePayLabel = ({ price }: FastBuyItem) =>
  `1 Payment of ${showAmount(price) || '$'}`;

/** "4 X $17.50", or nothing where the plan lacks a count or an amount. */
export const stavioLabel = (item: FastBuyItem) =>
  asksHowToPay(item) && toCents(item.stavio?.price) > 0
    ? `${item.stavio?.count} X ${showAmount(item.stavio?.price)}`
    : undefined;

/** The order that was placed, or else what is left to tell the shopper. */
export function readOrderOutcome(
  outcome: Outcome<'API_FAST_BUY_PLACE_ORDER' | 'API_LIVETV_FASTBUY_PLACEORDER'>,
): { order?: PlacedOrder; problem?: string } {
  // Cut off by a sign-out, or turned away while an earlier order is still under way.
  if (outcome.kind === 'dropped') return { problem: AlertMessage.OrderUnconfirmed };
  if (outcome.kind === 'failure') {
    // The worker has told of every other failure.
    return outcome.status === ResultCode.noContent ? { problem: AlertMessage.ServiceOff } : {};
  }
  const data = outcome.result?.data;
  if (Object.keys(data ?? {}).length > 0) return { order: data as PlacedOrder };
  return { problem: outcome.result?.message || 'Something went wrong' };
}

export const placedMessage = ({ orderNumber }: PlacedOrder) =>
  orderNumber ? `Your order ${orderNumber} has been placed.` : 'Your order has been placed.';
