/* Fields that rows and the detail record share, read past the back end's ways of saying "none". */
import type { AuctionItem, AuctionItemDetail } from '@/foundation/records/auction';
import { readDate } from '@/foundation/time';
import type { Lot } from './bidding/bidRules';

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

export function savingOf({ price }: Described) {
  const percentage = price?.sale?.savedPercentage;
  return percentage && percentage !== '%' ? percentage : undefined;
}
