import { useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { AuctionItem } from '@/foundation/records/auction';
import { bidderOf, catchUp, followAuction, newsOf, noteBidder, recordOf } from './liveFeeds';
import { auctionState, isBidder, withNews, type News, type Standing } from './standing';
import { useIsTimeUp } from './timeLeft';
import { useReloadUntilDecided } from './useAuctionReload';

/**
 * Keeps the channels of a list's rows subscribed, also while their cards are scrolled away or the
 * list reloads. It never renders the list: each card follows its own auction.
 */
export function usePubnubSubscribe({
  products,
  onMessage,
}: {
  products: readonly Pick<AuctionItem, 'productId'>[] | null | undefined;
  onMessage?: (message: News) => void;
}) {
  const report = useEffectEvent((message?: News) => message && onMessage?.(message));
  const auctionIds = (products ?? []).map(({ productId }) => productId).join();

  useEffect(() => {
    const ids = auctionIds.split(',').filter(Boolean);
    const stops = ids.map((id) => followAuction(id, (message) => report(message)));
    return () => stops.forEach((stop) => stop());
  }, [auctionIds]);
}

function useFeed<Part>(auctionId: string, read: (auctionId: string) => Part) {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stop = followAuction(auctionId, onChange);
      void catchUp(auctionId);
      return stop;
    },
    [auctionId],
  );
  return useSyncExternalStore(subscribe, () => read(auctionId));
}

/** The news of one auction since it was first shown, oldest first. */
export const usePubnubUpdates = (auctionId: string) => useFeed(auctionId, newsOf);

/** The newest detail record of an auction, whichever screen has loaded it. */
export const useLoadedRecord = (auctionId: string) => useFeed(auctionId, recordOf);

/** A loaded standing, kept up to date by live messages, reloads and the clock. */
export function useLiveStanding(auctionId: string, loaded: Standing, viewer?: string) {
  const news = usePubnubUpdates(auctionId);
  const hasBid = isBidder(loaded);
  useEffect(() => {
    if (viewer && hasBid) noteBidder(auctionId, viewer);
  }, [auctionId, viewer, hasBid]);
  const standing = withNews(loaded, news, viewer, useFeed(auctionId, bidderOf));
  const isTimeUp = useIsTimeUp(standing.endDate);
  const state = auctionState(standing, { isTimeUp, viewer });
  useReloadUntilDecided(auctionId, state);
  return { standing, state };
}
