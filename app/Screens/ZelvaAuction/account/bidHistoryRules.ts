/* What a bid history row says, and which rows are ticked for payment. Payment goes by `sku`. */
import type { BidHistoryRow } from '@/foundation/records/auction';
import { countOf } from '@/foundation/text';

type Rows = BidHistoryRow[];

const isWon = ({ bidStatus }: BidHistoryRow) => bidStatus === 'Won';

/** An empty or null deadline still counts as one. */
const hasDeadline = ({ expirationTime }: BidHistoryRow) => expirationTime !== undefined;

/** Without a sku, nothing could be paid for. */
export const isPayable = (row: BidHistoryRow) =>
  Boolean(row.sku) && row.orderStatus === 'PAY' && isWon(row) && hasDeadline(row);

export function outcomeOf(row: BidHistoryRow) {
  if (row.isBuyNow) return 'Buy Now';
  return isWon(row) ? 'You Won!' : 'You Lost';
}

export function orderStatusOf(row: BidHistoryRow) {
  if (row.orderStatus === 'Order Created') return 'Order Created';
  const hasExpired = row.orderStatus === 'Expired' || !hasDeadline(row);
  return hasExpired && isWon(row) ? 'Expired' : undefined;
}

export const awaitsPayment = (row: BidHistoryRow) => isWon(row) && !orderStatusOf(row);

export const isTicked = (selection: Rows, { sku }: BidHistoryRow) =>
  selection.some((row) => row.sku === sku);

/** After a tap on a row's checkbox, which stands for all payable rows with its `sku`. */
export const toggled = (selection: Rows, rows: Rows, tapped: BidHistoryRow) =>
  isTicked(selection, tapped)
    ? selection.filter(({ sku }) => sku !== tapped.sku)
    : [...selection, ...rows.filter((row) => row.sku === tapped.sku && isPayable(row))];

const isSameRow = (one: BidHistoryRow) => (other: BidHistoryRow) =>
  one.auctionCode === other.auctionCode && one.sku === other.sku;

/** After a response: its rows without a checkbox leave, and those that share a ticked `sku` join. */
export function reconciled(selection: Rows, rows: Rows) {
  const payable = rows.filter(isPayable);
  const elsewhere = selection.filter((row) => !rows.some(isSameRow(row)));
  const stillDue = [...elsewhere, ...selection.filter((row) => payable.some(isSameRow(row)))];
  return [...elsewhere, ...payable.filter((row) => isTicked(stillDue, row))];
}

export function proceedLabel(count: number) {
  if (count === 0) return 'Proceed';
  return `Proceed with ${countOf(count, 'item')}`;
}
