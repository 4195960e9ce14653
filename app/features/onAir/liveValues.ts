import { readCents } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import type { LiveTvTreeGroup, LiveTvUpdateMessage } from '@/foundation/records/liveTv';

/** A message as it may really arrive: any part can be missing. */
export type LiveMessage = Partial<LiveTvUpdateMessage> & { auction?: unknown };

/** What the channel has said about the item on air since its record arrived. */
export interface LiveValues {
  price?: Amount;
  startPrice?: Amount;
  hasOffer?: boolean;
  instalmentCount?: number;
  instalmentAmount?: Amount;
  tree?: LiveTvTreeGroup[];
  /** The last price came without a tree, so it is newer than the tree's. */
  isTreeOlder?: boolean;
}

export const amountOrNothing = (amount?: Amount | null) =>
  readCents(amount) === undefined ? undefined : (amount ?? undefined);

/** What a message leaves out keeps its value. */
export function withMessage(
  held: LiveValues | undefined,
  { currentPrice, startPrice, stavio, stavioInfo, productTree }: LiveMessage,
  prefersStavioInfo = false,
): LiveValues {
  const info = prefersStavioInfo ? stavioInfo : undefined;
  const price = amountOrNothing(currentPrice);
  const hasTree = Array.isArray(productTree) && productTree.length > 0;
  return {
    price: price ?? held?.price,
    startPrice: amountOrNothing(startPrice) ?? held?.startPrice,
    hasOffer: stavio?.isSVAuction ?? held?.hasOffer,
    instalmentCount: info?.installmentsNumber ?? stavio?.emiCount ?? held?.instalmentCount,
    instalmentAmount: info?.installmentsAmount ?? stavio?.emiPrice ?? held?.instalmentAmount,
    tree: hasTree ? productTree : held?.tree,
    isTreeOlder: !hasTree && (price !== undefined || held?.isTreeOlder),
  };
}
