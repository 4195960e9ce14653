import { useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { AuctionItem, AuctionLiveUpdate } from '@/foundation/records/auction';
import { catchUp, followAuction, updatesOf } from './liveFeeds';
import { auctionState, withUpdates, type Standing } from './standing';
import { useIsTimeUp } from './timeLeft';

/**
 * Keeps the channels of a list's rows subscribed, also while their cards are scrolled away or the
 * list reloads. It never renders the list: each card follows its own auction.
 */
export function usePubnubSubscribe({
  products,
  onUpdate,
}: {
  products: readonly Pick<AuctionItem, 'productId'>[] | null | undefined;
  onUpdate?: (update?: AuctionLiveUpdate) => void;
}) {
  const report = useEffectEvent((auctionId: string) => onUpdate?.(updatesOf(auctionId).at(-1)));
  const auctionIds = (products ?? []).map(({ productId }) => productId).join();

  useEffect(() => {
    const ids = auctionIds.split(',').filter(Boolean);
    const stops = ids.map((id) => followAuction(id, () => report(id)));
    return () => stops.forEach((stop) => stop());
  }, [auctionIds]);
}

/** The live updates of one auction, oldest first. */
export function usePubnubUpdates(auctionId: string) {
  const subscribe = useCallback(
    (onUpdate: () => void) => {
      const stop = followAuction(auctionId, onUpdate);
      void catchUp(auctionId);
      return stop;
    },
    [auctionId],
  );
  return useSyncExternalStore(subscribe, () => updatesOf(auctionId));
}

/** A loaded standing, kept up to date by live messages and the clock. */
export function useLiveStanding(auctionId: string, loaded: Standing, viewer?: string) {
  const standing = withUpdates(loaded, usePubnubUpdates(auctionId), viewer);
  const isTimeUp = useIsTimeUp(standing.endDate);
  return { standing, state: auctionState(standing, { isTimeUp, viewer }) };
}
