import { useCallback, useEffect } from 'react';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { ZAProductDetailBidHistoryAction } from '@/state/actions/auctions';
import { useAppDispatch } from '@/state/hooks';
import { reloadAuction } from './liveFeeds';
import type { AuctionState } from './standing';

const FIRST_CHECK_MS = 1500;
const LONGEST_PAUSE_MS = 60_000;

/** Reloads one auction wherever it is on show. A failure is silent unless the caller shows it. */
export function useAuctionReload() {
  const dispatch = useAppDispatch();
  return useCallback(
    (auctionId: string, onFailure?: (message: string) => void) =>
      reloadAuction(auctionId, async () => {
        const outcome = await dispatch(ZAProductDetailBidHistoryAction({ productId: auctionId }));
        if (outcome.kind === 'success') return outcome.result.data ?? undefined;
        if (outcome.kind !== 'dropped') onFailure?.(outcome.message);
        return undefined;
      }),
    [dispatch],
  );
}

/** The live message that names the winner can get lost. */
export function useReloadUntilDecided(auctionId: string, state: AuctionState) {
  const reload = useAuctionReload();
  const isInFront = useIsInFront();
  const isWaiting = state === 'undecided' && isInFront;

  useEffect(() => {
    if (!isWaiting) return;
    let timer: ReturnType<typeof setTimeout>;
    function checkIn(pause: number) {
      timer = setTimeout(() => {
        void reload(auctionId);
        checkIn(Math.min(pause * 2, LONGEST_PAUSE_MS));
      }, pause);
    }
    checkIn(FIRST_CHECK_MS);
    return () => clearTimeout(timer);
  }, [auctionId, isWaiting, reload]);
}
