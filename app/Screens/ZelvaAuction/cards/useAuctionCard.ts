import type { AuctionItem } from '@/foundation/records/auction';
import { lotOf } from '../auctionFacts';
import { isRunning, standingOfRow } from '../live/standing';
import { useLiveStanding } from '../live/useLiveAuctions';
import { useCardActions } from './cardActions';

/** A list row as it stands now for the viewer. It holds no state, so a card can be recycled. */
export function useAuctionCard(item: AuctionItem) {
  const { viewer, requestedAt } = useCardActions();
  const lot = lotOf(item.productId, item);
  const loaded = { ...standingOfRow(item, viewer), requestedAt };
  const { standing, state } = useLiveStanding(lot.auctionId, loaded, viewer);
  return { item, lot, standing, state, isRunning: isRunning(state) };
}

export type LiveCard = ReturnType<typeof useAuctionCard>;
