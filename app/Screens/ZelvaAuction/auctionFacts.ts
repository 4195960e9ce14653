/* Fields that rows and the detail record share, read past the back end's ways of saying "none". */
import { toDollars } from '@/foundation/money';
import type { AuctionItem, AuctionItemDetail } from '@/foundation/records/auction';
import { readDate } from '@/foundation/time';
import type { Lot } from './bidding/bidRules';
import type { Standing } from './live/standing';

type Described = Pick<AuctionItem, 'sku' | 'name' | 'isLSP' | 'availableSize' | 'price'>;

export const lotOf = (auctionId: string | number, { sku, name, isLSP }: Described): Lot => ({
  auctionId: String(auctionId),
  sku,
  name,
  isLSP: isLSP === true,
});

/** Until when the viewer can pay for a win. Undefined if there is nothing to pay. */
export const payDeadlineOf = (record?: AuctionItemDetail) =>
  readDate(record?.auction?.expirationTime)?.getTime();

export const sizeOf = ({ availableSize }: Described) =>
  availableSize && String(availableSize) !== '0' ? String(availableSize) : undefined;

/** The percentage in the record is that of an earlier bid, but without one there is nothing to claim. */
export function savingOf({ price }: Described, { currentBid }: Pick<Standing, 'currentBid'>) {
  const told = parseInt(price?.sale?.savedPercentage);
  const value = toDollars(price?.original);
  const isKnown = value > 0 && currentBid > 0;
  const saving = isKnown ? (1 - currentBid / value) * 100 : told;
  return told >= 1 && saving >= 1 ? `${Math.floor(saving)}%` : undefined;
}
