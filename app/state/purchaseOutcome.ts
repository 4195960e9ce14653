import { AlertMessage } from '@/foundation/constants/alertMessages';
import { messageOf } from '@/foundation/messageOf';
import type { ApiResponse, EmptyRecord } from '@/foundation/records/common';
import type { Family } from './actionTypes';
import type { Outcome } from './outcome';
import type { Result } from './requests';

type Fields = Record<string, unknown>;

const isOrder = ({ orderNumber }: Fields) => Boolean(orderNumber);
const isPayment = ({ salesOrderCode, TodaysPayment, emiNo, paidAmount }: Fields) =>
  [salesOrderCode, TodaysPayment, emiNo, paidAmount].some(Boolean);

/** Every request that spends money, and how its `data` proves that it went through. */
const hasRecord = {
  API_CART_PLACE_ORDER: isOrder,
  API_AUCTION_CART_PLACE_ORDER: isOrder,
  API_FAST_BUY_PLACE_ORDER: isOrder,
  API_LIVETV_FASTBUY_PLACEORDER: isOrder,
  PAY_NOW_EMI: isPayment,
  PAY_ALL_EMI: isPayment,
  // Its response has no record.
  ZA_BUY_NOW_METHOD: () => true,
};

export type PurchaseFamily = keyof typeof hasRecord;

export const isPurchase = (family: Family): family is PurchaseFamily => family in hasRecord;

type PlacedResult<F extends PurchaseFamily> = ApiResponse<Exclude<Result<F>['data'], EmptyRecord>>;

export type PurchaseOutcome<F extends PurchaseFamily> =
  | { kind: 'placed'; result: PlacedResult<F> }
  /** No money was taken. */
  | { kind: 'refused'; message: string }
  /** The money may have been taken. */
  | { kind: 'inDoubt'; message: string }
  /** Nothing was sent, because an earlier attempt is still in flight. */
  | { kind: 'ignored' };

/** What to say when the money may have been taken. */
export function unconfirmed(family: PurchaseFamily) {
  if (family === 'ZA_BUY_NOW_METHOD') return AlertMessage.BuyNowUnconfirmed;
  return hasRecord[family] === isPayment
    ? AlertMessage.PaymentUnconfirmed
    : AlertMessage.OrderUnconfirmed;
}

export function purchaseOutcomeOf<F extends PurchaseFamily>(
  family: F,
  outcome: Outcome<F>,
): PurchaseOutcome<F> {
  const inDoubt = { kind: 'inDoubt', message: unconfirmed(family) } as const;

  // A purchase is never replaced, so one that was sent can only be dropped by a sign-out.
  if (outcome.kind === 'dropped') return outcome.wasIgnored ? { kind: 'ignored' } : inDoubt;
  if (outcome.kind === 'refused') return { kind: 'refused', message: outcome.message };
  if (outcome.kind === 'failure') return inDoubt;

  const result: ApiResponse = outcome.result;
  const data: Fields = Object(result.data);
  if (hasRecord[family](data)) return { kind: 'placed', result: result as PlacedResult<F> };

  const reason = Object.keys(data).length === 0 ? messageOf(result) : undefined;
  return reason ? { kind: 'refused', message: reason } : inDoubt;
}
