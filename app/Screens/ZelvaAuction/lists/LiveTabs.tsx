import { useEffect, useRef, useState } from 'react';
import { AuctionTabButtonWidget } from '@/features/auctionHeader/AuctionTabButtonWidget';
import type { AuctionTab } from '@/features/auctionHeader/auctionTabs';
import type { AuctionItem } from '@/foundation/records/auction';
import { useCardActions } from '../cards/cardActions';
import type { News } from '../live/standing';
import { usePubnubSubscribe } from '../live/useLiveAuctions';

const COUNT_REFRESH_MS = 1000;

interface LiveTabsProps {
  tabs: readonly AuctionTab[];
  rows: AuctionItem[];
}

/** A list's tab strip. It holds the rows' subscription, so that no message renders the list. */
export function LiveTabs({ tabs, rows }: LiveTabsProps) {
  const { viewer } = useCardActions();
  const [refreshes, setRefreshes] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Only the customer's own bids and wins change the counters. */
  function refreshSoon({ leader }: News) {
    if (leader !== viewer || timer.current !== undefined) return;
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setRefreshes((count) => count + 1);
    }, COUNT_REFRESH_MS);
  }

  usePubnubSubscribe({ products: rows, onMessage: refreshSoon });
  return <AuctionTabButtonWidget data={tabs} isCountRefresh={refreshes} />;
}
