import { useEffect, useRef, useState } from 'react';
import { AuctionTabButtonWidget } from '@/features/auctionHeader/AuctionTabButtonWidget';
import type { AuctionTab } from '@/features/auctionHeader/auctionTabs';
import type { AuctionItem } from '@/foundation/records/auction';
import { usePubnubSubscribe } from '../live/useLiveAuctions';

const COUNT_REFRESH_MS = 1000;

interface LiveTabsProps {
  tabs: readonly AuctionTab[];
  rows: AuctionItem[];
  /** Whether live messages refresh the counters, at most once a second. */
  hasLiveCounts: boolean;
}

/** A list's tab strip. It holds the rows' subscription, so that no message renders the list. */
export function LiveTabs({ tabs, rows, hasLiveCounts }: LiveTabsProps) {
  const [refreshes, setRefreshes] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function refreshSoon() {
    if (timer.current !== undefined) return;
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setRefreshes((count) => count + 1);
    }, COUNT_REFRESH_MS);
  }

  usePubnubSubscribe({ products: rows, onUpdate: hasLiveCounts ? refreshSoon : undefined });
  return <AuctionTabButtonWidget data={tabs} isCountRefresh={refreshes} />;
}
