/*
 * Derives what the order page shows and sends for an instalment plan from the order record alone,
 * keeping no state. The last row stands for the plan as a whole: it carries the "Pay All" button,
 * and its status decides the pill and whether the card can change. The first pending row is the
 * next one to pay. The same derived schedule is compared before a payment, and the rows' status is
 * checked after one, to tell whether the order has moved on.
 */
import { formatCents, readCents, showAmount, sumCents } from '@/foundation/money';
import type {
  EmiPaymentRequest,
  Instalment,
  InstalmentCardRequest,
  OrderDetail,
  PaidInstalmentsData,
} from '@/foundation/records/orders';
import type { SavedCard } from '@/foundation/records/wallet';
import { asText } from '@/foundation/text';
import { labelled, type Pill } from '@/Screens/OrderPage/orderStatus';
import type { Mark } from '../tracking';

type Order = Pick<OrderDetail, 'orderId' | 'status' | 'stavioDetails'>;

export interface PaymentOffer {
  title: 'Pay Now' | 'Pay All';
  body: EmiPaymentRequest;
  isEnabled: boolean;
  /** What the button charges, where that is more than the amount of its own row. */
  total?: string;
}

/**
 * An absent order or plan becomes an empty list, so the functions below need no checks of their
 * own for it.
 */
const rowsOf = (order: Order | undefined) => order?.stavioDetails?.emiDetails ?? [];
/**
 * A status other than "Pending", or a missing row, counts as not pending.
 */
const isPending = (row: Instalment | undefined) => row?.status === 'Pending';
const isCancelled = (order: Order) => order.status === 'Cancelled';

/** `salesOrderId` takes the id of the button's row, not that of the order. */
const paymentBody = (paid: Instalment[], buttonRow: Instalment): EmiPaymentRequest => ({
  emiDetails: paid.map(({ id, number }) => ({ staviodetailId: id, emiNo: number })),
  salesOrderId: buttonRow.id,
});

/**
 * Three rows of $25.00 give $75.00. A single row gives undefined, as its own amount already says
 * it, and so does one unreadable amount, since a partial sum would understate the charge.
 */
function totalOf(rows: Instalment[]) {
  const amounts = rows.map(({ amount }) => amount);
  const isKnown = amounts.every((amount) => readCents(amount) !== undefined);
  return isKnown && rows.length > 1 ? formatCents(sumCents(amounts)) : undefined;
}

/**
 * Rows are matched by reference, so `row` must be an element of this order's own list and not a
 * copy.
 */
function offerOf(order: Order, row: Instalment): PaymentOffer | undefined {
  if (isCancelled(order) || !isPending(row)) return undefined;
  const rows = rowsOf(order);
  // The first instalment is charged with the order itself; nothing can be paid ahead of it.
  const isEnabled = !isPending(rows[0]);
  // Tested before the "Pay Now" case, so a last row that is also the only pending one gets "Pay
  // All": for "xxxo" that is the fourth row, with a body of one entry.
  if (row === rows.at(-1)) {
    // Leaves out the first row even while it is pending, in line with the rule above.
    const due = rows.slice(1).filter(isPending);
    return { title: 'Pay All', body: paymentBody(due, row), isEnabled, total: totalOf(due) };
  }
  if (row !== rows.find(isPending)) return undefined;
  return { title: 'Pay Now', body: paymentBody([row], row), isEnabled };
}

/**
 * Pending rows of a cancelled order keep a mark but lose date and card, as they will not be
 * charged. Otherwise just the first pending row is "due" and later ones are "upcoming".
 */
function progressOf(order: Order, row: Instalment): { mark: Mark; when?: string; card?: string } {
  if (isPending(row) && isCancelled(order)) return { mark: 'upcoming' };
  const isNext = row === rowsOf(order).find(isPending);
  const card = `${asText(row.cardType)}${labelled(' ending ', row.lastFourDigits)}`;
  return isPending(row)
    ? { mark: isNext ? 'due' : 'upcoming', when: labelled('Due on ', row.date), card }
    : { mark: 'done', when: labelled('Paid on ', row.date), card };
}

export const scheduleOf = (order: Order) =>
  rowsOf(order).map((row) => ({
    title: row.title,
    amount: showAmount(row.amount),
    offer: offerOf(order, row),
    ...progressOf(order, row),
  }));

/**
 * For "xooo" the pill gives the second row's date as due; for "xxx" it gives the third row's date
 * as paid. Without rows, without a date, or with payments pending on a cancelled order, there is
 * no pill.
 */
export function schedulePill(order: Order): Pill | undefined {
  const rows = rowsOf(order);
  const last = rows.at(-1);
  if (!isPending(last)) {
    return last?.date ? { group: 'delivered', label: `Paid on ${last.date}` } : undefined;
  }
  const due = rows.find(isPending)?.date;
  return due && !isCancelled(order) ? { group: 'due', label: `Due On ${due}` } : undefined;
}

/**
 * An empty schedule has no last row and so no card to change.
 */
export function canChangeCard(order: Order) {
  const last = rowsOf(order).at(-1);
  return !isCancelled(order) && last !== undefined && last.status !== 'Paid';
}

/** The card of the next instalment, which may have been changed since the order. */
export function paymentMethodOf(order: OrderDetail): OrderDetail['paymentMethod'] {
  const next = canChangeCard(order) ? rowsOf(order).find(isPending) : undefined;
  if (!next?.lastFourDigits) return order.paymentMethod;
  return { paymentType: 'Card', creditCardType: next.cardType, lastCardDigit: next.lastFourDigits };
}

/** For the next instalment; nothing when all are paid. */
export function cardChangeBody(
  order: Order,
  card: Partial<SavedCard>,
): InstalmentCardRequest | undefined {
  const next = rowsOf(order).find(isPending);
  return (
    next && {
      orderCode: order.orderId,
      paymentId: card.cardId || next.paymentId,
      emiNo: next.number,
    }
  );
}

/**
 * Compares by value what is shown and what would be sent, so a new amount, date, card or status
 * that alters a row counts as a change. An order that could not be read is never the same.
 */
export const isSameSchedule = (shown: Order, current: Order | undefined) =>
  current !== undefined &&
  JSON.stringify(scheduleOf(shown)) === JSON.stringify(scheduleOf(current));

/** Whether all that was to be paid has been. */
export const includesPayment = (order: Order | undefined, { emiDetails }: EmiPaymentRequest) =>
  emiDetails.every(({ staviodetailId }) =>
    rowsOf(order).some((row) => row.id === staviodetailId && !isPending(row)),
  );

/**
 * Takes a partial receipt because a payment confirmed only by rereading the order has none; it is
 * then called with an empty object.
 */
export const paidMessage = ({ TodaysPayment, salesOrderCode }: Partial<PaidInstalmentsData>) =>
  `We have received your Stavio payment${labelled(' of ', showAmount(TodaysPayment))}${labelled(' for order ', salesOrderCode)}.`;
